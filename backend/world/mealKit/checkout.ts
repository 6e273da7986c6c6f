// The meal-kit cart as its page and its checkout show it.
import type { ApplyPromotionResponse } from '@/module/cart/type';
import type {
  YKCartDataRecord,
  YKCartItemRecord,
  YKCheckoutCheckRecord,
  YKCheckoutRecord,
} from '@/module/mealKit/order/type';
import type { AddressRecord } from '@/service/api/records/address';
import type { YKDeliveryTimeRequest } from '@/service/api/TolvikYarrowbyCheckoutWebService';
import { ErrorCode } from '@/service/ErrorCode';
import { BackendError } from '../../BackendError';
import type { BackendRequest } from '../../routing';
import { accountOf, sessionOf } from '../../session';
import { balancesOf } from '../account/balances';
import { cardRecordOf, checkoutPaymentOf } from '../account/cards';
import { isSameAddress, savedAddressesOf } from '../address/savedAddresses';
import { isServed, kitchenFor } from '../address/serviceArea';
import { addressOfSession } from '../address/sessionAddress';
import { applyCode, descriptionOf, discountOf, loadPromotion } from '../cart/promotions';
import { priceText, toDollars } from '../formatting';
import { spotlightTagOf } from '../menu/tags';
import { STANDARD_DELIVERY_TIME } from './boxes';
import { isSubscription, type MealKitCart, requireCart } from './carts';
import { deliveryIssueOf } from './cycles';
import { centsOf, type Line, subtotalOf } from './lines';
import { badgeUrlOf, codesOf, imageOf, logoUrlOf } from './productRecords';
import { BRAND_ID, DISCOUNT, isAvailable, ORDER_MINIMUM } from './products';
import { openSlotsOf, timeIssueOf } from './timeSlots';
import { type BoxAmounts, boxAmountsOf, priceSummaryOf, smallOrderRule } from './weekPrices';
import { addressRecordOf } from './weekRecords';

/**
 * In cents and after the subscription discount. Sold-out lines count until load drops them, so the
 * order minimum and the promotion are measured against whatever the cart holds at that moment.
 */
const cartSubtotalOf = (cart: MealKitCart): number => subtotalOf(cart.lines, isSubscription(cart));

/**
 * The promotion is worked out from the subtotal after the subscription discount. A guest has no
 * account, so credit and gift card stay undefined. Nothing is spent here; placing an order
 * compares this result with the amounts the customer saw, and only then pays.
 */
export function amountsOf(request: BackendRequest, cart: MealKitCart): BoxAmounts {
  const { account } = sessionOf(request);
  const balances = account && balancesOf(request.backend, account);
  return boxAmountsOf(cart.lines, isSubscription(cart), {
    promotion: discountOf(request, cart.promotion?.code, cartSubtotalOf(cart)),
    credit: balances?.credit.cents,
    giftCard: balances?.giftCard.cents,
  });
}

/**
 * A matching saved address wins over the session's own copy. Null when the session has no address.
 */
export function deliveryAddressOf(request: BackendRequest): AddressRecord | null {
  const { address } = sessionOf(request);
  if (!address) return null;
  return (
    savedAddressesOf(request).find((saved) => isSameAddress(saved, address)) ?? addressOfSession(address)
  );
}

/**
 * Gives the cart's own line objects, not copies, which load relies on when it looks for them with
 * includes.
 */
export const soldOutLinesOf = ({ backend }: BackendRequest, cart: MealKitCart): Line[] =>
  cart.lines.filter(({ product }) => !isAvailable(backend, cart.cycle, product));

/**
 * An unnamed variant or one without a surcharge gives null instead of an empty text or a zero
 * price.
 */
export const choiceOf = ({ variant }: Line) => ({
  customization_display_name: variant.name || null,
  formatted_additional_price: variant.extraCents ? priceText(variant.extraCents) : null,
});

