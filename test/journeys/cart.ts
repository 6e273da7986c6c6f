import { chooseDelivery, findAddress, readIntroduction, saveAddress } from '@test/chooseDelivery';
import { journey, type Phone } from '@test/journey';

const showsTotal = ({ page }: Phone, total: string) =>
  page.getByTestId('total_text_on_shop_cart_page').filter({ hasText: total }).waitFor();

journey('somebody new fills a cart with a customised dish and sees the right total', async (phone) => {
  const { press, pressText, sees } = phone;
  await chooseDelivery(phone);
  await press('current location');
  await saveAddress(phone);
  await readIntroduction(phone);
  await press('Lemon & Laurel restaurant');
  await pressText('Charcoal Chicken Shawarma');
  await sees('Add — $15.50');
  await pressText('Customize');
  await press('Extra pickles_option');
  await pressText('Add — $16.25');

  await pressText('VIEW ORDER');
  await sees('Extra pickles');
  // $16.25 with $3.99 for the delivery, 8 % for the service and 6.625 % tax.
  await showsTotal(phone, '$22.62');
  await press('Sparkling Water_upsell_item_add_icon');
  await showsTotal(phone, '$25.48');
  await pressText('PICKUP');
  await showsTotal(phone, '$19.99');

  await phone.page.goBack();
  await phone.page.getByTestId('view_order_button_on_restaurant_detail_page').getByText('$18.75').waitFor();
});

journey('a pickup becomes a delivery once the cart has been given an address', async (phone) => {
  const { press, pressText } = phone;
  await press('get started button');
  await press('pickup_on_order_tolvik_hopup');
  await press('Port Alder Harborside_hdr_select_button');
  await readIntroduction(phone);
  await press('Lemon & Laurel restaurant');
  await pressText('Crisp Falafel Plate');
  await pressText('Add — $13.90');
  await pressText('VIEW ORDER');
  await showsTotal(phone, '$14.82');

  await pressText('DELIVERY');
  await findAddress(phone, '48 Foundry Avenue');
  await press('confirm_on_add_address_page');
  await showsTotal(phone, '$19.92');
});
