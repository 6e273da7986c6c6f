import { EventCollectService } from '../../analytics/EventCollectService';
import { harmless } from '../../analytics/harmless';
import { FormatUtil } from '../../shared/FormatUtil';
import type { TolvikDiningOptionView } from '../../shared/vocabulary';

export class WelcomeEvent {
  static readonly logOnboardingDiningOptionClicked = harmless(
    'Onboarding_Dining_Option_Clicked',
    (option: TolvikDiningOptionView) =>
      EventCollectService.logCustomAction('Onboarding_Dining_Option_Clicked', {
        Dining_Option: FormatUtil.getDiningOptionTxt(option),
      }),
  );
}
