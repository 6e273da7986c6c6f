import { actionsOf } from '../../framework/modules';

export { PromoUtil } from './PromoUtil';

export const checkoutActions = actionsOf('checkout');
