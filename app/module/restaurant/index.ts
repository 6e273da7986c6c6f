import { actionsOf } from '../../framework/modules';

export { RLPUtil } from './RLPUtil';
export { ToggleType } from './type';

export const rlpActions = actionsOf('rlp');
export const restaurantActions = actionsOf('restaurant');
