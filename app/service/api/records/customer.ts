import type { TolvikMembershipSubscriptionStatusView } from '@/shared/vocabulary';
import type { AddressRecord } from './address';

/** The customer's record; the login, registration, wait list and profile responses each fill a part of it. */
export interface UserInfoRecord {
  user_id?: string;
  first_name?: string;
  last_name?: string;
  email?: string;
  phone?: string;
  country_calling_code?: string;
  /** A number in the backend's response; the profile keeps the month's English name. */
  birthday_month?: number | string | null;
  birthday_day?: number | string | null;
  is_member?: boolean;
  has_active_yk_subscription?: boolean;
  /** The account has a password. */
  user_completed?: boolean;
  /** The customer lives in an area that isn't served yet. */
  is_wait_list_user?: boolean;
  wait_list_address?: WaitListAddressRecord | null;
  show_preview_restaurants?: boolean;
  show_serviceable_hop_up?: boolean;
}

export interface WaitListAddressRecord extends Pick<
  AddressRecord,
  | 'latitude'
  | 'longitude'
  | 'address_name'
  | 'state'
  | 'city'
  | 'city_value_from_neighborhood'
  | 'county'
  | 'zip_code'
  | 'street_number'
  | 'address_alias_name'
> {
  address_short_name: string | null;
}

export interface MembershipSummaryRecord {
  is_member: boolean;
  has_been_subscribed: boolean;
  show_membership_banner: boolean;
  membership_subscription_status?: TolvikMembershipSubscriptionStatusView | null;
  subscription_time?: Date | null;
  formatted_can_save_amount?: string | null;
  formatted_total_savings?: string | null;
  /** The footnote of the membership offer. */
  asterisk_text?: string | null;
  address_name?: string | null;
  hdr_id?: string | null;
  hdr_name?: string | null;
  delivery_zone_name?: string | null;
}

/** A phone number as the phone field reports it. */
export interface PhoneData {
  /** The national number, digits only. */
  phone: string;
  /** With its plus, such as "+1". */
  country_calling_code: string;
}
