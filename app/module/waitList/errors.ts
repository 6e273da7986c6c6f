import { BlockAuthenticationAttemptsPage } from '@/module/login';
import type { PhoneData } from '@/module/login/type';
import { DeviceEvents } from '@/platform/DeviceEvents';
import { ErrorCode } from '@/service/ErrorCode';
import { handleErrorByCode } from '@/service/handleErrorByCode';
import { Navigation } from '@/service/Navigation';
import { emitSetBlockAuthenticationAttempts } from '@/shared/emitSetBlockAuthenticationAttempts';
import { EventKeysConfig } from '@/shared/EventKeysConfig';
import { PromptConfig } from '@/shared/PromptConfig';
import { showCodeExpiredSheet, showEmailExistsSheet, showPhoneExistsSheet } from './sheets';
import { WaitListCheckErrorType } from './type';
import { WaitListRegisterEvent } from './WaitListRegisterEvent';

/** The phone field of the wait list's form listens for it. */
export const unsupportedPhoneEvent = `${EventKeysConfig.UNSUPPORTED_PHONE_NUMBER}_JOIN_WAIT_LIST`;

const { ConfirmVerifyCode, JoinWaitList } = BlockAuthenticationAttemptsPage;

export const handleCheckError = (error: unknown, phoneData: PhoneData): void =>
  handleErrorByCode(error, {
    [ErrorCode.PHONE_ALREADY_EXISTS]: () => {
      WaitListRegisterEvent.waitListCheck(WaitListCheckErrorType.PHONE);
      showPhoneExistsSheet(phoneData);
    },
    [ErrorCode.EMAIL_ALREADY_EXISTS]: () => {
      WaitListRegisterEvent.waitListCheck(WaitListCheckErrorType.EMAIL);
      showEmailExistsSheet();
    },
    [ErrorCode.EXCESSIVE_AUTHENTICATION_ATTEMPTS]: () => emitSetBlockAuthenticationAttempts(JoinWaitList),
    [ErrorCode.UNSUPPORTED_PHONE_NUMBER]: () => DeviceEvents.emit(unsupportedPhoneEvent),
  });

export function handleSendCodeError(error: unknown, phoneData: PhoneData, isResend: boolean): void {
  const showSheet = () => showPhoneExistsSheet(phoneData, 'NUMBER_EXIST_HOPUP');
  handleErrorByCode(error, {
    [ErrorCode.USER_ALREADY_EXISTED]: showSheet,
    [ErrorCode.CUSTOMER_ALREADY_EXISTED]: showSheet,
    [ErrorCode.TOO_MANY_REQUESTS]: () =>
      Navigation.message(PromptConfig.SEND_SMS_VERIFICATION_CODE_TOO_FREQUENTLY),
    [ErrorCode.EXCESSIVE_AUTHENTICATION_ATTEMPTS]: () =>
      emitSetBlockAuthenticationAttempts(isResend ? ConfirmVerifyCode : JoinWaitList),
    [ErrorCode.UNSUPPORTED_PHONE_NUMBER]: () => DeviceEvents.emit(unsupportedPhoneEvent),
  });
}

export const handleJoinError = (error: unknown, resendCode: () => void): void =>
  handleErrorByCode(error, {
    [ErrorCode.INVALID_SMS_VERIFICATION_CODE]: () =>
      Navigation.message(PromptConfig.VERIFICATION_CODE_NOT_MATCH, 'ERROR'),
    [ErrorCode.EXPIRED_SMS_VERIFICATION_CODE]: () => showCodeExpiredSheet(resendCode),
    [ErrorCode.EXCESSIVE_AUTHENTICATION_ATTEMPTS]: () =>
      emitSetBlockAuthenticationAttempts(ConfirmVerifyCode),
  });
