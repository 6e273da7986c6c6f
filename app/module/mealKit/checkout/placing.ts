/*
 * Holds the rules for when an order may be placed, the payloads for paying and sending it, and the
 * steps after it was accepted. The rules and payloads are derived from the checkout record and
 * change nothing. `finishOrder` then passes one `PlacedOrder` through the wallet, the purchase
 * event, the next page and the banners, in that order.
 */
import { actionsOf, dispatch, getRootState } from '@/framework';
import type { PaymentFields } from '@/module/checkout';
import { OrderStatusSource } from '@/module/order';
import { isWalletMethod, type WalletSession } from '@/module/payment';
import { currentTimeZone } from '@/platform/timeZone';
import { TolvikYarrowbyCheckoutWebService } from '@/service/api/TolvikYarrowbyCheckoutWebService';
import { carryOn } from '@/service/carryOn';
import { Navigation } from '@/service/Navigation';
import { TabsType } from '@/service/navigation/TabsType';
import { formatPriceToNumber } from '@/shared/format/price';
import { AddPaymentSource, PaymentMethodView } from '@/shared/vocabulary';
import { YKCartBannerActions } from '../common/actions';
import { getCurrentDate } from '../common/dates';
import { YKCheckoutUtil } from '../common/YKCheckoutUtil';
import type {
  YKCheckoutRecord,
  YKPlaceOrderCheckRequest,
  YKPlaceOrderRequest,
  YKPlaceOrderResponse,
} from '../order/type';
import { SubscribeSuccessHopup } from './component/SubscribeSuccessHopup';
import { YKCheckoutEvent } from './YKCheckoutEvent';

/**
 * `session` is undefined when there is no wallet session to complete, and `completeWallet` then
 * has no effect.
 */
interface PlacedOrder {
  data: YKCheckoutRecord;
  response: YKPlaceOrderResponse;
  session: WalletSession | undefined;
}

/** An order that costs nothing needs no payment method. */
export const hasWayToPay = (data: YKCheckoutRecord): boolean =>
  !!data.final_payment_method || data.price_summary?.total === 0;

export function isPlacingDisabled(data: YKCheckoutRecord): boolean {
  const { price_summary: prices, final_payment_method: method } = data;
  // Prices come first, because the page can hold a record without them. A formatted difference,
  // such as `$5.00`, means that the cart is still below the minimum order.
  if (!prices || prices.formatted_minimum_order_amount_difference || !data.address || !hasWayToPay(data))
    return true;
  // An expired card blocks the order only while a card is the chosen method. One that remains in
  // the record beside another method does no harm.
  if (method === PaymentMethodView.CREDIT_CARD && data.credit_card?.is_expired) return true;
  // A delivery date is enough, and so is a chosen slot while slots are on offer. A slot left over
  // in a record whose slots are gone does not count, so without a date the button stays disabled.
  return !data.delivery_date && !(data.has_available_delivery_time_slot && data.delivery_time_slot);
}

/** A subscription needs the wallet's token for later weeks, even when its first order is free. */
const needsPaySheet = (data: YKCheckoutRecord): boolean =>
  isWalletMethod(data.final_payment_method) &&
  (YKCheckoutUtil.isSubscribeOrder(data.cart_program) || data.price_summary.total !== 0);

/**
 * The explicit fields have to stay below the spread, or the record's own values would win over
 * them.
 */
const purchaseOf = ({ price_summary: prices }: YKCheckoutRecord) => ({
  priceSummary: {
    ...prices,
    tax: formatPriceToNumber(prices.formatted_tax),
    donation: null,
    fast_pass_fee: null,
    service_fee: null,
  },
  tip: null,
  smallOrderDeliveryFee: formatPriceToNumber(prices.formatted_small_order_delivery_fee),
});

/** What `payForOrder` needs to know of the order. */
export const paymentOf = (data: YKCheckoutRecord) => ({
  action: 'YK_PLACE_ORDER' as const,
  total: data.price_summary.total,
  purchase: needsPaySheet(data) ? purchaseOf(data) : undefined,
  creditCardId: data.credit_card?.id,
  // Being a function, it takes the date at the moment of the call and not when this object was
  // built.
  findCard: () => TolvikYarrowbyCheckoutWebService.check({ current_date: getCurrentDate() }),
  source: AddPaymentSource.YK_CHECKOUT,
});

