/*
 * Two sheets about an address that needs correcting, sharing the same two answers: put the focus
 * on the delivery instructions through a device event, or go to the place search through an action
 * of `addressEdit`.
 */
import { ActionSheet } from '@/component';
import { actionsOf, dispatch } from '@/framework';
import { DeviceEvents } from '@/platform/DeviceEvents';
import { isIos } from '@/platform/os';
import { Navigation } from '@/service/Navigation';
import { EventKeysConfig } from '@/shared/EventKeysConfig';
import { PromptConfig } from '@/shared/PromptConfig';
import { showHouseNumberSheet } from '../common/sheets';

const focusInstructions = () => DeviceEvents.emit(EventKeysConfig.FOCUS_DELIVERY_INSTRUCTIONS);
const searchPlace = () => dispatch(actionsOf('addressEdit').goSearchPlace());

/**
 * Here the focus follows 200 ms after the answer on iOS and 500 ms on other platforms, while the
 * sheet below asks for it at once.
 */
export const askForHouseNumber = (): void =>
  showHouseNumberSheet(() => setTimeout(focusInstructions, isIos ? 200 : 500), searchPlace);

/** Shown when the backend rejects the address as invalid. */
export const showInvalidAddressSheet = (): void =>
  Navigation.modal(ActionSheet, {
    title: PromptConfig.CHECKOUT_DISMISS_STREET_NUMBER_TITLE,
    description: PromptConfig.CHECKOUT_DISMISS_STREET_NUMBER_DESC,
    primaryText: PromptConfig.ADDRESS_DISMISS_STREET_NUMBER_CTA_TITLE,
    onPrimaryPress: focusInstructions,
    secondaryText: PromptConfig.ADDRESS_DISMISS_STREET_NUMBER_SEC_CTA_TITLE,
    onSecondaryPress: searchPlace,
  });
