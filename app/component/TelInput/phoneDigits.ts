import { parseIncompletePhoneNumber } from 'libphonenumber-js';

/** The digits that a changed text means. Who deletes a formatting character means the digit before it. */
export function typedDigits(text: string, textBefore: string): string {
  const digits = parseIncompletePhoneNumber(text);
  const deletedFormatting =
    digits === parseIncompletePhoneNumber(textBefore) && text.length === textBefore.length - 1;
  return deletedFormatting ? digits.slice(0, -1) : digits;
}
