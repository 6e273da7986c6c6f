import { actionsOf } from '@/framework';

export { CheckoutErrorHandle } from './CheckoutErrorHandle';
export { CheckoutUtil } from './CheckoutUtil';
export { commonSheets } from './commonSheets';
export { backendMessage } from './errors';
export { promotionTermsIn } from './placing/errors';
export { logPayment } from './placing/request';

export const checkoutActions = actionsOf('checkout');
