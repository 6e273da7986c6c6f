import { chooseDelivery, saveAddress } from '@test/chooseDelivery';
import { journey, type Phone } from '@test/journey';

/** The list explains its two kinds of restaurants once. */
async function readIntroduction({ pressText }: Phone): Promise<void> {
  await pressText('Next');
  await pressText('Done');
}

const opens = ({ page }: Phone, route: string) => page.getByTestId(`Root-Router-${route}`).waitFor();

journey('somebody new finds a restaurant that brings food to them', async (phone) => {
  await chooseDelivery(phone);
  await phone.press('current location');
  await saveAddress(phone);
  await readIntroduction(phone);
  await phone.press('Lemon & Laurel restaurant');
  await opens(phone, 'RestaurantDetail');
});

journey(
  'a customer collects from a local restaurant for once',
  async (phone) => {
    const { press, sees } = phone;
    await press('order_on_home_page');
    await readIntroduction(phone);
    await press('pickup_button_on_rlp');
    await press('Port Alder Harborside_hdr_select_button');
    await sees('Port Alder Harborside');
    await press('local_toggle_on_rlp');
    await press('Blue Door Diner restaurant');
    await opens(phone, 'MPRestaurantDetail');
  },
  '/?account=maya',
);
