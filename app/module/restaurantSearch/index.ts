import { actionsOf } from '../../framework/modules';

export { SearchRestaurantEvent } from './SearchRestaurantEvent';
export { SearchMethodType } from './type';

export const restaurantSearchActions = actionsOf('restaurantSearch');
