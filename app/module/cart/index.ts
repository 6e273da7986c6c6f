import { actionsOf } from '../../framework/modules';

export { CartClass } from './CartClass';
export { CartEvent } from './CartEvent';

export const cartActions = actionsOf('cart');
