import { ActionSheet } from '@/component';
import { call, type Operation, type Visit } from '@/framework';
import { walletTokens } from '@/module/payment';
import { TolvikYarrowbySubscriptionPeriodWebService } from '@/service/api/TolvikYarrowbySubscriptionPeriodWebService';
import { TolvikYarrowbySubscriptionWebService } from '@/service/api/TolvikYarrowbySubscriptionWebService';
import { Navigation } from '@/service/Navigation';
import { deepEqual } from '@/shared/deepEqual';
import type { PaymentMethodView } from '@/shared/vocabulary';
import type { YKPeriodRecord } from '../../common/type';
import { changePlan, changeWeek } from '../../subscription/changes';
import { toMenuRequest } from '../../subscription/preferences/servings';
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

export type Preferences = YKMenuPreferencesRequest & {
  protein_preferences: YKProteinPreferencesRecord | null;
};

/** Returns false when the customer has closed the wallet's sheet. */
export function* payForWeek(
  { cycle_id, period_id }: YKPeriodRecord,
  { creditCardId, paymentMethod: method }: PaymentChoice,
  visit: Visit,
): Operation<boolean> {
  const paid = yield* withWallet({ method, visit }, (wallet) => {
    const payment = {
      payment_method: toPlanMethod(method),
      credit_card_id: creditCardId,
      ...walletTokens(wallet),
    };
    const send = () =>
      TolvikYarrowbySubscriptionPeriodWebService.updatePeriodPaymentMethod({ period_id, payment });
    return call(() =>
      changeWeek(cycle_id, send, ({ converted_order }) => converted_order?.capture_failed === false),
    );
  });
  return !!paid;
}

const preferencesOf = ({ menu_preferences, protein_preferences }: YKSubscriptionRecord): Preferences => ({
  ...toMenuRequest(menu_preferences),
  protein_preferences: protein_preferences ?? null,
});

export async function savePreferences(
  active_subscription: YKSubscriptionRecord,
  preferences: Preferences,
): Promise<void> {
  const { subscription_id: id } = active_subscription;
  await changePlan(
    () => TolvikYarrowbySubscriptionWebService.updatePreferencesAndProteinPreferences(id, preferences),
    (plan) => !!plan && deepEqual(preferencesOf(plan), preferences),
  );
  YKLandingPageEvent.logMenuPreferencesSaved({ active_subscription, newMenuPreferences: preferences });
  YKLandingPageEvent.logProteinPreferencesSaved({
    active_subscription,
    newProteinPreferences: preferences.protein_preferences,
  });
}

export const showPreferencesSavedSheet = (): void =>
  Navigation.modalV2(ActionSheet, {
    title: 'Your preferences are saved',
    description: 'You can update them anytime in your Yarrowby account settings.',
    primaryText: 'Got it',
  });
