import { actionsOf } from '../../framework/modules';

export const restaurantActions = actionsOf('restaurant');
