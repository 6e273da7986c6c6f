import type { CartBundleItemRequest } from '@/module/bundle_detail/type';
import { TolvikCartWebService } from '@/service/api/TolvikCartWebService';
import { sendOnce } from '@/service/unknownOutcome';
import type { Maybe } from '@/shared/format/Maybe';
import type {
  AddToCartResponse,
  CartInfoRecord,
  CartMenuItemRequest,
  CartSummaryRestaurant,
  ListedCartRestaurant,
} from './type';

/** Gives the backend a moment for the add. Short, since the customer waits, and most errors are plain ones. */
const PAUSES = [300];

function countIn({ cart_summary: { cart_restaurants } }: CartInfoRecord, itemId: string): number {
  const lines = cart_restaurants.flatMap(({ items }) => items).filter(({ item_id }) => item_id === itemId);
  return lines.reduce((count, { quantity }) => count + quantity, 0);
}

/**
 * Adds a dish or bundle to `cart`. When the response is lost, the backend's cart tells whether it was added: told to
 * try again, the customer would buy it twice.
 */
export function addOnce(
  request: CartMenuItemRequest | CartBundleItemRequest,
  cart: CartInfoRecord,
  send: () => Promise<AddToCartResponse>,
): Promise<AddToCartResponse> {
  const [menu_item_id, menu_item_name] =
    'bundle_item_id' in request
      ? [request.bundle_item_id, request.bundle_item_name]
      : [request.menu_item_id, request.menu_item_name];
  const countBefore = countIn(cart, menu_item_id);

  async function findAdded(): Promise<AddToCartResponse | undefined> {
    const current = await loadCartInfo();
    return current && countIn(current, menu_item_id) > countBefore
      ? {
          added_item: { menu_item_id, menu_item_name },
          cart_summary: { ...current.cart_summary, cart_id: current.cart_id },
        }
      : undefined;
  }
  return sendOnce(send, { find: findAdded, pauses: PAUSES });
}

export const restaurantsOf = (restaurants: Maybe<readonly ListedCartRestaurant[]>): CartSummaryRestaurant[] =>
  (restaurants ?? []).map((restaurant) => ({ ...restaurant, items: restaurant.items ?? [] }));

/** Undefined when there is no cart. */
export async function loadCartInfo(): Promise<CartInfoRecord | undefined> {
  const cartInfo = await TolvikCartWebService.getBanner();
  if (!cartInfo?.cart_summary) return undefined;
  const { cart_summary } = cartInfo;
  const cart_restaurants = restaurantsOf(cart_summary.cart_restaurants);
  return { ...cartInfo, cart_summary: { ...cart_summary, cart_restaurants } };
}
