/*
 * Handles accounts: registering, logging in and out, confirming a phone and resetting a password.
 * Code-based flows take two calls, one that sends a code and a later one that uses it, and the
 * class remembers nothing in between, so the caller has to keep the phone or email. Senders are
 * split by purpose, each with its own path, so pick the one that belongs to the flow at hand.
 */
import type { RegisterRequest } from '@/module/login/register/type';
import type {
  LoginByEmailRequest,
  LoginByPhoneRequest,
  ResetPasswordByEmailRequest,
  ResetPasswordBySMSRequest,
} from '@/module/login/type';
import { NetworkService } from '../NetworkService';
import type { PhoneData, UserInfoRecord } from './records/customer';

/**
 * Repeats the phone next to the code, so both must come from the same attempt: pass the phone data
 * that was given to sendSMSCodeToVerify.
 */
export interface ConfirmPhoneRequest extends PhoneData {
  code: string;
  allow_push_notification: boolean;
}

/** Carries no phone: the account gets the one whose code was confirmed last. */
export interface RegisterByVerifiedPhoneRequest {
  email: string;
  first_name: string;
  last_name: string;
  allow_push_notification: boolean;
}

export class TolvikUserWebService {
  static changePassword(request: { old_password: string; new_password: string }): Promise<void> {
    return NetworkService.ajax('PUT', '/user/change-password', {}, request);
  }

  static sendSMSVerificationCodeToChangePhone(request: PhoneData): Promise<void> {
    return NetworkService.ajax('POST', '/user/change-phone/sms-verification-code', {}, request);
  }

  /**
   * Resolves to nothing, so whatever the check finds wrong with the email has to arrive as a
   * rejection.
   */
  static check(request: { email: string }): Promise<void> {
    return NetworkService.ajax('PUT', '/user/check', {}, request);
  }

  static sendSMSVerificationCodeToLogin(request: PhoneData): Promise<void> {
    return NetworkService.ajax('POST', '/user/login/sms-verification-code', {}, request);
  }

  /**
   * The result can carry a session token even though the user is logging out; it may also be
   * missing or null, so don't overwrite a stored token without checking.
   */
  static logout(): Promise<{ session_token?: string | null }> {
    return NetworkService.ajax('PUT', '/user/logout', {}, null);
  }

  /**
   * Depends on an earlier useSMSCodeToVerify, because the request has no phone of its own.
   * Confirming a second number in between would change which phone the account gets.
   */
  static registerByVerifiedPhone(request: RegisterByVerifiedPhoneRequest): Promise<UserInfoRecord> {
    return NetworkService.ajax('POST', '/user/register-by-verified-phone', {}, request);
  }

  /**
   * Takes the email route; its code is requested through sendEmailVerificationCodeToResetPassword,
   * while the SMS route has its own sender and request type.
   */
  static resetPasswordByEmail(request: ResetPasswordByEmailRequest): Promise<void> {
    return NetworkService.ajax('PUT', '/user/reset-password-by-email', {}, request);
  }

  static resetPasswordBySMS(request: ResetPasswordBySMSRequest): Promise<void> {
    return NetworkService.ajax('PUT', '/user/reset-password-by-sms', {}, request);
  }

  static sendEmailVerificationCodeToResetPassword(request: { email: string }): Promise<void> {
    return NetworkService.ajax('POST', '/user/reset-password/email-verification-code', {}, request);
  }

  static sendSMSVerificationCodeToResetPassword(request: PhoneData): Promise<void> {
    return NetworkService.ajax('PUT', '/user/reset-password/sms-verification-code', {}, request);
  }

  static sendSMSVerificationCode(request: PhoneData): Promise<void> {
    return NetworkService.ajax('POST', '/user/sms-verification-code', {}, request);
  }

  /**
   * Shares its path with useSMSCodeToVerify: POST sends the code and PUT uses it, so the verb is
   * what tells the two steps apart.
   */
  static sendSMSCodeToVerify(request: PhoneData): Promise<void> {
    return NetworkService.ajax('POST', '/user/verify/sms-verification-code', {}, request);
  }

  /**
   * Resolving means the call succeeded, not that a user came back: user_info may be missing or
   * null, so check it before treating the person as logged in.
   */
  static useSMSCodeToVerify(request: ConfirmPhoneRequest): Promise<{ user_info?: UserInfoRecord | null }> {
    return NetworkService.ajax('PUT', '/user/verify/sms-verification-code', {}, request);
  }

  /**
   * Resolves straight to a UserInfoRecord, as loginV4 does for email, so both logins can share the
   * code that follows.
   */
  static loginByPhoneV3(request: LoginByPhoneRequest): Promise<UserInfoRecord> {
    return NetworkService.ajax('PUT', '/v3/user/login-by-phone', {}, request);
  }

  static registerV2(request: RegisterRequest): Promise<UserInfoRecord> {
    return NetworkService.ajax('POST', '/v3/user/register', {}, request);
  }

  static loginV4(request: LoginByEmailRequest): Promise<UserInfoRecord> {
    return NetworkService.ajax('PUT', '/v4/user/login', {}, request);
  }
}
