import { showAlert } from '../native/systemAlert';
import { phoneModule } from '../phoneModule';
import { standInArticles } from './zendeskArticles';

/** Empty for the whole help centre. */
export interface HelpCenterOptions {
  readonly type?: 'section';
  readonly ids?: readonly [string];
}

export interface HelpArticle {
  title: string;
  /** HTML. */
  body?: string | null;
}

interface Zendesk {
  /** Applies to the calls that follow. */
  setAnonymousIdentity(name: string, email: string): void;
  /** Rejects with an error that has a `code`. */
  getArticleNameById(id: string): Promise<HelpArticle>;
  /** Opens above the app. */
  gotoHelpCenter(options: HelpCenterOptions): void;
  gotoArticleDetail(id: string): void;
}

export const Zendesk = phoneModule<Zendesk>('Zendesk', {
  setAnonymousIdentity() {},
  async getArticleNameById(id) {
    const article = standInArticles[id];
    if (!article) throw Object.assign(new Error(`There is no article ${id}`), { code: 'ARTICLE_NOT_FOUND' });
    return article;
  },
  gotoHelpCenter: ({ ids = [] }) => showAlert('Help centre', ids.join()),
  gotoArticleDetail: (id) => showAlert('Help centre', id),
});
