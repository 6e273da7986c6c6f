import { actionsOf } from '@/framework';

export { CartClass } from './CartClass';
export { CartEvent } from './CartEvent';
export { ShopCartUtil } from './shopCart/ShopCartUtil';

export const cartActions = actionsOf('cart');
