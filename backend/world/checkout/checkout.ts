/*
 * Works out a cart as it would be ordered at this moment: its time slot, fast pass, tip, address
 * and amounts. checkoutOf builds it anew on each call from the session, the cart and the stored
 * choices, so the summary, the check and the order can differ when time has passed between them.
 * The choices live apart from the cart, keyed by the cart object, and are changed in place. Timing
 * comes before the amounts, because the fast pass fee depends on it.
 */
import type { ScheduleTimeSlotRecord, UpdateTipRequest } from '@/module/checkout/type';
import type { AddressRecord } from '@/service/api/records/address';
import type { TimeWindow } from '@/service/api/records/restaurant';
import { ScheduleErrorMessageCode } from '@/shared/vocabulary/checkout';
import { TolvikDiningOptionView, TolvikRestaurantStatusView } from '@/shared/vocabulary/restaurant';
import type { BackendRequest } from '../../routing';
import { accountOf, sessionOf } from '../../session';
import type { Account } from '../account/accounts';
import { balancesOf } from '../account/balances';
import { isSameAddress, savedAddressesOf } from '../address/savedAddresses';
import { addressOfSession } from '../address/sessionAddress';
import type { Amounts } from '../cart/amounts';
import { type Cart, cartAmountsOf, requireCart } from '../cart/carts';
import { restaurantsIn, subtotalOf } from '../cart/lines';
import { priceText } from '../formatting';
import { ordersOf } from '../order/orders';
import { listingOf } from '../restaurant/listings';
import { type Ordering, orderingOf } from '../restaurant/ordering';
import { isLocal } from '../restaurant/restaurant';
import { isSlotFree, slotsOf } from './timeSlots';
import { tipCents, tipOf } from './tips';

export const FAST_PASS_FEE = 299;

/** What an organisation pays of its people's orders each day, in cents. */
const dailySpotCredits: Readonly<Record<string, number>> = { 'spot-halden': 500 };

/** What the help mark beside a Spot's discount explains; null when the organisation pays nothing. */
export function spotCreditRuleOf(organisationId: string | null | undefined, serverAddress: string) {
  const daily = dailySpotCredits[organisationId ?? ''];
  if (!daily) return null;
  return {
    discount_period: 'DAILY' as const,
    formatted_amount: priceText(daily),
    terms_and_conditions_url: `${serverAddress}/terms-and-conditions`,
  };
}

/** What the customer has chosen for a cart. */
interface Choices {
  /**
   * Undefined until the customer picks one. tipOf also passes over a pick that is no longer
   * offered, such as a percentage after a switch to pickup.
   */
  tip?: UpdateTipRequest;
  /**
   * Not read for an organisation. It can be stale, so timingOf tests it against the current slots
   * each time.
   */
  timeSlot?: TimeWindow;
  /** What the last summary has promised an organisation's customer, who can't choose a slot. */
  spotTimeSlot?: TimeWindow;
  /**
   * A wish that counts while a fast pass is offered and no slot is taken; members get it without
   * asking.
   */
  wantsFastPass?: boolean;
}

interface Timing {
  slots: ScheduleTimeSlotRecord[];
  /**
   * Null both when no slot was wanted and when the wanted one is lost; scheduleError tells the two
   * apart.
   */
  timeSlot: TimeWindow | null;
  scheduleError: ScheduleErrorMessageCode | null;
  /** All restaurants cook right now. */
  isOnDemand: boolean;
  offersFastPass: boolean;
  hasFastPass: boolean;
}

/** A cart as it would be ordered now. The summary, the check and the order are all made from this. */
export interface Checkout extends Timing {
  account: Account;
  cart: Cart;
  /**
   * The stored object itself, so a change to it lasts beyond this checkout.
   */
  choices: Choices;
  ordering: Ordering;
  /** Null for a pickup. */
  address: AddressRecord | null;
  /**
   * What tipOf settled on, which may differ from choices.tip.
   */
  tip: UpdateTipRequest;
  amounts: Amounts;
}

/**
 * Keyed by identity: a copied cart would start without choices, and the entry can be collected
 * together with its cart.
 */
