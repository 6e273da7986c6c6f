import { PromptConfig } from '@/shared/PromptConfig';
import { RegexpUtil } from '@/shared/RegexpUtil';

/** The number of digits in a verification code. */
export const CODE_LENGTH = 6;

/** The code after its field's text has changed: a digit typed after the last one takes its place. */
export function nextCode(code: string, text: string): string {
  if (!/^\d*$/.test(text)) return code;
  return text.length > CODE_LENGTH ? text.slice(0, CODE_LENGTH - 1) + text.slice(CODE_LENGTH) : text;
}

/** Returns the error message for an invalid first or last name. */
export function checkAccountName(name: string): string | undefined {
  if (!name.trim()) return PromptConfig.SHOW_NAME_TEXT_VALID;
  return RegexpUtil.userName(name) ? undefined : 'This field contains unsupported characters';
}
