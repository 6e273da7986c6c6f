import { useEffect } from 'react';
import { actionsOf, dispatch } from '@/framework';
import { Navigation } from '@/service/Navigation';

const pagesWith = {
  selfService: ['SupportSelectItem'],
  remakeOrRefund: ['RemakePreview', 'RefundWithCredit'],
} as const;

/**
 * Forgets the reported order, or the offer for it, when the page leaves the stack. While the page still slides out, the
 * customer may already have opened the next.
 */
export function useResetOnLeave(which: keyof typeof pagesWith | null): void {
  useEffect(
    () => () => {
      if (!which || pagesWith[which].some(Navigation.isInStack)) return;
      dispatch(actionsOf('support').resetSelfServiceState(which));
    },
    [which],
  );
}
