/*
 * Holds the shapes of the registration data, from the form through to the request, and the values
 * that describe the new account.
 */
import type { PhoneData } from '@/service/api/records/customer';
import type { UserRegisterTypeView } from '@/shared/vocabulary';

export type RegisterRouteParams = { isFromAccount?: boolean; isFromCheckout?: boolean };

export interface RegisterForm {
  email: string;
  first_name: string;
  last_name: string;
  password: string;
}

/**
 * The request is flat: the form, the phone number and the code stand side by side in one object.
 */
export interface RegisterRequest extends RegisterForm, PhoneData {
  code: string;
  type: UserRegisterTypeView | null;
  allow_push_notification: boolean | null;
}

/**
 * The constant and the type share a name, so `AccountType.PARTIAL` is a value and `AccountType`
 * also stands for 'Partial' | 'Complete'. A new entry widens the type by itself.
 */
export const AccountType = {
  PARTIAL: 'Partial',
  COMPLETE: 'Complete',
} as const;
export type AccountType = (typeof AccountType)[keyof typeof AccountType];

export const AccountCreatedSource = {
  CHECKOUT: 'Checkout',
  ACCOUNT: 'Account',
  WAITLIST: 'Waitlist',
} as const;
export type AccountCreatedSource = (typeof AccountCreatedSource)[keyof typeof AccountCreatedSource];
