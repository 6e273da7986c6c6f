import { EventCollectService } from '@/analytics/EventCollectService';
import { harmless } from '@/analytics/harmless';
import type { AccountCreatedSource } from './type';

export class AccountErrorEvent {
  static readonly logCreationAccountError = harmless(
    'Create_Account_Error_Message',
    ({ isEmailError, source }: { isEmailError: boolean; source: AccountCreatedSource }) =>
      EventCollectService.logCustomAction('Create_Account_Error_Message', {
        Error_Type: isEmailError ? 'Existing Email' : 'Existing Phone',
        Source: source,
      }),
  );
}
