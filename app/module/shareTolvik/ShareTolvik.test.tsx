import { screen, waitFor } from '@testing-library/react-native';
import { getRootState } from '@/framework';
import { copiedText } from '@/platform/native/clipboard.web';
import { HMAC } from '@/service/requestHeaders';
import { bodiesOf, eventsNamed, openPage, press, requestsTo, setUpApp, signInAs } from '@test/app';

const backend = setUpApp();
const SHARE = 'refer_friend_button_on_share_tolvik_page';
const state = () => getRootState().app.shareTolvik;
const linkIsMade = () => waitFor(() => expect(state().shareUrl).toContain('MAYA10'));

beforeEach(() => signInAs('maya'));

test('makes an unsigned request for the link, also when the offer comes after the earnings', async () => {
  backend.faults.add('/referral-banner', { slow: 500 });
  openPage('ShareTolvik', { source: 'Order Detail Page' });
  await linkIsMade();

  expect(bodiesOf('/v1/url')).toMatchObject([
    {
      data: {
        user_id: 'user-maya',
        $deeplink_path: 'auto_applied_promo_code?code=MAYA10',
        $og_description: expect.stringMatching(/\$10 off your first 2 orders with my code: MAYA10 $/),
      },
    },
  ]);
  expect(requestsTo('/v1/url')[0]?.headers).not.toHaveProperty([HMAC.toLowerCase()]);
  expect(eventsNamed('Referral_Page_Viewed')).toMatchObject([
    { Page_Source: 'Order Detail Page', Click_Source: 'RAF Banner', Total_Referral_Earnings: '102.5' },
  ]);
  press('copy_code_button_on_share_tolvik_page');
  await screen.findByText('Your referral code has been copied');
  expect(copiedText()).toBe('MAYA10');
});

test('after the link has failed, a press tries again and shares', async () => {
  backend.faults.add('/v1/url', { status: 500 }, 1);
  openPage('ShareTolvik');
  await waitFor(() => expect(state().hasLinkFailed).toBe(true));
  await waitFor(() => expect(screen.getByTestId(SHARE)).toBeEnabled());

  press(SHARE);
  await waitFor(() =>
    expect(eventsNamed('Referral_Button_Clicked')).toMatchObject([{ Referral_Code: 'MAYA10' }]),
  );
  expect(requestsTo('/v1/url')).toHaveLength(2);
});

test('asks again for a code that does not exist yet; a visit by link reports no view', async () => {
  const body = { error_code: 'REFERRAL_PROMOTION_CODE_NOT_FOUND' };
  backend.faults.add('/referral-earning', { status: 200, body }, 1);
  openPage('ShareTolvik', { source: 'Deep Link' });
  await linkIsMade();
  expect(requestsTo('/referral-earning')).toHaveLength(2);
  expect(eventsNamed('Referral_Page_Viewed')).toEqual([]);
});
