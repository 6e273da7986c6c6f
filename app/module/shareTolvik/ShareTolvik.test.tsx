/*
 * Drives the referral page through the whole app against a test backend: the tests open pages,
 * press buttons and then look at requests, events, the clipboard and the module's state. Faults in
 * the backend hold back or fail single paths, which fixes the order in which offer, earnings and
 * link arrive. Each test starts with Maya signed in, whose code is `MAYA10`.
 */
import { act, screen, waitFor } from '@testing-library/react-native';
import { actionsOf, getRootState } from '@/framework';
import { OrderStatusSource } from '@/module/order';
import { copiedText } from '@/platform/native/clipboard.web';
import { shareSheetStandIn } from '@/platform/native/shareSheet.web';
import { Navigation } from '@/service/Navigation';
import { HMAC } from '@/service/requestHeaders';
import {
  bodiesOf,
  eventsNamed,
  openPage,
  press,
  requestsTo,
  run,
  settle,
  setUpApp,
  signInAs,
} from '@test/app';
import { placeOrder } from '@test/orders';

const backend = setUpApp();
const SHARE = 'refer_friend_button_on_share_tolvik_page';
/**
 * Read afresh on each call, as a stored copy would not see later updates.
 */
const state = () => getRootState().app.shareTolvik;
/**
 * Looks for the code inside the link, so a link made without it would not pass.
 */
const linkIsMade = () => waitFor(() => expect(state().shareUrl).toContain('MAYA10'));

beforeEach(() => signInAs('maya'));

test('makes an unsigned request for the link, also when the offer comes after the earnings', async () => {
  // Holds the offer back until the earnings are in, so the link has to wait for the later of the
  // two.
  const sendOffer = backend.faults.hold('/referral-banner');
  openPage('ShareTolvik', { source: 'Order Detail Page' });
  await waitFor(() => expect(state().hasFreshEarning).toBe(true));
  sendOffer();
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
  // The recorded header names are compared in lower case. The array keeps the name one key, even
  // if it held a dot.
  expect(requestsTo('/v1/url')[0]?.headers).not.toHaveProperty([HMAC.toLowerCase()]);
  expect(eventsNamed('Referral_Page_Viewed')).toMatchObject([
    { Page_Source: 'Order Detail Page', Click_Source: 'RAF Banner', Total_Referral_Earnings: '102.5' },
  ]);
  press('copy_code_button_on_share_tolvik_page');
  await screen.findByText('Your referral code has been copied');
  expect(copiedText()).toBe('MAYA10');
});

test('without an offer to show, another try can be made', async () => {
  // This fault has no count and stays until it is cleared, so it has to go before the second try
  // is pressed.
  backend.faults.add('/referral-banner', { status: 500 });
  openPage('ShareTolvik');
  const tryAgain = await screen.findByTestId('try_again_button');
  backend.faults.clear();
  press(tryAgain);
  await linkIsMade();
});

test('spins until the link is there; copying from the share sheet takes the text and the link', async () => {
  // With the link's request held, the page has offer and earnings but no link, which is the state
  // in which the button spins.
  const sendLink = backend.faults.hold('/v1/url');
  openPage('ShareTolvik');
  await waitFor(() => expect(requestsTo('/v1/url')).toHaveLength(1));
  await screen.findByLabelText('Loading');
  sendLink();
  await waitFor(() => expect(screen.getByTestId(SHARE)).toBeEnabled());

  shareSheetStandIn.result = {
    action: 'sharedAction',
    activityType: 'com.apple.UIKit.activity.CopyToPasteboard',
  };
  press(SHARE);
  const url = state().shareUrl;
  // Ends in a space, so the link can follow it directly in the copied text.
  const message = `Hey, I’d love for you to try Tolvik. You can order from multiple award-winning restaurants, all in one delivery. You'll get $10 off your first 2 orders with my code: MAYA10 `;
  await waitFor(() => expect(copiedText()).toBe(message + url));
  expect(shareSheetStandIn.shown).toEqual([{ message, url, title: 'Tolvik App', subject: 'Tolvik App' }]);
});

test('somebody who signs in over the open page gets their own code and link', async () => {
  openPage('ShareTolvik');
  await linkIsMade();
  await settle();
  await run(actionsOf('user').reset());
  // The former customer's link has to go before Jonas signs in on the page that is still open.
  await waitFor(() => expect(state().shareUrl).toBe(''));
  await act(() => signInAs('jonas'));

  await screen.findByText('JONAS10');
  await waitFor(() => expect(state().shareUrl).toContain('JONAS10'));
});

test('after the link has failed, a press tries again and shares', async () => {
  // The count of 1 fails the first request only, so the press that follows can succeed.
  backend.faults.add('/v1/url', { status: 500 }, 1);
  openPage('ShareTolvik');
  await waitFor(() => expect(state().hasLinkFailed).toBe(true));
  // A failed link ends the pending state, and so the button can be pressed again.
  await waitFor(() => expect(screen.getByTestId(SHARE)).toBeEnabled());

  press(SHARE);
  await waitFor(() =>
    expect(eventsNamed('Referral_Button_Clicked')).toMatchObject([{ Referral_Code: 'MAYA10' }]),
  );
  // One request came from the page itself and failed; the other came from the press.
  expect(requestsTo('/v1/url')).toHaveLength(2);
});

test('asks again for a code that does not exist yet; a visit by link reports no view', async () => {
  const body = { error_code: 'REFERRAL_PROMOTION_CODE_NOT_FOUND' };
  // Answers the first request with the error code for a missing code, although its status is 200.
  backend.faults.add('/referral-earning', { status: 200, body }, 1);
  openPage('ShareTolvik', { source: 'Deep Link' });
  await linkIsMade();
  // The first answer and one retry; the module would go on to a fourth request before it gave up.
  expect(requestsTo('/referral-earning')).toHaveLength(2);
  expect(eventsNamed('Referral_Page_Viewed')).toEqual([]);
});

test('the strip on the tracking page opens the page, and makes way for the courier’s map', async () => {
  openPage('OrderStatus', { orderId: placeOrder(backend).id, source: OrderStatusSource.PLACE_ORDER });
  press(await screen.findByText('Refer a friend'));
  await linkIsMade();
  expect(eventsNamed('Referral_Page_Viewed')).toMatchObject([
    { Page_Source: 'Post Purchase Page', Click_Source: 'RAF Link' },
  ]);

  act(() => Navigation.goBack());
  await screen.findByText('Refer a friend');
  // Moves the backend's time on before the refresh, so that the order comes back with a courier on
  // the map.
  backend.clock.advance(150_000);
  await run(actionsOf('orderStatus').onRefresh());
  await screen.findByTestId('courier_on_order_status_page');
  expect(screen.queryByText('Refer a friend')).not.toBeOnTheScreen();
});
