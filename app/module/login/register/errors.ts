/*
 * Decides what the customer sees when a step of the registration fails: checking the account,
 * sending the code or confirming it. Each handler builds a table from error code to reaction and
 * leaves the choice to `handleErrorByCode`. The tables are put together from the ones shared with
 * the login, plus the case of an account that exists already. Where two spreads hold the same
 * code, the later one wins, so their order matters.
 */
import type { PhoneData } from '@/service/api/records/customer';
import { ErrorCode } from '@/service/ErrorCode';
import { handleErrorByCode } from '@/service/handleErrorByCode';
import { SupportSource } from '@/shared/vocabulary';
import { blockErrors, confirmCodeErrors, deletedAccountErrors, sendCodeErrors } from '../errors';
import { showEmailExistsSheet, showEmailNotInvitedSheet, showPhoneExistsSheet } from '../sheets';
import { BlockAuthenticationAttemptsPage } from '../type';
import { AccountErrorEvent } from './AccountErrorEvent';
import type { AccountCreatedSource } from './type';

const { ConfirmVerifyCode, Register, RegisterPhone } = BlockAuthenticationAttemptsPage;

/**
 * Both codes mean the same to the customer, so they share one handler.
 */
const accountExistsErrors = (handler: () => void) => ({
  [ErrorCode.USER_ALREADY_EXISTED]: handler,
  [ErrorCode.CUSTOMER_ALREADY_EXISTED]: handler,
});

/**
 * Building the table logs and shows nothing yet; that happens when one of its codes is met. The
 * number goes along because the sheet offers to send a login code to it.
 */
const phoneExistsErrors = (source: AccountCreatedSource, phoneData: PhoneData) =>
  accountExistsErrors(() => {
    AccountErrorEvent.logCreationAccountError({ isEmailError: false, source });
    showPhoneExistsSheet(phoneData, 'NUMBER_EXIST_HOPUP');
  });

export const handleCheckAccountError = (
  error: unknown,
  source: AccountCreatedSource,
  onRetryEmail: () => void,
): void =>
  handleErrorByCode(error, {
    ...blockErrors(Register),
    ...deletedAccountErrors(SupportSource.REGISTER),
    ...accountExistsErrors(() => {
      AccountErrorEvent.logCreationAccountError({ isEmailError: true, source });
      showEmailExistsSheet('ACCOUNT_EXIST_HOPUP');
    }),
    // The retry is handed on to the sheet, which calls it only after the customer has pressed its
    // button.
    [ErrorCode.EMAIL_NOT_EXISTS_IN_WHITE_LIST]: () => showEmailNotInvitedSheet(onRetryEmail),
  });

/**
 * The block belongs to the page where the customer asked for the code: `ConfirmVerifyCode` when it
 * is sent again, `RegisterPhone` the first time.
 */
export const handleSendCodeError = (
  error: unknown,
  source: AccountCreatedSource,
  phoneData: PhoneData,
  isResend: boolean,
): void =>
  handleErrorByCode(error, {
    ...sendCodeErrors({
      blockPage: isResend ? ConfirmVerifyCode : RegisterPhone,
      flow: '_REGISTER',
      supportSource: SupportSource.REGISTER_BY_SMS,
    }),
    ...phoneExistsErrors(source, phoneData),
  });

export const handleConfirmCodeError = (
  error: unknown,
  source: AccountCreatedSource,
  phoneData: PhoneData,
  resend: () => void,
): void =>
  handleErrorByCode(error, {
    ...confirmCodeErrors({ blockPage: ConfirmVerifyCode, resend }),
    ...phoneExistsErrors(source, phoneData),
  });
