import { Module, type Operation, register, requestDuring } from '@/framework';
import { AccountWebService } from '@/service/api/AccountWebService';
import { WithLoadingMask } from '@/service/loadingMask';
import type { GiftCardHistoryRecord } from './type';

declare module '@/framework/modules' {
  interface ModuleTypes {
    redeemHistory: RedeemHistoryModule;
  }
}

interface RedeemHistoryState {
  /** The page that was last asked for. */
  pageIndex: number;
  pageSize: number;
  totalPage: number;
  list: GiftCardHistoryRecord[];
  /** A further page is under way. */
  loading: boolean;
  hasLoadFailed: boolean;
}

const initialRedeemHistoryState: RedeemHistoryState = {
  pageIndex: 0,
  pageSize: 20,
  totalPage: 1,
  list: [],
  loading: false,
  hasLoadFailed: false,
};

class RedeemHistoryModule extends Module<'redeemHistory', RedeemHistoryState> {
  override *onEnter(): Operation {
    yield* this.historyListRequest();
  }

  override *onDestroy(): Operation {
    this.setState(initialRedeemHistoryState);
  }

  @WithLoadingMask()
  *historyListRequest(): Operation {
    const { pageIndex: page_index, pageSize: page_size } = this.state;
    this.setState({ hasLoadFailed: false });
    try {
      const page = yield* requestDuring(this.visits.current, () =>
        AccountWebService.searchGiftCardHistory({ page_index, page_size }),
      );
      if (!page) return;
      const list = [...this.state.list, ...(page.gift_card_histories ?? [])];
      this.setState({ pageIndex: page.page_index, totalPage: page.total_page, list, loading: false });
    } catch (error) {
      // The next end of the list asks for the same page again.
      this.setState({ pageIndex: Math.max(0, page_index - 1), loading: false, hasLoadFailed: true });
      throw error;
    }
  }

  *onLoadMoreData(): Operation {
    const { pageIndex, totalPage, loading } = this.state;
    if (loading || pageIndex + 1 >= totalPage) return;
    this.setState({ pageIndex: pageIndex + 1, loading: true });
    yield* this.historyListRequest();
  }
}

export const redeemHistoryModule = register(
  new RedeemHistoryModule('redeemHistory', initialRedeemHistoryState),
);
