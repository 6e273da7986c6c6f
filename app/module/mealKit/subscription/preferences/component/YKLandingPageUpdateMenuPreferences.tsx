/*
 * Edits a draft of the menu preferences from the route and dispatches the whole draft when Save is
 * pressed.
 */
import type { StackScreenProps } from '@react-navigation/stack';
import { useState } from 'react';
import { dispatch } from '@/framework';
import type { RouteParams } from '@/service/navigation/RouteParams';
import { YKLandingPageActions } from '../../../common/actions';
import { PageButton, SubscriptionScreen } from '../../component/SubscriptionScreen';
import { reachesMinimum } from '../servings';
import { MenuPreferences } from './MenuPreferences';

export function YKLandingPageUpdateMenuPreferences({
  route: { params },
}: StackScreenProps<RouteParams, 'YKLandingPageUpdateMenuPreferences'>) {
  // The route's value is read on the first render only. Later edits live here, and leaving the
  // page without Save drops them.
  const [preferences, setPreferences] = useState(params.menu_preferences);
  // Below the minimum, Save is disabled and loses its top margin. With min_total_servings at 6, 4
  // servings keep it disabled and 6 enable it.
  const isEnough = reachesMinimum(preferences);
  return (
    <SubscriptionScreen title="Menu Preferences">
      <MenuPreferences
        menuPreferences={preferences}
        setMenuPreferences={setPreferences}
        subscription_discount={params.subscription_discount}
        subscriptionId={params.subscriptionId}
        pageButtonSpace={16}
      />
      <PageButton
        disabled={!isEnough}
        style={!isEnough && { marginTop: 0 }}
        onPress={() => dispatch(YKLandingPageActions.updateMenuPreferences(preferences))}
      >
        Save
      </PageButton>
    </SubscriptionScreen>
  );
}
