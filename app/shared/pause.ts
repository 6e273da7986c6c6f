const LONGEST = 60_000;

/** The number of tries before the pauses between them grow. */
export const EVEN_TRIES = 10;

export function pause(milliseconds: number): Promise<void> {
  return new Promise((resolve) => setTimeout(resolve, milliseconds));
}

/** The pause between retries. After the first tries it doubles each time, up to a minute. */
export function pauseAfterTry(tries: number, milliseconds: number): Promise<void> {
  return pause(Math.min(milliseconds * 2 ** Math.max(0, tries - EVEN_TRIES), LONGEST));
}
