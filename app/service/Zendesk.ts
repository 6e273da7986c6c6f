import { logger } from '@/framework';
import { type HelpArticle, type HelpCenterOptions, Zendesk as helpCenter } from '@/platform/vendor/Zendesk';
import { allSettled, type Settled } from '@/shared/allSettled';
import type { Maybe } from '@/shared/format/Maybe';
import type { UserInfoRecord } from './api/records/customer';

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

/** The articles that the help centre has, in the order of the ids. Each missing one is logged. */
export async function fetchArticles(ids: readonly string[]): Promise<HelpArticle[]> {
  if (ids.length === 0) return [];
  const results = await Zendesk.getArticleNameByIds(ids);
  return results.flatMap((result) => {
    if (result.status === 'fulfilled') return [result.value];
    logger.warn({
      action: 'giftCard/getArticleNames',
      errorCode: 'GET_ARTICLE_NAME_FAILED',
      errorMessage: String(result.reason),
      elapsedTime: 0,
    });
    return [];
  });
}
