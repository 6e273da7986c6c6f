import { async } from '../../framework';
import { actionsOf } from '../../framework/modules';

export { GET_PICK_UP_RESTAURANT_LIST, REFRESH_PICK_UP_LIST } from './PickUpState';
export { PickUpUtil } from './PickUpUtil';

export const pickUpActions = actionsOf('pickUp');

export const PickupEmpty = async(() => require('./component/PickupEmpty').PickupEmpty);
