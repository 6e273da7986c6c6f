import { ActionSheet } from '@/component';
import { actionsOf, delay, dispatch, type Operation } from '@/framework';
import { dismissKeyboard } from '@/platform/native/keyboard';
import type { AddressRecord } from '@/service/api/records/address';
import { Navigation } from '@/service/Navigation';
import { PromptConfig } from '@/shared/PromptConfig';
import { NewAddressType } from '../common/AddressEvent';
import { AddressSearchEvent } from './AddressSearchEvent';
import { JoinWaitListHopUp } from './component/JoinWaitListHopUp';

/** Waits for the keyboard to close, so that a sheet can open. */
export function* putKeyboardAway(): Operation {
  dismissKeyboard();
  yield delay(300);
}

/** Brings the keyboard back once the sheet has gone. */
export const focusSearch = () => dispatch(actionsOf('addressSearch').handleKeyboardShow());

/** For a search result whose place no longer exists. */
export function showUnusablePlaceSheet(): void {
  Navigation.modal(ActionSheet, {
    title: PromptConfig.UNABLE_USER_ADDRESS_TITLE,
    description: PromptConfig.UNABLE_USER_ADDRESS_DESC,
    primaryText: PromptConfig.UNABLE_USER_ADDRESS_PRIMARY_TEXT,
    onPrimaryPress: focusSearch,
    secondaryText: PromptConfig.UNABLE_USER_ADDRESS_SECONDARY_TEXT,
    onSecondaryPress: () => Navigation.switch('Support'),
  });
}

/** Invites a new customer whose address isn't served yet to join the wait list. */
export const showOnboardingWaitList = (
  addressData: AddressRecord,
  alludePickUp = false,
  isInComingSoon = false,
): void =>
  Navigation.modal(JoinWaitListHopUp, {
    addressData,
    alludePickUp,
    isInComingSoon,
    pageTestID: 'UNSERVED_AREA_HOPUP',
  });

const questions = {
  [NewAddressType.SERVICEABLE]: {
    title: 'Great news! Tolvik is available at this address',
    description: 'By updating this address you will be removed from the waitlist. Do you want to continue?',
    primaryText: 'CONTINUE',
  },
  [NewAddressType.WAIT_LIST]: {
    title: 'Are you sure you want to change your address?',
    description: 'This will update your address on the waitlist.',
    primaryText: 'UPDATE WAITLIST ADDRESS',
  },
} as const satisfies Record<NewAddressType, object>;

/** Asks a customer on the wait list to confirm the change of their wait-list address. */
export function showWaitListChangeSheet(type: NewAddressType, onAccept: () => void): void {
  AddressSearchEvent.waitListChangeAddressConfirmationShown(type);
  Navigation.modal(ActionSheet, {
    ...questions[type],
    onPrimaryPress: () => {
      AddressSearchEvent.waitListAddressChanged(type);
      onAccept();
    },
    secondaryText: 'CANCEL',
  });
}
