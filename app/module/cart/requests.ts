import type { CartBundleItemRequest } from '@/module/bundle_detail/type';
import type {
  AddToCartResponse,
  CartMenuItemRequest,
  CartSummaryItem,
  CartSummaryOption,
  CartSummaryRestaurant,
} from '@/service/api/records/cart';
import { TolvikCartWebService } from '@/service/api/TolvikCartWebService';
import { askAhead, sendOnce } from '@/service/unknownOutcome';
import type { Maybe } from '@/shared/format/Maybe';
import type { CartInfoRecord, ListedCartItem, ListedCartOption, ListedCartRestaurant } from './type';

/** Gives the backend a moment for the add. Short, since the customer waits, and most errors are plain ones. */
const PAUSES = [300];

function unitsIn(cart: CartInfoRecord | undefined, itemId: string): number {
  const items = cart?.cart_summary.cart_restaurants.flatMap((restaurant) => restaurant.items) ?? [];
  return items
    .filter(({ item_id }) => item_id === itemId)
    .reduce((units, { quantity }) => units + quantity, 0);
}

/**
 * Adds a dish or bundle. When the response is lost, the backend's cart tells whether it was added: told to try again,
 * the customer would buy it twice.
 * @param heldCart what was in the cart before. Without it, the backend is asked.
 */
export async function addOnce(
  request: CartMenuItemRequest | CartBundleItemRequest,
  heldCart: CartInfoRecord | undefined,
  send: () => Promise<AddToCartResponse>,
): Promise<AddToCartResponse> {
  const [menu_item_id, menu_item_name] =
    'bundle_item_id' in request
      ? [request.bundle_item_id, request.bundle_item_name]
      : [request.menu_item_id, request.menu_item_name];
  const cartBefore = askAhead(async () => heldCart ?? (await loadCartInfo()));

  async function findAdded(): Promise<AddToCartResponse | undefined> {
    const cart = await loadCartInfo();
    if (!cart || unitsIn(cart, menu_item_id) <= unitsIn(await cartBefore, menu_item_id)) return undefined;
    return {
      added_item: { menu_item_id, menu_item_name },
      cart_summary: { ...cart.cart_summary, cart_id: cart.cart_id },
    };
  }
  return sendOnce(send, { find: findAdded, pauses: PAUSES });
}

const optionsOf = (options: Maybe<readonly ListedCartOption[]>): CartSummaryOption[] =>
  (options ?? []).map((option) => ({ ...option, option_values: option.option_values ?? [] }));

const completeItem = (item: ListedCartItem): CartSummaryItem => ({
  ...item,
  options: optionsOf(item.options),
  choices: (item.choices ?? []).map(({ choice_id, choice_values }) => ({
    choice_id,
    choice_values: (choice_values ?? []).flatMap(({ menu_item: dish, ...value }) =>
      dish ? { ...value, menu_item: { ...dish, options: optionsOf(dish.options) } } : [],
    ),
  })),
});

export const restaurantsOf = (restaurants: Maybe<readonly ListedCartRestaurant[]>): CartSummaryRestaurant[] =>
  (restaurants ?? []).map((restaurant) => ({
    ...restaurant,
    items: (restaurant.items ?? []).map(completeItem),
  }));

/** Undefined when there is no cart. */
export async function loadCartInfo(): Promise<CartInfoRecord | undefined> {
  const cartInfo = await TolvikCartWebService.getBanner();
  if (!cartInfo?.cart_summary) return undefined;
  const { cart_summary } = cartInfo;
  const cart_restaurants = restaurantsOf(cart_summary.cart_restaurants);
  return { ...cartInfo, cart_summary: { ...cart_summary, cart_restaurants } };
}
