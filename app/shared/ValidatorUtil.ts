import { PromptConfig } from './PromptConfig';
import { RegexpUtil } from './RegexpUtil';

/** Despite its name, returns true when the card has expired. A card is valid through its last month. */
function checkDateIsFuture(text: string): boolean {
  const now = new Date();
  const month = Number(text.slice(0, 2));
  const year = 2000 + Number(text.slice(-2));
  return year < now.getFullYear() || (year === now.getFullYear() && month < now.getMonth() + 1);
}

/** Form validators: each returns the field's error message, or no value for a valid text. */
export const ValidatorUtil = {
  checkDateIsFuture,

  checkExpDate(text?: string): string | undefined {
    if (!text) return 'Exp. date is required';
    const isValid = RegexpUtil.cardExpirationDate(text) && !checkDateIsFuture(text);
    return isValid ? undefined : 'Invalid Exp. date';
  },

  checkPassword(text?: string): string | undefined {
    const isValid = text && RegexpUtil.regexpPassword(text) && RegexpUtil.regexpPasswordCharacter(text);
    return isValid ? undefined : PromptConfig.SHOW_PASSWORD_TEXT_VALID;
  },
};
