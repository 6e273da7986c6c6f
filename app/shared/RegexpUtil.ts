const oneOrMore = (item: string): string => `(?:${item})+`;

const atom = "[a-z0-9!#$%&'*+/=?^_`{|}~-]+";
const quotedCharacter = String.raw`[\x01-\x08\x0b\x0c\x0e-\x1f\x21\x23-\x5b\x5d-\x7f]|\\[\x01-\x09\x0b\x0c\x0e-\x7f]`;
const localPart = String.raw`(?:${atom}(?:\.${atom})*|"(?:${quotedCharacter})*")`;

const label = '[a-z0-9](?:[a-z0-9-]*[a-z0-9])?';
const addressNumber = '(?:25[0-5]|2[0-4][0-9]|[01]?[0-9][0-9]?)';
// A backslash is a character of its own here, so only what can't stand bare needs an escape.
const literalCharacter = String.raw`[\x01-\x08\x0b\x0c\x0e-\x1f\x21-\x7f]|\\[\x09\x20]`;
const taggedValue = `[a-z0-9-]*[a-z0-9]:${oneOrMore(literalCharacter)}`;
const addressLiteral = String.raw`\[(?:${addressNumber}\.){3}(?:${addressNumber}|${taggedValue})\]`;
const domain = String.raw`(?:${oneOrMore(String.raw`${label}\.`)}${label}|${addressLiteral})`;

const email = new RegExp(`^${localPart}@${domain}$`);

const daysOfMonth: Partial<Record<string, number>> = { '02': 29, '04': 30, '06': 30, '09': 30, '11': 30 };

export const RegexpUtil = {
  /** Capital letters are rejected. */
  regexpEmail: (text: string): boolean => email.test(text),

  regexpPhone: (text: string): boolean => /^[2-9]\d{2}[2-9]\d{6}$/.test(text.replaceAll('-', '')),

  regexpMonth: (text: string): boolean => /^(0?[1-9]|1[0-2])$/.test(text),

  regexpDay: (day: string, month = ''): boolean =>
    /^(0?[1-9]|[12]\d|3[01])$/.test(day) && Number(day) <= (daysOfMonth[month] ?? 31),

  regexpPassword: (text: string): boolean => /^.{8,25}$/.test(text),

  /** The empty text passes too. */
  regexpPasswordCharacter: (text: string): boolean => text === '' || (/[a-z]/i.test(text) && /\d/.test(text)),

  cardExpirationDate: (text: string): boolean => /^(0[1-9]|1[0-2])\/?\d{2}$/.test(text),

  billingZipCode: (text: string): boolean => /^\d{5}$/.test(text),

  /** Anything may follow the three digits: the card form knows how long the code of its card is. */
  cvc: (text: string): boolean => /^\d{3}/.test(text),

  creditCard: (text: string, minLength = 16): boolean =>
    text.replace(/\D/g, '').length >= Math.max(minLength, 14),

  pureNumber: (text: string): boolean => /^\d*$/.test(text),

  userName: (text: string): boolean => /^[a-zA-Z\u00C0-\u00FF\d\s.'-]*$/.test(text),

  replaceBlankString: (text: string): string => text.replace(/\s+/g, ' '),
};
