import { harmlessWith } from '@/analytics/harmless';
import { Exception, logger } from '@/framework';
import { Device } from '@/platform/Device';
import { BrazeManager } from '@/platform/native/BrazeManager';
import { storage, userStorage } from '@/platform/storage';
import { StorageKey } from '@/platform/StorageKey';
import { setUnauthorizedHandler } from './ajax';
import { SessionWebService, type SessionRequest, type SessionResponse } from './api/SessionWebService';
import { errorRecord } from './errorRecord';
import { NetworkConnectionException } from './exceptions';
import { handleUnauthorized } from './handleUnauthorized';
import { logNetworkError } from './logNetworkError';
import { NetworkService } from './NetworkService';
import { SESSION_TOKEN } from './requestHeaders';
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

async function requestSession(): Promise<void> {
  const isAfterDeletion = UserService.deleteAccount;
  const request = await sessionRequest();
  const wasSignedIn = hasStoredUser();
  const isAddressCurrent = SessionService.awaitAddress();
  const response = await SessionWebService.createV2(request);
  if (!response?.session_token) throw new Exception('the session answer carries no token');

  // The customer has logged out meanwhile, and this is the session that has ended.
  if (request.session_token !== SessionService.sessionToken) return;
  // Somebody who has logged in meanwhile is unknown to the response.
  if (!response.is_user && wasSignedIn && hasStoredUser()) UserService.logout();
  if (isAfterDeletion) UserService.deleteAccount = false;
  // A deep link may have set another code since.
  if (SessionService.promoCode === request.promotion_code) SessionService.promoCode = null;
  // The customer may have changed the address meanwhile. A new session's address is always applied.
  if (!isAddressCurrent() && response.session_token === SessionService.sessionToken) {
    SessionService.persistIdentity(response);
    return;
  }
  SessionService.saveSessionAddress(response);
  SessionService.persistSession(response);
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
  private static loggedOutToken: string | null = null;

  static init(): void {
    NetworkService.attachSession(SessionService);
    setUnauthorizedHandler(async (error, request) => {
      // Sent again, a late request of the former customer would act for whoever is signed in now.
      if (request.headers[SESSION_TOKEN] === SessionService.loggedOutToken) return false;
      return handleUnauthorized(error, request, SessionService.replaceToken);
    });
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
    if (!SessionService.sessionToken) await renewal?.catch(() => undefined);
    if (!SessionService.sessionToken) await SessionService.refreshToken();
    if (!SessionService.sessionToken) throw renewalError;
    return SessionService.sessionToken;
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

  /** Goes on with the guest session that the backend has opened for a logout. */
  static updateTokenAfterLogout(token: string): void {
    if (token !== SessionService.sessionToken) SessionService.loggedOutToken = SessionService.sessionToken;
    SessionService.updateToken(token);
  }

  /** For requests that ask whether somebody is still, or already, signed in: a rejection doesn't open the login. */
  static async expectingRejection<Result>(requests: () => Promise<Result>): Promise<Result> {
    const { loggedOutToken } = SessionService;
    SessionService.loggedOutToken = SessionService.sessionToken;
    try {
      return await requests();
    } finally {
      SessionService.loggedOutToken = loggedOutToken;
    }
  }

  /** Leaves the session of a deleted account, whose stored token is gone already, and opens a guest's. */
  static restartAfterDeletion(): void {
    SessionService.loggedOutToken = SessionService.sessionToken;
    SessionService.init();
  }

  private static setDeviceId(id: string | null): void {
    SessionService.deviceId = id;
    logger.addContext({ sessionDeviceId: id ?? '' });
    keepText(StorageKey.KEY_DEVICE_ID, id);
  }

  /** Requests that are rejected together share one renewal: the later ones find the token already replaced. */
  private static async replaceToken(this: void, rejectedToken: string | undefined): Promise<void> {
    if (rejectedToken === (SessionService.sessionToken ?? undefined)) await SessionService.refreshToken();
  }
}
