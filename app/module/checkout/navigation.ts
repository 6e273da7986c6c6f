/*
 * Opens the pages that the checkout leads to and derives their parameters from the loaded summary.
 * The delivery address pages share one set of parameters, which stays undefined field by field
 * while there is no summary. The payment page reports back through a callback that updates the
 * checkout.
 */
import { actionsOf, dispatch } from '@/framework';
import { AddressUtil } from '@/module/address';
import type { PaymentPair } from '@/service/api/records/payment';
import { Navigation } from '@/service/Navigation';
import {
  AddressEditType,
  AddressSource,
  PaymentListPageSource,
  TolvikDiningOptionView,
} from '@/shared/vocabulary';
import type { CheckoutDataRecord } from './type';

type Summary = CheckoutDataRecord | null;

const addressParams = (summary: Summary) => ({
  source: AddressSource.Checkout,
  hdrId: summary?.hdr_info?.id,
  orderIncludesAlcohol: summary?.has_alcohol_item,
  brandCategory: summary?.brand_category,
});

export const openAddressList = (summary: Summary): void =>
  Navigation.switch('AddressList', addressParams(summary));

export const openPickupList = (): void =>
  Navigation.switch('AddressList', {
    source: AddressSource.Checkout,
    diningOption: TolvikDiningOptionView.PICKUP,
  });

/**
 * An address in the summary is converted for the form and edited. Without one, or without a
 * summary, the form starts with `null` and adds a new address.
 */
export const openAddressForm = (summary: Summary, showDropOffTip?: boolean): void =>
  Navigation.switch('AddressEdit', {
    ...addressParams(summary),
    type: summary?.address ? AddressEditType.Edit : AddressEditType.Add,
    address: summary?.address ? AddressUtil.getAddressFromCheckout(summary.address) : null,
    changeSelectedAddress: true,
    showDropOffTip,
  });

export const goToCart = (): void => Navigation.switch('ShopCart');

export const openPaymentChooser = (current: Partial<PaymentPair> = {}): void =>
  Navigation.switch('PaymentList', {
    ...current,
    source: PaymentListPageSource.TOLVIK_CHECKOUT,
    // Runs once a payment method is chosen, so the chooser needn't know what the checkout does
    // with it.
    callback: (creditCardId, paymentMethod, paymentInfo) =>
      dispatch(actionsOf('checkout').updatePayment({ creditCardId, paymentMethod, paymentInfo })),
  });

/** Whatever stops a placement is shown on the checkout page. Does nothing there. */
export const leaveReviewPage = (): void => Navigation.close(({ name }) => name === 'CheckoutOrderReview');
