import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { actionsOf, dispatch, getRootState } from '@/framework';
import { Navigation } from '@/service/Navigation';
import { findByEmail } from '@backend/world/account/accounts';
import { saveCard } from '@backend/world/account/cards';
import { homeOfMaya } from '@backend/world/address/savedAddresses';
import {
  bodiesOf,
  eventsNamed,
  openPage,
  pages,
  press,
  requestsTo,
  run,
  settle,
  setUpApp,
  signInAs,
} from '@test/app';
import { openCart, pressWhenShown } from '@test/cart';
import { addDishes, openPaySheet, rejection } from '@test/checkout';
import { membershipAction } from './actions';

const backend = setUpApp();
const JOIN = '/tolvik-membership/join';
const state = () => getRootState().app.membership;

describe('joining', () => {
  beforeEach(() => signInAs('jonas', { at: { ...homeOfMaya, id: null } }));

  async function openPlanSheet(): Promise<void> {
    await addDishes();
    await openCart();
    press(await screen.findByTestId('membership_upsell_banner_on_shop_cart_page'));
    await screen.findByTestId('CHOOSE_PLAN_HOPUP');
    await settle();
  }

  test('from the cart sends one request however often it is pressed, and reloads the cart', async () => {
    await openPlanSheet();
    press('ANNUAL');
    backend.faults.add(JOIN, { slow: 200 });
    press('Start 30-day free trial');
    const sheet = await openPaySheet();
    press('Start 30-day free trial');
    await settle();
    expect(await openPaySheet()).toBe(sheet);
    sheet.pay();
    await pressWhenShown('Return to cart');
    await settle();
    expect(bodiesOf(JOIN)).toMatchObject([
      {
        price_id: 'plan-annual',
        is_trial: true,
        payable: 0,
        gift_card: 0,
        payment: { payment_method: 'APPLE_PAY', credit_card_id: null, apple_pay_token: expect.any(String) },
      },
    ]);
    expect(sheet.completions).toEqual([{ result: { clientSecret: '' }, flag: true }]);
    expect(pages()).toEqual(['HomePage', 'ShopCart']);
    expect(getRootState().app.shopCart.cartData?.eligible_membership_product).toBeNull();
    expect(eventsNamed('Membership_Enrollment_Clicked')).toMatchObject([
      { Plan_Selected: 'Annual', Payment_Method: 'Apple Pay' },
    ]);
  });

  test.each([
    ['PAYMENT_FAILED', ['HomePage', 'ShopCart', 'Modal', 'Modal']],
    ['CANT_START_TRIAL', ['HomePage', 'ShopCart']],
  ])('rejected with %s ends the pay sheet', async (code, stack) => {
    await openPlanSheet();
    backend.faults.add(JOIN, rejection(code));
    press('Start 30-day free trial');
    const sheet = await openPaySheet();
    sheet.pay();
    await waitFor(() => expect(pages()).toEqual(stack));
    expect(sheet.completions).toHaveLength(1);
  });

  test('after a declined card pays with the method that was chosen next', async () => {
    const jonas = findByEmail(backend, 'jonas@tolvik.example');
    const card = jonas && saveCard(backend, jonas, 'pm_Visa_0002_09_2039_07030', true);
    await openPlanSheet();
    press('Start 30-day free trial');
    await pressWhenShown('Change payment method');
    await screen.findByTestId('PAYMENT_LIST_PAGE');
    await settle();
    press('Apple Pay');
    press('done');
    await settle();
    press('Start 30-day free trial');
    (await openPaySheet()).pay();
    await screen.findByText('Return to cart');
    expect(bodiesOf(JOIN)).toMatchObject([
      { payment: { payment_method: 'CREDIT_CARD', credit_card_id: card?.id, apple_pay_token: null } },
      { payment: { payment_method: 'APPLE_PAY', credit_card_id: null } },
    ]);
  });

  test('from the offer’s page replaces that page by the member’s', async () => {
    openPage('NonMembership', { landingPageSource: 'Account' });
    await pressWhenShown('Try Tolvik+ for free');
    await pressWhenShown('Start your 30-day free trial');
    (await openPaySheet()).pay();
    await screen.findByText('Jonas O.');
    expect(pages()).toEqual(['HomePage', 'MembershipLanding']);
  });

  test('where there is no offer, a load for Home leaves another page open', async () => {
    await addDishes();
    await openCart();
    backend.faults.add('/tolvik-membership/product', rejection('NO_ELIGIBLE_MEMBERSHIP_PRODUCT'));
    await run(membershipAction.getMembershipProduct());
    expect(pages()).toEqual(['HomePage', 'ShopCart']);
  });
});

describe('a member', () => {
  beforeEach(async () => {
    await signInAs('maya', { at: homeOfMaya });
    openPage('MembershipLanding');
    await screen.findByText('Maya L.');
  });

  test('gets each bill once, also when a page arrives twice', async () => {
    press('PAYMENT HISTORY');
    await waitFor(() => expect(state().billingData?.membership_billings).toHaveLength(20));
    const nextPage = membershipAction.getBillingHistory({
      page_index: 1,
      page_size: 20,
      subscription_id: 'membership-user-maya',
    });
    dispatch(nextPage);
    await run(nextPage);
    await settle();
    expect(state().billingData?.membership_billings).toHaveLength(28);
  });

  test('changes to the wallet after a declined card, and stays on the member’s page', async () => {
    const chooseMethod = async (name: string) => {
      await screen.findByTestId('PAYMENT_LIST_PAGE');
      await settle();
      press(name);
      press('done');
    };
    press('edit payment text');
    await chooseMethod('Visa - 0002');
    await pressWhenShown('Change payment method');
    await chooseMethod('Apple Pay');
    const sheet = await openPaySheet();
    sheet.pay();
    await waitFor(() => expect(state().membership?.payment?.payment_method).toBe('APPLE_PAY'));
    expect(pages()).toEqual(['HomePage', 'MembershipLanding']);
    expect(sheet.completions).toHaveLength(1);
  });

  test('leaves no record behind at a logout', async () => {
    await run(actionsOf('user').reset());
    expect(state().membership).toBeNull();
  });

  test('cancels, gives reasons in the order picked, and then sees the end of the plan', async () => {
    press('YOUR PLAN');
    await pressWhenShown('Cancel Membership');
    await pressWhenShown('Yes, please cancel');
    await pressWhenShown('Other');
    press('It’s too expensive');
    press('submit_button_disabled');
    expect(requestsTo('/tolvik-membership/cancel-reason')).toEqual([]);
    fireEvent.changeText(screen.getByPlaceholderText('Share details'), ' Away ');
    press('submit_button');
    await waitFor(() => expect(pages()).toEqual(['HomePage']));
    expect(bodiesOf('/tolvik-membership/cancel-reason')).toMatchObject([
      { cancel_reason: { codes: ['OTHER', 'TOO_EXPENSIVE'], other_code_detail: ' Away ' } },
    ]);
    act(() => Navigation.switch('MembershipLanding'));
    await screen.findByText(/^Your membership plan will end on \w{3} 1, \d{4}\.$/);
  });
});
