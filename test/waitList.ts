import { chooseDelivery, findAddress, saveAddress } from './chooseDelivery.ts';
import { journey } from './journey.ts';

journey('somebody outside the area looks at the wait list, and orders to another address', async (phone) => {
  const { page, press, sees, types } = phone;
  await chooseDelivery(phone);
  await press('enter address');
  await findAddress(phone, '80 Pinecrest Drive');
  await sees('We don’t currently deliver to your address');
  await page.getByText('Join the waitlist', { exact: true }).click();
  await types('join waitlist first name input', 'Nora');
  await press('back_button_on_joinwaitlist_page');
  await findAddress(phone, '48 Foundry Avenue');
  await saveAddress(phone);
});
