import type { Maybe } from '@/shared/format/Maybe';
import { PaymentMethodView } from '@/shared/vocabulary';
import { NativePaymentUtil, walletMethod } from './wallet/NativePaymentUtil';

interface CardShape {
  /** The digits of a complete number. */
  cardLength: number;
  /** The characters of a complete number, with the blanks between its groups. */
  maxLength: number;
  cvcLength: number;
}

interface HeldPayment {
  /** A card or its id. */
  creditCard?: Maybe<string | { id?: Maybe<string> }>;
  paymentMethod?: Maybe<PaymentMethodView>;
  /** The wallet is asked when this is left out. */
  supportNativePay?: boolean;
}

const usualShape: CardShape = { cardLength: 16, maxLength: 19, cvcLength: 3 };
const amexShape: CardShape = { cardLength: 15, maxLength: 17, cvcLength: 4 };
const dinersShape: CardShape = { cardLength: 14, maxLength: 16, cvcLength: 3 };

const shapesByPrefix: Readonly<Record<string, CardShape>> = { 34: amexShape, 37: amexShape, 36: dinersShape };

export const PaymentUtil = {
  /** The digits of a typed number, cut to the length that its kind of card has. */
  formatCard(text = ''): CardShape & { cardNumber: string } {
    const digits = text.replace(/\D/g, '');
    const shape = shapesByPrefix[digits.slice(0, 2)] ?? usualShape;
    return { ...shape, cardNumber: digits.slice(0, shape.cardLength) };
  },

  formatExpirationDate(text: string): string {
    const pairs = text.replaceAll('/', '').slice(0, 4).match(/..?/g);
    return pairs?.join('/') ?? '';
  },

  /** The method that the backend holds, or, when this phone can't pay with it, the next best. */
  async resetPaymentMethod(this: void, held: HeldPayment): Promise<PaymentMethodView | null> {
    const { creditCard, paymentMethod, supportNativePay } = held;
    const isSupportNativePay = supportNativePay ?? (await NativePaymentUtil.isSupported());
    const isBalance =
      paymentMethod === PaymentMethodView.GIFT_CARD || paymentMethod === PaymentMethodView.CREDIT;
    if (isBalance || (paymentMethod === walletMethod && isSupportNativePay)) return paymentMethod;
    const hasCreditCard = !!(typeof creditCard === 'string' ? creditCard : creditCard?.id);
    return PaymentUtil.getPaymentMethod({ hasCreditCard, isSupportNativePay });
  },

  getPaymentMethod(available: {
    hasCreditCard: boolean;
    isSupportNativePay: boolean;
  }): PaymentMethodView | null {
    if (available.hasCreditCard) return PaymentMethodView.CREDIT_CARD;
    return available.isSupportNativePay ? walletMethod : null;
  },
};
