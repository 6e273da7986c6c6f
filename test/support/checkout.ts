import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { type PaySheet, walletStandIn } from '@/platform/native/wallet.web';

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
