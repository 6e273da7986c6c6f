/*
 * Takes an order from the backend's check through payment to sending. `placeOrder` goes on to pay
 * only after the check has said yes, and it reports through its `Outcome` how far the order came.
 * The other functions derive their requests and amounts from the record that was shown to the
 * customer. `mealKitOrder` receives the sending, a way to list existing purchases and the closing
 * step together.
 */
import { type Operation, requestDuring } from '@/framework';
import { type PaymentFields, type PaymentOutcome, payForOrder } from '@/module/checkout';
import { isWalletMethod } from '@/module/payment';
import { currentTimeZone } from '@/platform/timeZone';
import { AccountWebService } from '@/service/api/AccountWebService';
import { TolvikYarrowbyCheckoutWebService } from '@/service/api/TolvikYarrowbyCheckoutWebService';
import { TolvikYarrowbyOrderWebService } from '@/service/api/TolvikYarrowbyOrderWebService';
import { mealKitOrder } from '@/service/orderInDoubt';
import type { Recovered } from '@/service/unknownOutcome';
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
import { finishOrder, type ShownOrder } from './afterOrder';
import { hasWayToPay } from './checkDisabled';

export type AcceptedOrder = YKPlaceOrderResponse & Recovered;

/** What became of an order. */
export type Outcome =
  | PaymentOutcome<AcceptedOrder>
  | { result: 'rejected by the check'; check: YKPlaceOrderCheckRecord };

const isSignUp = ({ cart_program }: YKCheckoutRecord): boolean =>
  YKCheckoutUtil.isSubscribeOrder(cart_program);

/** Has the backend check the order, and then pays and sends it. */
export function* placeOrder(order: ShownOrder): Operation<Outcome> {
  const { data, visit } = order;
  // Ends here before any request is made. A free order passes without a payment method.
  if (!hasWayToPay(data)) return { result: 'not sent' };
  const check = yield* requestDuring(visit, () =>
    mealKitOrder.unlessOrdered(() => TolvikYarrowbyCheckoutWebService.checkPlaceOrder(checkRequestOf(data))),
  );
  // No answer from the check means that nothing has been paid or sent. It is kept apart from a
  // refusal, which returns `check` so that the caller can explain the reason.
  if (!check) return { result: 'not sent' };
  if (!check.can_place_order) return { result: 'rejected by the check', check };

  // `purchase` stays undefined when no pay sheet is needed, for example for an order paid by card.
  return yield* payForOrder({
    action: 'YK_PLACE_ORDER',
    total: data.price_summary.total,
    purchase: needsPaySheet(data) ? purchaseOf(data) : undefined,
    creditCardId: data.credit_card?.id,
    findCard: () => TolvikYarrowbyCheckoutWebService.check({ current_date: getCurrentDate() }),
    source: AddPaymentSource.YK_CHECKOUT,
    // The payment fields come in as an argument, so the order request can be built only once
    // `payForOrder` has supplied them.
    send: (payment) =>
      mealKitOrder.send({
        cartId: data.cart_id,
        visit,
        send: () => TolvikYarrowbyCheckoutWebService.placeOrder(orderRequestOf(data, payment)),
        list: () => listPurchases(data),
        // The `void` means that nothing here waits for the steps that follow an accepted order.
        finish: (response) => void finishOrder({ ...order, response }),
      }),
  });
}

/** The customer's orders in progress, or their plan, since a subscription begins without an order. */
async function listPurchases(data: YKCheckoutRecord): Promise<(AcceptedOrder & { order_date?: Date })[]> {
  // A plan that was found yields an entry without an order ID, and no plan yields an empty list.
  // `isRecovered` marks entries that come from a lookup and not from the answer to a placement.
  if (isSignUp(data)) {
    const { active_subscription: plan } = await AccountWebService.getActiveSubscription();
    return plan ? [{ isRecovered: true }] : [];
  }
  const { orders } = await TolvikYarrowbyOrderWebService.listActive();
  return orders.map(({ id, order_date }) => ({ order_id: id, order_date, isRecovered: true }));
}

/** A subscription needs the wallet's token for later weeks, even when its first order is free. */
const needsPaySheet = (data: YKPricedCheckoutRecord): boolean =>
  isWalletMethod(data.final_payment_method) && (isSignUp(data) || data.price_summary.total !== 0);

/**
 * The record's prices are spread first, so the tax and the null fees override fields of the same
 * name. Tax and small order fee are read from their formatted text and turned into numbers for the
 * pay sheet.
 */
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

/**
 * A free order may have no payment method, and the check is then sent with `CREDIT`. A missing
 * card becomes an explicit null.
 */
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
