import type { RegisterRequest } from '@/module/login/register/type';
import type {
  LoginByEmailRequest,
  LoginByPhoneRequest,
  ResetPasswordByEmailRequest,
  ResetPasswordBySMSRequest,
} from '@/module/login/type';
import type { PhoneData, UserInfoRecord } from '@/service/api/records/customer';
import type { ConfirmPhoneRequest, RegisterByVerifiedPhoneRequest } from '@/service/api/TolvikUserWebService';
import { ErrorCode } from '@/service/ErrorCode';
import { BackendError } from '../BackendError';
import type { Backend } from '../index';
import type { BackendRequest, Routes } from '../routing';
import { type Session, sessionOf } from '../session';
import { addAccount, findByEmail, findByPhone } from '../world/account/accounts';
import { checkNotDeleted, checkPassword, logIn, logOut, resetPassword } from '../world/account/logins';
import { checkPhone, checkPhoneCode, fullNumberOf, sendPhoneCode } from '../world/account/phoneCodes';
import { byEmail, redeemCode, sendCode } from '../world/account/verificationCodes';

/** The phone whose code a guest has confirmed at the checkout. */
const createVerifiedPhones = (): Map<Session, PhoneData> => new Map();

/** Both throw for an account that was just deleted. */
function accountWithPhone(backend: Backend, phone: PhoneData) {
  checkNotDeleted(backend, fullNumberOf(phone));
  return findByPhone(backend, phone);
}

function accountWithEmail(backend: Backend, email: string) {
  checkNotDeleted(backend, email);
  return findByEmail(backend, email);
}

function logInByEmail(request: BackendRequest<LoginByEmailRequest>): UserInfoRecord {
  const { body, backend } = request;
  const account = accountWithEmail(backend, body.email);
  if (!account) throw new BackendError(ErrorCode.INCORRECT_EMAIL_OR_PASSWORD);
  checkPassword(backend, account, body.password, ErrorCode.INCORRECT_EMAIL_OR_PASSWORD);
  return logIn(request, account);
}

function logInByPhone(request: BackendRequest<LoginByPhoneRequest>): UserInfoRecord {
  const { body, backend } = request;
  const account = accountWithPhone(backend, body);
  if (!account) throw new BackendError(ErrorCode.NOT_FOUND);
  if (body.password) {
    checkPassword(backend, account, body.password, ErrorCode.INVALID_PASSWORD);
  } else {
    checkPhoneCode(backend, body, body.code);
  }
  return logIn(request, account);
}

function sendLoginCode({ body, backend }: BackendRequest<PhoneData>): void {
  checkPhone(body);
  if (!accountWithPhone(backend, body)) throw new BackendError(ErrorCode.USER_NOT_EXISTS);
  sendPhoneCode(backend, body);
}

/** Doesn't tell whether the phone has an account. */
function sendCodeToAnyPhone({ body, backend }: BackendRequest<PhoneData>): void {
  checkNotDeleted(backend, fullNumberOf(body));
  sendPhoneCode(backend, body);
}

function checkEmailIsFree({ body, backend }: BackendRequest<{ email: string }>): void {
  if (accountWithEmail(backend, body.email)) throw new BackendError(ErrorCode.USER_ALREADY_EXISTED);
}

function checkPhoneIsFree({ body, backend }: BackendRequest<PhoneData>): void {
  if (accountWithPhone(backend, body)) throw new BackendError(ErrorCode.USER_ALREADY_EXISTED);
}

function sendRegistrationCode(request: BackendRequest<PhoneData>): void {
  checkPhoneIsFree(request);
  sendPhoneCode(request.backend, request.body);
}

function register(request: BackendRequest<RegisterRequest>): UserInfoRecord {
  const { body, backend } = request;
  checkEmailIsFree(request);
  checkPhoneIsFree(request);
  checkPhoneCode(backend, body, body.code);
  return logIn(request, addAccount(backend, body, body.password));
}

function verifyPhone(request: BackendRequest<ConfirmPhoneRequest>): { user_info: UserInfoRecord | null } {
  const { body, backend } = request;
  const account = accountWithPhone(backend, body);
  checkPhoneCode(backend, body, body.code);
  if (account) return { user_info: logIn(request, account) };
  backend.data(createVerifiedPhones).set(sessionOf(request), body);
  return { user_info: null };
}

function registerVerifiedPhone(request: BackendRequest<RegisterByVerifiedPhoneRequest>): UserInfoRecord {
  const { body, backend } = request;
  const phone = backend.data(createVerifiedPhones).get(sessionOf(request));
  if (!phone) throw new BackendError(ErrorCode.PHONE_NOT_VERIFY);
  if (accountWithEmail(backend, body.email)) throw new BackendError(ErrorCode.EMAIL_ALREADY_EXISTS);
  if (accountWithPhone(backend, phone)) throw new BackendError(ErrorCode.PHONE_ALREADY_EXISTS);
  return logIn(request, addAccount(backend, { ...phone, ...body }));
}

function sendEmailCode({ body, backend }: BackendRequest<{ email: string }>): void {
  checkNotDeleted(backend, body.email);
  sendCode(backend, byEmail, body.email);
}

function resetByEmail({ body, backend }: BackendRequest<ResetPasswordByEmailRequest>): void {
  const account = findByEmail(backend, body.email);
  if (!account) throw new BackendError(ErrorCode.NOT_FOUND);
  redeemCode(backend, byEmail, body.email, body.verification_code);
  resetPassword(backend, account, body.new_password);
}

function resetByText({ body, backend }: BackendRequest<ResetPasswordBySMSRequest>): void {
  const account = findByPhone(backend, body);
  if (!account) throw new BackendError(ErrorCode.INVALID_SMS_VERIFICATION_CODE);
  checkPhoneCode(backend, body, body.verification_code);
  resetPassword(backend, account, body.new_password);
}

export const loginRoutes = {
  'PUT /v4/user/login': logInByEmail,
  'PUT /v3/user/login-by-phone': logInByPhone,
  'POST /user/login/sms-verification-code': sendLoginCode,
  'PUT /user/logout': (request: BackendRequest) => ({ session_token: logOut(request).token }),

  'PUT /user/check': checkEmailIsFree,
  'POST /user/sms-verification-code': sendRegistrationCode,
  'POST /v3/user/register': register,

  'POST /user/verify/sms-verification-code': sendCodeToAnyPhone,
  'PUT /user/verify/sms-verification-code': verifyPhone,
  'POST /user/register-by-verified-phone': registerVerifiedPhone,

  'POST /user/reset-password/email-verification-code': sendEmailCode,
  'PUT /user/reset-password-by-email': resetByEmail,
  'PUT /user/reset-password/sms-verification-code': sendCodeToAnyPhone,
  'PUT /user/reset-password-by-sms': resetByText,
} satisfies Routes;
