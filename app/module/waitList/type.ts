import type { AddressRecord } from '@/service/api/records/address';
import type { PhoneData } from '@/service/api/records/customer';

/** The form's fields, then those of the address that isn't served yet. */
export interface JoinWaitListRequest extends PhoneData, Partial<AddressRecord> {
  first_name: string;
  last_name: string;
  email: string;
  code: string;
  allow_push_notification: boolean;
}

export interface WaitListStatusRecord {
  is_wait_list_user: boolean;
  show_preview_restaurants: boolean;
}

export const WaitListCheckErrorType = {
  PHONE: 'Existing Phone',
  EMAIL: 'Existing Email',
} as const;
export type WaitListCheckErrorType = (typeof WaitListCheckErrorType)[keyof typeof WaitListCheckErrorType];

/** How a guest came to browse restaurants that don't deliver to them yet. */
export const WaitListSource = {
  Waitlist: 'Waitlist',
  Onboarding: 'Onboarding',
} as const;
export type WaitListSource = (typeof WaitListSource)[keyof typeof WaitListSource];
