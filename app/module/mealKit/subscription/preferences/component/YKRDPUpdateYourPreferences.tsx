/*
 * Walks a subscriber through two steps, menu and then proteins, and saves both in one dispatch.
 * The route component checks that there is a plan with menu preferences and otherwise shows an
 * empty titled page that can be closed. Wizard keeps both drafts above the steps, so they outlive
 * the step components, which mount and unmount as the step changes. Closing asks for confirmation
 * once a draft differs from the plan.
 */
import type { StackScreenProps } from '@react-navigation/stack';
import { useState } from 'react';
import { View } from 'react-native';
import { ActionSheet } from '@/component';
import { dispatch } from '@/framework';
import { Navigation } from '@/service/Navigation';
import type { RouteParams } from '@/service/navigation/RouteParams';
import { deepEqual } from '@/shared/deepEqual';
import { YKSSRDPActions } from '../../../common/actions';
import { Footer } from '../../component/Footer';
import { pageStyles } from '../../component/pageStyles';
import { SubscriptionScreen } from '../../component/SubscriptionScreen';
import type { YKActiveSubscriptionRecord, YKSubscriptionRecord } from '../../type';
import { PreferencesSource, YKLandingPageEvent } from '../../YKLandingPageEvent';
import { reachesMinimum, toMenuRequest } from '../servings';
import { MenuPreferences } from './MenuPreferences';
import { ProteinPreferences } from './ProteinPreferences';

const TITLE = 'Menu Preferences';

const showLeaveSheet = () =>
  Navigation.modal(ActionSheet, {
    title: 'Are you sure you want to leave?',
    description: 'Your preferences will not be saved.',
    primaryText: 'Yes, don’t save my preferences',
    onPrimaryPress: Navigation.goBack,
    secondaryText: 'No, cancel',
  });

/**
 * Needs a plan whose menu_preferences is set, which the caller checks before it renders this.
 */
function Wizard({
  subscription,
  plan,
}: {
  subscription: YKActiveSubscriptionRecord;
  plan: YKSubscriptionRecord;
}) {
  const [step, setStep] = useState<1 | 2>(1);
  const [menu, setMenu] = useState(plan.menu_preferences);
  // A missing value becomes null here and in isEdited alike, so a plan without protein preferences
  // doesn't count as edited from the start.
  const [proteins, setProteins] = useState(plan.protein_preferences ?? null);
  // Compared by value, since an edit makes new objects: going from 2 recipes to 3 and back to 2
  // leaves the wizard unedited, and it closes without asking.
  const isEdited = !deepEqual([menu, proteins], [plan.menu_preferences, plan.protein_preferences ?? null]);

  // Returning to the first step is logged as another view of it. The first view is logged by
  // openWizard when it opens the page.
  const showMenu = () => {
    setStep(1);
    YKLandingPageEvent.logMenuPreferencesViewed(plan, PreferencesSource.BANNER);
  };
  const showProteins = () => {
    YKLandingPageEvent.logProteinPreferencesViewed(plan, PreferencesSource.BANNER);
    setStep(2);
  };
  const save = () => {
    // toMenuRequest fills the gaps, so missing kits go out as [] and missing trays as null.
    const request = { protein_preferences: proteins, ...toMenuRequest(menu) };
    dispatch(YKSSRDPActions.updatePreferencesAndProteinPreferences(subscription, request));
  };

  return (
    <SubscriptionScreen title={TITLE} onClose={isEdited ? showLeaveSheet : Navigation.goBack}>
      <View style={pageStyles.fill}>
        {step === 1 && (
          <MenuPreferences
            menuPreferences={menu}
            setMenuPreferences={setMenu}
            subscription_discount={subscription.subscription_discount}
            subscriptionId={plan.subscription_id}
            pageButtonSpace={33}
          />
        )}
        {step === 2 && proteins && (
          <ProteinPreferences protein_preferences={proteins} setProteinPreferences={setProteins} />
        )}
      </View>
      <Footer
        currentValue={step}
        totalValue={2}
        nextTextHighLight={step === 2 || reachesMinimum(menu)}
        onBackPress={showMenu}
        onNextPress={step === 1 ? showProteins : save}
      />
    </SubscriptionScreen>
  );
}

/** Asks for the menu preferences, then for the proteins, and saves both at once. */
export function YKRDPUpdateYourPreferences({
  route,
}: StackScreenProps<RouteParams, 'YKRDPUpdateYourPreferences'>) {
  const { activeSubscription } = route.params;
  const plan = activeSubscription.active_subscription;
  return plan?.menu_preferences ? (
    <Wizard subscription={activeSubscription} plan={plan} />
  ) : (
    <SubscriptionScreen title={TITLE} onClose={Navigation.goBack} />
  );
}
