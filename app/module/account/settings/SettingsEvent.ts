import { EventCollectService } from '@/analytics/EventCollectService';
import { harmless } from '@/analytics/harmless';

export class SettingsEvent {
  static readonly viewed = harmless('Settings_Page_Viewed', () =>
    EventCollectService.logCustomAction('Settings_Page_Viewed', {
      Page_Source: 'Account',
      Click_Source: 'Settings',
    }),
  );
}
