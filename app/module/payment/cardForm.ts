import type { Maybe } from '@/shared/format/Maybe';
import { PromptConfig } from '@/shared/PromptConfig';
import { RegexpUtil } from '@/shared/RegexpUtil';
import { ValidatorUtil } from '@/shared/ValidatorUtil';
import { PaymentUtil } from './PaymentUtil';
import type { CardFormRecord, EditCardForm, SavedCardDetailRecord } from './type';

const EXPIRY_LENGTH = 'MM/YY'.length;

/** The text of the number field after an edit. While the digits stay the same, a deleted blank isn't put back. */
export function changeCardNumber(previous: string, typed: string): string {
  const text = typed.replace(/[^\d\s]/g, '').trim();
  const { cardNumber: digits, cardLength } = PaymentUtil.formatCard(text);
  if (digits === previous.replace(/\D/g, '')) return text;
  const groups = digits.match(cardLength === 16 ? /\d{1,4}/g : /^\d{1,4}|\d{1,6}/g);
  return groups?.join(' ') ?? '';
}

/** The text of the expiry field after an edit, and whether the focus can move on. Deletions stay as typed. */
export function changeDate(previous: Maybe<string>, typed: string): { text: string; isComplete: boolean } {
  const cut = typed.slice(0, EXPIRY_LENGTH);
  if (cut.length <= 2 || cut.length < (previous?.length ?? 0)) return { text: cut, isComplete: false };
  const text = PaymentUtil.formatExpirationDate(cut);
  return { text, isComplete: text.length === EXPIRY_LENGTH && !ValidatorUtil.checkExpDate(text) };
}

export function cardNumberValidator(
  text: string,
  cardLength = PaymentUtil.formatCard(text).cardLength,
): string | undefined {
  if (!text) return 'Card number is required';
  return RegexpUtil.creditCard(text, cardLength) ? undefined : PromptConfig.CARD_NUMBER_CODE_VALID;
}

export const expiryValidator = (text: Maybe<string>): string | undefined =>
  ValidatorUtil.checkExpDate(text ?? '');

export function cvcValidator(text: string, cvcLength: number): string | undefined {
  if (!text) return 'CVC is required';
  return text.length === cvcLength && RegexpUtil.cvc(text) ? undefined : PromptConfig.CVC_VALID;
}

export function zipCodeValidator(text: Maybe<string>): string | undefined {
  if (!text) return 'Zip is required';
  return RegexpUtil.billingZipCode(text) ? undefined : PromptConfig.BILLING_ZIP_CODE_VALID;
}

export const canSubmit = ({ expirationDate, billingZipCode }: EditCardForm): boolean =>
  !expiryValidator(expirationDate) && !zipCodeValidator(billingZipCode);

export const isValidCard = (form: CardFormRecord): boolean =>
  canSubmit(form) &&
  !cardNumberValidator(form.cardNumber) &&
  !cvcValidator(form.cvc, PaymentUtil.formatCard(form.cardNumber).cvcLength);

/** Enough to ask the card SDK, which judges the rest. */
export const isFilledIn = ({ cardNumber, cvc, expirationDate, billingZipCode }: CardFormRecord): boolean =>
  !!cardNumber && !!cvc && !!expirationDate && !zipCodeValidator(billingZipCode);

/** All empty values count as the same. */
export const hasChanged = (form: EditCardForm, start: EditCardForm): boolean =>
  (['expirationDate', 'billingZipCode', 'isDefault'] as const).some(
    (field) => (form[field] || null) !== (start[field] || null),
  );

/** "MM/YY", or null when the backend has left out a part. */
export const joinExpiry = ({
  expiration_month: month,
  expiration_year: year,
}: Partial<SavedCardDetailRecord>): string | null => (month && year ? `${month}/${year.slice(-2)}` : null);

export const splitExpiry = (expiry: string): { expiration_month: string; expiration_year: string } => ({
  expiration_month: expiry.slice(0, 2),
  expiration_year: `20${expiry.slice(-2)}`,
});
