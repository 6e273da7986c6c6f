/*
 * Fetches support content: article ids without their text, and a hint whose text may be missing or
 * null.
 */
import { NetworkService } from '../NetworkService';

export class TolvikSupportWebService {
  static listArticle(): Promise<{ article_ids: string[] }> {
    return NetworkService.ajax('GET', '/support/articles', {}, null);
  }

  static getCustomerSupportHint(): Promise<{ text?: string | null }> {
    return NetworkService.ajax('GET', '/support/hint', {}, null);
  }
}
