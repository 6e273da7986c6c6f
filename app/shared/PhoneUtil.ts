/*
 * Formats phone records for display and checks the length of numbers with libphonenumber-js.
 * `formatPhone` builds on `formatPhoneWithoutCountryCode`, whose empty result carries through, so
 * a record that lacks either part gives an empty text instead of a bare code.
 */
import {
  AsYouType,
  type CountryCode,
  getCountryCallingCode,
  validatePhoneNumberLength,
} from 'libphonenumber-js';
import type { Maybe } from './format/Maybe';

export interface PhoneRecord {
  /** The national number as entered. */
  phone?: Maybe<string>;
  /** "+1" */
  country_calling_code?: Maybe<string>;
}

const LONGEST_US_NUMBER = 10;

function formatPhone(record: PhoneRecord): string {
  const number = formatPhoneWithoutCountryCode(record);
  return number && `${record.country_calling_code} ${number}`;
}

function formatPhoneWithoutCountryCode({ phone, country_calling_code }: PhoneRecord): string {
  if (!phone || !country_calling_code) return '';
  return new AsYouType({ defaultCallingCode: country_calling_code.replace('+', '') }).input(phone);
}

/** Without a country, the number begins with its calling code. */
function validatePhoneNumber(number: string, country?: CountryCode): boolean {
  const callingCode = country ? formatCallingCode(country) : number.slice(0, 2);
  // Skips the plus sign and one digit, which fits "+1", the one code this count is used for:
  // "+121337342531" leaves 11 digits, one too many.
  const nationalDigits = number.slice(number.startsWith('+') ? 2 : 0).replace(/\D/g, '');
  if (callingCode === '+1' && nationalDigits.length > LONGEST_US_NUMBER) return false;
  // The library names what is wrong with a length and returns undefined when it fits.
  return validatePhoneNumberLength(number, country) === undefined;
}

function formatCallingCode(country: CountryCode): string {
  return `+${getCountryCallingCode(country)}`;
}

export const PhoneUtil = {
  formatPhone,
  formatPhoneWithoutCountryCode,
  validatePhoneNumber,
  formatCallingCode,
};
