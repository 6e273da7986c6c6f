import { parsePhoneNumberFromString } from 'libphonenumber-js';
import { useEffect, useEffectEvent, type RefObject } from 'react';
import type { Maybe } from '@/shared/format/Maybe';

export interface PhoneData {
  /** "+1" */
  callingCode: string;
  /** The national digits. */
  phoneNumber: string;
}

/** Fills in the default number, unless a number was already shown or typed. */
export function useDefaultPhone(
  phone: Maybe<PhoneData>,
  isTouched: RefObject<boolean>,
  showPhone: (countyCode: string, digits: string) => void,
): void {
  const apply = useEffectEvent((fullNumber: string) => {
    const parsed = !isTouched.current && parsePhoneNumberFromString(fullNumber);
    // A number that several countries could have belongs to the first of them, the largest.
    if (parsed) showPhone(parsed.getPossibleCountries()[0] ?? 'US', parsed.nationalNumber);
  });

  const fullNumber = phone ? phone.callingCode + phone.phoneNumber : '';
  useEffect(() => apply(fullNumber), [fullNumber]);
}
