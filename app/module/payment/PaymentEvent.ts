/*
 * Defines the analytics events of the payment pages and turns the flow that wants a card into the
 * page and click labels they carry. Both events that take a source read the same table but pick
 * different click labels from it. They also differ in what they report for a flow that the table
 * doesn't list.
 */
import { customEvent, plainEvent } from '@/analytics/customEvent';
import type { CardSource } from './type';

interface Sources {
  page: string;
  listClick: string;
  addClick: string;
}

const purchase = (page: string): Sources => ({
  page,
  listClick: 'Payment Method',
  addClick: 'Add Payment Method',
});

const account: Sources = { page: 'Account', listClick: 'Payment', addClick: 'Add Payment Method' };

/**
 * The keys are optional, so a flow may have no entry and the reader must bring its own fallback.
 */
const sourcesByFlow: { readonly [Flow in CardSource]?: Sources } = {
  ACCOUNT: account,
  TOLVIK_CHECKOUT: purchase('Checkout'),
  GIFT_CARD: purchase('GC Checkout'),
  MEMBERSHIP: purchase('Membership Checkout'),
  MEMBERSHIP_LANDING: purchase('Membership Checkout'),
  CHANGE_DINING_OPTION: { page: 'Self Service', listClick: 'Self Service', addClick: 'Self Service' },
};

export class PaymentEvent {
  static readonly viewed = customEvent(
    'Payment_Methods_Viewed',
    (source: CardSource | undefined, count: number) => {
      // No source and an unlisted one end alike: both labels go out as empty strings.
      const sources = source && sourcesByFlow[source];
      return {
        Page_Source: sources?.page ?? '',
        Click_Source: sources?.listClick ?? '',
        Payment_Methods_Count: count,
      };
    },
  );

  static readonly paymentAddEvent = customEvent(
    'Payment_Added',
    (brand: string, zipCode: string, source: CardSource | undefined) => {
      // An unlisted flow counts as the account here, giving 'Account' and 'Add Payment Method'.
      const { page, addClick } = (source && sourcesByFlow[source]) ?? account;
      return {
        Page_Source: page,
        Click_Source: addClick,
        Payment_Method_Type: brand,
        Payment_Zip_Code: zipCode,
        Logged_In: true,
      };
    },
  );

  static readonly formShown = plainEvent('Add_Payment_Shown');
}