const createChoices = () => new WeakMap<Cart, Choices>();

/**
 * Stores the empty object on first use; otherwise whatever a caller writes to it would be lost.
 */
export function choicesOf({ backend }: BackendRequest, cart: Cart): Choices {
  const byCart = backend.data(createChoices);
  const choices = byCart.get(cart) ?? {};
  byCart.set(cart, choices);
  return choices;
}

/**
 * Prefers the saved record over the bare session address, as it can carry the details that are
 * checked before an order.
 */
function deliveryAddressOf(request: BackendRequest): AddressRecord | null {
  const { address } = sessionOf(request);
  if (!address) return null;
  return (
    savedAddressesOf(request).find((saved) => isSameAddress(saved, address)) ?? addressOfSession(address)
  );
}

function timingOf(cart: Cart, ordering: Ordering, choices: Choices): Timing {
  const { organisation, isMember, diningOption } = ordering;
  const restaurants = restaurantsIn(cart.lines);
  const slots = slotsOf(restaurants, ordering);
  // An organisation's customer falls back to the single slot there is. If the last summary
  // promised 12:00 today and the window has since moved to tomorrow, the promise no longer matches
  // and becomes a schedule error.
  const wanted = organisation ? (choices.spotTimeSlot ?? slots[0]) : choices.timeSlot;
  const timeSlot = wanted && isSlotFree(slots, wanted) ? wanted : null;
  // An empty cart passes too, since `every` is true for an empty list.
  const isOnDemand =
    !organisation &&
    restaurants.every((one) => listingOf(one, ordering).status === TolvikRestaurantStatusView.OPEN);
  const offersFastPass =
    isOnDemand && diningOption === TolvikDiningOptionView.DELIVERY && !restaurants.some(isLocal);
  const lostSlotError = slots.some(({ selectable }) => selectable)
    ? ScheduleErrorMessageCode.TIME_SLOT_NO_LONGER_AVAILABLE
    : ScheduleErrorMessageCode.SCHEDULING_NO_LONGER_AVAILABLE;
  return {
    slots,
    timeSlot: timeSlot && { start_time: timeSlot.start_time, end_time: timeSlot.end_time },
    scheduleError: wanted && !timeSlot ? lostSlotError : null,
    isOnDemand,
    offersFastPass,
    hasFastPass: offersFastPass && !timeSlot && (isMember || !!choices.wantsFastPass),
  };
}

/**
 * Starts from the daily amount and takes off what today's orders used, stopping at 0: with 500,
 * orders of 300 and 150 leave 50. The day is the calendar day in local time.
 */
function spotCreditOf(request: BackendRequest, { organisation, now }: Ordering): number {
  const daily = dailySpotCredits[organisation?.id ?? ''] ?? 0;
  return ordersOf(request)
    .filter(({ placedAt }) => placedAt.toDateString() === now.toDateString())
    .reduce((left, { amounts }) => Math.max(0, left - amounts.spotCredit), daily);
}

/** Throws for a guest, without a cart, and when no kitchen serves the cart any more. */
export function checkoutOf(request: BackendRequest): Checkout {
  const account = accountOf(request);
  const cart = requireCart(request);
  const choices = choicesOf(request, cart);
  const ordering = orderingOf(request, { dining_option: cart.diningOption, hdr_id: cart.kitchenId });
  const timing = timingOf(cart, ordering, choices);
  const tip = tipOf(ordering, choices.tip);
  const { credit, giftCard } = balancesOf(request.backend, account);
  // The percentage tip is taken from the subtotal of the lines, before any discount.
  const amounts = cartAmountsOf(request, cart, {
    tip: tipCents(tip, subtotalOf(cart.lines)),
    fastPassFee: timing.hasFastPass ? FAST_PASS_FEE : 0,
    spotCreditBalance: spotCreditOf(request, ordering),
    creditBalance: credit.cents,
    giftCardBalance: giftCard.cents,
  });
  const address = cart.diningOption === TolvikDiningOptionView.DELIVERY ? deliveryAddressOf(request) : null;
  return { ...timing, account, cart, choices, ordering, address, tip, amounts };
}
