import { call, Module, type Operation, register } from '@/framework';
import { MarketplaceOrderWebService } from '@/service/api/MarketplaceOrderWebService';
import { withLoadingMask } from '@/service/loadingMask';
import type { MarketplaceOrderReceiptRecord } from '../type';

declare module '@/framework/modules' {
  interface ModuleTypes {
    mkpOrderDetail: MKPOrderDetailModule;
  }
}

interface MKPOrderDetailState {
  order_id: string;
  mkpOrderDetailResponse: MarketplaceOrderReceiptRecord | null;
}

const initialState: MKPOrderDetailState = { order_id: '', mkpOrderDetailResponse: null };

/** The receipt of a marketplace order. */
class MKPOrderDetailModule extends Module<'mkpOrderDetail', MKPOrderDetailState> {
  override *onEnter({ orderId }: { orderId?: string } = {}): Operation {
    this.setState({ ...initialState, order_id: orderId ?? '' });
    yield* this.loadOrder();
  }

  /** The customer may come back from rating the order. */
  override *onFocus(): Operation {
    const receipt = this.state.mkpOrderDetailResponse;
    if (receipt?.rating_required || receipt?.overall_rating == null) yield* this.loadOrder();
  }

  override *onDestroy(): Operation {
    this.setState(initialState);
  }

  *loadOrder(): Operation {
    const { order_id } = this.state;
    if (!order_id) return;
    const visit = this.visits.current;
    try {
      const receipt = yield* withLoadingMask(
        call(() => MarketplaceOrderWebService.getOrderReceipt(order_id)),
      );
      if (!visit.isOver) this.setState({ mkpOrderDetailResponse: receipt });
    } catch (error) {
      if (!visit.isOver) throw error;
    }
  }
}

export const mkpOrderDetailModule = register(new MKPOrderDetailModule('mkpOrderDetail', initialState));
