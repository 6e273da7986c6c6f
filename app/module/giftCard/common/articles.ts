import { logger } from '@/framework';
import type { HelpArticle } from '@/platform/vendor/Zendesk';
import { Zendesk } from '@/service/Zendesk';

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
