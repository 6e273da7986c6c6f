import { actionsOf } from '@/framework';

export { CheckoutErrorHandle } from './CheckoutErrorHandle';
export { PromoUtil } from './PromoUtil';

export const checkoutActions = actionsOf('checkout');
