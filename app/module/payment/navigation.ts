/*
 * Maps a flow to the function that takes a newly saved card back to it. Each function both
 * switches to the flow's page and hands over the card, by a store action or, for the plan sheet,
 * by a device event. Flows without an entry give undefined, so a caller must check before calling.
 */
import { actionsOf, dispatch } from '@/framework';
import { DeviceEvents } from '@/platform/DeviceEvents';
import type { CreditCardRecord, PaymentPair } from '@/service/api/records/payment';
import { Navigation } from '@/service/Navigation';
import { EventKeysConfig } from '@/shared/EventKeysConfig';
import { PaymentMethodView } from '@/shared/vocabulary';
import type { CardSource } from './type';

/**
 * Merges the event into the platform's own table of events, so its payload is typed as exactly one
 * PaymentPair.
 */
declare module '@/platform/DeviceEvents' {
  interface DeviceEventValues {
    MEMBERSHIP_PAYMENT_UPDATE_BY_HOP_UP: [payment: PaymentPair];
  }
}

const { CREDIT_CARD } = PaymentMethodView;

/** The flows that take a new card as it is, without the list of saved cards. */
export const returnWithCard: { readonly [Flow in CardSource]?: (card: CreditCardRecord) => void } = {
  GIFT_CARD(card) {
    Navigation.switchWithoutWaiting('GiftCardCheckout');
    dispatch(actionsOf('giftCard').updatePayment(card));
  },

  // The stack decides the route: with the purchase page in it the card goes to the store,
  // otherwise it goes out as an event.
  MEMBERSHIP(card) {
    if (Navigation.isInStack('MembershipPurchase')) {
      Navigation.switchWithoutWaiting('MembershipPurchase');
      dispatch(actionsOf('membership').updateCreditCardPayment(card));
    } else {
      // Returns to the plan sheet, which keeps its content because parameters are merged.
      Navigation.switchWithoutWaiting('Modal');
      DeviceEvents.emit(EventKeysConfig.MEMBERSHIP_PAYMENT_UPDATE_BY_HOP_UP, {
        payment_method: CREDIT_CARD,
        credit_card: card,
      });
    }
  },

  MEMBERSHIP_LANDING(creditCard) {
    Navigation.switchWithoutWaiting('MembershipLanding');
    dispatch(actionsOf('membership').updatePeriodPaymentMethod({ paymentMethod: CREDIT_CARD, creditCard }));
  },

  // Passes on only the card's id and text, renamed for the support store. The store is updated
  // before the switch, unlike in the flows above.
  CHANGE_DINING_OPTION({ id: creditCardId, credit_card_info: creditCardInfo }) {
    dispatch(
      actionsOf('support').updatePayment({ paymentMethod: CREDIT_CARD, creditCardId, creditCardInfo }),
    );
    Navigation.switchWithoutWaiting('ConfirmUpdate');
  },
};
