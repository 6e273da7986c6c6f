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
import { endExpiredSession } from './loseLogin';
import { NetworkService } from './NetworkService';
import { responseErrorCode } from './responseErrorCode';
import { SessionAddress } from './SessionAddress';
import { UserService } from './UserService';

const tellBraze = harmlessWith('BRAZE_FAILED')('BrazeManager.setSessionToken', (token: string | null) =>
  BrazeManager.setSessionToken(token),
);

function logSessionError(failure: unknown): void {
  if (failure instanceof NetworkConnectionException) {
    logNetworkError(failure);
  } else {
    logger.error({ ...errorRecord(failure), errorCode: 'SESSION_ERROR' });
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

async function requestSession(): Promise<void> {
  const isAfterDeletion = UserService.deleteAccount;
  const request = await sessionRequest();
  const isAddressNews = SessionService.awaitAddress();
  const answer = await SessionWebService.createV2(request);
  if (!answer?.session_token) throw new Exception('the session answer carries no token');

  if (!answer.is_user && userStorage.getObject(StorageKey.KEY_USER_INFO)) UserService.logout();
  if (isAfterDeletion) UserService.deleteAccount = false;
  // A deep link may have set another code since.
  if (SessionService.promoCode === request.promotion_code) SessionService.promoCode = null;
  // The customer may have moved on within this session since; a new session brings its own address.
  if (!isAddressNews() && answer.session_token === SessionService.sessionToken) {
    SessionService.persistIdentity(answer);
    return;
  }
  SessionService.saveSessionAddress(answer);
  SessionService.persistSession(answer);
}

/** The session request under way: there is never more than one. */
let renewal: Promise<void> | null = null;

function renew(): Promise<void> {
  renewal ??= requestSession().finally(() => {
    renewal = null;
  });
  return renewal;
}

/** The backend no longer knows the token that this phone has kept. */
const isTokenRefused = (failure: unknown): boolean => responseErrorCode(failure) === 'BAD_REQUEST';

/** The backend session: its token, the backend's id of this phone, and the current delivery address. */
export class SessionService extends SessionAddress {
  static sessionToken: string | null = null;
  static deviceId: string | null = null;
  /** A promotion code from a deep link; the next session request carries it. */
  static promoCode: string | null = null;

  static init(): void {
    NetworkService.attachSession(SessionService);
    setUnauthorizedHandler((refusal, request) =>
      handleUnauthorized(refusal, request, SessionService.replaceToken),
    );
    SessionService.getSessionAddress();
    SessionService.sessionToken = storage.getString(StorageKey.KEY_SESSION_TOKEN) || null;
    SessionService.setDeviceId(storage.getString(StorageKey.KEY_DEVICE_ID) || null);
    // Who started the request under way logs its failure.
    SessionService.refreshToken().catch(() => undefined);
  }

  /**
   * Creates or renews the session. Who starts the request goes on even when it fails, with the token it has;
   * who joins one under way fails with it.
   */
  static async refreshToken(this: void): Promise<void> {
    if (renewal) return renewal;
    try {
      await renew();
    } catch (failure) {
      if (!isTokenRefused(failure) || SessionService.deviceId) {
        logSessionError(failure);
        return;
      }
      SessionService.updateToken(null);
      await renew().catch(logSessionError);
    }
  }

  /** The token for a request; without one, it waits for a session. */
  static async getToken(force = false): Promise<string | null> {
    if (force) await SessionService.refreshToken();
    if (!SessionService.sessionToken) await renewal?.catch(() => undefined);
    if (!SessionService.sessionToken) await SessionService.refreshToken();
    return SessionService.sessionToken;
  }

  static persistSession(answer: SessionResponse): void {
    const { sessionToken } = SessionService;
    const hasExpired = sessionToken !== null && sessionToken !== answer.session_token;
    SessionService.persistIdentity(answer);
    SessionService.setSessionAddress(answer);
    if (hasExpired) {
      endExpiredSession();
    } else {
      SessionService.persistLocation(answer);
    }
  }

  static persistIdentity({ device_id, session_token }: SessionResponse): void {
    SessionService.setDeviceId(device_id);
    SessionService.updateToken(session_token);
  }

  static updateToken(token: string | null): void {
    SessionService.sessionToken = token;
    tellBraze(token);
    keepText(StorageKey.KEY_SESSION_TOKEN, token);
  }

  private static setDeviceId(id: string | null): void {
    SessionService.deviceId = id;
    logger.addContext({ sessionDeviceId: id ?? '' });
    keepText(StorageKey.KEY_DEVICE_ID, id);
  }

  /** Requests that are refused together need one renewal: for the later ones the token is a new one already. */
  private static async replaceToken(this: void, refusedToken: string | undefined): Promise<void> {
    if (refusedToken === (SessionService.sessionToken ?? undefined)) await SessionService.refreshToken();
  }
}
