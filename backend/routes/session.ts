import type { SessionRequest, SessionResponse } from '@/service/api/SessionWebService';
import { BackendError } from '../BackendError';
import type { BackendRequest, Routes } from '../routing';
import { type Session, sessionOf, sessionsOf } from '../session';

const promotions: Readonly<Record<string, string>> = {
  WELCOME10: '$10 off your first order',
};

export const sessionResponse = ({ token, deviceId, account, address }: Session): SessionResponse => ({
  ...address,
  session_token: token,
  device_id: deviceId,
  is_user: account !== null,
});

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
    const code = request.body.promotion_code.toUpperCase();
    const description = promotions[code];
    if (!description) return { promotion_eligibility: 'CODE_INCORRECT' };
    sessionOf(request).promotionCode = code;
    return { promotion_eligibility: 'APPLICABLE', promotion_description: description };
  },

  'PUT /session/zip-code': (request: BackendRequest<{ zip_code: string }>) => {
    const session = sessionOf(request);
    session.address = { ...session.address, zip_code: request.body.zip_code };
  },
} satisfies Routes;
