/*
 * Maps the error codes of the wait list's requests to what the customer sees. There is one handler
 * each for checking the form, sending a code and joining, and each gives `handleErrorByCode` a
 * table from code to reaction. The tables are put together from shared parts, and for a code that
 * occurs twice the later entry wins, so the order of the spreads matters.
 */
import {
  BlockAuthenticationAttemptsPage,
  blockErrors,
  confirmCodeErrors,
  showCodeTooSoonToast,
  showEmailExistsSheet,
  showPhoneExistsSheet,
  unsupportedPhoneEvent,
} from '@/module/login';
import { DeviceEvents } from '@/platform/DeviceEvents';
import type { PhoneData } from '@/service/api/records/customer';
import { ErrorCode } from '@/service/ErrorCode';
import { handleErrorByCode } from '@/service/handleErrorByCode';
import { WaitListCheckErrorType } from './type';
import { WaitListRegisterEvent } from './WaitListRegisterEvent';

/**
 * The suffix makes the event name particular to this form.
 */
const markUnsupportedPhone = () => DeviceEvents.emit(unsupportedPhoneEvent('_JOIN_WAIT_LIST'));

const { ConfirmVerifyCode, JoinWaitList } = BlockAuthenticationAttemptsPage;

/**
 * For a phone or email that is already taken, the analytics event is sent before the sheet opens.
 */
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
    ...blockErrors(JoinWaitList),
    [ErrorCode.UNSUPPORTED_PHONE_NUMBER]: markUnsupportedPhone,
  });

/**
 * Both codes share one reaction, because either way the phone number belongs to an account.
 */
function accountExistsErrors(phoneData: PhoneData) {
  const showSheet = () => showPhoneExistsSheet(phoneData, 'NUMBER_EXIST_HOPUP');
  return { [ErrorCode.USER_ALREADY_EXISTED]: showSheet, [ErrorCode.CUSTOMER_ALREADY_EXISTED]: showSheet };
}

/**
 * A first code is requested from the form and a further one from the code page, so `isResend`
 * selects the page that gets blocked.
 */
export const handleSendCodeError = (error: unknown, phoneData: PhoneData, isResend: boolean): void =>
  handleErrorByCode(error, {
    ...accountExistsErrors(phoneData),
    [ErrorCode.TOO_MANY_REQUESTS]: showCodeTooSoonToast,
    ...blockErrors(isResend ? ConfirmVerifyCode : JoinWaitList),
    [ErrorCode.UNSUPPORTED_PHONE_NUMBER]: markUnsupportedPhone,
  });

/**
 * `resend` is handed on to the reactions for the code, which can then offer a new one.
 */
export const handleJoinError = (error: unknown, phoneData: PhoneData, resend: () => void): void =>
  handleErrorByCode(error, {
    ...accountExistsErrors(phoneData),
    ...confirmCodeErrors({ blockPage: ConfirmVerifyCode, resend }),
  });
