import { useEffect, useState } from 'react';

/**
 * The seconds since `start` last changed, for a countdown. They go by in the background too, where timers stand still.
 * @param isCounting false while there is nothing to count down
 */
export function useSecondsPassed(start: unknown, isCounting = true): number {
  const [count, setCount] = useState({ start, seconds: 0 });
  useEffect(() => {
    if (!isCounting) return undefined;
    const startTime = Date.now();
    let seconds = 0;
    const timer = setInterval(() => {
      seconds = Math.max(seconds + 1, Math.floor((Date.now() - startTime) / 1000));
      setCount({ start, seconds });
    }, 1000);
    return () => clearInterval(timer);
  }, [start, isCounting]);
  return count.start === start ? count.seconds : 0;
}
