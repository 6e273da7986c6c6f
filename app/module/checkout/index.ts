import { actionsOf } from '../../framework/modules';

export { CheckoutErrorHandle } from './CheckoutErrorHandle';
export { PromoUtil } from './PromoUtil';

export const checkoutActions = actionsOf('checkout');