/**
 * `payment_method` is never left empty: an order that costs nothing and has no method goes out as
 * `CREDIT`.
 */
export const checkRequestOf = (data: YKCheckoutRecord): YKPlaceOrderCheckRequest => ({
  payment_method: data.final_payment_method ?? PaymentMethodView.CREDIT,
  credit_card_id: data.credit_card?.id ?? null,
  item_ids: data.cart_items.map(({ id }) => id),
  current_date: getCurrentDate(),
});

/** The backend compares these amounts with its own, so an order never costs other than what was shown. */
export const orderRequestOf = (data: YKCheckoutRecord, payment: PaymentFields): YKPlaceOrderRequest => ({
  ...payment,
  credit: data.price_summary.credit ?? 0,
  gift_card: data.price_summary.gift_card ?? 0,
  payable: data.price_summary.total,
  item_ids: data.cart_items.map(({ id }) => id),
  time_zone: currentTimeZone(),
  current_date: getCurrentDate(),
});

/**
 * A subscription can start without a charge and then has no client secret, so its session is
 * completed without one. In the other cases the secret from the response is passed on.
 */
function completeWallet({ data, response, session }: PlacedOrder): void {
  if (!response.client_secret && YKCheckoutUtil.isSubscribeOrder(data.cart_program)) {
    session?.completeWithoutCharge();
  } else {
    session?.completeWithSecret(response.client_secret);
  }
}

function logPurchase({ data, response }: PlacedOrder): void {
  const cycles = getRootState().app.ykRdp.ykCycleData?.cycles ?? [];
  const index = cycles.findIndex(({ id }) => id === data.cycle_id);
  // `cyclePotion` counts from 1, so the third cycle, at index 2, is logged as 3. A cycle that is
  // not in the list has index -1, which `Math.max` lifts to 0, so it is logged as 1 with a null
  // start date. A subscription without a first order is logged under its period ID.
  YKCheckoutEvent.purchase({
    data,
    orderId: response.order_id || response.period_id || '',
    cyclePotion: Math.max(index, 0) + 1,
    startDate: cycles[index]?.start_date ?? null,
  });
}

const pause = (ms: number) => new Promise<void>((resolve) => setTimeout(resolve, ms));

/**
 * The order of the steps matters: the subscribe flag is set before the homepage opens, and the
 * welcome sheet comes 300 ms after the switch, so that it appears over the new page and not over
 * the one being left.
 */
async function welcomeSubscriber(data: YKCheckoutRecord): Promise<void> {
  dispatch(actionsOf('profile').updateSubscribeFlag(true));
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

/**
 * Without an order ID there is no order to confirm, so the customer is welcomed as a subscriber
 * instead. Otherwise the confirmation replaces the finished checkout, which should not be returned
 * to.
 */
async function handOver({ data, response: { order_id: orderId } }: PlacedOrder): Promise<void> {
  if (!orderId) return welcomeSubscriber(data);
  const params = { orderId, checkShowCanceledModal: true, source: OrderStatusSource.PLACE_ORDER };
  Navigation.replace('YKOrderConfirm', params, 'YKShopCart');
}

/**
 * Comes last, so the move to the next page has been started before the banners are brought up to
 * date.
 */
function refreshBanners(): void {
  dispatch(YKCartBannerActions.clearCartSummary());
  dispatch(actionsOf('credit').getCreditBannerData({}));
  dispatch(actionsOf('general').getTrackOrders());
}

/** The backend has accepted the order, so no step can make it look failed. */
export async function finishOrder(order: PlacedOrder): Promise<void> {
  // Each step is awaited before the next begins, and each has its own `carryOn` instead of one
  // around the whole loop. An error while logging the purchase therefore need not keep the
  // customer from the confirmation page.
  for (const step of [completeWallet, logPurchase, handOver, refreshBanners]) {
    await carryOn('YK_PLACE_ORDER', () => step(order));
  }
}
