/*
 * Signs a customer up through the checkout, then opens the first week in the editor and saves a
 * change to it. The helper returns the prices the checkout held, and the test compares them with
 * those of the editor. Both halves run against the same simulated backend, so what the first one
 * leaves behind is what the second one finds.
 */
import { act, screen, waitFor } from '@testing-library/react-native';
import { getRootState } from '@/framework';
import { currentTimeZone } from '@/platform/timeZone';
import { TolvikYarrowbyCartWebService } from '@/service/api/TolvikYarrowbyCartWebService';
import { Navigation } from '@/service/Navigation';
import { accountsOf } from '@backend/world/account/accounts';
import { balancesOf } from '@backend/world/account/balances';
import { addressesOwnedBy, homeOfMaya } from '@backend/world/address/savedAddresses';
import { bodiesOf, pages, press, run, settle, setUpApp } from '@test/app';
import { openPaySheet } from '@test/checkout';
import { openMealKits, subscriberMenu, weekId } from '@test/mealKits';
import { YKManageOrderActions as actions } from '../../common/actions';
import { getCurrentDate } from '../../common/dates';

const backend = setUpApp();

/** Jonas subscribes with a code, credit and a gift card. Resolves to the prices of his checkout. */
async function subscribe() {
  const jonas = accountsOf(backend).find(({ info }) => info.user_id === 'user-jonas')!;
  // The balances are kept in cents and the prices in whole units: 300 and 700 here become the
  // credit of 3 and the gift card of 7 that the test expects.
  const { credit, giftCard } = balancesOf(backend, jonas);
  credit.add(300, 'Referral');
  giftCard.add(700, 'Gift card');
  addressesOwnedBy('user-jonas', backend).push({ ...homeOfMaya, id: 'address-jonas-2' });
  await openMealKits('jonas');
  // The cart is filled through the service and not through the menu. The item is tied to a week by
  // `cycle_id` and marked as a subscription.
  await TolvikYarrowbyCartWebService.addItem({
    item_id: 'lemon-butter-salmon.classic',
    selected_servings: 4,
    quantity: 1,
    cycle_id: weekId(backend, 1),
    delivery_date: null,
    current_date: getCurrentDate(),
    cart_program: 'SUBSCRIBE_AND_SAVE',
  });
  await TolvikYarrowbyCartWebService.applyPromotion({ code: 'WELCOME5', time_zone: currentTimeZone() });
  act(() => Navigation.switch('YKShopCart', { pageSource: 'RDP_Banner' }));
  await screen.findByTestId('checkout button');
  await settle();
  press('checkout button');
  const placeOrder = await screen.findByTestId('apple_pay_place_order');
  await settle();
  // Read before the order is placed, while the checkout still holds the prices the customer agreed
  // to.
  const { price_summary } = getRootState().app.ykCheckout.data!;
  press(placeOrder);
  (await openPaySheet()).pay();
  press(await screen.findByText('View your upcoming order'));
  await waitFor(() => expect(pages()).toEqual(['HomePage']));
  return price_summary;
}

test('the first week costs what the checkout showed, and is saved with the code of the sign-up', async () => {
  const paid = await subscribe();
  expect(paid).toMatchObject({ promotion_amount: 5, credit: 3, gift_card: 7 });
  press(await screen.findByText('Manage order'));
  await screen.findByText('Order summary');
  // Compares the whole summary, so a difference in any amount fails, not just one in the three
  // checked above.
  expect(getRootState().app.ykManageOrder.orderData?.price_summary).toEqual(paid);

  await run(actions.updateTimeSlot({ id: 'slot-16', start_time: '16:00', end_time: '18:00', capacity: 20 }));
  press('Save changes');
  (await openPaySheet()).pay();
  // Looks at the week in the subscriber's menu and not at the editor, so the new slot has to have
  // got there through the save.
  await waitFor(() =>
    expect(subscriberMenu().targetOriginalPeriodDetail?.delivery_time_slot?.id).toBe('slot-16'),
  );
  // The array has to match in length as well, so this also proves that the week was saved with a
  // single request.
  expect(bodiesOf('/yarrowby/subscription/period')).toMatchObject([{ promotion_code: 'WELCOME5' }]);
});
