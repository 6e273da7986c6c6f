import { actionsOf, dispatch } from '@/framework';
import type { PaymentPair } from '@/service/api/records/payment';
import { Navigation } from '@/service/Navigation';
import { PaymentListPageSource } from '@/shared/vocabulary';

export const goToCart = (): void => Navigation.switch('ShopCart');

export const openPaymentChooser = (current: Partial<PaymentPair> = {}): void =>
  Navigation.switch('PaymentList', {
    ...current,
    source: PaymentListPageSource.TOLVIK_CHECKOUT,
    callback: (creditCardId, paymentMethod, paymentInfo) =>
      dispatch(actionsOf('checkout').updatePayment({ creditCardId, paymentMethod, paymentInfo })),
  });

/** Whatever stops a placement is shown on the checkout page. Does nothing there, so it can't close a page too many. */
export function leaveReviewPage(): void {
  if (Navigation.currentRoute?.name === 'CheckoutOrderReview') Navigation.goBack();
}
