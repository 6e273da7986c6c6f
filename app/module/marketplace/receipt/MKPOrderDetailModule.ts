import { actionsOf, Module, type Operation, register } from '@/framework';
import { MarketplaceOrderWebService } from '@/service/api/MarketplaceOrderWebService';
import { withLoadingMask } from '@/service/loadingMask';
import { reloadInView } from '@/service/offerReload';
import type { MarketplaceOrderReceiptRecord } from '../type';

declare module '@/framework/modules' {
  interface ModuleTypes {
    mkpOrderDetail: MKPOrderDetailModule;
  }
}

interface MKPOrderDetailState {
  order_id: string;
  mkpOrderDetailResponse: MarketplaceOrderReceiptRecord | null;
  hasLoadFailed: boolean;
}

const initialState: MKPOrderDetailState = {
  order_id: '',
  mkpOrderDetailResponse: null,
  hasLoadFailed: false,
};

/** The receipt of a marketplace order. */
class MKPOrderDetailModule extends Module<'mkpOrderDetail', MKPOrderDetailState> {
  override *onEnter({ orderId }: { orderId?: string } = {}): Operation {
    this.setState({ ...initialState, order_id: orderId ?? '' });
  }

  /** Also the first load. Later on, the customer may come back from rating the order, and must not do it twice. */
  override *onFocus(): Operation {
    const receipt = this.state.mkpOrderDetailResponse;
    if (receipt?.rating_required || receipt?.overall_rating == null) yield* withLoadingMask(this.loadOrder());
  }

  override *onAppActive(): Operation {
    const reload = actionsOf('mkpOrderDetail').loadOrder();
    reloadInView({ page: 'MKPOrderDetail', visit: this.visits.current, reload });
  }

  override *onDestroy(): Operation {
    this.setState(initialState);
  }

  *loadOrder(): Operation {
    const { order_id } = this.state;
    if (!order_id) return;
    this.setState({ hasLoadFailed: false });
    try {
      const receipt = yield* withLoadingMask(
        this.visits.load('receipt', () => MarketplaceOrderWebService.getOrderReceipt(order_id)),
        { when: !this.state.mkpOrderDetailResponse },
      );
      if (receipt?.order) this.setState({ mkpOrderDetailResponse: receipt });
      else if (receipt) this.setState({ hasLoadFailed: true });
    } catch (error) {
      this.setState({ hasLoadFailed: true });
      throw error;
    }
  }
}

export const mkpOrderDetailModule = register(new MKPOrderDetailModule('mkpOrderDetail', initialState));
