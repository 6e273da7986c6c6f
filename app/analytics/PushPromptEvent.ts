/*
 * Describes the two events around the request for notification permission, one for showing it and
 * one for the answer. Both carry the page that asked.
 */
import { customEvent } from './customEvent';

/** The pages that ask for the notification permission. */
export const PushPromptPageSource = {
  Onboarding: 'Onboarding',
  Settings: 'Settings',
  HomePage: 'Home Page',
  RLP: 'RLP',
} as const;
export type PushPromptPageSource = (typeof PushPromptPageSource)[keyof typeof PushPromptPageSource];

/**
 * The answer is sent as a word: true becomes 'Allow' and false 'Deny'.
 */
export const PushPromptEvent = {
  logPushPrimerShown: customEvent('Push_Prompt_Shown', (pageSource: PushPromptPageSource) => ({
    Page_Source: pageSource,
    Hopup_Type: 'Native',
  })),

  logPushPrimerSelection: customEvent(
    'Push_Prompt_Clicked',
    (pageSource: PushPromptPageSource, isAllowed: boolean) => ({
      Page_Source: pageSource,
      Selection_Value: isAllowed ? 'Allow' : 'Deny',
      Hopup_Type: 'Native',
    }),
  ),
};
