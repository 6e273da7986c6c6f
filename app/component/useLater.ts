import { useCallback, useEffect, useRef, useState } from 'react';

/** Runs a task after so many ms, unless the component has unmounted by then. */
export function useLater(): (ms: number, task: () => void) => void {
  const [timers] = useState(() => new Set<ReturnType<typeof setTimeout>>());
  useEffect(() => () => timers.forEach(clearTimeout), [timers]);
  return useCallback((ms, task) => void timers.add(setTimeout(task, ms)), [timers]);
}

/** Runs the last task given after its delay, unless the component has unmounted by then. */
export function useTimer(): (task: () => void, delay: number) => void {
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);
  const [start] = useState(() => (task: () => void, delay: number) => {
    clearTimeout(timer.current);
    timer.current = setTimeout(task, delay);
  });
  return start;
}
