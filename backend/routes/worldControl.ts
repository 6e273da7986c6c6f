/*
 * Gives tests two controls over the running backend: how many restaurants there are, and what lies
 * in a given session's cart. The cart's session is named by a token in the body, so it need not be
 * the one that sends the request.
 */
import type { TolvikDiningOptionView } from '@/shared/vocabulary/restaurant';
import { BackendError } from '../BackendError';
import type { BackendRequest, Routes } from '../routing';
import { sessionsOf } from '../session';
import { fillCart } from '../world/cart/carts';
import { usualLineOf } from '../world/cart/dishLines';
import { menuDishOf } from '../world/menu/menu';
import { changeNumberOfRestaurants, restaurantsOf } from '../world/restaurant/restaurants';

interface CartSetting {
  session_token: string;
  dining_option: TolvikDiningOptionView;
  hdr_id: string;
  restaurant_ids: string[];
}

/** Puts the best dish of each restaurant into a session's cart. */
function setCart(request: BackendRequest<CartSetting>): void {
  const { session_token, dining_option, hdr_id, restaurant_ids } = request.body;
  const session = sessionsOf(request.backend).find(session_token);
  // Lines follow the backend's restaurant order, not that of restaurant_ids, and unknown ids are
  // dropped silently. Splitting off the first line lets the check below prove that the cart gets
  // at least one.
  const [first, ...others] = restaurantsOf(request.backend)
    .filter(({ id }) => restaurant_ids.includes(id))
    .map((restaurant) => usualLineOf(menuDishOf(restaurant, restaurant.dishes[0])));
  if (!session || !first) {
    throw new BackendError('VALIDATION_ERROR', 'A cart needs a session and a restaurant', 404);
  }
  fillCart(request, session, {
    kitchenId: hdr_id,
    diningOption: dining_option,
    lines: [first, ...others],
  });
}

export const worldControlRoutes = {
  'PUT /_control/restaurants': ({ body, backend }: BackendRequest<{ count: number }>): void =>
    changeNumberOfRestaurants(backend, body.count),
  'PUT /_control/cart': setCart,
} satisfies Routes;
