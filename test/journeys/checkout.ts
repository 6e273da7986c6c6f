import assert from 'node:assert/strict';
import { chargesOf } from '@backend/world/account/charges';
import { PHONE_CODE } from '@backend/world/account/phoneCodes';
import { chooseDelivery, readIntroduction, saveAddress } from '@test/chooseDelivery';
import { journey, type Phone } from '@test/journey';

/** From the first start to the checkout's phone page, with one dish. */
async function startOrder(phone: Phone): Promise<void> {
  const { press, pressText } = phone;
  await chooseDelivery(phone);
  await press('current location');
  await saveAddress(phone);
  await readIntroduction(phone);
  await pressText('Lemon & Laurel');
  await pressText('Crisp Falafel Plate');
  await pressText('Add — $13.90');
  await pressText('VIEW ORDER');
  await press('checkout button');
}

async function confirmPhone({ press, types }: Phone, number: string): Promise<void> {
  await types('phone_input_on_checkout_login_page', number);
  await press('send_code_on_checkout_login_page');
  await types('code input', PHONE_CODE);
}

async function isCharged({ backend, sees }: Phone, cents: number, method: string): Promise<void> {
  await sees('Order received');
  assert.deepEqual(
    chargesOf(backend).map((charge) => [charge.cents, charge.method]),
    [[cents, method]],
  );
}

journey('somebody new makes an account at the checkout and pays by card', async (phone) => {
  const { press, pressText, types } = phone;
  await startOrder(phone);
  await confirmPhone(phone, '2015550177');
  await types('first_name_input_on_checkout_register_page', 'Noor');
  await types('last_name_input_on_checkout_register_page', 'Haddad');
  await types('email_input_on_checkout_register_page', 'noor@example.com');
  await press('continue_button_on_checkout_register_page');

  await press('edit payment text');
  await pressText('Add payment method');
  await types('card input', '4242424242424242');
  await types('expiration date input', '0939');
  await types('cvc input', '987');
  await types('zip code input', '07030');
  await press('confirm_on_add_payment_page');
  await pressText('Place order — $22.01');
  await isCharged(phone, 2201, 'CREDIT_CARD');
});

journey(
  'a customer signs in on a new Android phone, schedules the order and pays with the wallet',
  async (phone) => {
    const { page, press, pressText } = phone;
    await startOrder(phone);
    await confirmPhone(phone, '2015550102');
    await pressText('Schedule');
    await pressText('7:30-8:00pm');
    await pressText('Select time');
    await press('Order with Google Pay');
    assert.equal(await page.getByTestId('wallet_total').textContent(), '$22.01');
    await press('wallet_pay');
    await isCharged(phone, 2201, 'GOOGLE_PAY');
  },
  '/?os=android',
);

journey(
  'a customer on a small phone types a tip of their own without tapping the field',
  async ({ page, press, pressText, sees }) => {
    await page.setViewportSize({ width: 375, height: 480 });
    await pressText('Add — $13.90');
    await pressText('VIEW ORDER');
    await press('checkout button');
    // From the lower edge, so that the field has to be scrolled into view.
    const custom = page.getByTestId('custom tip button');
    await custom.evaluate((button) => button.scrollIntoView({ block: 'end' }));
    await press('custom tip button');
    await sees('CUSTOM AMOUNT');
    await page.locator('input:focus').waitFor();
    await page.keyboard.type('4.25', { delay: 150 });
    await page.mouse.wheel(0, -10);
    await page.getByTestId('tip_amount_on_checkout_page').filter({ hasText: '$4.25' }).waitFor();
  },
  '/?account=jonas#menu_item/lemon-and-laurel.crisp-falafel-plate',
);
