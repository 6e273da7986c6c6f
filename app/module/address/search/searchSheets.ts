import { ActionSheet } from '@/component';
import { actionsOf, delay, dispatch, type Operation } from '@/framework';
import { dismissKeyboard } from '@/platform/native/keyboard';
import { Navigation } from '@/service/Navigation';
import { PromptConfig } from '@/shared/PromptConfig';
import type { AddressRecord } from '../common/type';
import { JoinWaitListHopUp } from './component/JoinWaitListHopUp';

/** The keyboard goes before a sheet comes. */
export function* putKeyboardAway(): Operation {
  dismissKeyboard();
  yield delay(300);
}

/** Brings the keyboard back once the sheet has gone. */
export const focusSearch = () => dispatch(actionsOf('addressSearch').handleKeyboardShow());

/** The search still offers a place that is gone. */
export function tellOfUnusablePlace(): void {
  Navigation.modal(ActionSheet, {
    title: PromptConfig.UNABLE_USER_ADDRESS_TITLE,
    description: PromptConfig.UNABLE_USER_ADDRESS_DESC,
    primaryText: PromptConfig.UNABLE_USER_ADDRESS_PRIMARY_TEXT,
    onPrimaryPress: focusSearch,
    secondaryText: PromptConfig.UNABLE_USER_ADDRESS_SECONDARY_TEXT,
    onSecondaryPress: () => Navigation.switch('Support'),
  });
}

/** Offers somebody new, whose address isn't served yet, to wait for a kitchen. */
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
