import type { UserInfoRecord } from '@/service/api/records/customer';
import { FormatUtil } from '@/shared/FormatUtil';
import { PhoneUtil } from '@/shared/PhoneUtil';
import type { ProfileKey } from './type';

function birthdayOf({ birthday_month: month, birthday_day: day }: UserInfoRecord): string {
  return month && day ? `${month} ${FormatUtil.formatDay(day) ?? ''}` : '';
}

const values: Record<ProfileKey, (customer: UserInfoRecord) => string> = {
  first_name: ({ first_name, last_name }) => `${first_name ?? ''} ${last_name ?? ''}`,
  email: ({ email }) => email ?? '',
  password: ({ user_completed }) => (user_completed ? '*********' : 'Add a password'),
  phone: PhoneUtil.formatPhone,
  birthday: birthdayOf,
};

export const ProfileUtil = {
  /** What the profile's row shows. */
  valueOf: (key: ProfileKey, customer: UserInfoRecord | null): string =>
    customer ? values[key](customer) : '',

  /** Of several first names, the first. */
  shortName: (firstName?: string): string => /^\s*\S+/.exec(firstName ?? '')?.[0] ?? '',
};
