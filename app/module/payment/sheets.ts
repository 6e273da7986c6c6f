/*
 * Holds the sheets, the alert and the toast of the payment pages, so that their texts and test IDs
 * stand in one place. Each function opens its message through Navigation or the system alert and
 * returns nothing. Where the customer's answer matters, the caller passes a callback, which runs
 * on the confirming button.
 */
import { ActionSheet } from '@/component';
import { showAlert } from '@/platform/native/systemAlert';
import { ErrorCode } from '@/service/ErrorCode';
import { Navigation } from '@/service/Navigation';
import { PromptConfig } from '@/shared/PromptConfig';
import { NoSelectModal } from './component/NoSelectModal';

/**
 * One object for both ways of opening the sheet, so the texts and the test ID can't drift apart.
 */
const invalidCardSheet = {
  title: PromptConfig.INVALID_EXPIRY_CARD_TITLE,
  primaryText: PromptConfig.INVALID_EXPIRY_CARD_PRIMARY_TEXT,
  pageTestID: 'INVALID_EXPIRY_CARD_POPUP',
};

export const showInvalidCardSheet = (): void => Navigation.modal(ActionSheet, invalidCardSheet);

/** The same sheet, laid over whatever hop-up is open. */
export const paymentInvalidHandle = (): void => Navigation.modalV2(ActionSheet, invalidCardSheet);

/**
 * Used for a single error code, PAY_FAILED_BY_CARD_CHECKING; other codes, and null, get the
 * general texts below.
 */
const checkCardTexts = {
  title: PromptConfig.PAY_FAILED_CARD_CHECKING_TITLE,
  description: PromptConfig.PAY_FAILED_CARD_CHECKING_DESC,
  primaryText: PromptConfig.PAY_FAILED_CARD_CHECKING_BTN_TITLE,
};

const payFailedTexts = {
  title: PromptConfig.PAY_FAILED_TITLE,
  description: PromptConfig.PAY_FAILED_DESCRIPTION,
  primaryText: PromptConfig.PAY_FAILED_PRIMARY_TEXT,
};

/** Says why the backend has declined a payment, and offers to change the method. */
export const showPayFailedSheet = (errorCode: string | null, changeMethod: () => void): void =>
  Navigation.modal(ActionSheet, {
    ...(errorCode === ErrorCode.PAY_FAILED_BY_CARD_CHECKING ? checkCardTexts : payFailedTexts),
    // The wrapper keeps whatever the sheet passes to its press handler from reaching changeMethod,
    // which takes no arguments.
    onPrimaryPress: () => changeMethod(),
  });

export const showDuplicateCardSheet = (): void =>
  Navigation.modal(ActionSheet, {
    title: PromptConfig.DUPLICATED_CREDIT_CARD,
    pageTestID: 'DUPLICATED_CREDIT_CARD_HOPUP',
  });

/**
 * Opened with modalV2, like paymentInvalidHandle, so it can lie over a hop-up.
 */
export const showCardInUseSheet = (): void =>
  Navigation.modalV2(ActionSheet, {
    title: 'This payment method can’t be removed because it’s connected to a subscription',
    description: 'You can remove it if you cancel your Yarrowby subscription.',
    primaryText: 'Got it',
  });

export const showNoSelectionSheet = (): void =>
  Navigation.modal(NoSelectModal, {
    description: PromptConfig.NO_SELECT_PAYMENT_TITLE,
    buttonText: PromptConfig.NO_SELECT_PAYMENT_BUTTON_TITLE,
    pageTestID: 'NO_SELECT_PAYMENT_HOPUP',
  });

/**
 * Only "Yes" carries the callback, so answering "No" deletes nothing.
 */
export const showDeleteCardAlert = (deleteCard: () => void): void =>
  showAlert('', PromptConfig.DELETE_PAYMENT_MESSAGE, [{ text: 'No' }, { text: 'Yes', onPress: deleteCard }]);

export const showServerBusyToast = (): void =>
  Navigation.message(PromptConfig.INTERNAL_ERROR, undefined, undefined, 'error_message');
