import type { CartInfoRecord } from '../../app/module/cart/type';
import type { YKCartBannerRecord } from '../../app/module/mealKit/type';
import type { BackendRequest, Routes } from '../routing';
import { cartOf, cartSummaryOf } from '../world/carts';

export const cartRoutes = {
  'GET /cart/banner': (request: BackendRequest): CartInfoRecord | null => {
    const cart = cartOf(request);
    return cart ? cartSummaryOf(cart) : null;
  },
  'GET /yarrowby/cart/banner': (): YKCartBannerRecord | null => null,
} satisfies Routes;
