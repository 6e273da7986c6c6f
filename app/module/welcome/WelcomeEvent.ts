import { EventCollectService } from '@/analytics/EventCollectService';
import { harmless } from '@/analytics/harmless';
import { plainEvent } from '@/analytics/plainEvent';
import { FormatUtil } from '@/shared/FormatUtil';
import type { TolvikDiningOptionView } from '@/shared/vocabulary';

export class WelcomeEvent {
  static readonly loadViewedWelcomePage = plainEvent('Onboarding_Viewed');

  static readonly logClickImNewHere = plainEvent('Onboarding_New_User_CTA_Clicked');

  static readonly logClickLoginIn = harmless('Login_Clicked', () =>
    EventCollectService.logCustomAction('Login_Clicked', { Source: 'Onboarding Welcome' }),
  );

  static readonly logOnboardingDiningOptionViewed = plainEvent('Onboarding_Dining_Option_Viewed');

  static readonly logOnboardingDiningOptionClicked = harmless(
    'Onboarding_Dining_Option_Clicked',
    (option: TolvikDiningOptionView) =>
      EventCollectService.logCustomAction('Onboarding_Dining_Option_Clicked', {
        Dining_Option: FormatUtil.getDiningOptionTxt(option),
      }),
  );

  static readonly logAppTrackingShown = plainEvent('Activity_Tracking_Prompt_Shown');

  static readonly logAppTrackingSelect = harmless(
    'Activity_Tracking_Prompt_Clicked',
    (value: 'Allow' | 'Deny') =>
      EventCollectService.logCustomAction('Activity_Tracking_Prompt_Clicked', { Selection_Value: value }),
  );
}
