import { ActionSheet } from '@/component';
import { dispatch } from '@/framework';
import { BlockAuthenticationAttemptsPage, LoginAction } from '@/module/login';
import type { PhoneData } from '@/module/login/type';
import { DeviceEvents } from '@/platform/DeviceEvents';
import { ErrorCode } from '@/service/ErrorCode';
import { handleErrorByCode } from '@/service/handleErrorByCode';
import { Navigation } from '@/service/Navigation';
import { emitSetBlockAuthenticationAttempts } from '@/shared/emitSetBlockAuthenticationAttempts';
import { EventKeysConfig } from '@/shared/EventKeysConfig';
import { PromptConfig } from '@/shared/PromptConfig';
import { WaitListCheckErrorType } from './type';
import { WaitListRegisterEvent } from './WaitListRegisterEvent';

/** The phone field of the wait list's form listens for it. */
export const unsupportedPhoneEvent = `${EventKeysConfig.UNSUPPORTED_PHONE_NUMBER}_JOIN_WAIT_LIST`;

const { ConfirmVerifyCode, JoinWaitList } = BlockAuthenticationAttemptsPage;

const offerLoginByCode = (phoneData: PhoneData, pageTestID?: string): void =>
  Navigation.modal(ActionSheet, {
    title: PromptConfig.PHONE_ALREADY_EXISTS_TITLE,
    description: PromptConfig.PHONE_ALREADY_EXISTS_DESCRIPTION,
    primaryText: PromptConfig.PHONE_ALREADY_EXISTS_PRIMARY_TEXT,
    onPrimaryPress: () => dispatch(LoginAction.sendSMSCode(phoneData, true)),
    pageTestID,
  });

const offerLogin = (): void =>
  Navigation.modal(ActionSheet, {
    title: PromptConfig.EMAIL_ALREADY_EXISTS_TITLE,
    description: PromptConfig.EMAIL_ALREADY_EXISTS_DESCRIPTION,
    primaryText: PromptConfig.EMAIL_ALREADY_EXISTS_PRIMARY_TEXT,
    onPrimaryPress: () => Navigation.switch('Login'),
  });

export const handleCheckError = (failure: unknown, phoneData: PhoneData): void =>
  handleErrorByCode(failure, {
    [ErrorCode.PHONE_ALREADY_EXISTS]: () => {
      WaitListRegisterEvent.waitListCheck(WaitListCheckErrorType.PHONE);
      offerLoginByCode(phoneData);
    },
    [ErrorCode.EMAIL_ALREADY_EXISTS]: () => {
      WaitListRegisterEvent.waitListCheck(WaitListCheckErrorType.EMAIL);
      offerLogin();
    },
    [ErrorCode.EXCESSIVE_AUTHENTICATION_ATTEMPTS]: () => emitSetBlockAuthenticationAttempts(JoinWaitList),
    [ErrorCode.UNSUPPORTED_PHONE_NUMBER]: () => DeviceEvents.emit(unsupportedPhoneEvent),
  });

export function handleCodeError(failure: unknown, phoneData: PhoneData, isResend: boolean): void {
  const offer = () => offerLoginByCode(phoneData, 'NUMBER_EXIST_HOPUP');
  handleErrorByCode(failure, {
    [ErrorCode.USER_ALREADY_EXISTED]: offer,
    [ErrorCode.CUSTOMER_ALREADY_EXISTED]: offer,
    [ErrorCode.TOO_MANY_REQUESTS]: () =>
      Navigation.message(PromptConfig.SEND_SMS_VERIFICATION_CODE_TOO_FREQUENTLY),
    [ErrorCode.EXCESSIVE_AUTHENTICATION_ATTEMPTS]: () =>
      emitSetBlockAuthenticationAttempts(isResend ? ConfirmVerifyCode : JoinWaitList),
    [ErrorCode.UNSUPPORTED_PHONE_NUMBER]: () => DeviceEvents.emit(unsupportedPhoneEvent),
  });
}

export const handleJoinError = (failure: unknown, resendCode: () => void): void =>
  handleErrorByCode(failure, {
    [ErrorCode.INVALID_SMS_VERIFICATION_CODE]: () =>
      Navigation.message(PromptConfig.VERIFICATION_CODE_NOT_MATCH, 'ERROR'),
    [ErrorCode.EXPIRED_SMS_VERIFICATION_CODE]: () =>
      Navigation.modal(ActionSheet, {
        title: PromptConfig.EXPIRED_VERIFICATION_CODE_TITLE,
        primaryText: PromptConfig.EXPIRED_VERIFICATION_PRIMARY_TEXT,
        onPrimaryPress: resendCode,
      }),
    [ErrorCode.EXCESSIVE_AUTHENTICATION_ATTEMPTS]: () =>
      emitSetBlockAuthenticationAttempts(ConfirmVerifyCode),
  });
