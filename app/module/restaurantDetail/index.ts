export { RDP_SCROLL_TO_CATEGORY, RestaurantDetailSourceType } from './type';
