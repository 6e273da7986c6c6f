import { useEffect } from 'react';
import { dispatch, type OperationAction } from '@/framework';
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

/** For where a reason is chosen: the page beneath has asked for the list already, but that may have failed. */
export function useMissingReasons(
  reasons: readonly YKReasonGroup[],
  listReasons: () => OperationAction,
): void {
  const isMissing = reasons.length === 0;
  useEffect(() => {
    if (isMissing) dispatch(listReasons());
  }, [isMissing, listReasons]);
}