export const linePricesOf = (line: Line, isSubscribed: boolean) => ({
  formatted_subtotal: priceText(centsOf(line, isSubscribed)),
  formatted_original_subtotal: priceText(centsOf(line, false)),
});

function cartItemOf({ backend, address }: BackendRequest, cart: MealKitCart, line: Line): YKCartItemRecord {
  const { id, product, variant, quantity, servings } = line;
  return {
    id,
    quantity,
    product_id: product.id,
    product_name: product.name,
    ...codesOf(variant),
    status: isAvailable(backend, cart.cycle, product) ? 'AVAILABLE' : 'UNAVAILABLE',
    thumbnail_image: imageOf(address, variant),
    ...linePricesOf(line, isSubscription(cart)),
    spotlight_tag: spotlightTagOf(product.tag, address),
    product_line: product.line,
    product_type: product.type,
    item: { item_id: variant.id, selected_servings: servings, ...choiceOf(line) },
  };
}

/** A sold-out line is removed by the first load after the customer has been told of it. */
function load(request: BackendRequest, cart: MealKitCart) {
  // Lines are matched by identity with those that loadCart or checkOrder last reported. If line B
  // sells out, one loadCart lists it as UNAVAILABLE and the next load drops it. This has to come
  // first, since the subtotal, the promotion and the amounts below all read cart.lines.
  cart.lines = cart.lines.filter((line) => !cart.reportedLines.includes(line));
  const autoApply = request.query.need_auto_apply_promotion_code === 'true';
  // Runs before amountsOf, which reads cart.promotion: a code that changes here would otherwise be
  // missing from the amounts.
  const promotion = loadPromotion(request, cart, { subtotal: cartSubtotalOf(cart), autoApply });
  const amounts = amountsOf(request, cart);
  const address = deliveryAddressOf(request);
  return {
    cart_id: cart.id,
    cycle_id: cart.cycle.id,
    cart_program: cart.program,
    brand_id: BRAND_ID,
    hdr_info: (address && addressRecordOf(request, address).hdr_info) ?? null,
    cart_items: cart.lines.map((line) => cartItemOf(request, cart, line)),
    delivery_date: cart.deliveryDate,
    price_summary: priceSummaryOf(amounts),
    small_order_delivery_fee_configuration: smallOrderRule,
    promotion: promotion && {
      ...promotion,
      removed_promotion_amount: promotion.removed_promotion_amount ?? toDollars(amounts.promotion),
    },
    subscribe_and_save_discount: DISCOUNT,
  };
}

/**
 * The zip code is asked for only when the address has an id but no zip code; an address without an
 * id never triggers it.
 */
function zipCodeCheckOf(request: BackendRequest) {
  const address = deliveryAddressOf(request);
  return {
    show_zip_code_input_hop_up: !!address?.id && !address.zip_code,
    delivery_address_id: address?.id ?? null,
    address_name: address?.address_name ?? null,
  };
}

export function loadCart(request: BackendRequest): YKCartDataRecord {
  const cart = requireCart(request);
  const record = load(request, cart);
  // Set after load, not before, or load would drop the newly sold-out lines before the customer
  // had seen them marked.
  cart.reportedLines = soldOutLinesOf(request, cart);
  return { ...record, ...zipCodeCheckOf(request), featured_logo_image_url: logoUrlOf(request.address) };
}

/**
 * Leaves the cart unchanged. The minimum is compared in cents with the subtotal before promotion,
 * credit and gift card, so using a code or a balance can't push an order below it. An address
 * counts as existing if it has either an id or a corporate_client_id.
 */
export function checkCart(request: BackendRequest): YKCheckoutCheckRecord {
  const cart = requireCart(request);
  const { method, card } = checkoutPaymentOf(request.backend, accountOf(request));
  const address = deliveryAddressOf(request);
  return {
    ...zipCodeCheckOf(request),
    address_not_exist: !address?.id && !address?.corporate_client_id,
    is_subtotal_valid: cartSubtotalOf(cart) >= ORDER_MINIMUM,
    subtotal: toDollars(cartSubtotalOf(cart)),
    unavailable_item_names: soldOutLinesOf(request, cart).map(({ product }) => product.name),
    payment_method: method,
    credit_card_id: card?.id ?? null,
  };
}

