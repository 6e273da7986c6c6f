import type { Maybe } from '@/shared/format/Maybe';
import type {
  YKPeriodEdit,
  YKPeriodEdits,
  YKPeriodItemRecord,
  YKPeriodListRecord,
  YKPeriodRecord,
} from './type';

/** The instant of the cut-off itself is still in time. */
export const isBeforeCutoff = (cutoffTime: Maybe<Date>): boolean =>
  !!cutoffTime && Date.now() <= cutoffTime.getTime();

/** A week that isn't skipped stays editable until the backend has turned it into an order. */
export const isPeriodOrderCanUpdate = (week: { cutoffTime: Maybe<Date>; status: Maybe<string> }): boolean =>
  week.status === 'ACTIVE' ||
  week.status === 'CONFIRMED' ||
  (week.status === 'SKIPPED' && isBeforeCutoff(week.cutoffTime));

export const isEditable = (week: Maybe<YKPeriodRecord>): boolean =>
  isPeriodOrderCanUpdate({ cutoffTime: week?.cutoff_time, status: week?.status });

export const getTargetPeriodDetail = (weeks: {
  activeCycleId: Maybe<string>;
  listPeriod: Maybe<YKPeriodListRecord>;
}): YKPeriodRecord | null =>
  weeks.listPeriod?.subscription_periods.find((week) => week.cycle_id === weeks.activeCycleId) ?? null;

/** The week as it is shown and edited: as loaded, under its unsaved edit unless it is too late for edits. */
export function getActivePeriodDetail(weeks: {
  activeCycleId: Maybe<string>;
  targetPeriodDetail: Maybe<YKPeriodRecord>;
  modifiedPeriodDetail: Maybe<YKPeriodEdits>;
}): YKPeriodRecord | null {
  const { activeCycleId, targetPeriodDetail: loaded, modifiedPeriodDetail } = weeks;
  if (!activeCycleId || !loaded) return null;
  const edit = modifiedPeriodDetail?.[activeCycleId];
  return edit && isEditable(loaded) ? { ...loaded, ...edit } : loaded;
}

export const addEdit = (edits: YKPeriodEdits, cycleId: string, change: YKPeriodEdit): YKPeriodEdits => ({
  ...edits,
  [cycleId]: { ...edits[cycleId], ...change },
});

/**
 * A delivery window belongs to its day, so an unsaved one is dropped when its week has moved to another day. Where nothing
 * else was changed, no edit is left.
 */
export function dropMovedWindows(
  edits: YKPeriodEdits,
  former: Maybe<YKPeriodListRecord>,
  current: YKPeriodListRecord,
): YKPeriodEdits {
  const dayIn = (listPeriod: Maybe<YKPeriodListRecord>, activeCycleId: string) =>
    getTargetPeriodDetail({ activeCycleId, listPeriod })?.delivery_date;
  const isMoved = (cycleId: string) =>
    !edits[cycleId]?.delivery_date && dayIn(former, cycleId) !== dayIn(current, cycleId);
  const kept = Object.entries(edits).map(([cycleId, edit]) => {
    const { delivery_time_slot: _, ...others } = edit;
    return [cycleId, isMoved(cycleId) ? others : edit] as const;
  });
  return Object.fromEntries(kept.filter(([, edit]) => Object.keys(edit).length > 0));
}

export interface PeriodItemChange {
  /** Added, or put in the place of the line with its id. */
  item?: YKPeriodItemRecord;
  /** Without `item`: the line to remove. */
  periodItemId?: string;
}

export function modifyPeriodItems({
  targetPeriodDetail,
  item,
  periodItemId,
}: PeriodItemChange & { targetPeriodDetail: Maybe<YKPeriodRecord> }): YKPeriodItemRecord[] {
  const lines = targetPeriodDetail?.period_items ?? [];
  const existing = lines.find(({ id }) => id === (item ? item.id : periodItemId));
  if (!item) return lines.filter((line) => line !== existing);
  if (existing) return lines.map((line) => (line === existing ? item : line));

  const twin = lines.find(
    (line) => line.item_id === item.item_id && !line.selected_serving_size && !item.selected_serving_size,
  );
  return twin
    ? lines.map((line) => (line === twin ? { ...item, quantity: twin.quantity + item.quantity } : line))
    : [...lines, item];
}

export const countUnits = (lines: readonly { quantity: number }[]): number =>
  lines.reduce((units, line) => units + line.quantity, 0);

function getLineValue(line: YKPeriodItemRecord): number {
  const servingsRatio = line.selected_serving_size ? line.selected_serving_size / line.serving_size : 1;
  return line.quantity * line.subscribe_and_save_price * servingsRatio;
}

export const buildCartData = (items: readonly YKPeriodItemRecord[]): { count: number; subtotal: number } => ({
  count: countUnits(items),
  subtotal: items.reduce((sum, line) => sum + getLineValue(line), 0),
});

/** Such as "12.50"; null when nothing is missing. */
export function getMinimumOrderAmountDifference(
  items: readonly YKPeriodItemRecord[],
  minimum: Maybe<number>,
): string | null {
  const missingCents = Math.round((minimum ?? 0) * 100) - Math.round(buildCartData(items).subtotal * 100);
  return missingCents > 0 ? (missingCents / 100).toFixed(2) : null;
}
