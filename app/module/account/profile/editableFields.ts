import { checkAccountName, checkEmail, isValidPhone } from '@/module/login';
import type { UserInfoRecord } from '@/service/api/records/customer';
import { MONTHS } from '@/shared/format/calendar';
import type { EditableKey, UpdateProfileRequest } from './type';

/** The edit page holds each field as two texts: the names, calling code and number, month and day. */
export type FieldValues = readonly [value: string, value2: string];

interface EditableField {
  read: (customer: UserInfoRecord) => FieldValues;
  isValid: (...values: FieldValues) => boolean;
}

export const editableFields: Record<EditableKey, EditableField> = {
  first_name: {
    read: ({ first_name, last_name }) => [first_name ?? '', last_name ?? ''],
    isValid: (first, last) => !checkAccountName(first) && !checkAccountName(last),
  },
  email: {
    read: ({ email }) => [email ?? '', ''],
    isValid: (email) => !checkEmail(email),
  },
  phone: {
    read: ({ country_calling_code, phone }) => [country_calling_code ?? '', phone ?? ''],
    isValid: (country_calling_code, phone) => isValidPhone({ country_calling_code, phone }),
  },
  birthday: {
    read: ({ birthday_month, birthday_day }) => [String(birthday_month ?? ''), String(birthday_day ?? '')],
    isValid: (month, day) => !!month && !!day,
  },
};

/** The fields of the customer's record that an edit changes, as the backend takes them. */
export const changeOf = (key: 'first_name' | 'birthday', value: string, value2: string) =>
  key === 'first_name'
    ? { first_name: value.trim(), last_name: value2.trim() }
    : { birthday_month: String(MONTHS.findIndex((name) => name === value) + 1), birthday_day: value2 };

export const getUpdateProfileRequest = (change: Partial<UpdateProfileRequest>): UpdateProfileRequest => ({
  first_name: null,
  last_name: null,
  birthday_month: null,
  birthday_day: null,
  phone: null,
  country_calling_code: null,
  sms_code: null,
  ...change,
});
