const burstGap = 2000;

/** Refreshes at once; a burst of triggers ends in one more refresh after its last one. */
export function createRefreshTrigger(refresh: () => void) {
  let pending: ReturnType<typeof setTimeout> | undefined;
  let lastTrigger = -Infinity;
  return {
    trigger: () => {
      const now = Date.now();
      clearTimeout(pending);
      pending = setTimeout(refresh, now - lastTrigger <= burstGap ? burstGap : 0);
      lastTrigger = now;
    },
    cancel: () => clearTimeout(pending),
  };
}
