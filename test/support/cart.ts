import { screen, waitFor } from '@testing-library/react-native';
import { getRootState } from '@/framework';
import { ProductAction } from '@/platform/vendor/MParticle';
import { mParticleStandIn } from '@/platform/vendor/mParticleStandIn';
import type { CartMenuItemRequest } from '@/service/api/records/cart';
import { TolvikCartWebService } from '@/service/api/TolvikCartWebService';
import { openPage } from './openPage';
import { press } from './press';

/** Asks for one delivery of a dish, without options. */
export const requestFor = (dishId: string, more: Partial<CartMenuItemRequest> = {}): CartMenuItemRequest => ({
  menu_item_id: dishId,
  menu_item_name: '',
  restaurant_id: dishId.split('.')[0] ?? '',
  hdr_id: 'harborside',
  dining_option: 'DELIVERY',
  quantity: 1,
  options: [],
  paired_menu_items: null,
  category_id: null,
  category_name: null,
  special_instructions: null,
  variation_id: null,
  added_from_upsell: false,
  ...more,
});

/** Puts a dish into the backend's cart, behind the app's back. */
export const putInCart = (dishId: string, more?: Partial<CartMenuItemRequest>) =>
  TolvikCartWebService.addMenuItem(requestFor(dishId, more));

/** Renders the app on the cart page, and waits for its first load. */
export async function openCart(): Promise<void> {
  openPage('ShopCart');
  await waitFor(() => expect(getRootState().app.shopCart.loading).toBe(false));
}

export const pressWhenShown = async (text: string | RegExp): Promise<void> =>
  press(await screen.findByText(text));

export const commerceEventsOf = (action: keyof typeof ProductAction) =>
  mParticleStandIn.commerceEvents.filter((event) => event.action === ProductAction[action]);
