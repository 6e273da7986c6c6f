import { EventCollectService } from '@/analytics/EventCollectService';
import { harmless } from '@/analytics/harmless';
import type { CreditPageSource } from './type';

export class CreditEvent {
  static readonly viewed = harmless('viewed', (balance: string | null, source?: CreditPageSource) =>
    EventCollectService.logCustomAction('Credit_History_Viewed', {
      Active_Credit_Balance: balance ?? '',
      Page_Source: source ?? 'Account',
      Click_Source: source ?? 'Credits',
    }),
  );
}
