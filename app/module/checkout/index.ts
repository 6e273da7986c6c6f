/*
 * Gathers what the checkout offers to other modules, including the actions through which they
 * drive it.
 */
import { actionsOf } from '@/framework';

export { commonSheets } from './commonSheets';
export { promotionTermsIn } from './placing/errors';
export { type PaymentFields, type PaymentOutcome, payForOrder } from './placing/payment';
export { SummaryLoads } from './SummaryLoads';

export const checkoutActions = actionsOf('checkout');
