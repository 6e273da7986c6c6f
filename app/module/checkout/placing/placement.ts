/*
 * Takes one order from the press on the button to an outcome that the caller can act on. The order
 * is a snapshot from which the check, the payment and the final request are all built, so the
 * amounts stay the same throughout. The check comes first, then the ingredients, then a stop if a
 * review is due, and only then the payment. A review thus ends the run, and a new one with
 * needsReview false has to send the order.
 */
import { type Operation, requestDuring, type Visit } from '@/framework';
import { walletMethod } from '@/module/payment';
import type { PriceSummaryRecord } from '@/service/api/records/price';
import { TolvikCheckoutWebService } from '@/service/api/TolvikCheckoutWebService';
import { TolvikOrderWebService } from '@/service/api/TolvikOrderWebService';
import { restaurantOrder } from '@/service/orderInDoubt';
import type { Recovered } from '@/service/unknownOutcome';
import type { Maybe } from '@/shared/format/Maybe';
import { AddPaymentSource, PaymentMethodView } from '@/shared/vocabulary';
import { CheckoutErrorHandle } from '../CheckoutErrorHandle';
import type { CheckoutState } from '../state';
import type {
  CheckoutDataRecord,
  PlaceOrderCheckRecord,
  PlaceOrderRequest,
  PlaceOrderResponse,
} from '../type';
import { finishOrder } from './afterOrder';
import { type PaymentFields, type PaymentOutcome, payForOrder } from './payment';

export type AcceptedOrder = PlaceOrderResponse & Recovered;

type Choices = Pick<CheckoutState, 'credit_card' | 'payment_method' | 'tip_type' | 'tip_type_value'>;

/** The order as the customer saw it at the press on the button. This is what is checked, paid and sent. */
export interface ShownOrder extends Choices {
  summary: CheckoutDataRecord;
  prices: PriceSummaryRecord;
  /** False when the review page has started the placement. */
  isCheckoutPage: boolean;
  /** The visit of the checkout page. */
  visit: Visit;
}

/** What became of an order. */
export type Outcome =
  | PaymentOutcome<AcceptedOrder>
  | { result: 'rejected by the check'; check: PlaceOrderCheckRecord }
  | { result: 'ingredients missing' | 'to be reviewed' };

/** Has the backend check the order, and then pays and sends it. */
export function* placeOrder(order: ShownOrder, needsReview: boolean): Operation<Outcome> {
  const { payment_method, summary, prices } = order;
  // Only a total of 0 can go on without a method.
  if (!payment_method && prices.total !== 0) return { result: 'not sent' };

  const check = yield* requestDuring(order.visit, () =>
    restaurantOrder.unlessOrdered(() => TolvikCheckoutWebService.checkPlaceOrderV8(checkRequest(order))),
  );
  if (!check) return { result: 'not sent' };

  // A function, so that the handler runs only when the check reports missing ingredients and
  // hasn't rejected the order. If it returns false, the order goes on.
  const lacksIngredients = () => CheckoutErrorHandle.checkIngredientsError(summary, true);
  // An absent can_place_order counts as permission.
  if (check.can_place_order === false) return { result: 'rejected by the check', check };
  if (check.exist_oos_ingredient_item && lacksIngredients()) return { result: 'ingredients missing' };
  if (needsReview) return { result: 'to be reviewed' };

  // With a total of 0 no pay sheet opens, since an undefined purchase makes payForOrder skip the
  // wallet.
  const paysByWallet = payment_method === walletMethod && prices.total !== 0;
  return yield* payForOrder({
    action: 'PLACE_ORDER',
    total: prices.total,
    purchase: paysByWallet ? { priceSummary: prices, tip: order.tip_type ? prices.tip : null } : undefined,
    creditCardId: order.credit_card?.id,
    // Runs only when there is something to pay and neither a wallet nor a chosen card to pay it.
    findCard: () => TolvikCheckoutWebService.checkV8(),
    source: AddPaymentSource.TOLVIK_CHECKOUT,
    send: (payment) =>
      restaurantOrder.send({
        cartId: summary.cart_id,
        visit: order.visit,
        send: () => TolvikCheckoutWebService.placeOrderV3(orderRequest(order, payment)),
        list: () => listOrdersLike(summary),
        finish: (response) => finishOrder({ ...order, response }),
      }),
  });
}

/**
 * Sorting makes the sequence of the restaurants irrelevant: b, a and a, b both give "a,b". It
 * works on the new array from map, so the cart's own list isn't reordered. Null gives the same as
 * an empty list.
 */
const restaurantIds = (restaurants: Maybe<readonly { restaurant_id: string }[]>): string =>
  (restaurants ?? [])
    .map(({ restaurant_id }) => restaurant_id)
    .sort()
    .join();

/** The orders in progress that can have been made from the cart. */
async function listOrdersLike({ dining_option, cart_restaurants }: CheckoutDataRecord) {
  const { orders } = await TolvikOrderWebService.listActive();
  // Items and amounts aren't compared: the same dining option and the same restaurants are enough
  // to stay in the list.
  return orders
    .filter((order) => order.dining_option === dining_option)
    .filter(({ restaurants }) => restaurantIds(restaurants) === restaurantIds(cart_restaurants))
    .map(({ id, order_date }) => ({ order_id: id, order_date, isRecovered: true }));
}

/**
 * CREDIT stands in for a lacking method, which placeOrder lets through only with a total of 0.
 */
const checkRequest = ({ payment_method, credit_card }: ShownOrder) => ({
  payment_method: payment_method ?? PaymentMethodView.CREDIT,
  credit_card_id: credit_card?.id ?? null,
  item_ids: null,
});

/** The backend compares these amounts with its own, so an order never costs other than what was shown. */
function orderRequest(order: ShownOrder, payment: PaymentFields): PlaceOrderRequest {
  // The amounts come from the snapshot's prices. A lacking credit is sent as 0, but a lacking
  // arrival time as null.
  const { summary, prices, tip_type, tip_type_value } = order;
  return {
    ...payment,
    displayed_pre_check_out_eta_upper: summary.current_eta_time_range?.max_time ?? null,
    displayed_pre_check_out_eta_lower: summary.current_eta_time_range?.min_time ?? null,
    credit: prices.credit ?? 0,
    payable: prices.total,
    gift_card: prices.gift_card ?? 0,
    tip_amount: prices.tip,
    tolvik_spot_credit: prices.tolvik_spot_credit ?? 0,
    item_ids: null,
    tip_type_v2: tip_type,
    tip_type_value,
  };
}
