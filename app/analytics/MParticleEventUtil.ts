/*
 * Turns the app's own values into the texts that analytics events carry; a missing value gets a
 * text or attribute of its own and no error.
 */
import type { Maybe } from '@/shared/format/Maybe';
import { PaymentMethodView } from '@/shared/vocabulary';

const PAYMENT_METHODS = new Map<Maybe<string>, string>([
  [PaymentMethodView.APPLE_PAY, 'Apple Pay'],
  [PaymentMethodView.GOOGLE_PAY, 'Google Pay'],
  [PaymentMethodView.CREDIT_CARD, 'Credit Card'],
  [PaymentMethodView.CREDIT, 'Credit'],
  [PaymentMethodView.GIFT_CARD, 'Gift Card'],
]);

interface SpotlightAttributes {
  Item_Spotlight: 'True' | 'False';
  Spotlight_Tag?: string;
}

/** The texts that analytics events carry for the app's own values. */
export const MParticleEventUtil = {
  // An unknown or missing method gives an empty text.
  returnPaymentMethod: (method: Maybe<string>): string => PAYMENT_METHODS.get(method) ?? '',

  // A missing value counts as not available.
  getScheduleStatus: (isSupported: Maybe<boolean>): string => (isSupported ? 'Available' : 'Not Available'),

  getSpotLight(collectionName: Maybe<string>, tagName: Maybe<string>): SpotlightAttributes {
    // 'Popular' and 'New' give the tag 'Popular,New', and one name alone stands without a comma.
    // With neither, `Spotlight_Tag` is left out altogether.
    const names = [collectionName, tagName].filter(Boolean);
    return names.length > 0
      ? { Item_Spotlight: 'True', Spotlight_Tag: names.join(',') }
      : { Item_Spotlight: 'False' };
  },
};
