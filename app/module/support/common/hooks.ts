import { useEffect } from 'react';
import { actionsOf, dispatch } from '@/framework';
import { Navigation } from '@/service/Navigation';

/** Forgets the reported order, or the offer for it, when the page leaves the stack. */
export function useResetOnLeave(which: 'remakeOrRefund' | 'selfService' | null): void {
  useEffect(
    () => () => {
      // While the list of orders still slides out, a report may already have begun on the landing beneath.
      if (which === 'selfService' && Navigation.isInStack('SupportSelectItem')) return;
      if (which) dispatch(actionsOf('support').resetSelfServiceState(which));
    },
    [which],
  );
}
