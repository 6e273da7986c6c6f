import { randomUUID } from 'node:crypto';
import type { SessionAddressResponse, SessionRequest } from '@/service/api/SessionWebService';
import { BackendError } from './BackendError';
import type { Clock } from './clock';
import type { Backend } from './index';
import type { BackendRequest } from './routing';
import type { Account } from './world/account/accounts';

export interface Session {
  token: string;
  deviceId: string;
  /** Who is logged in; null for a guest. */
  account: Account | null;
  /** Where this session orders to; null until the customer has chosen an address. */
  address: SessionAddressResponse | null;
  promotionCode: string | null;
  expiresAt: number;
}

const LIFETIME = 30 * 24 * 60 * 60 * 1000;

class Sessions {
  private readonly byToken = new Map<string, Session>();

  constructor(private readonly clock: Clock) {}

  /** Returns the session with this token, unless it has expired. */
  find(token: string | undefined): Session | undefined {
    const session = this.byToken.get(token ?? '');
    return session && session.expiresAt > this.clock.now().getTime() ? session : undefined;
  }

  /** Extends the phone's session, or replaces an expired one with a new guest session. */
  renew({ session_token: token, device, promotion_code }: SessionRequest): Session {
    const expired = this.byToken.get(token ?? '');
    const session = this.find(token ?? undefined) ?? {
      // An unknown token is accepted, because phones keep theirs when this backend restarts.
      token: token && !expired ? token : randomUUID(),
      deviceId: device.id ?? randomUUID(),
      account: null,
      address: expired?.address ?? null,
      promotionCode: null,
      expiresAt: 0,
    };
    session.expiresAt = this.clock.now().getTime() + LIFETIME;
    session.promotionCode = promotion_code ?? session.promotionCode;
    this.byToken.set(session.token, session);
    return session;
  }

  /** Ends a session, and gives its phone a new one as a guest. */
  replaceByGuest(session: Session): Session {
    const guest = { ...session, token: randomUUID(), account: null, promotionCode: null };
    session.expiresAt = 0;
    this.byToken.set(guest.token, guest);
    return guest;
  }

  /** Returns the account's existing session, or creates one. */
  openFor(account: Account): Session {
    const known = [...this.byToken.values()].find((session) => session.account === account);
    const session = this.find(known?.token) ?? {
      token: randomUUID(),
      deviceId: randomUUID(),
      account,
      address: null,
      promotionCode: null,
      expiresAt: this.clock.now().getTime() + LIFETIME,
    };
    this.byToken.set(session.token, session);
    return session;
  }
}

const createSessions = ({ clock }: Backend) => new Sessions(clock);

export const sessionsOf = (backend: Backend): Sessions => backend.data(createSessions);

/** The session in which a request was sent. */
export function sessionOf({ headers, backend }: BackendRequest): Session {
  const token = headers['x-session-token'];
  const session = sessionsOf(backend).find(token);
  if (!session) {
    throw new BackendError(token ? 'INVALID_SESSION_TOKEN' : 'MISSING_SESSION_TOKEN', 'No such session', 401);
  }
  return session;
}

/** Returns the account that sent the request; throws for a guest. */
export function accountOf(request: BackendRequest): Account {
  const { account } = sessionOf(request);
  if (!account) throw new BackendError('LOGIN_REQUIRED', 'Please log in', 401);
  return account;
}

/** Only the version check and the session request go without a session. */
export function checkSession(request: BackendRequest): void {
  if (request.path === '/version' || request.path.endsWith('/session')) return;
  const { deviceId } = sessionOf(request);
  if (request.headers.deviceid !== deviceId) {
    throw new BackendError('DEVICE_ID_NOT_MATCH', 'This session belongs to another phone', 401);
  }
}
