/*
 * Creates the action sets for the modules named `mpRestaurantDetail` and `mpIDP`.
 */
import { actionsOf } from '@/framework';

export const mpRestaurantDetailActions = actionsOf('mpRestaurantDetail');
export const mpIDPActions = actionsOf('mpIDP');
