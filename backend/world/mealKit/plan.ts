// Changes of a subscription as a whole. They reach every week that is still open.
import type { YKMenuPreferencesRequest } from '@/module/mealKit/subscription/type';
import type { AddressRecord } from '@/service/api/records/address';
import { ErrorCode } from '@/service/ErrorCode';
import { DayOfWeekView, type YKSubscriptionPaymentMethodView } from '@/shared/vocabulary/mealKit';
import { BackendError } from '../../BackendError';
import type { BackendRequest } from '../../routing';
import { accountOf } from '../../session';
import { findCard, isExpired, paymentMethodsOf } from '../account/cards';
import { isServed } from '../address/serviceArea';
import type { BoxPayment } from './boxes';
import { cycleAt, deliveryDatesOf } from './cycles';
import {
  dayIn,
  isPastCutoff,
  listedWeeksOf,
  requireSubscription,
  statusOf,
  type Subscription,
  type Week,
} from './subscriptions';

/**
 * Weekly servings of kits and trays added together; `setMenu` turns down a menu below this.
 */
export const MIN_SERVINGS = 4;

/** The carrier calls at Northgate on Sundays only, and not at all at Brewers Point. */
const SUNDAYS_ONLY = '07933';
const NOT_SERVED = '07934';

/**
 * Works from next week's cycle: its dates that are still open are turned back into weekdays, and
 * the zip code then narrows them. The result is empty when no date is open.
 */
export function deliveryDaysAt(zipCode: string | null | undefined, now: Date): DayOfWeekView[] {
  const cycle = cycleAt(now, 1);
  const open = deliveryDatesOf(cycle, now).filter(({ available }) => available);
  // `dayIn` counts days from Monday by a day's place in `DayOfWeekView`, so THURSDAY, at index 3,
  // is three days after it. Walking the same list keeps the result in week order.
  const days = Object.values(DayOfWeekView).filter((day) =>
    open.some(({ date }) => date === dayIn(cycle, day)),
  );
  if (zipCode === NOT_SERVED) return [];
  return zipCode === SUNDAYS_ONLY ? days.slice(-1) : days;
}

export function checkAddress(address: AddressRecord, now: Date): void {
  if (!isServed(address, now)) throw new BackendError(ErrorCode.OUT_OF_SERVICE_AREA);
  if (deliveryDaysAt(address.zip_code, now).length === 0)
    throw new BackendError(ErrorCode.NO_MORE_DELIVERY_DATE_AVAILABLE);
}

/** Nothing is charged yet; the card or wallet is only attached. */
export function attachPayment(
  request: BackendRequest,
  {
    method,
    cardId,
    token,
  }: { method: YKSubscriptionPaymentMethodView; cardId: string | null; token: string | null },
): BoxPayment {
  // A card id is looked up for credit cards only. With another method it is ignored, and the
  // payment returned carries a null `cardId`.
  const card = method === 'CREDIT_CARD' ? findCard(request.backend, accountOf(request), cardId) : undefined;
  const canPay =
    method === 'CREDIT_CARD'
      ? card && card.lastFour !== '0002' && !isExpired(request.backend, card)
      : token?.startsWith('pm_wallet_');
  if (!canPay) throw new BackendError(ErrorCode.ATTACH_PAYMENT_METHOD_FAILED);
  return { method, cardId: card?.id ?? null };
}

/** The subscription that the path names. */
export function requirePlan(request: BackendRequest): Subscription {
  // The subscription is found through the signed-in account, and the id in the path is only
  // compared with it. Another plan's id therefore gives NOT_FOUND, just as having no active
  // subscription does.
  const plan = requireSubscription(request);
  if (plan.id !== request.params.id) throw new BackendError(ErrorCode.NOT_FOUND);
  return plan;
}

/**
 * Listing plans the weeks that nobody has asked for yet, so a change also reaches those. Only the
 * cut-off is tested, so skipped weeks are included.
 */
export const openWeeksOf = (plan: Subscription, now: Date): Week[] =>
  listedWeeksOf(plan, now).filter((week) => !isPastCutoff(week, now));

export function setAddress(plan: Subscription, weeks: readonly Week[], address: AddressRecord): void {
  // The plan has to change along with the weeks, because `weekOf` copies its address into weeks
  // that are planned later.
  for (const target of [plan, ...weeks]) target.address = address;
}

function reserveCard(request: BackendRequest, cardId: string | null): void {
  // Each card's flag is written anew, so the card that paid before loses it. A null id, as for a
  // wallet or a canceled plan, clears the flag on all of them.
  for (const card of paymentMethodsOf(request.backend, accountOf(request)).cards)
    card.paysSubscription = card.id === cardId;
}

export function setPayment(request: BackendRequest, weeks: readonly Week[], payment: BoxPayment): void {
  for (const target of [requireSubscription(request), ...weeks]) target.payment = payment;
  reserveCard(request, payment.cardId);
}

/** Returns whether a box that is already ordered keeps another day. */
export function setDay(plan: Subscription, weeks: readonly Week[], day: DayOfWeekView, now: Date): boolean {
  plan.deliveryDay = day;
  // A week that already falls on the new day is left alone and keeps its time slot; the others get
  // a new date and lose theirs.
  for (const week of weeks.filter(({ deliveryDate, cycle }) => deliveryDate !== dayIn(cycle, day))) {
    Object.assign(week, { deliveryDate: dayIn(week.cycle, day), timeSlot: null, wasMoved: false });
  }
  // Read straight from the map, since `weekOf` would plan a week merely to answer the question.
  const running = plan.weeks.get(cycleAt(now, 0).id);
  return (
    !!running &&
    statusOf(running, now) === 'CONVERTED' &&
    new Date(running.deliveryDate) > now &&
    running.deliveryDate !== dayIn(running.cycle, day)
  );
}

/**
 * A recipe counts 4 servings for FOUR_PEOPLE and otherwise 2, and a tray counts one. Two recipes
 * for two people and two trays make 4 kit servings and 2 trays, 6 in all.
 */
export const servingsOf = ({
  meal_kits_customizations: kits,
  prepare_and_ready_customization: trays,
}: YKMenuPreferencesRequest) => ({
  kits: kits.reduce(
    (sum, kit) => sum + kit.recipe_per_week * (kit.servings_per_recipe === 'FOUR_PEOPLE' ? 4 : 2),
    0,
  ),
  trays: trays?.tray_per_week ?? 0,
});

export function setMenu(
  plan: Subscription,
  { meal_kits_customizations, prepare_and_ready_customization }: YKMenuPreferencesRequest,
): void {
  const menu = { meal_kits_customizations, prepare_and_ready_customization };
  const { kits, trays } = servingsOf(menu);
  // Thrown before anything is assigned, so a menu that is too small leaves the plan as it was.
  if (kits + trays < MIN_SERVINGS) throw new BackendError(ErrorCode.LESS_THAN_YARROWBY_ORDER_MINIMUM);
  Object.assign(plan, { menu, needsPreferences: false });
}

/** Boxes that are already ordered still come. */
export function cancelPlan(request: BackendRequest): void {
  const { info } = accountOf(request);
  if (!info.has_active_yk_subscription) throw new BackendError(ErrorCode.INVALID_SUBSCRIPTION_STATUS);
  for (const week of openWeeksOf(requireSubscription(request), request.backend.clock.now()))
    week.choice = 'CANCELED';
  reserveCard(request, null);
  // Cleared last, because `requireSubscription` throws as soon as this flag is false.
  info.has_active_yk_subscription = false;
}