/** The balance that pays the whole of a one-time order. A subscription always names a card or a wallet. */
export function coveringBalanceOf(cart: MealKitCart, amounts: BoxAmounts) {
  // Any total above zero needs another method, even if a balance pays a part. When both balances
  // contribute, the gift card is named: gift card 500, credit 3000 and total 0 give GIFT_CARD.
  // CREDIT is also the answer when the total is zero and neither balance was used.
  if (amounts.total > 0 || isSubscription(cart)) return null;
  return amounts.giftCard > 0 ? 'GIFT_CARD' : 'CREDIT';
}

/** What stands in the way of the cart's day or, failing that, of its time slot. */
export const issueOf = ({ backend }: BackendRequest, cart: MealKitCart) =>
  deliveryIssueOf(cart.cycle, cart.deliveryDate, backend.clock.now()) ??
  timeIssueOf(backend, cart.timeSlot?.id);

/** Rejects an address to which no kitchen delivers, or whose kitchen hasn't opened yet. */
export function checkServed(request: BackendRequest): void {
  // A missing address passes; rejectionOf has its own error for that when the order is placed.
  const address = deliveryAddressOf(request);
  const now = request.backend.clock.now();
  if (!address || isServed(address, now)) return;
  // A kitchen that is found but doesn't serve the address yet gives INACTIVE_HDR, no kitchen at
  // all OUT_OF_SERVICE_AREA.
  throw new BackendError(kitchenFor(address, now) ? ErrorCode.INACTIVE_HDR : ErrorCode.OUT_OF_SERVICE_AREA);
}

/**
 * Doesn't update reportedLines, so a line first found sold out here stays in the cart until
 * loadCart or checkOrder has reported it.
 */
export function loadCheckout(request: BackendRequest): YKCheckoutRecord {
  const { backend } = request;
  const cart = requireCart(request);
  const { method, card } = checkoutPaymentOf(backend, accountOf(request));
  const record = load(request, cart);
  // Checked after load, which may just have dropped the last line.
  if (cart.lines.length === 0) throw new BackendError(ErrorCode.EMPTY_CART);
  checkServed(request);
  return {
    ...record,
    address: deliveryAddressOf(request),
    standard_delivery_time: STANDARD_DELIVERY_TIME,
    has_available_delivery_time_slot: openSlotsOf(backend).length > 0,
    delivery_time_slot: cart.timeSlot,
    issue_code: issueOf(request, cart),
    final_payment_method: coveringBalanceOf(cart, amountsOf(request, cart)) ?? method,
    credit_card: card ? cardRecordOf(backend, card) : null,
    section_id: null,
    subscription_indicator_image_url: badgeUrlOf(request.address),
  };
}

export function applyPromotion(request: BackendRequest<{ code: string }>): ApplyPromotionResponse {
  const cart = requireCart(request);
  const { code } = request.body;
  return {
    promotion_eligibility: applyCode(request, cart, { code, subtotal: cartSubtotalOf(cart) }),
    promotion_description: descriptionOf(code),
  };
}

export function setDeliveryTime(request: BackendRequest<YKDeliveryTimeRequest>): void {
  const { backend, body } = request;
  // Validated before the cart is touched, so a rejected time leaves the earlier choice in place.
  const issue = timeIssueOf(backend, body.time_slot_id);
  if (issue) throw new BackendError(issue);
  // The cart keeps the slot itself, not just its id, because the checkout record and the box both
  // pass it on whole.
  requireCart(request).timeSlot = openSlotsOf(backend).find(({ id }) => id === body.time_slot_id) ?? null;
}
