import { useEffect, useState } from 'react';
import { onReconnection } from '@/platform/native/onReconnection';

const MOST_RELOADS = 3;

interface Tries {
  address: string;
  reloads: number;
  hasFailed: boolean;
}

const firstTry = (address: string): Tries => ({ address, reloads: 0, hasFailed: false });

/**
 * Counts the attempts to load an image. They begin anew with another URL, as in a recycled list row, and when the
 * network returns, since all of them fail within a moment while it is away.
 */
export function useLoadTries(address: string) {
  const [stored, store] = useState(() => firstTry(address));
  const tries = stored.address === address ? stored : firstTry(address);
  if (tries !== stored) {
    store(tries);
  }

  const { hasFailed } = tries;
  useEffect(() => {
    if (!hasFailed) return undefined;
    const subscription = onReconnection(() => store(firstTry(address)));
    return () => subscription.remove();
  }, [hasFailed, address]);

  return {
    hasFailed,
    /** The image's `key`: a new one makes the phone load again. */
    loadKey: `${tries.reloads} ${address}`,
    /** Starts the next try; after the last one the image counts as failed. */
    tryAgain: () =>
      store(
        tries.reloads < MOST_RELOADS
          ? { ...tries, reloads: tries.reloads + 1 }
          : { ...tries, hasFailed: true },
      ),
  };
}
