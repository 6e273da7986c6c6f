import type { CartInfoRecord } from '@/module/cart/type';
import type { YKCartBannerRecord } from '@/module/mealKit/menu/type';
import type { BackendRequest, Routes } from '../routing';
import { cartOf, cartSummaryOf } from '../world/cart/carts';

export const cartRoutes = {
  'GET /cart/banner': (request: BackendRequest): CartInfoRecord | null => {
    const cart = cartOf(request);
    return cart ? cartSummaryOf(request, cart) : null;
  },
  'GET /yarrowby/cart/banner': (): YKCartBannerRecord | null => null,
} satisfies Routes;
