import { EventCollectService } from '@/analytics/EventCollectService';
import { harmless } from '@/analytics/harmless';
import { PageSources } from '@/analytics/PageSources';

export class AccountEvent {
  static readonly accountViewed = harmless('Account_Tab_Viewed', () =>
    EventCollectService.logCustomAction('Account_Tab_Viewed', {
      Page_Source: PageSources.accountPageSource,
      Click_Source: 'Account Tab',
    }),
  );
}
