import { hmac } from '@noble/hashes/hmac.js';
import { sha1 } from '@noble/hashes/legacy.js';
import { sha256, sha384, sha512 } from '@noble/hashes/sha2.js';
import { utf8ToBytes } from '@noble/hashes/utils.js';
import { appConfig } from '@/platform/appConfig';
import { base64ToBytes, bytesToBase64 } from '@/platform/base64';

// Functions, so that start-up loads only the file of the hash in use.
const hashes = new Map([
  ['sha1', () => sha1],
  ['sha256', () => sha256],
  ['sha384', () => sha384],
  ['sha512', () => sha512],
]);

/** The HMAC of the message as Base64 text; the key is the bytes that the Base64 secret stands for. */
export function createHmac(message: string, secret: string): string {
  const hash = hashes.get(appConfig.hmacHash)?.();
  if (!hash) throw new Error(`unknown hash ${appConfig.hmacHash}`);
  return bytesToBase64(hmac(hash, base64ToBytes(secret), utf8ToBytes(message)));
}
