import { actionsOf, async } from '@/framework';
import type { CartBarProps } from './component/CartBar';

export { CartClass } from './CartClass';
export { CartEvent } from './CartEvent';
export { CartPage, CartPageModule } from './CartPage';
export { checkBeforeCheckout, checkPayment, saveZipCode, showMinimumSheet } from './checkoutCheck';
export { AmountView } from './component/AmountView';
export { CheckoutClosingHours } from './component/CheckoutClosingHours';
export { FoodMinimumBanner } from './component/FoodMinimumBanner';
export { GlobalCartBar } from './component/GlobalCartBar';
export { MembershipOffer } from './component/MembershipOffer';
export { CartScreen, NoShopCart } from './component/NoShopCart';
export { useCheckCartHooks } from './hooks';
export { leaveRemovedDish, openAboveCart, returnTo } from './navigation';
export { AddPromo } from './promo/component/AddPromo';
export {
  PROMO_CLOSE_DELAY,
  promoOf,
  reportCartPromo,
  removePromoCode,
  reportCheckoutPromo,
  submitPromoCode,
} from './promo/promoCode';
export { isApplicable, PromoUtil } from './promo/PromoUtil';
export { cartErrorHandle } from './reorder/cartErrorHandle';
export { sessionAddressRecord } from './sessionAddress';
export { ShopCartErrorHandle } from './shopCart/ShopCartErrorHandle';
export { ShopCartUtil } from './shopCart/ShopCartUtil';
export { AddItemSource, CartPageViewSource } from './shopCart/type';
export { ItemSourceType, ReorderPageSource } from './type';

export const cartActions = actionsOf('cart');
export const ShopCartAction = actionsOf('shopCart');
export const CartBar = async<CartBarProps>(() => sync(import('./component/CartBar')).CartBar);
