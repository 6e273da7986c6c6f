/*
 * Turns a failed request for a login code into what the user gets to see. The failure goes to
 * handleErrorByCode with a table keyed by error code, whose entries open a sheet, show a message,
 * emit an event or do nothing. An unknown and an unverified phone share one answer, the offer to
 * register.
 */
import { ActionSheet } from '@/component';
import { DeviceEvents } from '@/platform/DeviceEvents';
import { ErrorCode } from '@/service/ErrorCode';
import { handleErrorByCode } from '@/service/handleErrorByCode';
import { Navigation } from '@/service/Navigation';
import { emitSetBlockAuthenticationAttempts } from '@/shared/emitSetBlockAuthenticationAttempts';
import { EventKeysConfig } from '@/shared/EventKeysConfig';
import { PromptConfig } from '@/shared/PromptConfig';
import { LoginEvent } from './LoginEvent';
import { BlockAuthenticationAttemptsPage } from './type';

function offerRegistration(): void {
  LoginEvent.loginErrorMessage('Phone Does Not Exist');
  Navigation.modal(ActionSheet, {
    pageTestID: 'PHONE_NUMBER_NOT_EXIST_HOPUP',
    title: PromptConfig.USER_PHONE_NOT_EXISTED_PRIMARY_BY_LOGIN,
    description: PromptConfig.USER_PHONE_NOT_EXISTED_SECONDARY_BY_LOGIN,
    primaryText: 'TRY AGAIN',
    secondaryText: 'CREATE AN ACCOUNT',
    onSecondaryPress: () => Navigation.switchWithoutWaiting('Register'),
  });
}

const tellOfDeletion = (): void =>
  Navigation.modal(ActionSheet, {
    pageTestID: 'ACCOUNT_DELETED_HOPUP',
    title: PromptConfig.ACCOUNT_DELETED_WARN_TITLE,
    description: PromptConfig.ACCOUNT_DELETED_WARN_DESC,
    primaryText: PromptConfig.ACCOUNT_DELETED_WARN_PRIMARY_TITLE,
    secondaryText: PromptConfig.ACCOUNT_DELETED_WARN_SECONDARY_TITLE,
    onSecondaryPress: () => Navigation.switch('Support', { source: 'login by phone code' }),
  });

/** Of the request for a code to log in with. */
export const handleCodeError = (failure: unknown): void =>
  handleErrorByCode(failure, {
    [ErrorCode.USER_NOT_EXISTS]: offerRegistration,
    [ErrorCode.UNVERIFIED_PHONE]: offerRegistration,
    [ErrorCode.TOO_MANY_REQUESTS]: () =>
      Navigation.message(PromptConfig.SEND_SMS_VERIFICATION_CODE_TOO_FREQUENTLY),
    // Has an entry of its own that shows nothing, unlike the case above, which tells the user to
    // slow down.
    [ErrorCode.SEND_SMS_FAILED]: () => undefined,
    [ErrorCode.ACCOUNT_ALREADY_REQUESTED_DELETION]: tellOfDeletion,
    // LoginByPhone hands the same Login key to useBlockableForm, so the two must stay equal.
    [ErrorCode.EXCESSIVE_AUTHENTICATION_ATTEMPTS]: () =>
      emitSetBlockAuthenticationAttempts(BlockAuthenticationAttemptsPage.Login),
    // The suffix has to equal the flow "_LOGIN" that LoginByPhone gives its PhoneField, because
    // unsupportedPhoneEvent builds the name from the same prefix and the flow.
    [ErrorCode.UNSUPPORTED_PHONE_NUMBER]: () =>
      DeviceEvents.emit(`${EventKeysConfig.UNSUPPORTED_PHONE_NUMBER}_LOGIN`),
  });
