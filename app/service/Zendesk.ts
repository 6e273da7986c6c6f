import type { UserInfoRecord } from '../module/user/type';
import { Zendesk as helpCenter } from '../platform/Zendesk';

/** The outside help centre with the articles that answer customers' questions. */
export const Zendesk = {
  goToHelpCenter(user: UserInfoRecord | null | undefined): void {
    helpCenter.setAnonymousIdentity(user?.first_name ?? '', user?.email ?? '');
    helpCenter.gotoHelpCenter({});
  },
};
