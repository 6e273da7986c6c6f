/*
 * Offers routes under /_control that steer the backend from outside: its clock, injected faults,
 * sign-in, reset and the recorded requests. The table merges the control routes of other areas
 * with its own, and a key defined later replaces an equal one defined earlier. Apart from signing
 * in, the handlers here pass straight to the backend object they share with the ordinary routes.
 */
import { BackendError } from '../BackendError';
import type { Fault } from '../faults';
import type { BackendRequest, Routes } from '../routing';
import { sessionsOf } from '../session';
import { findByName } from '../world/account/accounts';
import { addressesOwnedBy } from '../world/address/savedAddresses';
import { sessionAddressOf } from '../world/address/sessionAddress';
import { giftCardControlRoutes } from './giftCard';
import { homeControlRoutes } from './home';
import { mealKitControlRoutes } from './mealKit';
import { membershipControlRoutes } from './membership';
import { menuControlRoutes } from './menuControl';
import { orderControlRoutes } from './orderControl';
import { paymentControlRoutes } from './payment';
import { sessionResponse } from './session';
import { worldControlRoutes } from './worldControl';

/**
 * Both parts are optional and can be combined: the clock is set first and then advanced from the
 * new time.
 */
interface ClockSetting {
  now?: Date;
  advance?: number;
}

/**
 * When times is left out, undefined is passed on and the fault store decides how long the fault
 * lasts.
 */
interface FaultSetting {
  path: string;
  fault: Fault;
  times?: number;
}

/** Signs in to the account with this first name, and selects its first saved address for delivery. */
function signIn({ body, backend }: BackendRequest<{ account: string }>) {
  const account = findByName(backend, body.account);
  if (!account) {
    throw new BackendError('USER_NOT_EXISTS', `There is no account "${body.account}"`, 404);
  }
  const session = sessionsOf(backend).openFor(account);
  const [home] = addressesOwnedBy(account.info.user_id, backend);
  // Fills the address only if the session has none, so one already selected survives a sign-in. An
  // account without saved addresses gets null.
  session.address ??= home ? sessionAddressOf(home) : null;
  return { session: sessionResponse(session), user: account.info };
}

/** Gives browser tests and screenshot scripts the control over HTTP that in-process tests have directly. */
export const controlRoutes = {
  ...worldControlRoutes,
  ...homeControlRoutes,
  ...paymentControlRoutes,
  ...orderControlRoutes,
  ...giftCardControlRoutes,
  ...membershipControlRoutes,
  ...menuControlRoutes,
  ...mealKitControlRoutes,
  'PUT /_control/clock': ({
    body: { now, advance = 0 },
    backend: { clock },
  }: BackendRequest<ClockSetting>) => {
    if (now) {
      clock.set(now);
    }
    // Runs even without a setting, with 0 as the default, so an empty body simply reports the
    // current time.
    clock.advance(advance);
    return { now: clock.now() };
  },
  'POST /_control/faults': ({ body, backend }: BackendRequest<FaultSetting>) =>
    backend.faults.add(body.path, body.fault, body.times),
  'DELETE /_control/faults': ({ query, backend }: BackendRequest) => backend.faults.clear(query.path),
  'POST /_control/session': signIn,
  'POST /_control/reset': ({ backend }: BackendRequest) => backend.reset(),
  'GET /_control/requests': ({ backend }: BackendRequest) => backend.requests,
  'GET /_control/unexpected': ({ backend }: BackendRequest) => backend.unexpected,
} satisfies Routes;
