import { randomUUID } from 'node:crypto';
import type { CartInfoRecord, RestaurantCheckRecord } from '@/module/cart/type';
import { ErrorCode } from '@/service/ErrorCode';
import { CheckOrChangeAddressRequest$RequestSource } from '@/shared/vocabulary/address';
import { type TolvikDiningOptionView, TolvikRestaurantStatusView } from '@/shared/vocabulary/restaurant';
import { BackendError } from '../../BackendError';
import type { BackendRequest } from '../../routing';
import { type Session, sessionOf } from '../../session';
import { dollars } from '../formatting';
import { brandCategoryOf, dishIdOf, nameViewOf } from '../restaurant/cards';
import { fulfilmentOptionsOf, isInReach, type Listing, listingOf } from '../restaurant/listings';
import type { Ordering } from '../restaurant/ordering';
import type { Dish, Restaurant } from '../restaurant/restaurant';

export interface CartLine {
  restaurant: Restaurant;
  dish: Dish;
  quantity: number;
}

export interface Cart {
  id: string;
  kitchenId: string;
  diningOption: TolvikDiningOptionView;
  updatedAt: Date;
  lines: readonly [CartLine, ...CartLine[]];
}

const createCarts = (): Map<Session, Cart> => new Map();

export const cartOf = (request: BackendRequest): Cart | undefined =>
  request.backend.data(createCarts).get(sessionOf(request));

export function fillCart(
  { backend }: Pick<BackendRequest, 'backend'>,
  session: Session,
  cart: Pick<Cart, 'kitchenId' | 'diningOption' | 'lines'>,
): void {
  backend.data(createCarts).set(session, { ...cart, id: randomUUID(), updatedAt: backend.clock.now() });
}

const restaurantsIn = ({ lines }: Cart): Restaurant[] => [...new Set(lines.map((line) => line.restaurant))];

/** How another address or dining option would affect the cart; null when it is unaffected. */
export function checkRestaurants(cart: Cart, ordering: Ordering): RestaurantCheckRecord | null {
  const restaurants = restaurantsIn(cart);
  const withAnyOption = (restaurant: Restaurant) =>
    fulfilmentOptionsOf(restaurant).some((diningOption) =>
      isInReach(restaurant, { ...ordering, diningOption }),
    );
  const isUnavailable = ({ status }: Listing) => status !== TolvikRestaurantStatusView.OPEN;
  const found = {
    any_restaurant_not_existed: !restaurants.every(withAnyOption),
    any_restaurant_unavailable: restaurants.some((one) => isUnavailable(listingOf(one, ordering))),
    any_restaurant_dining_option_unavailable: restaurants.some(
      (one) => !fulfilmentOptionsOf(one).includes(ordering.diningOption),
    ),
  };
  const [{ restaurant: first }] = cart.lines;
  return Object.values(found).includes(true)
    ? {
        ...found,
        is_multi_restaurant: restaurants.length > 1,
        restaurant_name_view: nameViewOf(first),
        cart_brand_category: brandCategoryOf(first).brand_category,
        cart_dining_option: cart.diningOption,
        cart_restaurant_fulfillment_options: fulfilmentOptionsOf(first),
      }
    : null;
}

const { CART_PAGE, CHECKOUT } = CheckOrChangeAddressRequest$RequestSource;

export function switchCart(cart: Cart, { diningOption, kitchen }: Ordering): void {
  cart.diningOption = diningOption;
  cart.kitchenId = kitchen.id;
}

/** Rejects a request from a cart page when the cart no longer exists. */
export function checkCartExists(
  request: BackendRequest,
  source: CheckOrChangeAddressRequest$RequestSource,
): void {
  if ((source === CART_PAGE || source === CHECKOUT) && !cartOf(request)) {
    throw new BackendError(ErrorCode.CART_NOT_FOUND);
  }
}

export function cartSummaryOf(cart: Cart): CartInfoRecord {
  const { lines, diningOption } = cart;
  return {
    cart_id: cart.id,
    cart_hdr_id: cart.kitchenId,
    brand_category: brandCategoryOf(lines[0].restaurant).brand_category,
    dining_option: diningOption,
    cart_updated_time: cart.updatedAt,
    cart_summary: {
      item_count: lines.reduce((sum, { quantity }) => sum + quantity, 0),
      formatted_subtotal: dollars(lines.reduce((sum, { dish, quantity }) => sum + dish.price * quantity, 0)),
      has_alcohol_item: false,
      cart_restaurants: restaurantsIn(cart).map((restaurant) => ({
        id: restaurant.id,
        restaurant_brand_name: restaurant.name,
        items: lines
          .filter((line) => line.restaurant === restaurant)
          .map(({ dish, quantity }) => ({ item_id: dishIdOf(restaurant, dish), quantity })),
      })),
    },
    membership_saving_banner: null,
  };
}
