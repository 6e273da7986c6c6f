import { EventCollectService } from '@/analytics/EventCollectService';
import { harmless } from '@/analytics/harmless';
import type { PushPromptPageSource } from './type';

export class HomeEvent {
  static readonly logPushPrimerShown = harmless('Push_Prompt_Shown', (pageSource: PushPromptPageSource) =>
    EventCollectService.logCustomAction('Push_Prompt_Shown', {
      Page_Source: pageSource,
      Hopup_Type: 'Native',
    }),
  );

  static readonly logPushPrimerSelection = harmless(
    'Push_Prompt_Clicked',
    (pageSource: PushPromptPageSource, isAllowed: boolean) =>
      EventCollectService.logCustomAction('Push_Prompt_Clicked', {
        Page_Source: pageSource,
        Selection_Value: isAllowed ? 'Allow' : 'Deny',
        Hopup_Type: 'Native',
      }),
  );
}
