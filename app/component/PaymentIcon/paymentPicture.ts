/*
 * Chooses a picture by searching a payment's text for known names, in list order and with case
 * respected.
 */
import type { ImageSourcePropType } from 'react-native';

import { Resources } from '../../resources';
import type { Maybe } from '../../shared/format/Maybe';

/** The first name that a payment's text holds decides. */
const pictureNames = [
  ['Visa', 'visa'],
  ['Discover', 'discover'],
  ['Amex', 'amex'],
  ['Mastercard', 'mastercard'],
  ['Apple Pay', 'applePayCard'],
  ['Google Pay', 'googlePayCard'],
] as const;

export function paymentPicture(paymentInfo: Maybe<string>): ImageSourcePropType {
  // Without a text or a match, the empty array lets the default name apply.
  const [, name = 'noPayment'] = pictureNames.find(([text]) => paymentInfo?.includes(text)) ?? [];
  return Resources.icons.payment[name];
}
