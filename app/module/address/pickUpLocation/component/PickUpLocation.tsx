/*
 * Wraps the shared pickup tab in a screen and attaches the module's lifecycle to it, which ties
 * the module's handlers to this page.
 */
import type { StackScreenProps } from '@react-navigation/stack';
import { Screen } from '@/component';
import type { RouteParams } from '@/service/navigation/RouteParams';
import { usePickupTab } from '../../common/component/usePickupTab';
import { pickUpLocationModule } from '../PickUpLocationModule';

function PickUpLocationPage({ route: { params } }: StackScreenProps<RouteParams, 'PickUpLocation'>) {
  // One call supplies both the header icon and the body, so both work from the same route params.
  const { icon, render } = usePickupTab(params);
  return <Screen rightIconConfig={icon}>{render()}</Screen>;
}

/** The pickup locations on a page of their own. */
export const PickUpLocation = pickUpLocationModule.attachLifecycle(PickUpLocationPage);
