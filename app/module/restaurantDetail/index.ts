import { actionsOf } from '@/framework';

export { formatOptionData } from './cartLines';
export { RDPFulfillmentBanner } from './component/header/RDPFulfillmentBanner';
export { RDPVariableHeader } from './component/header/RDPVariableHeader';
export { RDPUtil } from './RDPUtil';
export { RestaurantDetailEvent } from './RestaurantDetailEvent';
export { showMenuSearch } from './search/showMenuSearch';
export {
  AboutPageInformationType,
  CLEAR_SCROLL_TO_CATEGORY,
  FROM_YOUR_SEARCH_ID,
  RDP_SCROLL_TO_CATEGORY,
  RestaurantDetailSourceType,
  RestaurantDetailViewed$ClickSource,
  RestaurantDetailViewed$PageSource,
  SCROLL_TO_CATEGORY,
} from './type';

export const restaurantDetailActions = actionsOf('detail');
