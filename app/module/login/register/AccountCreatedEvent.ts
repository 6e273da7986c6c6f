import { EventCollectService } from '@/analytics/EventCollectService';
import { harmless } from '@/analytics/harmless';
import type { AccountCreatedSource, AccountType } from './type';

interface AccountCreatedAttributes {
  First_Name: string;
  Account_Type: AccountType;
  Source: AccountCreatedSource;
}

export class AccountCreatedEvent {
  static readonly logAccountCreated = harmless('Account_Created', (attributes: AccountCreatedAttributes) =>
    EventCollectService.logCustomAction('Account_Created', { ...attributes }),
  );
}
