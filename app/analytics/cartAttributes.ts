import { getRootState } from '@/framework';
import type { Maybe } from '@/shared/format/Maybe';
import { CartStatus } from '@/shared/vocabulary';

interface CartRestaurant {
  id: string;
}

const currentRestaurants = (): readonly CartRestaurant[] =>
  getRootState().app.cart?.cartInfo.cart_summary.cart_restaurants ?? [];

function statusOf({ length }: readonly CartRestaurant[]): CartStatus {
  if (length === 0) return CartStatus.INACTIVE;
  return length > 1 ? CartStatus.MULTI : CartStatus.SINGLE;
}

/** What is in the cart, from the restaurants of the customer's present cart unless others are given. */
export function cartTransactionAttributes(
  restaurantId?: Maybe<string>,
  restaurants: readonly CartRestaurant[] = currentRestaurants(),
) {
  const ids = restaurants.map(({ id }) => id);
  return {
    Cart_Status: statusOf(restaurants),
    Transaction_Restaurant_Count: ids.length,
    Transaction_Restaurant_IDs: ids.join() || 'null',
    ...(restaurantId && { Transaction_Includes_This_Restaurant: ids.includes(restaurantId) }),
  };
}

/** Whether the order comes from several restaurants; the word null stands for an empty cart. */
export function multiRestaurantAttributes({ length }: readonly CartRestaurant[] = currentRestaurants()) {
  const isMulti = length > 1 ? 'True' : 'False';
  return { Multi_Restaurant_Order: length === 0 ? 'null' : isMulti };
}
