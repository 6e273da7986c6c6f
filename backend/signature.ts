/*
 * Checks that a request was signed with the secret of a known client. The signature is an HMAC
 * over the request's parts, computed here again and compared with the x-hmac header. Client,
 * signature, time and version are checked in that order, and the first failure is thrown as a 401
 * with its own code.
 */
import { createHmac, timingSafeEqual } from 'node:crypto';
import settings from '@/platform/developmentSettings.json';
import { BackendError } from './BackendError';
import type { BackendRequest } from './routing';

const secrets: Readonly<Record<string, string>> = {
  [settings.iOSAPIClientId]: settings.iOSAPISecretKey,
  [settings.androidAPIClientId]: settings.androidAPISecretKey,
};

const LONGEST_DELAY = 15 * 60 * 1000;

const unauthorized = (code: string) => new BackendError(code, code, 401);

type SignedParts = Pick<BackendRequest, 'method' | 'path' | 'search' | 'text' | 'headers'>;

export function signatureOf({ method, path, search, text, headers }: SignedParts, secret: string): Buffer {
  // The port is left out: "localhost:8080" is signed as "localhost".
  const host = (headers.host ?? '').split(':')[0];
  // Empty parts vanish instead of leaving blank lines, so a GET without query and body signs just
  // method, host, path and timestamp.
  const lines = [method, host, path, headers['x-timestamp'], search, text].filter((line) => line !== '');
  return createHmac(settings.hmacHash, Buffer.from(secret, 'base64')).update(lines.join('\n')).digest();
}

/** Accepts either clock, because tests may move the backend's clock with or without the app's. */
function isTimely(timestamp: number, now: Date): boolean {
  return [now.getTime(), Date.now()].some((time) => Math.abs(time - timestamp) < LONGEST_DELAY);
}

function headerOf({ headers }: BackendRequest, name: string, errorCode: string): string {
  const value = headers[name];
  if (!value) throw unauthorized(errorCode);
  return value;
}

/** Rejects a request whose signature is missing, wrong or too old. */
export function checkSignature(request: BackendRequest): void {
  const secret = secrets[headerOf(request, 'x-client-id', 'MISSING_CLIENT_ID')];
  if (!secret) throw unauthorized('INVALID_CLIENT');
  const timestamp = Number(headerOf(request, 'x-timestamp', 'MISSING_TIMESTAMP'));
  const given = Buffer.from(headerOf(request, 'x-hmac', 'MISSING_HMAC'), 'base64');
  const expected = signatureOf(request, secret);
  // Lengths are compared first because timingSafeEqual throws on buffers of different lengths.
  if (given.length !== expected.length || !timingSafeEqual(given, expected))
    throw unauthorized('INVALID_HMAC');
  // A timestamp that isn't a number becomes NaN, fails every comparison and so ends here too.
  if (!isTimely(timestamp, request.backend.clock.now())) throw unauthorized('INVALID_TIMESTAMP');
  headerOf(request, 'x-version', 'VERSION_UNDEFINED');
}
