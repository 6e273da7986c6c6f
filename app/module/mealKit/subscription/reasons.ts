import type { YKReasonCodeRecord, YKReasonGroup } from './type';

/** The reasons of the top level with their sub-reasons, both in display order. */
export function formatCancelOrSKipReason(reasons: readonly YKReasonCodeRecord[]): YKReasonGroup[] {
  const sorted = [...reasons].sort((one, other) => one.sort - other.sort);
  return sorted
    .filter(({ parent_code }) => !parent_code)
    .map((reason) => ({
      ...reason,
      children: sorted.filter(({ parent_code }) => parent_code === reason.code),
    }));
}
