/** Fields that a change leaves alone are null. */
export interface UpdateProfileRequest {
  first_name: string | null;
  last_name: string | null;
  /** The month's number as text. */
  birthday_month: string | null;
  birthday_day: string | null;
  phone: string | null;
  country_calling_code: string | null;
  sms_code: string | null;
}

/** What customers can change, in the order of the profile's rows, with the rows' labels. */
export const profileKeys = {
  first_name: 'Name',
  email: 'Email',
  password: 'Password',
  phone: 'Phone',
  birthday: 'Birthday',
} as const;
export type ProfileKey = keyof typeof profileKeys;

/** The password has a form and a request of its own. */
export type EditableKey = Exclude<ProfileKey, 'password'>;

export const LOADING_SET_PROFILE = 'LOADING_SET_PROFILE';

/** Who has opened the dietary restrictions, as analytics names it. */
export const DietaryRestrictionsSource = {
  ACCOUNT: 'Account',
  DEEPLINK: 'Deeplink',
  HOME_PAGE: 'Home Page',
  ONBOARDING: 'Onboarding',
  PICK_UP_START: 'PICK_UP_START',
} as const;
export type DietaryRestrictionsSource =
  (typeof DietaryRestrictionsSource)[keyof typeof DietaryRestrictionsSource];
