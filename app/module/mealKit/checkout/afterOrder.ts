/*
 * Leads the customer on from the result of placing an order. A placed order passes through a fixed
 * list of steps, one after the other, so the wallet sheet is settled before the page changes; the
 * other results go to error handlers. The steps share one record that joins what was on screen
 * with the backend's answer.
 */
import { actionsOf, dispatch, dispatchSilently, getRootState, type Visit } from '@/framework';
import { OrderStatusSource } from '@/module/order';
import type { WalletSession } from '@/module/payment';
import { carryOn } from '@/service/carryOn';
import { Navigation } from '@/service/Navigation';
import { TabsType } from '@/service/navigation/TabsType';
import { mealKitOrder } from '@/service/orderInDoubt';
import { pause } from '@/shared/pause';
import { YKCartBannerActions } from '../common/actions';
import { YKCheckoutUtil } from '../common/YKCheckoutUtil';
import type { YKCheckoutRecord, YKPricedCheckoutRecord } from '../order/type';
import { SubscribeSuccessHopup } from './component/SubscribeSuccessHopup';
import { handlePlacementError } from './errors';
import type { AcceptedOrder, Outcome } from './placement';
import { YKCheckoutErrorHandle } from './YKCheckoutErrorHandle';
import { YKCheckoutEvent } from './YKCheckoutEvent';

export interface ShownOrder {
  /** What the customer saw at the press on the button. */
  data: YKPricedCheckoutRecord;
  /** The visit of the checkout page. */
  visit: Visit;
}

/**
 * Made in finishOrder's caller by merging the shown order with the placed outcome.
 */
interface PlacedOrder extends ShownOrder {
  response: AcceptedOrder;
  /** The pay sheet is still open. */
  session?: WalletSession | undefined;
}

/**
 * A recovered order completes without a charge even if it carries a secret, and so does a
 * subscription without one. An ordinary order passes its secret on, present or not. With no
 * session nothing happens.
 */
function completeWallet({ data, response, session }: PlacedOrder): void {
  const isSignUp = YKCheckoutUtil.isSubscribeOrder(data.cart_program);
  if (response.isRecovered || (!response.client_secret && isSignUp)) {
    session?.completeWithoutCharge();
  } else {
    session?.completeWithSecret(response.client_secret);
  }
}

/**
 * The position is counted from 1: index 2 is logged as 3. A cycle that is not found gives index
 * -1, which is logged as position 1 with a null start date.
 */
function logPurchase({ data, response }: PlacedOrder): void {
  const cycles = getRootState().app.ykRdp.ykCycleData?.cycles ?? [];
  const index = cycles.findIndex(({ id }) => id === data.cycle_id);
  YKCheckoutEvent.purchase({
    data,
    orderId: response.order_id || response.period_id || '',
    cyclePotion: Math.max(index, 0) + 1,
    startDate: cycles[index]?.start_date ?? null,
  });
}

/**
 * The popup must come after the switch to the homepage, as it is meant to lie on top of it.
 */
async function welcomeSubscriber(data: YKCheckoutRecord): Promise<void> {
  await pause(50);
  Navigation.switchToHomepage({
    routeName: TabsType.Yarrowby,
    withoutWaiting: true,
    params: { pageSource: 'Subscription Signup' },
  });
  await pause(300);
  Navigation.modalV2(SubscribeSuccessHopup, {
    indicatorImageUrl: data.subscription_indicator_image_url,
    discount: data.subscribe_and_save_discount,
  });
}

/** A subscription begins without an order. */
function markSubscriber({ response }: PlacedOrder): void {
  if (!response.order_id) dispatch(actionsOf('profile').updateSubscribeFlag(true));
}

/**
 * An answer without an order id is a subscription that has just begun, so it leads to the homepage
 * instead of the order confirmation.
 */
async function handOver({ data, visit, response: { order_id: orderId } }: PlacedOrder): Promise<void> {
  if (!mealKitOrder.mayShow(visit)) return;
  if (!orderId) return welcomeSubscriber(data);
  const params = { orderId, checkShowCanceledModal: true, source: OrderStatusSource.PLACE_ORDER };
  Navigation.replace('YKOrderConfirm', params, 'YKShopCart');
}

function refreshBanners(): void {
  dispatch(YKCartBannerActions.clearCartSummary());
  dispatchSilently(actionsOf('credit').getCreditBannerData({}));
  dispatchSilently(actionsOf('general').getTrackOrders());
}

/**
 * The sequence matters: handOver leaves the checkout, so the wallet comes before it, and the
 * banners are refreshed even when handOver shows nothing.
 */
const steps: readonly ((order: PlacedOrder) => unknown)[] = [
  completeWallet,
  logPurchase,
  markSubscriber,
  handOver,
  refreshBanners,
];

/** The backend has accepted the order, so no step can make it look failed. */
export async function finishOrder(order: PlacedOrder): Promise<void> {
  // Each step has its own carryOn and is awaited before the next begins.
  for (const step of steps) await carryOn('YK_PLACE_ORDER', () => step(order));
}

/** Shows the customer what became of the order. Whoever has left the checkout by now believes to have ordered. */
export async function showOutcome(outcome: Outcome, order: ShownOrder): Promise<void> {
  // A rejected order is reported even after the customer has left, whereas a failed check is
  // dropped then.
  if (outcome.result === 'placed') return finishOrder({ ...order, ...outcome });
  if (outcome.result === 'rejected') return handlePlacementError(outcome.error, order.data);
  if (outcome.result === 'rejected by the check' && !order.visit.isOver) {
    YKCheckoutErrorHandle.checkPlaceOrderError(outcome.check, order.data);
  }
}
