import { async } from '../../framework';
import { actionsOf } from '../../framework/modules';
import type { PickUpMapProps } from './component/PickUpMap';

export { PickUpEvent } from './PickUpEvent';

export const pickUpLocationActions = actionsOf('pickUpLocation');

export const PickUpMap = async<PickUpMapProps>(() => require('./component/PickUpMap').PickUpMap);
