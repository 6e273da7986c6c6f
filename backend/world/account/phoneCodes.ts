import type { PhoneData } from '@/module/login/type';
import { ErrorCode } from '@/service/ErrorCode';
import { BackendError } from '../../BackendError';
import type { Backend } from '../../index';

/** The SMS code for every phone number. Any other code is wrong. */
export const PHONE_CODE = '123456';

/** Phone numbers that always cause a given error. */
const specialPhones: Readonly<Record<string, string>> = {
  '2015550190': ErrorCode.UNSUPPORTED_PHONE_NUMBER,
  '2015550191': ErrorCode.EXCESSIVE_AUTHENTICATION_ATTEMPTS,
};

const PAUSE = 5 * 1000;
const LIFETIME = 10 * 60 * 1000;
const MOST_TRIES = 5;

const createCodes = (): Map<string, { sentAt: number; wrongTries: number }> => new Map();

const keyOf = ({ country_calling_code, phone }: PhoneData): string => country_calling_code + phone;

export function checkPhone({ phone }: PhoneData): void {
  const errorCode = specialPhones[phone];
  if (errorCode) throw new BackendError(errorCode);
}

/** Rejects a second request for a code within five seconds. */
export function sendPhoneCode(backend: Backend, phone: PhoneData): void {
  checkPhone(phone);
  const codes = backend.data(createCodes);
  const now = backend.clock.now().getTime();
  if (now - (codes.get(keyOf(phone))?.sentAt ?? 0) < PAUSE) {
    throw new BackendError(ErrorCode.TOO_MANY_REQUESTS);
  }
  codes.set(keyOf(phone), { sentAt: now, wrongTries: 0 });
}

/** A code lasts ten minutes and five wrong tries. */
export function checkPhoneCode(backend: Backend, phone: PhoneData, code: string | null): void {
  const sent = backend.data(createCodes).get(keyOf(phone));
  if (!sent || backend.clock.now().getTime() - sent.sentAt > LIFETIME) {
    throw new BackendError(ErrorCode.EXPIRED_SMS_VERIFICATION_CODE);
  }
  if (sent.wrongTries >= MOST_TRIES) {
    throw new BackendError(ErrorCode.EXCESSIVE_AUTHENTICATION_ATTEMPTS);
  }
  if (code !== PHONE_CODE) {
    sent.wrongTries += 1;
    throw new BackendError(ErrorCode.INVALID_SMS_VERIFICATION_CODE);
  }
}
