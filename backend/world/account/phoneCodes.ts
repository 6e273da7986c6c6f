/*
 * Sends and redeems verification codes for phone numbers, leaving the pause, lifetime and count of
 * tries to the shared code store. Codes are filed under the full number, so sending and checking
 * must be given the same calling code and phone.
 */
import type { PhoneData } from '@/service/api/records/customer';
import { ErrorCode } from '@/service/ErrorCode';
import { BackendError } from '../../BackendError';
import type { Backend } from '../../index';
import { type Channel, redeemCode, sendCode } from './verificationCodes';

export { VERIFICATION_CODE as PHONE_CODE } from './verificationCodes';

/** Phone numbers that always cause a given error. */
const specialPhones: Readonly<Record<string, string>> = {
  '2015550190': ErrorCode.UNSUPPORTED_PHONE_NUMBER,
  '2015550191': ErrorCode.EXCESSIVE_AUTHENTICATION_ATTEMPTS,
};

const byText: Channel = {
  tooSoon: ErrorCode.TOO_MANY_REQUESTS,
  expired: ErrorCode.EXPIRED_SMS_VERIFICATION_CODE,
  wrong: ErrorCode.INVALID_SMS_VERIFICATION_CODE,
};

export const fullNumberOf = ({ country_calling_code, phone }: PhoneData): string =>
  country_calling_code + phone;

/**
 * Looks at the phone without its calling code, so a special number fails under every country.
 */
export function checkPhone({ phone }: PhoneData): void {
  const errorCode = specialPhones[phone];
  if (errorCode) throw new BackendError(errorCode);
}

/**
 * The check comes first, so that a special number neither stores a code nor starts the pause.
 */
export function sendPhoneCode(backend: Backend, phone: PhoneData): void {
  checkPhone(phone);
  sendCode(backend, byText, fullNumberOf(phone));
}

export const checkPhoneCode = (backend: Backend, phone: PhoneData, code: string | null): void =>
  redeemCode(backend, byText, fullNumberOf(phone), code);
