/*
 * Starts or renews a session and changes what it remembers: the delivery address and the promotion
 * code. Except for renewal, the handlers fetch the current session with sessionOf and read or
 * alter that object directly, so later requests of the same session see the change.
 */
import type { SessionRequest, SessionResponse } from '@/service/api/SessionWebService';
import { BackendError } from '../BackendError';
import type { BackendRequest, Routes } from '../routing';
import { type Session, sessionOf, sessionsOf } from '../session';
import { descriptionOf, eligibilityOf } from '../world/cart/promotions';

export const sessionResponse = ({ token, deviceId, account, address }: Session): SessionResponse => ({
  ...address,
  session_token: token,
  device_id: deviceId,
  is_user: account !== null,
});

/**
 * Checks the pair before anything is renewed: a token needs a device id, whereas a request with
 * neither passes.
 */
function renewSession({ body, backend }: BackendRequest<SessionRequest>): SessionResponse {
  if (body.session_token && !body.device.id) {
    throw new BackendError('BAD_REQUEST', 'A session token without the phone that it belongs to');
  }
  return sessionResponse(sessionsOf(backend).renew(body));
}

export const sessionRoutes = {
  'POST /v2/session': renewSession,

  'GET /session/address': (request: BackendRequest) => sessionOf(request).address ?? {},

  'PUT /session/clean-unserviceable-address': (request: BackendRequest) => {
    sessionOf(request).address = null;
  },

  'PUT /session/promotion': (request: BackendRequest<{ promotion_code: string }>) => {
    // Upper case makes "save" and "SAVE" the same code for the check, the session and the
    // description.
    const code = request.body.promotion_code.toUpperCase();
    // There is no order yet; the cart checks the code's minimum.
    const eligibility = eligibilityOf(request, code, Infinity);
    // A code that is not applicable leaves an earlier one in place.
    if (eligibility === 'APPLICABLE') sessionOf(request).promotionCode = code;
    return { promotion_eligibility: eligibility, promotion_description: descriptionOf(code) };
  },

  'PUT /session/zip-code': (request: BackendRequest<{ zip_code: string }>) => {
    const session = sessionOf(request);
    // Keeps the other address fields; spreading a null address simply yields the zip code alone.
    session.address = { ...session.address, zip_code: request.body.zip_code };
  },
} satisfies Routes;
