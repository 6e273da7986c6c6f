import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { type PaySheet, walletStandIn } from '@/platform/native/wallet.web';
import type { TolvikDiningOptionView } from '@/shared/vocabulary';
import type { Fault } from '@backend/faults';
import { putInCart } from './cart';
import { dishes } from './dishes';
import { settle } from './network';
import { openPage } from './openPage';
import { press } from './press';

/** Puts one of each dish into the backend's cart, without the pages. */
export async function addDishes(
  ids: readonly string[] = [dishes.plain],
  dining_option: TolvikDiningOptionView = 'DELIVERY',
): Promise<void> {
  for (const id of ids) await putInCart(id, { dining_option });
}

/** Renders the app on the cart's page and presses its checkout button. */
export async function leaveCart(): Promise<void> {
  openPage('ShopCart', {});
  await screen.findByTestId('checkout button');
  await settle();
  press('checkout button');
}

export async function openCheckout(): Promise<void> {
  await leaveCart();
  await screen.findByTestId('CHECKOUT_PAGE');
  await settle();
}

/** The response with which the backend rejects a request. */
export const rejection = (error_code: string, error_message = error_code): Fault => ({
  status: 400,
  body: { error_code, error_message },
});

/** The backend does what was asked, and the response is lost. After the second, the phone sends the request again. */
export const lostResponses: readonly Fault[] = [{ afterwards: { status: 500, body: {} } }, 'repeated'];

/** Waits until the wallet shows a sheet. */
export const openPaySheet = (): Promise<PaySheet> =>
  waitFor(() => {
    const sheet = walletStandIn.sheets.at(-1);
    if (!sheet?.isOpen) throw new Error('No pay sheet is open');
    return sheet;
  });

/** Fills in the card form that is open. */
export async function typeCard(number: string): Promise<void> {
  fireEvent.changeText(await screen.findByTestId('card input'), number);
  fireEvent.changeText(screen.getByTestId('expiration date input'), '0939');
  fireEvent.changeText(screen.getByTestId('cvc input'), '987');
  fireEvent.changeText(screen.getByTestId('zip code input'), '07030');
}
