import type { DayOfWeekView } from '@/shared/vocabulary';

/** In the order in which they are offered. */
export const weekdayTexts: ReadonlyMap<DayOfWeekView, string> = new Map([
  ['MONDAY', 'Mondays'],
  ['TUESDAY', 'Tuesdays'],
  ['WEDNESDAY', 'Wednesdays'],
  ['THURSDAY', 'Thursdays'],
  ['FRIDAY', 'Fridays'],
  ['SATURDAY', 'Saturdays'],
  ['SUNDAY', 'Sundays'],
]);
