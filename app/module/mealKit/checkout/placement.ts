import { type Operation, requestDuring, type Visit } from '@/framework';
import { type PaymentFields, type PaymentOutcome, payForOrder } from '@/module/checkout';
import { isWalletMethod } from '@/module/payment';
import { currentTimeZone } from '@/platform/timeZone';
import { AccountWebService } from '@/service/api/AccountWebService';
import { TolvikYarrowbyCheckoutWebService } from '@/service/api/TolvikYarrowbyCheckoutWebService';
import { TolvikYarrowbyOrderWebService } from '@/service/api/TolvikYarrowbyOrderWebService';
import { ErrorCode } from '@/service/ErrorCode';
import { askInTime, type OutcomeLookup, type Recovered } from '@/service/unknownOutcome';
import { formatPriceToNumber } from '@/shared/format/price';
import { AddPaymentSource, PaymentMethodView } from '@/shared/vocabulary';
import { getCurrentDate } from '../common/dates';
import { YKCheckoutUtil } from '../common/YKCheckoutUtil';
import type {
  YKCheckoutRecord,
  YKPlaceOrderCheckRecord,
  YKPlaceOrderCheckRequest,
  YKPlaceOrderRequest,
  YKPlaceOrderResponse,
  YKPricedCheckoutRecord,
} from '../order/type';
import { hasWayToPay } from './checkDisabled';

export type AcceptedOrder = YKPlaceOrderResponse & Recovered;

/** What became of an order. */
export type Outcome =
  | PaymentOutcome<AcceptedOrder>
  | { result: 'refused by the check'; check: YKPlaceOrderCheckRecord };

const isSignUp = ({ cart_program }: YKCheckoutRecord): boolean =>
  YKCheckoutUtil.isSubscribeOrder(cart_program);

/**
 * Has the backend check the order, and then pays and sends it. `data` is what the customer saw at the press, whatever a
 * reload has brought since. `onSend` is called when the backend may have the order, and its cart may be gone.
 */
export function* placeOrder(
  data: YKPricedCheckoutRecord,
  visit: Visit,
  onSend: () => void,
): Operation<Outcome> {
  if (!hasWayToPay(data)) return { result: 'not sent' };
  const responses = yield* requestDuring(visit, () =>
    Promise.all([
      TolvikYarrowbyCheckoutWebService.checkPlaceOrder(checkRequestOf(data)),
      askInTime(() => listPurchases(data)),
    ]),
  );
  if (!responses) return { result: 'not sent' };

  const [check, earlierPurchases] = responses;
  if (!check.can_place_order) return { result: 'refused by the check', check };

  return yield* payForOrder({
    action: 'YK_PLACE_ORDER',
    total: data.price_summary.total,
    purchase: needsPaySheet(data) ? purchaseOf(data) : undefined,
    creditCardId: data.credit_card?.id,
    findCard: () => TolvikYarrowbyCheckoutWebService.check({ current_date: getCurrentDate() }),
    source: AddPaymentSource.YK_CHECKOUT,
    send: (payment) => TolvikYarrowbyCheckoutWebService.placeOrder(orderRequestOf(data, payment)),
    lookup: lookupOf(data, earlierPurchases),
    onSend,
  });
}

/** The ids of the customer's orders in progress, or of their plan, since a subscription begins without an order. */
async function listPurchases(data: YKCheckoutRecord): Promise<string[]> {
  if (!isSignUp(data)) return (await TolvikYarrowbyOrderWebService.listActive()).orders.map(({ id }) => id);
  const { active_subscription: plan } = await AccountWebService.getActiveSubscription();
  return plan ? [plan.subscription_id] : [];
}

/** Without the earlier purchases a new one can't be told from them, and isn't looked for. */
const lookupOf = (
  data: YKCheckoutRecord,
  earlierPurchases: readonly string[] | undefined,
): OutcomeLookup<AcceptedOrder> => ({
  // An accepted order takes the cart with it.
  alreadyDone: [ErrorCode.YARROWBY_CART_NOT_FOUND, ErrorCode.ORDER_ALREADY_EXISTED],
  pauses: earlierPurchases ? undefined : [],
  find: async () => {
    const id = (await listPurchases(data)).find((one) => !earlierPurchases?.includes(one));
    return id === undefined ? undefined : { order_id: isSignUp(data) ? null : id, isRecovered: true };
  },
});

/** A subscription needs the wallet's token for later weeks, even when its first order is free. */
const needsPaySheet = (data: YKPricedCheckoutRecord): boolean =>
  isWalletMethod(data.final_payment_method) && (isSignUp(data) || data.price_summary.total !== 0);

const purchaseOf = ({ price_summary: prices }: YKPricedCheckoutRecord) => ({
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

export const checkRequestOf = (data: YKCheckoutRecord): YKPlaceOrderCheckRequest => ({
  payment_method: data.final_payment_method ?? PaymentMethodView.CREDIT,
  credit_card_id: data.credit_card?.id ?? null,
  item_ids: data.cart_items.map(({ id }) => id),
  current_date: getCurrentDate(),
});

/** The backend compares these amounts with its own, so an order never costs other than what was shown. */
const orderRequestOf = (data: YKPricedCheckoutRecord, payment: PaymentFields): YKPlaceOrderRequest => ({
  ...payment,
  credit: data.price_summary.credit ?? 0,
  gift_card: data.price_summary.gift_card ?? 0,
  payable: data.price_summary.total,
  item_ids: data.cart_items.map(({ id }) => id),
  time_zone: currentTimeZone(),
  current_date: getCurrentDate(),
});
