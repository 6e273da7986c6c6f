/*
 * Checks who is proposed to pay for a change, and how a picked card enters the list. The
 * expectations are compared as display text, so `paymentText` is tested along the way.
 */
import type { PaymentMethodView } from '@/shared/vocabulary';
import { paymentsWith, paymentText, proposePayment } from './payment';

/**
 * The brand doubles as the card id, and the brand "Old" marks a card as expired.
 */
const method = (payment_method: PaymentMethodView, brand: string | null = null) => ({
  payment_method,
  brand,
  credit_card_id: brand,
  last_four_digits: null,
  is_expire: brand === 'Old',
});

const [apple, google, credit] = [method('APPLE_PAY'), method('GOOGLE_PAY'), method('CREDIT')];
const [visa, amex] = [method('CREDIT_CARD', 'Visa'), method('CREDIT_CARD', 'Amex')];

// In the fifth case 5 is due and Google Pay is listed. It is dropped as the other platform's
// wallet, and as the default it is refused too, so Apple Pay is added before Credit.
test.each([
  [0, [google], visa, true, null, 'Google Pay'],
  [5, [apple, visa], amex, true, 'Visa', 'Apple Pay, Visa'],
  [5, [apple], amex, true, 'Apple Pay', 'Apple Pay'],
  [5, [apple], amex, false, 'Amex', 'Amex, Apple Pay'],
  [5, [google, credit], google, true, 'Apple Pay', 'Apple Pay, Credit'],
  [5, [google], apple, false, null, ''],
])(
  'who pays on an iPhone, case %#',
  (payable, payment_method, default_payment, hasWallet, chosen, listed) => {
    const { paymentMethod, paymentMethodArr } = proposePayment(
      { payable, payment_method, default_payment },
      hasWallet,
    );
    // A null method stays null, which the last case expects.
    expect([
      paymentMethod && paymentText(paymentMethod),
      paymentMethodArr.map(paymentText).join(', '),
    ]).toEqual([chosen, listed]);
  },
);

test('a picked card takes the place of an expired one', () => {
  const picked = {
    paymentMethod: 'CREDIT_CARD',
    creditCardId: 'new',
    creditCardInfo: 'Visa - 4242',
  } as const;
  // The expired card goes, Credit stays, and the picked card leads.
  const { paymentMethodArr } = paymentsWith(picked, [credit, method('CREDIT_CARD', 'Old')]);
  expect(paymentMethodArr.map(paymentText)).toEqual(['Visa - 4242', 'Credit']);
});
