/*
 * Logs a created account under the name 'Account_Created', with the caller's attributes copied
 * unchanged, so their keys are the ones reported.
 */
import { customEvent } from '@/analytics/customEvent';
import type { AccountCreatedSource, AccountType } from './type';

interface AccountCreatedAttributes {
  First_Name: string;
  Account_Type: AccountType;
  Source: AccountCreatedSource;
}

export class AccountCreatedEvent {
  static readonly logAccountCreated = customEvent(
    'Account_Created',
    (attributes: AccountCreatedAttributes) => ({ ...attributes }),
  );
}
