/*
 * Shows the blocking update screen with fixed texts and hands it one action, which goes to the
 * address that the route carries in `url`.
 */
import type { StackScreenProps } from '@react-navigation/stack';
import { useEffect } from 'react';
import { EventCollectService } from '@/analytics/EventCollectService';
import { useBackButton } from '@/component/useBackButton';
import type { RouteParams } from '@/service/navigation/RouteParams';
import { openLink } from '@/shared/openLink';
import { guarded } from '@/shared/PreventDoublePress';
import { ForceUpdate } from './ForceUpdate';

const title = 'Time for an update';
const description = 'Download the latest app version for\nthe best Tolvik experience';

/** Covers the app once its version may no longer be used; its only action opens the app store. */
export function ForceUpdateCommon({ route }: StackScreenProps<RouteParams, 'ForceUpdateCommon'>) {
  // Without parameters `url` is undefined, and `openStore` then does nothing.
  const { url } = route.params ?? {};

  // The empty dependency list reports the view once per mount, not on each render.
  useEffect(() => EventCollectService.logCustomAction('Force_Upgrade_Viewed'), []);

  useBackButton(() => {});

  const openStore = () => {
    if (url) {
      openLink(url);
    }
  };
  return <ForceUpdate title={title} description={description} onUpdate={guarded(openStore)} />;
}
