import { TolvikRestaurantStatusView } from '@/shared/vocabulary/restaurant';

/** The opening and closing hour; hours beyond 24 belong to the next morning. */
export const openingHours = {
  aroundTheClock: [0, 24],
  breakfast: [6, 11],
  morning: [6, 14],
  lunch: [11, 16],
  allDay: [8, 23],
  lunchAndDinner: [11, 22],
  dinner: [17, 23],
  night: [20, 28],
} as const satisfies Record<string, readonly [opens: number, closes: number]>;

export type OpeningHours = keyof typeof openingHours;

export interface Schedule {
  hours: OpeningHours;
  /** Closed all through this day of the week, Sunday being 0. */
  restDay?: number;
  /** The minutes of each hour in which the kitchen can't keep up and takes no orders. */
  pausesOrders?: readonly [from: number, until: number];
  /** Set by a control, in place of the usual hours. */
  periods?: readonly Period[];
}

export interface Period {
  start_time: Date;
  end_time: Date;
}

const HOUR = 60 * 60 * 1000;

/** A restaurant that opens within so many hours is announced; until then it is just closed. */
const HOURS_TO_ANNOUNCE = 12;

const at = (now: Date, daysLater: number, hour: number): Date =>
  new Date(now.getFullYear(), now.getMonth(), now.getDate() + daysLater, hour);

/** Yesterday's period, which may last until this morning, and those of the coming week. */
function periodsAround({ hours, restDay }: Schedule, now: Date): Period[] {
  const [opens, closes] = openingHours[hours];
  return [-1, 0, 1, 2, 3, 4, 5, 6, 7]
    .map((day) => ({ start_time: at(now, day, opens), end_time: at(now, day, closes) }))
    .filter(({ start_time }) => start_time.getDay() !== restDay);
}

/** The periods that aren't over yet, the earliest first. */
export const comingPeriods = (schedule: Schedule, now: Date): Period[] =>
  (schedule.periods ?? periodsAround(schedule, now)).filter(({ end_time }) => end_time > now);

/** What a menu states as its hours: the running period, or else the next one. */
export const menuHours = (schedule: Schedule, now: Date): Period[] =>
  comingPeriods(schedule, now).slice(0, 1);

/** Null while it is closed, and when it stays open through the night. */
export function secondsUntilClosing(schedule: Schedule, now: Date): number | null {
  const [period, next] = comingPeriods(schedule, now);
  const willClose = period && period.start_time <= now && (!next || next.start_time > period.end_time);
  return willClose ? Math.ceil((period.end_time.getTime() - now.getTime()) / 1000) : null;
}

const isPaused = ({ pausesOrders: [from, until] = [0, 0] }: Schedule, now: Date): boolean =>
  now.getMinutes() >= from && now.getMinutes() < until;

export function statusAt(schedule: Schedule, now: Date): TolvikRestaurantStatusView {
  const [next] = comingPeriods(schedule, now);
  const hoursLeft = next ? (next.start_time.getTime() - now.getTime()) / HOUR : Infinity;
  if (hoursLeft > HOURS_TO_ANNOUNCE) {
    return TolvikRestaurantStatusView.CLOSED;
  }
  if (hoursLeft > 0) {
    return TolvikRestaurantStatusView.OPENING_SOON;
  }
  return isPaused(schedule, now)
    ? TolvikRestaurantStatusView.PAUSED_FOR_ORDER
    : TolvikRestaurantStatusView.OPEN;
}
