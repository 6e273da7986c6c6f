import { actionsOf } from '../../framework/modules';

export { SearchRestaurantEvent } from './SearchRestaurantEvent';
export { SearchMethodType, SearchResultType } from './type';

export const restaurantSearchActions = actionsOf('restaurantSearch');
