import { MParticle } from '@/platform/vendor/MParticle';
import { pauseAfterTry } from '@/shared/pause';
import { analyticsUserId } from './analyticsUserId';

const PAUSE = 1_000;

async function askForId(): Promise<string> {
  for (let tries = 1; ; tries += 1) {
    await pauseAfterTry(tries, PAUSE);
    await MParticle.identify({}).catch(() => undefined);
    const mpid = await analyticsUserId();
    if (mpid) return mpid;
  }
}

/** Runs `act` as soon as the analytics' user has an id. While one call waits for that, further ones are dropped. */
export function onceUserHasId(act: (mpid: string) => Promise<void>): () => Promise<void> {
  let isWaiting = false;

  async function waitForId(): Promise<string> {
    isWaiting = true;
    try {
      return await askForId();
    } finally {
      isWaiting = false;
    }
  }

  return async () => {
    const mpid = await analyticsUserId();
    if (mpid || !isWaiting) {
      await act(mpid ?? (await waitForId()));
    }
  };
}
