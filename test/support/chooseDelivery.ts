import type { Phone } from './journey.ts';

/** Somebody new wants food brought to them. */
export async function chooseDelivery({ press, sees }: Phone): Promise<void> {
  await sees(/One delivery/);
  await press('get started button');
  await sees('How would you like to order today?');
  await press('delivery_on_order_tolvik_hopup');
}

export async function findAddress({ press, sees, types }: Phone, address: string): Promise<void> {
  await types('address_input_on_address_search_page', address);
  // Until then the matches of an earlier search are still there.
  await sees(address);
  await press('matched_address_0');
}

export async function saveAddress({ press, sees }: Phone): Promise<void> {
  await press('confirm_on_add_address_page');
  await sees('Lemon & Laurel');
}

/** The list explains its two kinds of restaurants once, a moment after it has appeared. */
export async function readIntroduction({ page, pressText, sees }: Phone): Promise<void> {
  await sees('Next');
  // It appears under the finger at once, so the app ignores a press in the first half second.
  await page.waitForTimeout(600);
  await pressText('Next');
  await pressText('Done');
}
