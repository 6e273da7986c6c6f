import type { UserInfoRecord } from '@/module/account/user/type';
import { Zendesk as helpCenter } from '@/platform/vendor/Zendesk';

/** The outside help centre with the articles that response customers' questions. */
export const Zendesk = {
  goToHelpCenter(user: UserInfoRecord | null | undefined): void {
    helpCenter.setAnonymousIdentity(user?.first_name ?? '', user?.email ?? '');
    helpCenter.gotoHelpCenter({});
  },
};
