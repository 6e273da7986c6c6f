import type { Fault } from '../faults';
import type { BackendRequest, Routes } from '../routing';

interface ClockSetting {
  now?: Date;
  advance?: number;
}

interface FaultSetting {
  path: string;
  fault: Fault;
  times?: number;
}

/** Lets tests and pictures in a browser do what tests in the same process do with the backend itself. */
export const controlRoutes = {
  'PUT /_control/clock': ({
    body: { now, advance = 0 },
    backend: { clock },
  }: BackendRequest<ClockSetting>) => {
    if (now) {
      clock.set(now);
    }
    clock.advance(advance);
    return { now: clock.now() };
  },
  'POST /_control/faults': ({ body, backend }: BackendRequest<FaultSetting>) =>
    backend.faults.add(body.path, body.fault, body.times),
  'DELETE /_control/faults': ({ query, backend }: BackendRequest) => backend.faults.clear(query.path),
  'POST /_control/reset': ({ backend }: BackendRequest) => backend.reset(),
  'GET /_control/requests': ({ backend }: BackendRequest) => backend.requests,
  'GET /_control/unexpected': ({ backend }: BackendRequest) => backend.unexpected,
} satisfies Routes;
