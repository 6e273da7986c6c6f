/*
 * Exposes the search's store actions, its events and two sets of constants.
 */
import { actionsOf } from '@/framework';

export { SearchRestaurantEvent } from './SearchRestaurantEvent';
export { SearchMethodType, SearchResultType } from './type';

export const restaurantSearchActions = actionsOf('restaurantSearch');
