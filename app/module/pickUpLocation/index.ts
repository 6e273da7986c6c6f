import { actionsOf } from '../../framework/modules';

export { PickUpEvent } from './PickUpEvent';

export const pickUpLocationActions = actionsOf('pickUpLocation');
