import type { PhoneData } from '@/service/api/records/customer';
import type { UserLoginTypeView } from '@/shared/vocabulary';

/** The route params of "ConfirmVerifyCode". */
export interface VerifyCodeParams {
  phoneData: PhoneData;
  /** Sends another code and handles its own errors. */
  sendCode: (phoneData: PhoneData) => void;
  /** Called with each complete code; responsible for navigating on. */
  confirmCode: (code: string) => void;
  isWaitList?: boolean;
}

export type LoginRouteParams = {
  /** The part of the membership that asked for the login: "EntryPoint", "MembershipPlan" or "Membership". */
  source?: string;
  /** The page takes the place of all others, without a transition. */
  isSessionExpired?: boolean;
};

export const LOADING_LOGOUT = 'LOADING_LOGOUT';

export const LoginMethod = { Email: 'Email', Phone: 'Phone' } as const;
export type LoginMethod = (typeof LoginMethod)[keyof typeof LoginMethod];

/** Who has asked for a code by text message; it ends the name of the event for an unsupported number. */
export type PhoneFlow =
  | '_LOGIN'
  | '_RESET'
  | '_REGISTER'
  | '_CHECKOUT_LOGIN'
  | '_JOIN_WAIT_LIST'
  | '_PROFILE';

export interface EmailCredentials {
  email: string;
  password: string;
}

/** Either the password or the code is null. */
export interface PhoneCredentials extends PhoneData {
  password: string | null;
  code: string | null;
}

interface LoginOptions {
  allow_push_notification: boolean;
  type: UserLoginTypeView;
}

export type LoginByEmailRequest = EmailCredentials & LoginOptions;

export type LoginByPhoneRequest = PhoneCredentials & LoginOptions;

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
