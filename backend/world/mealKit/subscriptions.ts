import type {
  YKMenuPreferencesRequest,
  YKProteinPreferencesRecord,
} from '@/module/mealKit/subscription/type';
import type { AddressRecord } from '@/service/api/records/address';
import { ErrorCode } from '@/service/ErrorCode';
import { DayOfWeekView, type TolvikYarrowbySubscriptionPeriodStatusView } from '@/shared/vocabulary/mealKit';
import { BackendError } from '../../BackendError';
import type { Backend } from '../../index';
import type { BackendRequest } from '../../routing';
import { accountOf } from '../../session';
import type { Account } from '../account/accounts';
import { homeOfMaya } from '../address/savedAddresses';
import type { Box, BoxPayment } from './boxes';
import { addDays, cutoffOf, type Cycle, cycleAt, momentOf } from './cycles';
import { type Line, lineOf } from './lines';

export interface Week extends Box {
  id: string;
  /** ACTIVE holds our selection and CONFIRMED the subscriber's own; `statusOf` adds what the cut-off does. */
  choice: Exclude<TolvikYarrowbySubscriptionPeriodStatusView, 'CONVERTED'>;
  /** We moved the delivery to another day. */
  wasMoved?: boolean;
  /** What the checkout took from the balances for a first week, in cents. */
  prepaid?: { credit: number; giftCard: number };
}

export interface Subscription {
  id: string;
  firstCycle: Cycle;
  deliveryDay: DayOfWeekView;
  address: AddressRecord;
  payment: BoxPayment;
  /** The code of the sign-up, which is good for the first week. */
  promotionCode: string | null;
  /** Weeks that closed before this moment come with the account and have used none of its balances. */
  since: Date;
  /** The subscriber hasn't told us yet what they like. */
  needsPreferences: boolean;
  /** Absent until the subscriber has chosen. */
  menu?: YKMenuPreferencesRequest;
  proteins?: YKProteinPreferencesRecord;
  /** By cycle id; `weekOf` plans a week when it is first asked for. */
  weeks: Map<string, Week>;
}

const LISTED_WEEKS = 8;

const usualLines = (): Line[] => [
  lineOf({ item_id: 'sesame-chicken-bowls.chicken-breast', selected_servings: 2, quantity: 1 }),
  lineOf({ item_id: 'pesto-rigatoni.classic', selected_servings: 2, quantity: 1 }),
  lineOf({ item_id: 'red-lentil-dal.classic', quantity: 2 }),
];

export const dayIn = ({ monday }: Cycle, day: DayOfWeekView) =>
  addDays(monday, Object.values(DayOfWeekView).indexOf(day));

export function weekOf(subscription: Subscription, cycle: Cycle): Week {
  const week = subscription.weeks.get(cycle.id) ?? {
    id: `${subscription.id}-${cycle.id}`,
    cycle,
    choice: 'ACTIVE',
    lines: usualLines(),
    deliveryDate: dayIn(cycle, subscription.deliveryDay),
    timeSlot: null,
    address: subscription.address,
    payment: subscription.payment,
    promotionCode: null,
  };
  subscription.weeks.set(cycle.id, week);
  return week;
}

/** From last week on, as far as the subscription reaches back. */
export const listedWeeksOf = (subscription: Subscription, now: Date): Week[] =>
  Array.from({ length: LISTED_WEEKS }, (_, at) => cycleAt(now, at - 1))
    .filter(({ monday }) => monday >= subscription.firstCycle.monday)
    .map((cycle) => weekOf(subscription, cycle));

export const isPastCutoff = ({ cycle }: Week, now: Date): boolean => now > cutoffOf(cycle);

export const statusOf = (week: Week, now: Date): TolvikYarrowbySubscriptionPeriodStatusView =>
  isPastCutoff(week, now) && (week.choice === 'ACTIVE' || week.choice === 'CONFIRMED')
    ? 'CONVERTED'
    : week.choice;

/** The id of the order that a week becomes at its cut-off. */
export const orderIdOf = (week: Week): string => `order-${week.id}`;

/** Last week's box was delivered; the week after next is edited, and the one after it skipped. */
function subscriptionOfMaya(now: Date): Subscription {
  const subscription: Subscription = {
    id: 'plan-maya',
    firstCycle: cycleAt(now, -1),
    deliveryDay: 'THURSDAY',
    address: homeOfMaya,
    payment: { method: 'CREDIT_CARD', cardId: 'card-maya' },
    promotionCode: null,
    since: now,
    needsPreferences: true,
    weeks: new Map(),
  };
  const weekAt = (weeksAhead: number) => weekOf(subscription, cycleAt(now, weeksAhead));
  const [ratedLine] = weekAt(-1).lines;
  if (ratedLine) ratedLine.rating = { stars: 5, isComplete: true };
  Object.assign(weekAt(2), {
    choice: 'CONFIRMED',
    lines: [
      lineOf({ item_id: 'lemon-butter-salmon.classic', selected_servings: 4, quantity: 1 }),
      lineOf({ item_id: 'butter-chicken.lamb', quantity: 1 }),
      lineOf({ item_id: 'sesame-chicken-bowls.crispy-chicken', selected_servings: 2, quantity: 1 }),
    ],
  });
  Object.assign(weekAt(3), { choice: 'SKIPPED', lines: [] });
  return subscription;
}

const createSubscriptions = ({ clock }: Backend) => new Map([['user-maya', subscriptionOfMaya(clock.now())]]);

/** By user id. */
export const subscriptionsOf = (backend: Backend): Map<string, Subscription> =>
  backend.data(createSubscriptions);

export function requireSubscription(request: BackendRequest): Subscription {
  const { info } = accountOf(request);
  const subscription = subscriptionsOf(request.backend).get(info.user_id);
  if (!subscription || !info.has_active_yk_subscription) throw new BackendError(ErrorCode.NOT_FOUND);
  return subscription;
}

/** The first box becomes the first week, and its day, address and payment those of the plan. */
export function startSubscription(backend: Backend, { info }: Account, box: Box): Week {
  const weekday = (momentOf(box.deliveryDate, '12:00').getDay() + 6) % 7;
  const subscription: Subscription = {
    id: `plan-${info.user_id}-${box.cycle.monday}`,
    firstCycle: box.cycle,
    deliveryDay: Object.values(DayOfWeekView)[weekday] ?? 'WEDNESDAY',
    address: box.address,
    payment: box.payment,
    promotionCode: box.promotionCode,
    since: backend.clock.now(),
    needsPreferences: true,
    weeks: new Map(),
  };
  subscriptionsOf(backend).set(info.user_id, subscription);
  info.has_active_yk_subscription = true;
  return Object.assign(weekOf(subscription, box.cycle), box, { choice: 'CONFIRMED' } as const);
}
