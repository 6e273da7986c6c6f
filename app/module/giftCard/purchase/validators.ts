import type { Maybe } from '@/shared/format/Maybe';
import { RegexpUtil } from '@/shared/RegexpUtil';

export const SEND_DATE_TOO_LATE = 'Send Date needs to be within a year';

const LOWEST_AMOUNT = 10;

export const checkRequired = (value: Maybe<string>, label: string): string | undefined =>
  value?.trim() ? undefined : `${label} is required`;

export const checkEmail = (value: Maybe<string>): string | undefined =>
  checkRequired(value, 'Email') ?? (RegexpUtil.regexpEmail(value ?? '') ? undefined : 'Invalid email');

export const checkCustomAmount = (text: string): string | undefined =>
  Number(text) >= LOWEST_AMOUNT ? undefined : 'Enter an amount higher than $9.99';

/** The latest send date: a day less than a year from now. */
export function afterOneYear(): Date {
  const date = new Date();
  date.setFullYear(date.getFullYear() + 1, date.getMonth(), date.getDate() - 1);
  return date;
}

export function checkDate(date: Maybe<Date>): string {
  if (!date) return 'Send Date is required';
  return date > afterOneYear() ? SEND_DATE_TOO_LATE : '';
}
