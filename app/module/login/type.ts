import type { UserLoginTypeView } from '@/shared/vocabulary';

/** A phone number as the phone field reports it. */
export interface PhoneData {
  /** The national number, digits only. */
  phone: string;
  /** With its plus, such as "+1". */
  country_calling_code: string;
}

/** The route params of "ConfirmVerifyCode". */
export interface VerifyCodeParams {
  phoneData: PhoneData;
  /** Sends another code and handles its own errors. */
  sendCode: (phoneData: PhoneData) => void;
  /** Called with each complete code; responsible for navigating on. */
  confirmCode: (code: string) => void;
  isWaitList?: boolean;
}

export interface LoginByEmailRequest {
  email: string;
  password: string;
  allow_push_notification: boolean;
  type: UserLoginTypeView;
}

/** Either the password or the code is null. */
export interface LoginByPhoneRequest extends PhoneData {
  password: string | null;
  code: string | null;
  allow_push_notification: boolean;
  type: UserLoginTypeView;
}

export interface ResetPasswordByEmailRequest {
  verification_code: string;
  new_password: string;
  email: string;
}

export interface ResetPasswordBySMSRequest extends PhoneData {
  verification_code: string;
  new_password: string;
}

/** The screen that shows the "too many attempts" error. */
export const BlockAuthenticationAttemptsPage = {
  Login: 0,
  LoginByPhoneCode: 1,
  LoginByPassword: 2,
  LoginByEmail: 3,
  ResetEmail: 4,
  CheckEmail: 5,
  ResetByPhone: 6,
  ResetPhoneConfirmVerify: 7,
  Register: 8,
  RegisterPhone: 9,
  ConfirmVerifyCode: 10,
  CheckoutLogin: 11,
  CheckoutVerifyCode: 12,
  CheckoutRegister: 13,
  JoinWaitList: 14,
  UpdatePhone: 15,
} as const;
export type BlockAuthenticationAttemptsPage =
  (typeof BlockAuthenticationAttemptsPage)[keyof typeof BlockAuthenticationAttemptsPage];
