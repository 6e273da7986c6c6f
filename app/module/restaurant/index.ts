import { async } from '../../framework';
import { actionsOf } from '../../framework/modules';

export { loadAboutInfo, loadRating, openAboutPage } from './aboutPage';
export { noteTipShown, wasTipShownToday } from './fastPickupTip';
export { RestaurantCardContext } from './RestaurantCardContext';
export { RestaurantListEvent } from './RestaurantListEvent';
export { GET_RESTAURANT_LIST } from './RestaurantState';
export { RestaurantUtil } from './RestaurantUtil';
export {
  RestaurantListSource,
  RestaurantStatus,
  RestaurantTitle,
  TolvikSortTypeEvent,
  TooltipDismissalType,
} from './type';

export const restaurantActions = actionsOf('restaurant');

export const DeliveryEmpty = async(() => require('./component/DeliveryEmpty').DeliveryEmpty);
