import { actionsOf, all, Interval, Loading, Module, type Operation, register } from '@/framework';
import { TolvikGeneralOrderWebService } from '@/service/api/TolvikGeneralOrderWebService';
import { TolvikOrderWebService } from '@/service/api/TolvikOrderWebService';
import { TolvikYarrowbyOrderWebService } from '@/service/api/TolvikYarrowbyOrderWebService';
import { errorRecord } from '@/service/errorRecord';
import { Navigation } from '@/service/Navigation';
import { reloadInView } from '@/service/offerReload';
import { UserService } from '@/service/UserService';
import { hasMore, pageRequest, reloaded, withNextPage } from './paging';
import {
  type ActiveOrderRecord,
  ORDER_HISTORY_LOADING,
  type OrderHistoryParams,
  type OrderLists,
  OrderTab,
  type PastOrderRecord,
  YK_ORDER_HISTORY_LOADING,
  type YKOrderRowRecord,
} from './type';

declare module '@/framework/modules' {
  interface ModuleTypes {
    orderHistory: OrderHistoryModule;
  }
}

interface OrderHistoryState {
  /** The business lines in which the customer has orders; null until that is known. */
  tabs: readonly OrderTab[] | null;
  chosenTab: OrderTab;
  lists: OrderLists<ActiveOrderRecord, PastOrderRecord> | null;
  ykLists: OrderLists<YKOrderRowRecord, YKOrderRowRecord> | null;
  hasLoadFailed: boolean;
}

const initialState: OrderHistoryState = {
  tabs: null,
  chosenTab: OrderTab.Tolvik,
  lists: null,
  ykLists: null,
  hasLoadFailed: false,
};

/** The customer's restaurant and meal-kit orders. */
class OrderHistoryModule extends Module<'orderHistory', OrderHistoryState> {
  override *onEnter({ defaultTab = OrderTab.Tolvik }: OrderHistoryParams = {}): Operation {
    this.setState({ chosenTab: defaultTab });
    yield* this.reload();
  }

  override *onDestroy(): Operation {
    this.setState(initialState);
  }

  @Interval(60)
  override *onTick(): Operation {
    if (this.canReload) yield* this.reload();
  }

  override *onAppActive(): Operation {
    const reload = actionsOf('orderHistory').reload();
    // Under another page, the next focus loads it.
    if (this.canReload) reloadInView({ page: 'Orders', visit: this.visits.current, reload });
  }

  override *onFocus(): Operation {
    if (this.canReload) yield* this.reload();
  }

  *changeTab(chosenTab: OrderTab): Operation {
    this.setState({ chosenTab });
  }

  /** A failure keeps the lists that are held; in the place of missing ones the page offers a retry. */
  *reload(): Operation {
    const newest = this.visits.newest('reload');
    this.setState({ hasLoadFailed: false });
    try {
      const tabs = yield* this.visits.load('tabs', () => this.checkOrderTabsType());
      if (!tabs) return;
      const { chosenTab } = this.state;
      this.setState({ tabs, chosenTab: tabs.includes(chosenTab) ? chosenTab : (tabs[0] ?? chosenTab) });
      yield* all(tabs.map((tab) => (tab === OrderTab.Tolvik ? this.loadAllList() : this.loadYKAllList())));
    } catch (error) {
      this.logger.warn(errorRecord(error));
      // The newest reload tells whether there is something to show.
      if (!newest.isOver) this.setState({ hasLoadFailed: true });
    }
  }

  @Loading(ORDER_HISTORY_LOADING)
  *loadAllList(): Operation {
    const loaded = yield* this.visits.load('lists', () =>
      Promise.all([
        TolvikOrderWebService.listActive(),
        TolvikOrderWebService.listRatingRequired(),
        TolvikOrderWebService.searchOtherOrderV2(pageRequest(1)),
      ]),
    );
    if (loaded) this.setState({ lists: reloaded(this.state.lists, ...loaded) });
  }

  @Loading(YK_ORDER_HISTORY_LOADING)
  *loadYKAllList(): Operation {
    if (!Navigation.isInStack('Orders')) return;
    const loaded = yield* this.visits.load('meal-kit lists', () =>
      Promise.all([
        TolvikYarrowbyOrderWebService.listActive(),
        TolvikYarrowbyOrderWebService.listRatingRequired(),
        TolvikYarrowbyOrderWebService.searchOtherOrder(pageRequest(1)),
      ]),
    );
    if (loaded) this.setState({ ykLists: reloaded(this.state.ykLists, ...loaded) });
  }

  /** Adds the next page of past orders to the chosen tab. */
  *loadOrderHistory(): Operation {
    const { chosenTab, lists, ykLists } = this.state;
    const isMealKit = chosenTab === OrderTab.Yarrowby;
    const held = (isMealKit ? ykLists : lists)?.past;
    if (!held || !hasMore(held)) return;
    const key = `${chosenTab} page`;
    const request = pageRequest(held.page_index + 1);
    if (isMealKit) {
      const page = yield* this.visits.load(key, () =>
        TolvikYarrowbyOrderWebService.searchOtherOrder(request),
      );
      if (page) this.setState({ ykLists: withNextPage(this.state.ykLists, page) });
    } else {
      const page = yield* this.visits.load(key, () => TolvikOrderWebService.searchOtherOrderV2(request));
      if (page) this.setState({ lists: withNextPage(this.state.lists, page) });
    }
  }

  /** False while the first load, which began at entry, is under way. */
  private get canReload(): boolean {
    const { tabs, hasLoadFailed } = this.state;
    return Navigation.currentRoute?.name === 'Orders' && (!!tabs || hasLoadFailed);
  }

  private async checkOrderTabsType(): Promise<OrderTab[]> {
    if (!UserService.isLogin) return [];
    const existence = await TolvikGeneralOrderWebService.getOrderExistence();
    return [
      ...(existence.has_tolvik_order ? [OrderTab.Tolvik] : []),
      ...(existence.has_yarrowby_order ? [OrderTab.Yarrowby] : []),
    ];
  }
}

export const orderHistoryModule = register(new OrderHistoryModule('orderHistory', initialState));
