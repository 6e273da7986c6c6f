import type { PhoneData } from '@/service/api/records/customer';
import { carryOn } from '@/service/carryOn';
import { SessionService } from '@/service/SessionService';
import { EventKeysConfig } from '@/shared/EventKeysConfig';
import { PermissionsUtil } from '@/shared/PermissionsUtil';
import { PhoneUtil } from '@/shared/PhoneUtil';
import { PromptConfig } from '@/shared/PromptConfig';
import { RegexpUtil } from '@/shared/RegexpUtil';
import type { PhoneFlow } from './type';

/** The number of digits in a verification code. */
export const CODE_LENGTH = 6;

export const noPhone: PhoneData = { phone: '', country_calling_code: '' };

/** The code after its field's text has changed: a digit typed after the last one takes its place. */
export function nextCode(code: string, text: string): string {
  if (!RegexpUtil.pureNumber(text)) return code;
  return text.length > CODE_LENGTH ? text.slice(0, CODE_LENGTH - 1) + text.slice(CODE_LENGTH) : text;
}

/** Returns the error message for an invalid first or last name. */
export function checkAccountName(name: string): string | undefined {
  if (!name.trim()) return PromptConfig.SHOW_NAME_TEXT_VALID;
  return RegexpUtil.userName(name) ? undefined : 'This field contains unsupported characters';
}

export const checkEmail = (email: string): string | undefined =>
  RegexpUtil.regexpEmail(email) ? undefined : PromptConfig.EMAIL_INVALID_MESSAGE;

/** For a password that exists already: older ones need not have letters and digits. */
export const checkCurrentPassword = (password: string): string | undefined =>
  RegexpUtil.regexpPassword(password) ? undefined : PromptConfig.SHOW_PASSWORD_TEXT_VALID;

export const isValidPhone = ({ country_calling_code, phone }: PhoneData): boolean =>
  PhoneUtil.validatePhoneNumber(country_calling_code + phone);

/** The device event on which the phone field of this flow shows that its number is unsupported. */
export const unsupportedPhoneEvent = (flow: PhoneFlow): string =>
  `${EventKeysConfig.UNSUPPORTED_PHONE_NUMBER}${flow}`;

export const isPushAllowed = async (): Promise<boolean> =>
  (await PermissionsUtil.checkNotificationsPermission()) === true;

/** An error is only logged: the backend has accepted the login, and the same code wouldn't work twice. */
export const refreshAddressAfterLogin = (): Promise<void> =>
  carryOn('REFRESH_ADDRESS', () => SessionService.refreshAddress());

/** Delays a handler until the sheet that calls it has gone: a field below a sheet can't take the focus. */
export const afterSheet = (handler: () => void) => (): void => void setTimeout(handler, 400);
