import { DateUtil } from '@/shared/DateUtil';
import type { Maybe } from '@/shared/format/Maybe';
import { DayView, FormatUtil } from '@/shared/FormatUtil';
import type {
  CheckoutDataRecord,
  EtaTimeRangeRecord,
  ScheduleTimeSlotRecord,
  ScheduleTimeSlotSelection,
  ScheduleTimeSlotsRecord,
} from '../type';

export const NO_TIMES = 'No times are available';

/** The membership is offered before the first paid Fast Pass of an app run only. */
export const fastPassOffer = { wasMade: false };

const rangeText = (range: Maybe<EtaTimeRangeRecord>): string =>
  range ? `${range.min_time_in_minutes}-${range.max_time_in_minutes} min` : '';

/** `originalETA` is the normal range, struck through, when Fast Pass gives another. */
export function getETAData(
  ranges: Pick<CheckoutDataRecord, 'normal_eta_time_range' | 'fast_pass_eta_time_range'>,
): { ETA: string; originalETA: string | null } {
  const normal = rangeText(ranges.normal_eta_time_range);
  const ETA = rangeText(ranges.fast_pass_eta_time_range) || normal;
  return { ETA, originalETA: ETA === normal ? null : normal };
}

/** "Today, 03/07" or "Monday, 03/07" */
export function deliveryDayText(day: Date): string {
  const name = DateUtil.checkIsToday(day) ? DayView.TODAY : FormatUtil.formateWeekday(day);
  return `${name}, ${FormatUtil.formatDateTime(day, 'mm/dd')}`;
}

export function leadTimeNote({
  schedule_cut_off_in_minutes,
  schedule_start_time,
}: ScheduleTimeSlotsRecord): string {
  const hours = Math.ceil(schedule_cut_off_in_minutes / 60);
  return `Schedule an order ${hours} hours in advance, starting at ${FormatUtil.formatDate(schedule_start_time)} everyday.`;
}

export interface SlotDay {
  /** "Mon, Mar 7" */
  label: string;
  slots: ScheduleTimeSlotRecord[];
}

export function groupByDay(slots: readonly ScheduleTimeSlotRecord[]): SlotDay[] {
  const days = new Map<string, SlotDay>();
  for (const slot of slots) {
    const start = slot.start_time;
    const month = DateUtil.getMonthText(start, { isSimple: true });
    const label = `${FormatUtil.formateWeekday(start, true)}, ${month} ${start.getDate()}`;
    days.set(label, { label, slots: [...(days.get(label)?.slots ?? []), slot] });
  }
  return [...days.values()];
}

type Hours = Pick<ScheduleTimeSlotRecord, 'start_time' | 'end_time'>;

export const selectionOf = ({ start_time, end_time }: Hours): ScheduleTimeSlotSelection => ({
  schedule_start_time: start_time,
  schedule_end_time: end_time,
});

export const matches = (slot: Hours, selection: Maybe<ScheduleTimeSlotSelection>): boolean =>
  slot.start_time.getTime() === selection?.schedule_start_time.getTime() &&
  slot.end_time.getTime() === selection.schedule_end_time.getTime();
