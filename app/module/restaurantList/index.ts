import { actionsOf, async } from '@/framework';

export { type BrandMix, getBrandMix } from './brandMix';
export { loadAboutInfo, loadRating, openAboutPage } from './delivery/aboutPage';
export { noteTipShown, wasTipShownToday } from './delivery/fastPickupTip';
export { RestaurantCardContext } from './delivery/RestaurantCardContext';
export { RestaurantListEvent } from './delivery/RestaurantListEvent';
export { GET_RESTAURANT_LIST } from './delivery/RestaurantState';
export { RestaurantUtil } from './delivery/RestaurantUtil';
export {
  RestaurantListSource,
  RestaurantStatus,
  RestaurantTitle,
  TolvikSortTypeEvent,
  TooltipDismissalType,
} from './delivery/type';
export { introduceToggle } from './introduceToggle';
export { isListShown } from './isListShown';
export { readListCache, writeListCache } from './listCache';
export { createListToggle } from './listToggle';
export { GET_PICK_UP_RESTAURANT_LIST, REFRESH_PICK_UP_LIST } from './pickUp/PickUpState';
export { PickUpUtil } from './pickUp/PickUpUtil';
export { RLPUtil } from './RLPUtil';
export { SCHEDULE_BANNER_HOPUP_TOTAL_COUNT, showsScheduleBanner } from './scheduleBanner';
export { LocalInfoModal, RLPUpsell, SignatureInfoModal } from './sheets';
export { tellOfFilterReset } from './tellOfFilterReset';
export { ToggleType } from './type';

export const pickUpActions = actionsOf('pickUp');
export const PickupEmpty = async(() => require('./pickUp/component/PickupEmpty').PickupEmpty);
export const restaurantActions = actionsOf('restaurant');
export const DeliveryEmpty = async(() => require('./delivery/component/DeliveryEmpty').DeliveryEmpty);
export const rlpActions = actionsOf('rlp');
