import { harmlessWith } from '@/analytics/harmless';
import { logger, NetworkConnectionException, type Visit } from '@/framework';
import { Device } from '@/platform/Device';
import { BrazeManager } from '@/platform/native/BrazeManager';
import { storage, userStorage } from '@/platform/storage';
import { StorageKey } from '@/platform/StorageKey';
import { setUnauthorizedHandler } from './ajax';
import { SessionWebService, type SessionRequest, type SessionResponse } from './api/SessionWebService';
import { errorRecord } from './errorRecord';
import { handleUnauthorized } from './handleUnauthorized';
import { logNetworkError } from './logNetworkError';
import { NetworkService } from './NetworkService';
import { responseErrorCode } from './responseErrorCode';
import { SessionAddress } from './SessionAddress';
import { endExpiredSession } from './sessionLogout';
import { UserService } from './UserService';

const sendTokenToBraze = harmlessWith('BRAZE_FAILED')(
  'BrazeManager.setSessionToken',
  (token: string | null) => BrazeManager.setSessionToken(token),
);

function logSessionError(error: unknown): void {
  if (error instanceof NetworkConnectionException) {
    logNetworkError(error);
  } else {
    logger.error({ ...errorRecord(error), errorCode: 'SESSION_ERROR' });
  }
}

function keepText(key: string, text: string | null): void {
  if (text) {
    storage.set(key, text);
  } else {
    storage.delete(key);
  }
}

async function sessionRequest(): Promise<SessionRequest> {
  return {
    session_token: SessionService.sessionToken,
    version: Device.version(),
    device: {
      id: SessionService.deviceId,
      device_unique_id: Device.id(),
      manufacturer: await Device.manufacture(),
      model: Device.model(),
      os_version: Device.os(),
      messaging_token: null,
    },
    promotion_code: SessionService.promoCode,
  };
}

const hasStoredUser = (): boolean => userStorage.getObject(StorageKey.KEY_USER_INFO) !== null;

/** Over once the customer has left the page on which the last login failed. After a start, nobody knows how it ended. */
let lastLogin: Visit = { isOver: true };

/**
 * The backend may have accepted a login whose response was lost: then somebody is signed in of whom the app knows nothing.
 * Nothing is loaded until a session response has told whether that is so. As long as the customer can try again, the session
 * stays in use, since their cart belongs to it.
 */
const isLoginInDoubt = (): boolean =>
  lastLogin.isOver && storage.getBoolean(StorageKey.LOGIN_UNCONFIRMED) === true && !hasStoredUser();

const usableToken = (): string | null => (isLoginInDoubt() ? null : SessionService.sessionToken);

async function requestSession(): Promise<void> {
  const isAfterDeletion = UserService.deleteAccount;
  const request = await sessionRequest();
  const wasSignedIn = hasStoredUser();
  const wasInDoubt = isLoginInDoubt();
  const takeTurn = SessionService.awaitAddress();
  const response = await SessionWebService.createV2(request);
  if (!response?.session_token) {
    throw new NetworkConnectionException('the session response carries no token', '');
  }

  // The customer has logged out meanwhile, and this is the session that has ended.
  if (request.session_token !== SessionService.sessionToken) return;
  // Somebody who has logged in meanwhile is unknown to the response.
  if (!response.is_user && wasSignedIn && hasStoredUser()) UserService.logout();
  if (wasInDoubt || wasSignedIn) storage.delete(StorageKey.LOGIN_UNCONFIRMED);
  // A login that the backend accepted after the app had given it up. A new session is nobody's.
  if (response.is_user && request.session_token && lastLogin.isOver && !hasStoredUser()) return startOver();
  if (isAfterDeletion) UserService.deleteAccount = false;
  // A deep link may have set another code since.
  if (SessionService.promoCode === request.promotion_code) SessionService.promoCode = null;
  // The customer may have changed the address meanwhile. A new session's address is always applied.
  if (!takeTurn() && response.session_token === SessionService.sessionToken) {
    SessionService.persistIdentity(response);
    return;
  }
  SessionService.saveSessionAddress(response);
  SessionService.persistSession(response);
}

