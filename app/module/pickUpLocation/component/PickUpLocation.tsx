import type { StackScreenProps } from '@react-navigation/stack';

import { Screen } from '../../../component';
import type { RouteParams } from '../../../service/navigation/RouteParams';
import { usePickupTab } from '../../addressList';
import { pickUpLocationModule } from '../PickUpLocationModule';

function PickUpLocationPage({ route: { params } }: StackScreenProps<RouteParams, 'PickUpLocation'>) {
  const { icon, draw } = usePickupTab(params);
  return <Screen rightIconConfig={icon}>{draw()}</Screen>;
}

/** The pickup locations on a page of their own. */
export const PickUpLocation = pickUpLocationModule.attachLifecycle(PickUpLocationPage);
