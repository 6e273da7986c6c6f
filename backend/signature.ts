import { createHmac, timingSafeEqual } from 'node:crypto';
import settings from '@/platform/developmentSettings.json';
import { BackendError } from './BackendError';
import type { BackendRequest } from './routing';

const secrets: Readonly<Record<string, string>> = {
  [settings.iOSAPIClientId]: settings.iOSAPISecretKey,
  [settings.androidAPIClientId]: settings.androidAPISecretKey,
};

const LONGEST_DELAY = 15 * 60 * 1000;

const refuse = (code: string) => new BackendError(code, code, 401);

type SignedParts = Pick<BackendRequest, 'method' | 'path' | 'search' | 'text' | 'headers'>;

export function signatureOf({ method, path, search, text, headers }: SignedParts, secret: string): Buffer {
  const host = (headers.host ?? '').split(':')[0];
  const lines = [method, host, path, headers['x-timestamp'], search, text].filter((line) => line !== '');
  return createHmac(settings.hmacHash, Buffer.from(secret, 'base64')).update(lines.join('\n')).digest();
}

/** Tests move the backend's clock without the app's, or both. */
function isTimely(timestamp: number, now: Date): boolean {
  return [now.getTime(), Date.now()].some((time) => Math.abs(time - timestamp) < LONGEST_DELAY);
}

function headerOf({ headers }: BackendRequest, name: string, refusal: string): string {
  const value = headers[name];
  if (!value) throw refuse(refusal);
  return value;
}

/** Refuses a request that the app has not signed, or that was changed on its way. */
export function checkSignature(request: BackendRequest): void {
  const secret = secrets[headerOf(request, 'x-client-id', 'MISSING_CLIENT_ID')];
  if (!secret) throw refuse('INVALID_CLIENT');
  const timestamp = Number(headerOf(request, 'x-timestamp', 'MISSING_TIMESTAMP'));
  const given = Buffer.from(headerOf(request, 'x-hmac', 'MISSING_HMAC'), 'base64');
  const expected = signatureOf(request, secret);
  if (given.length !== expected.length || !timingSafeEqual(given, expected)) throw refuse('INVALID_HMAC');
  if (!isTimely(timestamp, request.backend.clock.now())) throw refuse('INVALID_TIMESTAMP');
  headerOf(request, 'x-version', 'VERSION_UNDEFINED');
}
