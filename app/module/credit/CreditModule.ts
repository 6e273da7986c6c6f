import { actionsOf, Loading, Module, type Operation, put, register, requestDuring } from '@/framework';
import { DeviceEvents } from '@/platform/DeviceEvents';
import { AccountWebService } from '@/service/api/AccountWebService';
import { WithLoadingMask } from '@/service/loadingMask';
import { signedInCustomer } from '@/service/unchanged';
import { EventKeysConfig } from '@/shared/EventKeysConfig';
import { SearchCreditHistoryRequest$CreditCategory as CreditCategory } from '@/shared/vocabulary';
import { CreditEvent } from './CreditEvent';
import { CREDIT_HISTORY_LOADING, type CreditHistoryRecord, type CreditRouteParams } from './type';

declare module '@/framework/modules' {
  interface ModuleTypes {
    credit: CreditModule;
  }
}

interface HistoryState {
  creditList: readonly CreditHistoryRecord[];
  /** The index of the next page to ask for. */
  pageNum: number;
  totalPage: number;
  creditCategory: CreditCategory;
  showSwitchTab: boolean;
}

interface CreditState extends HistoryState {
  /** The page's last load has brought no balance, or no entries, to show. */
  hasLoadFailed: boolean;
  totalCredit: number | null;
  formattedTotalCredit: string | null;
}

const PAGE_SIZE = 20;

const noHistory: HistoryState = {
  creditList: [],
  pageNum: 0,
  totalPage: 0,
  creditCategory: CreditCategory.ACTIVE,
  showSwitchTab: false,
};

const initialState: CreditState = {
  ...noHistory,
  hasLoadFailed: false,
  totalCredit: null,
  formattedTotalCredit: null,
};

function appended(list: readonly CreditHistoryRecord[], page: readonly CreditHistoryRecord[]) {
  const shown = new Set(list.map((entry) => entry.customer_credit_track_id));
  return [...list, ...page.filter((entry) => !shown.has(entry.customer_credit_track_id))];
}

/** The customer's credit balance, which the whole app reads, and the history on the credit page. */
class CreditModule extends Module<'credit', CreditState> {
  override *onEnter({ pageSource }: CreditRouteParams = {}): Operation {
    const visit = this.visits.current;
    this.setState(noHistory);
    yield* this.refreshList();
    if (!visit.isOver) CreditEvent.viewed(this.state.formattedTotalCredit, pageSource);
  }

  override *onDestroy(): Operation {
    this.setState(noHistory);
  }

  *getCreditBannerData({ refreshFromHomePage }: { refreshFromHomePage?: boolean } = {}): Operation {
    try {
      if (!this.rootState.app.user.isLogin) return;
      const balance = yield* this.visits.load(
        'balance',
        AccountWebService.getTotalCredit,
        signedInCustomer(),
      );
      if (!balance) return;
      const { total_credit: totalCredit, formatted_total_credit: formattedTotalCredit } = balance;
      this.setState({ totalCredit, formattedTotalCredit });
    } finally {
      if (refreshFromHomePage) yield put(actionsOf('home').setApiQueue('Credit'));
    }
  }

  *clearCreditData(): Operation {
    this.setState(initialState);
  }

  @Loading(CREDIT_HISTORY_LOADING)
  @WithLoadingMask()
  *getList({ isRefresh }: { isRefresh?: boolean }): Operation {
    const load = this.visits.newest('history');
    const customer = signedInCustomer();
    const { creditList, pageNum, creditCategory, showSwitchTab } = this.state;
    const page_index = isRefresh ? 0 : pageNum;
    const request = { page_index, page_size: PAGE_SIZE, credit_category: creditCategory };
    this.setState({ hasLoadFailed: !this.state.formattedTotalCredit });
    let page;
    try {
      page = yield* requestDuring(customer, () => AccountWebService.searchCreditHistory(request));
    } catch (error) {
      if (!load.isOver) this.setState({ hasLoadFailed: this.lacksContent });
      throw error;
    }
    if (!page || load.isOver) return;
    const entries = page.credit_histories ?? [];
    const isFirstActivePage = page_index === 0 && creditCategory === CreditCategory.ACTIVE;
    this.setState({
      creditList: isRefresh ? entries : appended(creditList, entries),
      pageNum: page.page_index + 1,
      totalPage: page.total_page,
      showSwitchTab: isFirstActivePage ? entries.length > 0 : showSwitchTab,
    });
  }

  *changeCreditCategory(creditCategory: CreditCategory): Operation {
    if (creditCategory === this.state.creditCategory) {
      DeviceEvents.emit(EventKeysConfig.CREDIT_SCROLL_TO_TOP);
    } else if (Object.values(CreditCategory).includes(creditCategory)) {
      this.setState({ creditCategory, creditList: [], pageNum: 0, totalPage: 0 });
      yield* this.getList({});
    }
  }

  /** Counted as loading from its start, so that the list asks for no further page meanwhile. */
  @Loading(CREDIT_HISTORY_LOADING)
  *refreshList(): Operation {
    // A page that is under way would be added to the new list.
    const refresh = this.visits.newest('history');
    this.setState({ hasLoadFailed: false });
    try {
      yield* this.getCreditBannerData();
    } catch (error) {
      if (!refresh.isOver) this.setState({ hasLoadFailed: this.lacksContent });
      throw error;
    }
    if (!refresh.isOver) yield* this.getList({ isRefresh: true });
  }

  private get lacksContent(): boolean {
    const { formattedTotalCredit, creditList } = this.state;
    return !formattedTotalCredit || creditList.length === 0;
  }
}

export const creditModule = register(new CreditModule('credit', initialState));
