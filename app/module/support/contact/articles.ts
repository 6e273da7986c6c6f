/*
 * Asks the backend for the chosen article ids, looks them up through Zendesk, and returns the
 * entries that succeeded. A rejected entry costs only itself and one log line, while an error
 * thrown by either request gives undefined.
 */
import { logger } from '@/framework';
import type { HelpArticle } from '@/platform/vendor/Zendesk';
import { TolvikSupportWebService } from '@/service/api/TolvikSupportWebService';
import { Zendesk } from '@/service/Zendesk';

function logMissingArticle(code: unknown): void {
  logger.warn({
    action: 'user/getArticleIds',
    errorCode: 'GET_ARTICLE_NAME_FAILED',
    errorMessage: String(code),
    elapsedTime: 0,
  });
}

/** The articles that the backend has chosen, without those that fail. Undefined when the list itself fails. */
export async function loadArticles(): Promise<HelpArticle[] | undefined> {
  try {
    const { article_ids } = await TolvikSupportWebService.listArticle();
    const entries = await Zendesk.getArticleNameByIds(article_ids);
    for (const entry of entries) {
      if (entry.status === 'rejected') logMissingArticle(entry.reason);
    }
    // The empty array makes flatMap drop a rejected entry without leaving a gap: three entries
    // with the second rejected give the first and third.
    return entries.flatMap((entry) => (entry.status === 'fulfilled' ? entry.value : []));
  } catch {
    return undefined;
  }
}
