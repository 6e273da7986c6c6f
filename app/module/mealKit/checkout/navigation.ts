/*
 * Gathers the checkout's ways to other pages. Cart and payment list are opened directly, while the
 * address functions dispatch an action and leave the rest to its handler.
 */
import { dispatch } from '@/framework';
import type { PaymentPair } from '@/service/api/records/payment';
import { Navigation } from '@/service/Navigation';
import { PaymentListPageSource } from '@/shared/vocabulary';
import { YKCheckoutActions } from '../common/actions';

export const goToCart = (): void => Navigation.switch('YKShopCart');

export const openAddressList = (): void => void dispatch(YKCheckoutActions.onAddressList());

export const editAddress = (): void => void dispatch(YKCheckoutActions.onEditAddress());

export const openPaymentChooser = (current: Partial<PaymentPair> = {}): void =>
  Navigation.switch('PaymentList', {
    ...current,
    source: PaymentListPageSource.YK_CHECKOUT,
    // The payment list reports the customer's choice through this callback, which passes it on to
    // the checkout.
    callback: (creditCardId, paymentMethod, paymentInfo) =>
      dispatch(YKCheckoutActions.updatePayment({ creditCardId, paymentMethod, paymentInfo })),
  });
