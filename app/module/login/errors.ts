/*
 * Turns error codes from the login and phone code requests into toasts, sheets and events. The
 * small functions return parts of a handler table, which `handleSendLoginCodeError` and
 * `loginErrorHandle` spread into their own and pass to `handleErrorByCode`. Two errors are sent as
 * events instead of shown here: too many attempts, and an unsupported phone number. The page or
 * field concerned listens for them and shows the state itself.
 */
import { DeviceEvents } from '@/platform/DeviceEvents';
import { ErrorCode } from '@/service/ErrorCode';
import { handleErrorByCode } from '@/service/handleErrorByCode';
import { Navigation } from '@/service/Navigation';
import { emitSetBlockAuthenticationAttempts } from '@/shared/emitSetBlockAuthenticationAttempts';
import { PromptConfig } from '@/shared/PromptConfig';
import { SupportSource } from '@/shared/vocabulary';
import { LoginEvent } from './LoginEvent';
import { unsupportedPhoneEvent } from './LoginUtil';
import {
  showAccountDeletedSheet,
  showCodeExpiredSheet,
  showUnknownPhoneSheet,
  showWrongPasswordSheet,
} from './sheets';
import type { BlockAuthenticationAttemptsPage, PhoneFlow } from './type';

export const showWrongCodeToast = (): void =>
  Navigation.message(PromptConfig.VERIFICATION_CODE_NOT_MATCH, 'ERROR');

export const showCodeTooSoonToast = (): void =>
  Navigation.message(PromptConfig.SEND_SMS_VERIFICATION_CODE_TOO_FREQUENTLY);

// The following four return handlers by error code, to be spread into the table of `handleErrorByCode`.

/** Without a page the error stays unhandled. */
export const blockErrors = (page: BlockAuthenticationAttemptsPage | undefined) => ({
  [ErrorCode.EXCESSIVE_AUTHENTICATION_ATTEMPTS]:
    page === undefined ? undefined : () => emitSetBlockAuthenticationAttempts(page),
});

/**
 * `source` tells the sheet from which place the customer would contact support.
 */
export const deletedAccountErrors = (source: SupportSource) => ({
  [ErrorCode.ACCOUNT_ALREADY_REQUESTED_DELETION]: () => showAccountDeletedSheet(source),
});

interface SendCodeContext {
  blockPage: BlockAuthenticationAttemptsPage;
  /**
   * Must match the `flow` of the `PhoneField` on the page, which listens for the event made from
   * it.
   */
  flow: PhoneFlow;
  supportSource: SupportSource;
}

/** What every request for a code by text message can meet. */
export const sendCodeErrors = ({ blockPage, flow, supportSource }: SendCodeContext) => ({
  ...blockErrors(blockPage),
  ...deletedAccountErrors(supportSource),
  [ErrorCode.TOO_MANY_REQUESTS]: showCodeTooSoonToast,
  [ErrorCode.UNSUPPORTED_PHONE_NUMBER]: () => DeviceEvents.emit(unsupportedPhoneEvent(flow)),
});

/**
 * Unlike when sending, the page may be left out here; `blockErrors` then has no handler for too
 * many attempts.
 */
interface ConfirmCodeContext {
  blockPage?: BlockAuthenticationAttemptsPage;
  resend: () => void;
}

/** What a request that carries a code from a text message can meet. */
export const confirmCodeErrors = ({ blockPage, resend }: ConfirmCodeContext) => ({
  ...blockErrors(blockPage),
  [ErrorCode.INVALID_SMS_VERIFICATION_CODE]: showWrongCodeToast,
  // Wrapped in a function so that the sheet opens when the error occurs, not when the table is
  // built.
  [ErrorCode.EXPIRED_SMS_VERIFICATION_CODE]: () => showCodeExpiredSheet(resend),
});

export function handleSendLoginCodeError(
  error: unknown,
  blockPage: BlockAuthenticationAttemptsPage,
  onRetry?: () => void,
): void {
  // Serves two codes below, so an unknown and an unverified phone look the same to the customer.
  const showUnknownPhone = () => {
    LoginEvent.loginErrorMessage('Phone Does Not Exist');
    showUnknownPhoneSheet(onRetry, 'PHONE_NUMBER_NOT_EXIST_HOPUP');
  };
  handleErrorByCode(error, {
    ...sendCodeErrors({ blockPage, flow: '_LOGIN', supportSource: SupportSource.LOGIN_BY_PHONE_CODE }),
    [ErrorCode.USER_NOT_EXISTS]: showUnknownPhone,
    [ErrorCode.UNVERIFIED_PHONE]: showUnknownPhone,
    // A handler that does nothing keeps this failure quiet. Leaving the entry out would instead
    // make it an unhandled error.
    [ErrorCode.SEND_SMS_FAILED]: () => undefined,
  });
}

const showWrongLoginCodeToast = () =>
  Navigation.message('The code you entered does not match', 'ERROR', 2000, 'code_does_not_match');

/**
 * Serves logins by password and by code, so the table holds the errors of both. A wrong and an
 * expired code get the same toast here, whereas `confirmCodeErrors` opens a sheet for the expired
 * one.
 */
export const loginErrorHandle = (
  error: unknown,
  onRetry: (() => void) | undefined,
  supportSource: SupportSource,
  blockPage: BlockAuthenticationAttemptsPage,
): void =>
  handleErrorByCode(error, {
    ...blockErrors(blockPage),
    ...deletedAccountErrors(supportSource),
    [ErrorCode.INVALID_SMS_VERIFICATION_CODE]: showWrongLoginCodeToast,
    [ErrorCode.EXPIRED_SMS_VERIFICATION_CODE]: showWrongLoginCodeToast,
    // `onRetry` may be undefined and is passed on as it is, here and to the password sheets.
    [ErrorCode.NOT_FOUND]: () => showUnknownPhoneSheet(onRetry),
    [ErrorCode.INVALID_PASSWORD]: () =>
      showWrongPasswordSheet(
        PromptConfig.INVALID_PASSWORD_TITLE_BY_PHONE,
        PromptConfig.INVALID_PASSWORD_DESCRIPTION_PHONE,
        onRetry,
      ),
    [ErrorCode.INCORRECT_EMAIL_OR_PASSWORD]: () => {
      LoginEvent.loginErrorMessage('Email or Password Incorrect');
      showWrongPasswordSheet(
        PromptConfig.INCORRECT_EMAIL_OR_PASSWORD_TITLE,
        PromptConfig.INCORRECT_EMAIL_OR_PASSWORD_DESCRIPTION,
        onRetry,
      );
    },
  });
