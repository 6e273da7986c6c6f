export { RDP_SCROLL_TO_CATEGORY } from './type';
