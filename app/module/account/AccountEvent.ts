/*
 * Defines the event for a viewed Account tab, with its page and click sources.
 */
import { customEvent } from '@/analytics/customEvent';
import { PageSources } from '@/analytics/PageSources';

export class AccountEvent {
  static readonly accountViewed = customEvent('Account_Tab_Viewed', () => ({
    Page_Source: PageSources.accountPageSource,
    Click_Source: 'Account Tab',
  }));
}
