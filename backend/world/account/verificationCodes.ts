import { ErrorCode } from '@/service/ErrorCode';
import { BackendError } from '../../BackendError';
import type { Backend } from '../../index';

/** The code in every text message and e-mail. Any other code is wrong. */
export const VERIFICATION_CODE = '123456';

/** The error codes, which differ between text messages and e-mails. */
export interface Channel {
  tooSoon: string;
  expired: string;
  wrong: string;
}

export const byEmail: Channel = {
  tooSoon: ErrorCode.RETRY_TOO_FREQUENTLY,
  expired: ErrorCode.EXPIRED_VERIFICATION_CODE,
  wrong: ErrorCode.INVALID_VERIFICATION_CODE,
};

const PAUSE = 5 * 1000;
const LIFETIME = 10 * 60 * 1000;
const MOST_TRIES = 5;

/** By the phone number or e-mail address that was sent the code. */
const createCodes = (): Map<string, { sentAt: number; wrongTries: number }> => new Map();

/** Rejects a second request for a code within five seconds. */
export function sendCode(backend: Backend, channel: Channel, recipient: string): void {
  const codes = backend.data(createCodes);
  const now = backend.clock.now().getTime();
  if (now - (codes.get(recipient)?.sentAt ?? 0) < PAUSE) throw new BackendError(channel.tooSoon);
  codes.set(recipient, { sentAt: now, wrongTries: 0 });
}

/** A code lasts ten minutes and five wrong tries, and works once. */
export function redeemCode(backend: Backend, channel: Channel, recipient: string, code: string | null): void {
  const codes = backend.data(createCodes);
  const sent = codes.get(recipient);
  if (!sent || backend.clock.now().getTime() - sent.sentAt > LIFETIME) {
    throw new BackendError(channel.expired);
  }
  if (sent.wrongTries >= MOST_TRIES) throw new BackendError(ErrorCode.EXCESSIVE_AUTHENTICATION_ATTEMPTS);
  if (code !== VERIFICATION_CODE) {
    sent.wrongTries += 1;
    throw new BackendError(channel.wrong);
  }
  codes.delete(recipient);
}
