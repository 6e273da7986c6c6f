/*
 * Logs that an account couldn't be created because the e-mail or phone already exists; the flag
 * chooses between those two values.
 */
import { customEvent } from '@/analytics/customEvent';
import type { AccountCreatedSource } from './type';

export class AccountErrorEvent {
  static readonly logCreationAccountError = customEvent(
    'Create_Account_Error_Message',
    ({ isEmailError, source }: { isEmailError: boolean; source: AccountCreatedSource }) => ({
      Error_Type: isEmailError ? 'Existing Email' : 'Existing Phone',
      Source: source,
    }),
  );
}
