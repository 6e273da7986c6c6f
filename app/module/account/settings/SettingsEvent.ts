import { customEvent } from '@/analytics/customEvent';

export class SettingsEvent {
  static readonly viewed = customEvent('Settings_Page_Viewed', () => ({
    Page_Source: 'Account',
    Click_Source: 'Settings',
  }));
}
