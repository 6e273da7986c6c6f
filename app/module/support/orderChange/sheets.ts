/*
 * Opens the sheets that interrupt a change to an order's address or dining option, and ties their
 * buttons to what follows. A button may dispatch a `support` action, go to another page, start a
 * text conversation through `textWithUs` or run a handler of the caller. No state is kept here:
 * the order, the address check and the callbacks come in as arguments, and the handlers hold on to
 * them until a button is pressed.
 */
import { ActionSheet } from '@/component';
import { UpdateZipCodeModal } from '@/component/UpdateZipCode/UpdateZipCodeModal';
import { actionsOf, dispatch } from '@/framework';
import { Navigation } from '@/service/Navigation';
import { PromptConfig } from '@/shared/PromptConfig';
import { SelfServiceSubTypeView } from '@/shared/vocabulary';
import { textWithUs } from '../common/escalation';
import { SelfServiceUtil } from '../SelfServiceUtil';
import type { ActiveOrderDataRecord, AddressCheck } from '../type';
import { changeEscalation } from './change';

const { CHANGE_DELIVERY_INFO, SWITCH_TO_DELIVERY } = SelfServiceSubTypeView;

/** Another kitchen delivers to the new address. An order that can be cancelled may be placed there anew. */
export function showOtherKitchenSheet(
  order: ActiveOrderDataRecord | null,
  change: SelfServiceSubTypeView,
): void {
  // Whatever `change` is, if it isn't CHANGE_DELIVERY_INFO it is escalated as SWITCH_TO_DELIVERY,
  // with the reason that belongs to dining options. The escalation is put together only on a
  // press, and `order` may still be null then.
  const text = () =>
    textWithUs(
      change === CHANGE_DELIVERY_INFO
        ? changeEscalation(order, change, 'CHANGE_DELIVERY_INFO_UNSERVICEABLE_ADDRESS')
        : changeEscalation(order, SWITCH_TO_DELIVERY, 'CHANGE_DINING_OPTION_UNSERVICEABLE_ADDRESS'),
    );
  // A null order takes the other branch, so the sheet that offers a cancellation has an order id
  // to pass on.
  if (order?.order_cancelable) {
    SelfServiceUtil.showAddressNotInZoneCanCancelError({
      onPrimaryPress: () => dispatch(actionsOf('support').showCancelModal(order.order_id, change)),
      onSecondaryPress: text,
    });
  } else {
    SelfServiceUtil.showAddressNotInZoneError({ onPrimaryPress: text });
  }
}

/** `addressPage` is where another address is chosen, unless that is the page under the sheet. */
export const showUnservedAddressSheet = (
  addressPage?: 'ChangeDeliveryAddress' | 'ChangeOrderDiningOption',
): void =>
  Navigation.modalV2(ActionSheet, {
    title: PromptConfig.OUT_OF_SERVICE_AREA_TITLE,
    description: PromptConfig.OUT_OF_SERVICE_AREA_DESC,
    primaryText: addressPage
      ? PromptConfig.UNABLE_USER_ADDRESS_PRIMARY_TEXT
      : PromptConfig.TRY_ANOTHER_ADDRESS,
    onPrimaryPress: addressPage && (() => Navigation.switch(addressPage)),
    secondaryText: 'Revert to previous',
    onSecondaryPress: SelfServiceUtil.activeOrderBackAction,
  });

export const showZipCodeSheet = (check: AddressCheck): void =>
  Navigation.modal(UpdateZipCodeModal, {
    addressName: check.address.address_name,
    // The typed zip code goes into a copy of the address, and the rest of the check is kept:
    // `saveZipCode` still needs its `orderId` and `callback`.
    onUpdate: (zip_code) =>
      dispatch(actionsOf('support').updateZipCode({ ...check, address: { ...check.address, zip_code } })),
  });

export const showPriceChangedSheet = (): void =>
  Navigation.modalV2(ActionSheet, {
    title: 'We’ve made some changes that have impacted your adjusted total.',
    description: 'Please review these changes.',
    primaryText: 'Review changes',
    onPrimaryPress: () => dispatch(actionsOf('support').getChangeDiningOptionPreview({ isFresh: true })),
  });

/** For a saved address that has neither a house number nor instructions. */
export const showMoreLocationSheet = (addInstructions: () => void): void =>
  Navigation.modal(ActionSheet, {
    title: PromptConfig.CHECKOUT_DISMISS_STREET_NUMBER_TITLE,
    description: PromptConfig.CHECKOUT_DISMISS_STREET_NUMBER_DESC,
    primaryText: PromptConfig.ADDRESS_DISMISS_STREET_NUMBER_CTA_TITLE,
    onPrimaryPress: addInstructions,
    secondaryText: PromptConfig.ADDRESS_DISMISS_STREET_NUMBER_SEC_CTA_TITLE,
  });
