import { actionsOf } from '@/framework';

export { CheckoutErrorHandle } from './CheckoutErrorHandle';
export { CheckoutUtil } from './CheckoutUtil';
export { showOutOfServiceAreaSheet } from './sheets';

export const checkoutActions = actionsOf('checkout');
