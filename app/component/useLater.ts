import { useCallback, useEffect, useState } from 'react';

/** Runs a task after so many ms, unless the component has unmounted by then. */
export function useLater(): (ms: number, task: () => void) => void {
  const [timers] = useState(() => new Set<ReturnType<typeof setTimeout>>());
  useEffect(() => () => timers.forEach(clearTimeout), [timers]);
  return useCallback((ms, task) => void timers.add(setTimeout(task, ms)), [timers]);
}
