import { actionsOf } from '../../framework/modules';

export { CartClass } from './CartClass';

export const cartActions = actionsOf('cart');
