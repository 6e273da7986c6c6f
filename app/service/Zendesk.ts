import type { UserInfoRecord } from '@/module/account/user/type';
import { type HelpArticle, type HelpCenterOptions, Zendesk as helpCenter } from '@/platform/vendor/Zendesk';
import { allSettled, type Settled } from '@/shared/allSettled';
import type { Maybe } from '@/shared/format/Maybe';

/** The outside help centre, with its answers to customers' questions. */
export const Zendesk = {
  setAnonymousIdentity(user?: Maybe<UserInfoRecord>): void {
    helpCenter.setAnonymousIdentity(user?.first_name ?? '', user?.email ?? '');
  },

  /** One entry for each id, in their order; an article that fails doesn't hold the others back. */
  getArticleNameByIds(ids: readonly string[], user?: Maybe<UserInfoRecord>): Promise<Settled<HelpArticle>[]> {
    Zendesk.setAnonymousIdentity(user);
    return allSettled(ids.map((id) => helpCenter.getArticleNameById(id)));
  },

  goToHelpCenter(user?: Maybe<UserInfoRecord>, options: HelpCenterOptions = {}): void {
    Zendesk.setAnonymousIdentity(user);
    helpCenter.gotoHelpCenter(options);
  },

  gotoArticleDetail(id: string, user?: Maybe<UserInfoRecord>): void {
    Zendesk.setAnonymousIdentity(user);
    helpCenter.gotoArticleDetail(id);
  },
};
