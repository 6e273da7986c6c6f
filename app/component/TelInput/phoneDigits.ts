import { AsYouType, parseIncompletePhoneNumber } from 'libphonenumber-js';
import type { Country } from './countries';

/** The digits of an edited text. Deleting a formatting character deletes the digit before it. */
export function typedDigits(text: string, textBefore: string): string {
  const digits = parseIncompletePhoneNumber(text);
  const deletedFormatting =
    digits === parseIncompletePhoneNumber(textBefore) && text.length === textBefore.length - 1;
  return deletedFormatting ? digits.slice(0, -1) : digits;
}

/** National digits as their country groups them: many countries do so only behind a leading 0 or their calling code. */
export function formatDigits(digits: string, { callingCode, countyCode }: Country): string {
  const national = new AsYouType(countyCode).input(digits);
  if (national !== digits || digits.startsWith('+')) return national;
  return new AsYouType()
    .input(callingCode + digits)
    .slice(callingCode.length)
    .trim();
}
