import { runInThisContext } from 'node:vm';

/** Runs `read` on a phone in that zone. Jest gives tests a copy of the environment; dates follow the real one. */
export function inTimeZone<T>(zone: string, read: () => T): T {
  const { env }: NodeJS.Process = runInThisContext('process');
  const before = env.TZ;
  env.TZ = zone;
  try {
    return read();
  } finally {
    if (before === undefined) delete env.TZ;
    else env.TZ = before;
  }
}
