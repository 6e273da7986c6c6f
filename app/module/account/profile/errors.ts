import { dispatch } from '@/framework';
import {
  BlockAuthenticationAttemptsPage,
  confirmCodeErrors,
  sendCodeErrors,
  showCodeTooSoonToast,
} from '@/module/login';
import type { PhoneData } from '@/service/api/records/customer';
import { ErrorCode } from '@/service/ErrorCode';
import { handleErrorByCode } from '@/service/handleErrorByCode';
import { Navigation } from '@/service/Navigation';
import { PromptConfig } from '@/shared/PromptConfig';
import { SupportSource } from '@/shared/vocabulary';
import { profileActions } from '../index';
import { showEmailTakenSheet, showPhoneTakenSheet } from './sheets';

const phoneTakenErrors = {
  DUPLICATED_PHONE_NUMBER: showPhoneTakenSheet,
  [ErrorCode.PHONE_ALREADY_EXISTS]: showPhoneTakenSheet,
};

/** The edit page has no place for the block that the code page shows. */
const editPageErrors = {
  [ErrorCode.EXCESSIVE_AUTHENTICATION_ATTEMPTS]: () =>
    Navigation.message(PromptConfig.TOO_MANY_ATTEMPTS, 'ERROR'),
};

export const handleUpdateProfileError = (error: unknown): void =>
  handleErrorByCode(error, {
    DUPLICATED_EMAIL: showEmailTakenSheet,
    DUPLICATED_PHONE_NUMBER: showPhoneTakenSheet,
    [ErrorCode.UNSUPPORTED_PHONE_NUMBER]: () => Navigation.message(PromptConfig.PHONE_NUMBER_IS_UNSUPPORTED),
  });

export const handleSendCodeError = (error: unknown, isResend: boolean): void =>
  handleErrorByCode(error, {
    ...sendCodeErrors({
      blockPage: BlockAuthenticationAttemptsPage.UpdatePhone,
      flow: '_PROFILE',
      supportSource: SupportSource.LOGIN_BY_PHONE_CODE,
    }),
    ...phoneTakenErrors,
    ...(!isResend && editPageErrors),
    [ErrorCode.RETRY_TOO_FREQUENTLY]: showCodeTooSoonToast,
    [ErrorCode.SEND_SMS_FAILED]: () => undefined,
  });

export const handleUpdatePhoneError = (error: unknown, phoneData: PhoneData): void =>
  handleErrorByCode(error, {
    ...confirmCodeErrors({ resend: () => dispatch(profileActions.updatePhoneResendCode(phoneData)) }),
    ...phoneTakenErrors,
  });

export const handleChangePasswordError = (error: unknown, onWrongPassword: (text: string) => void): void =>
  handleErrorByCode(error, {
    [ErrorCode.INVALID_PASSWORD]: () => onWrongPassword(PromptConfig.INVALID_PASSWORD),
    DUPLICATED_PASSWORD: () => Navigation.message(PromptConfig.SHOW_PASSWORD_SAME),
  });
