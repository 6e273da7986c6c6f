/*
 * Opens the sheets that tell a customer why logging in, registering or resetting can't go on, and
 * what to do instead. Nearly all texts come from `PromptConfig`, while the buttons lead to another
 * page, back to a field or to a new request. The functions return at once; what follows depends on
 * the button pressed. Those that know nothing of their caller's page take the way to retry as a
 * callback.
 */
import { ActionSheet } from '@/component';
import { actionsOf, dispatch } from '@/framework';
import type { PhoneData } from '@/service/api/records/customer';
import { Navigation } from '@/service/Navigation';
import { PromptConfig } from '@/shared/PromptConfig';
import type { SupportSource } from '@/shared/vocabulary';
import { ResetPasswordModal } from './resetPassword/ResetPasswordModal';

/**
 * The caller supplies the retry and the test ID, as both depend on the page where the number was
 * typed.
 */
export const showUnknownPhoneSheet = (onRetry?: () => void, pageTestID?: string): void =>
  Navigation.modal(ActionSheet, {
    pageTestID,
    title: PromptConfig.USER_PHONE_NOT_EXISTED_PRIMARY_BY_LOGIN,
    description: PromptConfig.USER_PHONE_NOT_EXISTED_SECONDARY_BY_LOGIN,
    primaryText: 'TRY AGAIN',
    onPrimaryPress: onRetry,
    secondaryText: 'CREATE AN ACCOUNT',
    onSecondaryPress: () => Navigation.switchWithoutWaiting('Register'),
  });

export const showWrongPasswordSheet = (title: string, description: string, onRetry?: () => void): void =>
  Navigation.modal(ActionSheet, {
    pageTestID: 'INVALID_PASSWORD_HOPUP',
    title,
    description,
    primaryText: PromptConfig.INVALID_PASSWORD_PRIMARY_TEXT,
    onPrimaryPress: onRetry,
    secondaryText: PromptConfig.INVALID_PASSWORD_SECONDARY_TEXT,
    // One sheet leads to another here: the second asks whether to reset by e-mail or by text.
    onSecondaryPress: () => Navigation.modalV2(ResetPasswordModal, {}),
  });

/**
 * Only the second button has an action of its own. It opens the support page with the source,
 * which tells where the customer met the deleted account.
 */
export const showAccountDeletedSheet = (source: SupportSource): void =>
  Navigation.modal(ActionSheet, {
    pageTestID: 'ACCOUNT_DELETED_HOPUP',
    title: PromptConfig.ACCOUNT_DELETED_WARN_TITLE,
    description: PromptConfig.ACCOUNT_DELETED_WARN_DESC,
    primaryText: PromptConfig.ACCOUNT_DELETED_WARN_PRIMARY_TITLE,
    secondaryText: PromptConfig.ACCOUNT_DELETED_WARN_SECONDARY_TITLE,
    onSecondaryPress: () => Navigation.switch('Support', { source }),
  });

/**
 * The caller's `resend` decides how the new code is sent, so the same sheet serves e-mail and
 * text.
 */
export const showCodeExpiredSheet = (resend: () => void): void =>
  Navigation.modal(ActionSheet, {
    title: PromptConfig.EXPIRED_VERIFICATION_CODE_TITLE,
    primaryText: PromptConfig.EXPIRED_VERIFICATION_PRIMARY_TEXT,
    onPrimaryPress: resend,
  });

export const showPhoneExistsSheet = (phoneData: PhoneData, pageTestID?: string): void =>
  Navigation.modal(ActionSheet, {
    pageTestID,
    title: PromptConfig.PHONE_ALREADY_EXISTS_TITLE,
    description: PromptConfig.PHONE_ALREADY_EXISTS_DESCRIPTION,
    primaryText: PromptConfig.PHONE_ALREADY_EXISTS_PRIMARY_TEXT,
    // Turns a failed registration into a login: the code goes to the number just typed, by the
    // login's own action, so the customer needn't enter it again.
    onPrimaryPress: () => dispatch(actionsOf('login').sendSMSCode(phoneData, true)),
  });

export const showEmailExistsSheet = (pageTestID?: string): void =>
  Navigation.modal(ActionSheet, {
    pageTestID,
    title: PromptConfig.EMAIL_ALREADY_EXISTS_TITLE,
    description: PromptConfig.EMAIL_ALREADY_EXISTS_DESCRIPTION,
    primaryText: PromptConfig.EMAIL_ALREADY_EXISTS_PRIMARY_TEXT,
    // Unlike with a known phone number, no code is sent; the customer starts over on the login
    // page.
    onPrimaryPress: () => Navigation.switch('Login'),
  });

export const showEmailNotInvitedSheet = (onRetryEmail: () => void): void =>
  Navigation.modal(ActionSheet, {
    pageTestID: 'UNABLE_CREATE_HOPUP',
    title: PromptConfig.EMAIL_NOT_EXISTS_IN_WHITE_LIST_TITLE,
    description: PromptConfig.EMAIL_NOT_EXISTS_IN_WHITE_LIST_DESCRIPTION,
    primaryText: PromptConfig.EMAIL_NOT_EXISTS_IN_WHITE_LIST_PRIMARY_TEXT,
    // The 300 ms let the sheet close before the retry moves the focus to a field beneath it.
    // `void` drops the timer's ID, so the handler returns nothing.
    onPrimaryPress: () => void setTimeout(onRetryEmail, 300),
  });
