import { useEffect, useState } from 'react';

const PAUSE = 10_000;

/** Keeps the customer from asking for a new code right after the page has opened or the last one was sent. */
export function useResendLock() {
  const [resends, setResends] = useState(0);
  const [waitedAfter, setWaitedAfter] = useState<number>();

  useEffect(() => {
    const pause = setTimeout(() => setWaitedAfter(resends), PAUSE);
    return () => clearTimeout(pause);
  }, [resends]);

  return {
    isLocked: waitedAfter !== resends,
    hasResent: resends > 0,
    lock: () => setResends(resends + 1),
  };
}
