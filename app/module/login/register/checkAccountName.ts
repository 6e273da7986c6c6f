import { PromptConfig } from '@/shared/PromptConfig';
import { RegexpUtil } from '@/shared/RegexpUtil';

/** Says what is wrong with a first or last name. */
export function checkAccountName(name: string): string | undefined {
  if (!name.trim()) return PromptConfig.SHOW_NAME_TEXT_VALID;
  return RegexpUtil.userName(name) ? undefined : 'This field contains unsupported characters';
}
