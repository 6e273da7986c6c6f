/*
 * Sends two kinds of change for a subscriber: a new payment method for one week, and new menu and
 * protein preferences. The payment runs as a generator operation because it may have to wait for a
 * wallet sheet; the preferences are a plain async call that logs its events after the save. Both
 * go through shared helpers for changes to weeks, and the confirmation sheet is a separate step
 * for the caller.
 */
import { ActionSheet } from '@/component';
import { call, type Operation, type Visit } from '@/framework';
import { walletTokens } from '@/module/payment';
import { TolvikYarrowbySubscriptionPeriodWebService } from '@/service/api/TolvikYarrowbySubscriptionPeriodWebService';
import { TolvikYarrowbySubscriptionWebService } from '@/service/api/TolvikYarrowbySubscriptionWebService';
import { Navigation } from '@/service/Navigation';
import type { PaymentMethodView } from '@/shared/vocabulary';
import type { YKPeriodRecord } from '../../common/type';
import { changeWeekOnce, withNewWeeks } from '../../subscription/changes';
import type {
  YKMenuPreferencesRequest,
  YKProteinPreferencesRecord,
  YKSubscriptionRecord,
} from '../../subscription/type';
import { toPlanMethod, withWallet } from '../../subscription/wallet';
import { YKLandingPageEvent } from '../../subscription/YKLandingPageEvent';

export interface PaymentChoice {
  /** Empty for a wallet. */
  creditCardId: string;
  paymentMethod: PaymentMethodView;
}

/**
 * The protein part has to be given, though it may be null; the same object serves as request body
 * and as source for both events.
 */
export type Preferences = YKMenuPreferencesRequest & {
  protein_preferences: YKProteinPreferencesRecord | null;
};

/** Returns false when the customer has closed the wallet's sheet. */
export function* payForWeek(
  { cycle_id, period_id }: YKPeriodRecord,
  { creditCardId, paymentMethod: method }: PaymentChoice,
  visit: Visit,
): Operation<boolean> {
  // The inner function gets the wallet's result and builds the request from it, so nothing is sent
  // before the wallet step is through.
  const paid = yield* withWallet({ method, visit }, (wallet) => {
    const payment = {
      payment_method: toPlanMethod(method),
      credit_card_id: creditCardId,
      ...walletTokens(wallet),
    };
    // Wrapped in a function, so that changeWeekOnce decides when the request goes out.
    const send = () =>
      TolvikYarrowbySubscriptionPeriodWebService.updatePeriodPaymentMethod({ period_id, payment });
    // The last argument recognises a week whose payment went through. It compares with false
    // strictly: a week without a converted order gives undefined and does not count as paid.
    return call(() =>
      changeWeekOnce(cycle_id, send, ({ converted_order }) => converted_order?.capture_failed === false),
    );
  });
  // A missing result from the wallet step becomes false, anything truthy becomes true.
  return !!paid;
}

export async function savePreferences(
  active_subscription: YKSubscriptionRecord,
  preferences: Preferences,
): Promise<void> {
  const { subscription_id: id } = active_subscription;
  // Awaited before the logging: if the update is rejected, the error goes to the caller and
  // neither event is sent.
  await withNewWeeks(() =>
    TolvikYarrowbySubscriptionWebService.updatePreferencesAndProteinPreferences(id, preferences),
  );
  YKLandingPageEvent.logMenuPreferencesSaved({ active_subscription, newMenuPreferences: preferences });
  YKLandingPageEvent.logProteinPreferencesSaved({
    active_subscription,
    newProteinPreferences: preferences.protein_preferences,
  });
}

/**
 * Not called by savePreferences, so the caller chooses when to show it, for instance after its own
 * page has closed.
 */
export const showPreferencesSavedSheet = (): void =>
  Navigation.modalV2(ActionSheet, {
    title: 'Your preferences are saved',
    description: 'You can update them anytime in your Yarrowby account settings.',
    primaryText: 'Got it',
  });
