import type { ImageSourcePropType } from 'react-native';
import { Resources } from '@/resources';
import type { Maybe } from '@/shared/format/Maybe';

/** The first of these names found in a payment's text decides its image. */
const imageNames = [
  ['Visa', 'visa'],
  ['Discover', 'discover'],
  ['Amex', 'amex'],
  ['Mastercard', 'mastercard'],
  ['Apple Pay', 'applePayCard'],
  ['Google Pay', 'googlePayCard'],
] as const;

export function paymentImage(paymentInfo: Maybe<string>): ImageSourcePropType {
  const [, name = 'noPayment'] = imageNames.find(([text]) => paymentInfo?.includes(text)) ?? [];
  return Resources.icons.payment[name];
}