/** Leaves a session that is somebody's for that of a new phone. Its address may be theirs too, and isn't taken along. */
function startOver(): Promise<void> {
  SessionService.setDeviceId(null);
  SessionService.updateToken(null);
  UserService.logout();
  return requestSession();
}

/** The session request under way: there is never more than one. */
let renewal: Promise<void> | null = null;

/** Why the last session request failed: without a session, every other request fails for this reason. */
let renewalError: unknown;

function renew(): Promise<void> {
  renewal ??= requestSession()
    .catch((error: unknown) => {
      renewalError = error;
      throw error;
    })
    .finally(() => {
      renewal = null;
    });
  return renewal;
}

/** The backend no longer knows the token that this phone has kept. */
const isTokenRejected = (error: unknown): boolean => responseErrorCode(error) === 'BAD_REQUEST';

/** The backend session: its token, the backend's id of this phone, and the current delivery address. */
export class SessionService extends SessionAddress {
  static sessionToken: string | null = null;
  static deviceId: string | null = null;
  /** A promotion code from a deep link; the next session request carries it. */
  static promoCode: string | null = null;

  static init(): void {
    NetworkService.attachSession(SessionService);
    setUnauthorizedHandler((error, request) =>
      handleUnauthorized(error, request, SessionService.replaceToken),
    );
    SessionService.getSessionAddress();
    SessionService.sessionToken = storage.getString(StorageKey.KEY_SESSION_TOKEN) || null;
    SessionService.setDeviceId(storage.getString(StorageKey.KEY_DEVICE_ID) || null);
    // The caller that started the pending request logs its error.
    SessionService.refreshToken().catch(() => undefined);
  }

  /**
   * Creates or renews the session. If the request fails, the caller that started it goes on with the old token;
   * a caller that joined the pending request gets the error.
   */
  static async refreshToken(this: void): Promise<void> {
    if (renewal) return renewal;
    try {
      await renew();
    } catch (error) {
      if (!isTokenRejected(error) || SessionService.deviceId) {
        logSessionError(error);
        return;
      }
      SessionService.updateToken(null);
      await renew().catch(logSessionError);
    }
  }

  /** The token for a request. Without one it waits for a session, and fails as the session request has failed. */
  static async getToken(force = false): Promise<string> {
    if (force) await SessionService.refreshToken();
    if (!usableToken()) await renewal?.catch(() => undefined);
    if (!usableToken()) await SessionService.refreshToken();
    const token = usableToken();
    if (!token) throw renewalError;
    return token;
  }

  /** Sends a login or a registration. Until the visit is over, the customer can try again in the same session. */
  static async signIn<Response>(visit: Visit, send: () => Promise<Response>): Promise<Response> {
    // After a login in doubt, this waits until the session is a guest's again.
    await SessionService.getToken();
    storage.set(StorageKey.LOGIN_UNCONFIRMED, true);
    lastLogin = { isOver: false };
    try {
      return await send();
    } catch (error) {
      lastLogin = visit;
      throw error;
    }
  }

  static persistSession(response: SessionResponse): void {
    const { sessionToken } = SessionService;
    const hasExpired = sessionToken !== null && sessionToken !== response.session_token;
    SessionService.persistIdentity(response);
    SessionService.setSessionAddress(response);
    if (hasExpired) {
      endExpiredSession();
    } else {
      SessionService.persistLocation(response);
    }
  }

  static persistIdentity({ device_id, session_token }: SessionResponse): void {
    SessionService.setDeviceId(device_id);
    SessionService.updateToken(session_token);
  }

  static updateToken(token: string | null): void {
    SessionService.sessionToken = token;
    sendTokenToBraze(token);
    keepText(StorageKey.KEY_SESSION_TOKEN, token);
  }

  static setDeviceId(id: string | null): void {
    SessionService.deviceId = id;
    logger.addContext({ sessionDeviceId: id ?? '' });
    keepText(StorageKey.KEY_DEVICE_ID, id);
  }

  /** Requests that are rejected together share one renewal: the later ones find the token already replaced. */
  private static async replaceToken(this: void, rejectedToken: string | undefined): Promise<void> {
    if (rejectedToken === (SessionService.sessionToken ?? undefined)) await SessionService.refreshToken();
  }
}
