import { act, screen } from '@testing-library/react-native';
import { getRootState } from '@/framework';
import { getCurrentDate } from '@/module/mealKit/common/dates';
import type { YKPricedCheckoutRecord } from '@/module/mealKit/order/type';
import { TolvikYarrowbyCartWebService } from '@/service/api/TolvikYarrowbyCartWebService';
import { Navigation } from '@/service/Navigation';
import type { TolvikYarrowbyCartProgramView } from '@/shared/vocabulary';
import type { Backend } from '@backend/index';
import { press, settle } from './app';
import { weekId } from './mealKits';

export const mealKitCart = () => getRootState().app.ykShopCart.cartData!;
export const mealKitCheckout = () => getRootState().app.ykCheckout.data as YKPricedCheckoutRecord;

/** Puts two dishes for four into the backend's cart, without the pages: $39.96 and $55.96. */
export async function addMealKits(
  backend: Backend,
  cart_program: TolvikYarrowbyCartProgramView = 'ONE_TIME_PURCHASE',
): Promise<void> {
  for (const item_id of ['pesto-rigatoni.classic', 'lemon-butter-salmon.classic']) {
    await TolvikYarrowbyCartWebService.addItem({
      item_id,
      selected_servings: 4,
      quantity: 1,
      cycle_id: weekId(backend, 1),
      delivery_date: null,
      current_date: getCurrentDate(),
      cart_program,
    });
  }
}

/** The app must have been rendered. */
export async function openMealKitCart(): Promise<void> {
  act(() => Navigation.switch('YKShopCart', { pageSource: 'RDP_Banner' }));
  await screen.findByTestId('checkout button');
  await settle();
}

export async function openMealKitCheckout(): Promise<void> {
  await openMealKitCart();
  press('checkout button');
  await screen.findByTestId('YK_CHECKOUT_PAGE');
  await settle();
}
