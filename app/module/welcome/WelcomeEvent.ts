/*
 * Defines the analytics events of the welcome pages as ready-made functions. Plain events consist
 * of a name; custom ones add attributes computed from what the caller passes.
 */
import { customEvent, plainEvent } from '@/analytics/customEvent';
import { FormatUtil } from '@/shared/FormatUtil';
import type { TolvikDiningOptionView } from '@/shared/vocabulary';

export class WelcomeEvent {
  static readonly loadViewedWelcomePage = plainEvent('Onboarding_Viewed');

  static readonly logClickImNewHere = plainEvent('Onboarding_New_User_CTA_Clicked');

  static readonly logClickLoginIn = customEvent('Login_Clicked', () => ({ Source: 'Onboarding Welcome' }));

  static readonly logOnboardingDiningOptionViewed = plainEvent('Onboarding_Dining_Option_Viewed');

  /**
   * Reports the option's text from `FormatUtil` instead of its raw value.
   */
  static readonly logOnboardingDiningOptionClicked = customEvent(
    'Onboarding_Dining_Option_Clicked',
    (option: TolvikDiningOptionView) => ({
      Dining_Option: FormatUtil.getDiningOptionTxt(option),
    }),
  );

  static readonly logAppTrackingShown = plainEvent('Activity_Tracking_Prompt_Shown');

  /**
   * The type limits the answer to two words, so a system status such as 'granted' must be
   * translated first.
   */
  static readonly logAppTrackingSelect = customEvent(
    'Activity_Tracking_Prompt_Clicked',
    (value: 'Allow' | 'Deny') => ({ Selection_Value: value }),
  );
}
