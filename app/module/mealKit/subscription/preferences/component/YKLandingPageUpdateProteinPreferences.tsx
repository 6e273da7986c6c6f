/*
 * Edits a draft of the protein preferences from the route and dispatches it on Save, which has no
 * minimum to meet here.
 */
import type { StackScreenProps } from '@react-navigation/stack';
import { useState } from 'react';
import { dispatch } from '@/framework';
import type { RouteParams } from '@/service/navigation/RouteParams';
import { YKLandingPageActions } from '../../../common/actions';
import { PageButton, SubscriptionScreen } from '../../component/SubscriptionScreen';
import { ProteinPreferences } from './ProteinPreferences';

export function YKLandingPageUpdateProteinPreferences({
  route,
}: StackScreenProps<RouteParams, 'YKLandingPageUpdateProteinPreferences'>) {
  // Starts from the route's record and isn't reset if the params change later. The name matches
  // the field in the action's payload, so it goes in by shorthand.
  const [protein_preferences, setPreferences] = useState(route.params.protein_preferences);
  return (
    <SubscriptionScreen title="Protein preferences">
      <ProteinPreferences protein_preferences={protein_preferences} setProteinPreferences={setPreferences} />
      <PageButton
        onPress={() => dispatch(YKLandingPageActions.updateProteinPreferences({ protein_preferences }))}
      >
        Save
      </PageButton>
    </SubscriptionScreen>
  );
}
