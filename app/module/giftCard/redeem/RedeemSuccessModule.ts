import { call, getRootState, Module, type Operation, register } from '@/framework';
import type { HelpArticle } from '@/platform/vendor/Zendesk';
import { fetchArticles, Zendesk } from '@/service/Zendesk';
import { returnToSource } from './navigation';
import { type GiftCardRedeemRecord, type RedeemSuccessParams, RedeemSuccessSourceType } from './type';

declare module '@/framework/modules' {
  interface ModuleTypes {
    redeemSuccessPage: RedeemSuccessModule;
  }
}

interface RedeemSuccessState {
  redeemData: GiftCardRedeemRecord | null;
  list: HelpArticle[];
  /** The help centre has responded, and none of the articles came. */
  areArticlesMissing: boolean;
  sourceType: RedeemSuccessSourceType;
}

const initialRedeemSuccessState: RedeemSuccessState = {
  redeemData: null,
  list: [],
  areArticlesMissing: false,
  sourceType: RedeemSuccessSourceType.Default,
};

class RedeemSuccessModule extends Module<'redeemSuccessPage', RedeemSuccessState> {
  override *onEnter({ redeemData, sourceType }: RedeemSuccessParams): Operation {
    this.setState({ redeemData, sourceType: sourceType ?? RedeemSuccessSourceType.Default });
    yield* this.getArticleNames();
  }

  *getArticleNames(): Operation {
    const visit = this.visits.current;
    const list = yield* call(fetchArticles, this.state.redeemData?.faq_article_ids ?? []);
    if (!visit.isOver) this.setState({ list, areArticlesMissing: list.length === 0 });
  }

  *onButton(): Operation {
    returnToSource(this.state.sourceType);
  }

  *onLinkToZendesk(): Operation {
    const section = this.state.redeemData?.section_id;
    if (section)
      Zendesk.goToHelpCenter(getRootState().app.user.userInfo, { type: 'section', ids: [section] });
  }
}

export const redeemSuccessModule = register(
  new RedeemSuccessModule('redeemSuccessPage', initialRedeemSuccessState),
);
