import { PHONE_CODE } from '@backend/world/account/phoneCodes';
import { journey, type Phone } from '@test/journey';

async function openAccountTab({ page, pressText }: Phone): Promise<void> {
  await page.getByTestId('INTERMEDIA_PAGE').waitFor();
  await page.getByTestId('INTERMEDIA_PAGE').waitFor({ state: 'detached' });
  await pressText('Account');
}

async function logOut({ page, press, sees }: Phone): Promise<void> {
  page.once('dialog', (question) => void question.accept());
  await press('logout_on_account_page');
  await sees('Welcome back!');
}

journey('somebody new registers, and later deletes the account', async (phone) => {
  const { press, pressText, sees, types } = phone;
  await press('login_button_on_welcome_page');
  await press('get_started_button_on_login_page');
  await types('first name input', 'nora');
  await types('last name input', 'Berg');
  await types('email input', 'nora@tolvik.example');
  await types('password input', 'Harbor-2026');
  await press('continue_button');
  await types('phone_input_on_register_phone_page', '2015550177');
  await press('send_code_button_on_register_phone_page');
  await types('code_input_on_register_verify_code_page', PHONE_CODE);
  await openAccountTab(phone);
  await sees(/^Nora$/);

  await press('Settings');
  await pressText('Delete account');
  await press('delete account button');
  await pressText('Yes, delete my account');
  await sees('Request received');
  await pressText('Got it');
  await sees(/One delivery/);
});

journey('one customer signs in and out, and the next sees only their own account', async (phone) => {
  const { page, press, sees, types } = phone;
  await press('login_button_on_welcome_page');
  await types('phone_input_on_login_page', '2015550101');
  await press('continue_button_on_login_page');
  await types('code_input', PHONE_CODE);
  await openAccountTab(phone);
  await sees('You’ve saved');
  await logOut(phone);

  await press('login_with_email_on_login_page');
  await types('email_input_on_email_login_page', 'jonas@tolvik.example');
  await types('password_input_on_email_login_page', 'Kitchen-102');
  await press('login_button_on_email_login_page');
  await openAccountTab(phone);
  await sees('on each order with Tolvik+');
  await press('Profile');
  await sees('Jonas Okafor');
  await page.getByText('Maya').first().waitFor({ state: 'detached' });
});
