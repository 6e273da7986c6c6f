export { ShopCartUtil } from './ShopCartUtil';
