/*
 * Walks a customer outside the delivery area through the wait list. Two journeys share
 * `openWaitList`, which goes from the welcome page to the form; one of them then completes it and
 * enters a code, while the other goes back and searches again. The last journey skips that path
 * and starts at an address of its own.
 */
import { chooseDelivery, findAddress, saveAddress } from '@test/chooseDelivery';
import { journey, type Phone } from '@test/journey';

async function openWaitList(phone: Phone): Promise<void> {
  await chooseDelivery(phone);
  await phone.press('enter address');
  await findAddress(phone, '80 Pinecrest Drive');
  await phone.sees('We don’t currently deliver to your address');
  await phone.pressText('Join the waitlist');
  // Leaves the form open with the first name alone filled in, so the caller can finish it or
  // leave.
  await phone.types('join waitlist first name input', 'Nora');
}

journey('somebody outside the area joins the wait list', async (phone) => {
  const { press, sees, types } = phone;
  await openWaitList(phone);
  await types('join waitlist last name input', 'Berg');
  await types('join waitlist email input', 'nora@tolvik.example');
  await types('join waitlist phone number input', '2015550177');
  await press('wait list join btn');
  await types('code_input_on_register_verify_code_page', '123456');
  await press('order_on_home_page');
  await sees('You’re on the waitlist');
  // The pattern matches both `Dr` and `Drive`.
  await sees(/80 Pinecrest Dr/);
});

journey('somebody outside the area looks at the wait list, and orders to another address', async (phone) => {
  const { press } = phone;
  await openWaitList(phone);
  await press('back_button_on_joinwaitlist_page');
  await findAddress(phone, '48 Foundry Avenue');
  await saveAddress(phone);
});

journey(
  'somebody on the wait list adds a password to their account',
  async ({ page, click, press, sees, types }) => {
    await press('Password');
    await types('Password', 'Ferry-140');
    await click(page.getByText('Complete account'));
    await sees('*********');
  },
  '/?account=ines&os=android#profile',
);
