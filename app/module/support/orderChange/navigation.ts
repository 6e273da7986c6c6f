/*
 * Opens the pages that the order change needs outside its own flow steps: the address form, adding
 * a payment method and the list of methods. The address form gets the order's details as route
 * parameters, and a method picked from the list comes back through a callback into the support
 * state.
 */
import { actionsOf, dispatch } from '@/framework';
import type { AddressRecord } from '@/service/api/records/address';
import { Navigation } from '@/service/Navigation';
import type { RouteName } from '@/service/navigation/RouteParams';
import {
  AddPaymentSource,
  AddressEditType,
  type AddressSource,
  PaymentListPageSource,
} from '@/shared/vocabulary';
import type { ActiveOrderDataRecord } from '../type';

/** The pages that show the order under change. */
export const CHANGE_PAGES: readonly RouteName[] = [
  'ChangeOrderDiningOption',
  'ChangeDeliveryAddress',
  'OrderAddressEdit',
  'SupportChangeTip',
  'ConfirmUpdate',
  'ConfirmUpdateResult',
  'ModifyOrderItems',
];

/** Without an address the form starts empty. */
export const openAddressForm = (
  order: ActiveOrderDataRecord,
  source: AddressSource,
  address: AddressRecord | null,
): void =>
  Navigation.switch('OrderAddressEdit', {
    address,
    source,
    type: address ? AddressEditType.Edit : AddressEditType.Add,
    orderId: order.order_id,
    orderCancelAble: order.order_cancelable,
    orderNumber: order.order_number,
    orderIncludesAlcohol: order.has_alcohol_item,
  });

/**
 * The source tells the payment page that it was opened from a dining option change.
 */
export const openAddPayment = (): void =>
  Navigation.switch('AddPayment', { source: AddPaymentSource.CHANGE_DINING_OPTION });

export const openPaymentList = (): void =>
  Navigation.switch('PaymentList', {
    source: PaymentListPageSource.CHANGE_DINING_OPTION,
    // Runs when a method is picked. The arguments arrive in a different order from the fields of
    // the update, so they are matched by name here.
    callback: (creditCardId, paymentMethod, creditCardInfo) =>
      dispatch(actionsOf('support').updatePayment({ paymentMethod, creditCardId, creditCardInfo })),
  });
