/*
 * Decides what the customer sees when a step of the password reset fails, for e-mail and for text.
 * Each handler gives `handleErrorByCode` a table from error code to reaction, built on the tables
 * shared with the rest of the login. The page named in a table is the one the customer is on at
 * that step, since a block applies to a page. Expired codes lead back to the login actions, which
 * send a new one.
 */
import { actionsOf, dispatch } from '@/framework';
import { ErrorCode } from '@/service/ErrorCode';
import { handleErrorByCode } from '@/service/handleErrorByCode';
import { Navigation } from '@/service/Navigation';
import { PromptConfig } from '@/shared/PromptConfig';
import { SupportSource } from '@/shared/vocabulary';
import {
  blockErrors,
  confirmCodeErrors,
  deletedAccountErrors,
  sendCodeErrors,
  showWrongCodeToast,
} from '../errors';
import { showCodeExpiredSheet } from '../sheets';
import { BlockAuthenticationAttemptsPage } from '../type';

const { ResetEmail, CheckEmail, ResetByPhone, ResetPhoneConfirmVerify } = BlockAuthenticationAttemptsPage;

/**
 * What all e-mail steps have in common; the handlers below add their own codes after it.
 */
const emailErrors = (blockPage: BlockAuthenticationAttemptsPage) => ({
  ...blockErrors(blockPage),
  [ErrorCode.RETRY_TOO_FREQUENTLY]: () => Navigation.message(PromptConfig.SHOW_RETRY_TOO_FREQUENTLY),
});

export const handleSendEmailCodeError = (error: unknown): void =>
  handleErrorByCode(error, {
    ...emailErrors(ResetEmail),
    ...deletedAccountErrors(SupportSource.RESET_PASSWORD_BY_EMAIL),
  });

export const handleResendEmailCodeError = (error: unknown): void =>
  handleErrorByCode(error, emailErrors(CheckEmail));

/**
 * An unknown entry and an invalid code both show the toast for a wrong code. The address is needed
 * just for an expired one, to send the next code to the same place.
 */
export const handleResetByEmailError = (error: unknown, email: string): void =>
  handleErrorByCode(error, {
    ...emailErrors(CheckEmail),
    [ErrorCode.NOT_FOUND]: showWrongCodeToast,
    [ErrorCode.INVALID_VERIFICATION_CODE]: showWrongCodeToast,
    // The action is looked up when the customer asks for a new code, which also spares this module
    // an import of the login's index.
    [ErrorCode.EXPIRED_VERIFICATION_CODE]: () =>
      showCodeExpiredSheet(() => dispatch(actionsOf('login').resendEmailCode({ email }))),
  });

/**
 * A first request comes from `ResetByPhone`, a repeated one from the page where the code is
 * entered.
 */
export const handleSendResetCodeError = (error: unknown, isResend: boolean): void =>
  handleErrorByCode(
    error,
    sendCodeErrors({
      blockPage: isResend ? ResetPhoneConfirmVerify : ResetByPhone,
      flow: '_RESET',
      supportSource: SupportSource.RESET_PASSWORD_BY_PHONE,
    }),
  );

/**
 * No number is needed here, because `resendCode` is dispatched without one.
 */
export const handleResetBySMSError = (error: unknown): void =>
  handleErrorByCode(
    error,
    confirmCodeErrors({
      blockPage: ResetPhoneConfirmVerify,
      resend: () => dispatch(actionsOf('login').resendCode()),
    }),
  );
