/*
 * Leads from the week editor to the pages for addresses and payment, and back. Each of those pages
 * is told that the editor is its source. The payment list also gets a callback, through which its
 * choice returns as an action.
 */
import { dispatch } from '@/framework';
import { Navigation } from '@/service/Navigation';
import type { Maybe } from '@/shared/format/Maybe';
import { AddressEditType, AddressSource, PaymentListPageSource } from '@/shared/vocabulary';
import { YKManageOrderActions } from '../../common/actions';
import type { YKDeliveryAddressRecord, YKPaymentRecord } from '../../common/type';
import { toEditableAddress } from '../address';
import { toPlanMethod } from '../wallet';

const source = AddressSource.YK_MANAGE_ORDER;

/** Closes whatever lies above the editor. It doesn't wait for the mask, or it would close a sheet that opens next. */
export const returnToEditor = (): void => Navigation.switchWithoutWaiting('YKManageOrder');

export const openAddressList = (): void => Navigation.switch('AddressList', { source });

/**
 * `drop_off_type` comes after the spread, so it replaces whatever the converted address holds.
 */
export const openAddressForm = (address: YKDeliveryAddressRecord): void =>
  Navigation.switch('AddressEdit', {
    source,
    type: AddressEditType.Edit,
    address: { ...toEditableAddress(address), drop_off_type: 'MEET_AT_DOOR' },
  });

/**
 * Without a payment both fields are undefined, and the list opens with nothing to preselect.
 */
export const openPaymentList = (payment: Maybe<YKPaymentRecord>): void =>
  Navigation.switch('PaymentList', {
    source: PaymentListPageSource.YK_MANAGE_ORDER,
    payment_method: payment?.payment_method,
    credit_card: payment?.credit_card,
    callback(id, method, credit_card_info) {
      // The branch below tests the converted method, not the one the list reports. A card record
      // is built for `CREDIT_CARD` alone; for another method it is null and the id is dropped.
      const payment_method = toPlanMethod(method);
      const credit_card =
        payment_method === 'CREDIT_CARD' ? { id, credit_card_info, is_expired: false } : null;
      dispatch(YKManageOrderActions.showUpdatePaymentModal({ payment_method, credit_card }));
    },
  });
