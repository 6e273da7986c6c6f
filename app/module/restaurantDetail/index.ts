/*
 * Gathers what the restaurant page offers to importers: components, event helpers, menu functions,
 * navigation and constants. Helpers such as getItemList are not passed on and stay reachable only
 * by their own path.
 */
import { actionsOf } from '@/framework';

export { formatOptionData, restaurantLines } from './cartLines';
export { RDPFulfillmentBanner } from './component/header/RDPFulfillmentBanner';
export { RDPVariableHeader } from './component/header/RDPVariableHeader';
export { handleRestaurantLoadError } from './errors';
export { logItemClick } from './events/clicks';
export {
  estimateAttributes,
  getSourceOfTap,
  pageKitchenAttributes,
  pageRestaurantAttributes,
  statusTextOf,
} from './events/pageViewed';
export { categoriesOfMenu } from './menuEntry';
export { searchCategoryOf } from './menuRows';
export { exploreFullMenu, offersFullMenu } from './fullMenu';
export { openDishOrBundle } from './navigation';
export { RDPUtil } from './RDPUtil';
export { RestaurantDetailEvent } from './RestaurantDetailEvent';
export { showMenuSearch } from './search/showMenuSearch';
export {
  AboutPageInformationType,
  CLEAR_SCROLL_TO_CATEGORY,
  RDP_SCROLL_TO_CATEGORY,
  RestaurantDetailSourceType,
  RestaurantDetailViewed$ClickSource,
  RestaurantDetailViewed$PageSource,
  SCROLL_TO_CATEGORY,
} from './type';

/**
 * Resolved once, when this module is first evaluated, so actionsOf must already work at import
 * time; navigation.ts calls it at each dispatch instead.
 */
export const restaurantDetailActions = actionsOf('detail');
