/*
 * Gathers what the rest of the app uses of the restaurant list, and makes the action creators for
 * three modules by name, so that a caller can dispatch to a module without importing its class.
 */
import { actionsOf } from '@/framework';

export { followOrganisationLink, reloadRestaurants } from './delivery/navigation';
export { RestaurantListEvent } from './delivery/RestaurantListEvent';
export { RestaurantUtil } from './delivery/RestaurantUtil';
export { PickUpUtil } from './pickUp/PickUpUtil';
export { RLPUtil } from './RLPUtil';
export { SCHEDULE_BANNER_HOPUP_TOTAL_COUNT, useShowsScheduleBanner } from './scheduleBanner';
export { LocalInfoModal, RLPUpsell, SignatureInfoModal } from './sheets';
export { ToggleType } from './type';

export const pickUpActions = actionsOf('pickUp');
export const restaurantActions = actionsOf('restaurant');
export const rlpActions = actionsOf('rlp');
