import { useEffect } from 'react';
import { actionsOf, dispatch } from '@/framework';

/** Forgets the reported order, or the offer for it, when the page leaves the stack. */
export function useResetOnLeave(which: 'remakeOrRefund' | 'selfService' | null): void {
  useEffect(
    () => () => {
      if (which) dispatch(actionsOf('support').resetSelfServiceState(which));
    },
    [which],
  );
}
