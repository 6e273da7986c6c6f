import { DeviceEvents } from '@/platform/DeviceEvents';
import { ErrorCode } from '@/service/ErrorCode';
import { handleErrorByCode } from '@/service/handleErrorByCode';
import { Navigation } from '@/service/Navigation';
import { emitSetBlockAuthenticationAttempts } from '@/shared/emitSetBlockAuthenticationAttempts';
import { EventKeysConfig } from '@/shared/EventKeysConfig';
import { PromptConfig } from '@/shared/PromptConfig';
import { showAccountDeletedSheet, showUnknownPhoneSheet } from './sheets';
import { BlockAuthenticationAttemptsPage } from './type';

export const handleSendCodeError = (error: unknown): void =>
  handleErrorByCode(error, {
    [ErrorCode.USER_NOT_EXISTS]: showUnknownPhoneSheet,
    [ErrorCode.UNVERIFIED_PHONE]: showUnknownPhoneSheet,
    [ErrorCode.TOO_MANY_REQUESTS]: () =>
      Navigation.message(PromptConfig.SEND_SMS_VERIFICATION_CODE_TOO_FREQUENTLY),
    [ErrorCode.SEND_SMS_FAILED]: () => undefined,
    [ErrorCode.ACCOUNT_ALREADY_REQUESTED_DELETION]: showAccountDeletedSheet,
    [ErrorCode.EXCESSIVE_AUTHENTICATION_ATTEMPTS]: () =>
      emitSetBlockAuthenticationAttempts(BlockAuthenticationAttemptsPage.Login),
    [ErrorCode.UNSUPPORTED_PHONE_NUMBER]: () =>
      DeviceEvents.emit(`${EventKeysConfig.UNSUPPORTED_PHONE_NUMBER}_LOGIN`),
  });
