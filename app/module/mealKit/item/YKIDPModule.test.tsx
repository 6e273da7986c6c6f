/*
 * Drives the product page through the whole app against a simulated backend, and checks the
 * requests sent, the cart, the open pages and the analytics events. Each test starts from the
 * opened meal-kit menu, then reaches a product by tapping it or by navigating with route params of
 * its own. Faults are queued on the backend before the step they should hit: some fail a request,
 * others hold its answer until respond is called, which lets a test act while the request is under
 * way.
 */
import { act, screen, waitFor } from '@testing-library/react-native';
import { getRootState } from '@/framework';
import { ProductAction } from '@/platform/vendor/MParticle';
import { mParticleStandIn } from '@/platform/vendor/mParticleStandIn';
import { Navigation } from '@/service/Navigation';
import { PromptConfig } from '@/shared/PromptConfig';
import { cartsOf } from '@backend/world/mealKit/carts';
import { earliestDeliveryOf, findCycle } from '@backend/world/mealKit/cycles';
import { soldOutOf } from '@backend/world/mealKit/products';
import {
  bodiesOf,
  pages,
  press,
  requestsTo,
  run,
  settle,
  setUpApp,
  takeScriptErrors,
  tapAgain,
} from '@test/app';
import { lostResponses } from '@test/checkout';
import { addMealKits, mealKitCart } from '@test/mealKitCart';
import { itemPageCloses, openMealKits, openProduct, weekId } from '@test/mealKits';
import { YKIDPActions, YKRDPActions } from '../common/actions';
import { getCurrentDate } from '../common/dates';
import type { YKCartItemRecord } from '../order/type';
import type { YKIDPRouteParams } from './type';

const backend = setUpApp();

const ADD = 'POST /yarrowby/cart/item';
const PRODUCT = '/yarrowby/cycle/:cycleId/product/:productId';

/**
 * Functions rather than constants, so that each call reads the state as it is by then.
 */
const state = () => getRootState().app.ykIdp;
const cart = () => getRootState().app.ykCartBanner.cartBanner;
const eventsOf = (action: keyof typeof ProductAction) =>
  mParticleStandIn.commerceEvents.filter((event) => event.action === ProductAction[action]);

/**
 * Goes to the page directly, without the menu, for params that a tap there wouldn't give. The
 * params passed in are spread last and replace the defaults.
 */
const open = (id: string, params?: Partial<YKIDPRouteParams>) =>
  act(() =>
    Navigation.switchV2({
      name: 'YKIDP',
      merge: false,
      params: {
        id,
        cycle_id: weekId(backend, 1),
        pageSource: 'RDP',
        isSS: false,
        deliveryDate: null,
        ...params,
      },
    }),
  );

/**
 * Returns right after the press and doesn't wait for the page to close, because some tests expect
 * it to stay open. The price on the button is that of two servings.
 */
async function addPesto(): Promise<void> {
  await openProduct('Pesto Rigatoni');
  press('2 servings');
  press('Add — $19.98');
}

beforeEach(() => openMealKits('jonas'));

// The first 'Add' comes before any servings are chosen and must send nothing; the two presses on
// the priced button must send one request between them. The single body expected below covers
// both.
test('a kit needs its servings, is added once, and costs in the cart what the button said', async () => {
  await openProduct('Sesame Chicken Bowls');
  press('Add');
  press('4 servings');
  press('Shrimp');
  press('Add — $53.96');
  press('Add — $53.96');
  await itemPageCloses();
  const cycle_id = weekId(backend, 1);
  expect(bodiesOf(ADD)).toEqual([
    {
      cycle_id,
      item_id: 'sesame-chicken-bowls.shrimp',
      selected_servings: 4,
      quantity: 1,
      current_date: getCurrentDate(),
      cart_program: 'ONE_TIME_PURCHASE',
      delivery_date: earliestDeliveryOf(findCycle(cycle_id)),
    },
  ]);
  expect(cart()?.cart_summary.formatted_subtotal).toBe('$53.96');
  expect(eventsOf('ViewDetail')).toMatchObject([
    {
      attributes: { Cart_Status: 'Inactive', Multi_Restaurant_Order: 'null', Cycle_Editable: 'True' },
      products: [
        {
          attributes: {
            Category_Ranking: '1',
            Spotlight_Tag: 'Customer Favorite,Family Friendly,High Protein',
          },
        },
      ],
    },
  ]);
  // The revenue has to equal the $53.96 on the button and in the cart, so the three prices can't
  // drift apart unnoticed.
  expect(eventsOf('AddToCart')).toMatchObject([
    {
      transaction: { id: cart()?.cart_id, revenue: 53.96 },
      attributes: { Dining_Option: 'OTP', Cycle_ID: cycle_id, Transaction_Includes_This_Restaurant: 'True' },
      products: [
        { name: 'Sesame Chicken Bowls Shrimp', attributes: { Serving_Size: '4', Product_Line: 'Meal Kit' } },
      ],
    },
  ]);
});

// Folding the ingredients moves the options up under the finger. The second tap then lands on
// 'Crisp tofu', and the earlier choice of 'Shrimp' has to survive it.
test('a double tap that folds the ingredients chooses no option that moves into their place', async () => {
  await openProduct('Sesame Chicken Bowls');
  press('Shrimp');
  press('INGREDIENTS');
  tapAgain('Crisp tofu');
  expect(state().activeItem?.customization_display_name).toBe('Shrimp');
});

// The fault strikes after the backend has done its work, so the dish is in the cart although the
// app sees a 500. A count of 1 shows that nothing was added a second time.
test('a dish whose response was lost is added once, and its page closes', async () => {
  backend.faults.add(ADD, { afterwards: { status: 500 } }, 1);
  await addPesto();
  await itemPageCloses();
  expect(cart()?.cart_summary.item_count).toBe(1);
});

// Another kit enters the cart before the add fails. A cart that is no longer empty must not be
// taken as proof that this dish went in.
test('a dish that was not added keeps its page open, whatever else has come into the cart', async () => {
  await openProduct('Sesame Chicken Bowls');
  press('4 servings');
  press('Shrimp');
  await addMealKits(backend);
  backend.faults.add(ADD, { status: 500 }, 1);
  press('Add — $53.96');
  await screen.findByText(/Server is busy/);
  expect(pages().at(-1)).toBe('YKIDP');
});

// The add succeeds and only the cart summary fails. The success callback still runs, without a
// cart, which is why the logged transaction ID is empty.
test.each([{ status: 500 }, 'broken'] as const)(
  'an accepted add closes the page when the summary is %j',
  async (fault) => {
    backend.faults.add('/yarrowby/cart/banner', fault);
    await addPesto();
    await itemPageCloses();
    expect(eventsOf('AddToCart')).toMatchObject([{ transaction: { id: '' } }]);
  },
);

// The second case answers with status 200 but without a product. Both must end in the same offer
// to reload, and the fault applies once, so the next try succeeds.
test.each([{ status: 500 }, { status: 200, body: { product_basic: null } }])(
  'a dish that does not load (%j) offers another try',
  async (fault) => {
    backend.faults.add(PRODUCT, fault, 1);
    open('pesto-rigatoni');
    press(await screen.findByTestId('Network_Error_Refresh_Button'));
    await screen.findByText('NUTRITION');
    takeScriptErrors();
  },
);

test('a sold-out dish stays open with a toast', async () => {
  soldOutOf(backend).add('pesto-rigatoni');
  await addPesto();
  await screen.findByText(/this item is no longer available/);
  expect([pages().at(-1), cart()]).toEqual(['YKIDP', null]);
});

// Three adds are sent in all: one for the first week, one refused for the other week, and one
// repeated after the old cart is cleared. Holding the third makes the moment visible in which the
// cart is already empty and the new dish not yet in it.
test('a dish of another week can start a new order', async () => {
  await addPesto();
  await itemPageCloses();
  await run(YKRDPActions.setActiveCycle({ activeCycleId: weekId(backend, 2), fetchMenuData: true }));
  await addPesto();
  const startAnew = await screen.findByText('Start a new order');
  const respond = backend.faults.hold(ADD);
  press(startAnew);
  await waitFor(() => expect(bodiesOf(ADD)).toHaveLength(3));
  expect(cart()).toBeNull();
  respond();
  await itemPageCloses();
  expect(cart()).toMatchObject({ cycle_id: weekId(backend, 2), cart_summary: { item_count: 1 } });
});

// The salad's answer is held while the cart line opens, and released afterwards. Arriving late, it
// must not replace the pesto, whose line is loaded by another request. Going from two servings to
// four doubles $19.98 to $39.96.
test('a cart line opened over another dish takes its place, and is changed with its own choices', async () => {
  await addPesto();
  await itemPageCloses();
  const respond = backend.faults.hold(PRODUCT);
  open('garden-salad');
  const id = cartsOf(backend).values().next().value!.lines[0]!.id;
  open('pesto-rigatoni', { pageSource: 'SHOP_CART', cartItem: { id, quantity: 1 } as YKCartItemRecord });
  await screen.findByText('Update — $19.98');
  respond();
  await settle();
  press('4 servings');
  press('Update — $39.96');
  await waitFor(() => expect(pages()).toContain('YKShopCart'));
  expect(bodiesOf(`PUT /yarrowby/cart/item/${id}`)).toEqual([
    { item_id: 'pesto-rigatoni.classic', selected_servings: 4, quantity: 1, current_date: getCurrentDate() },
  ]);
});

// The page is left while the change is still held, so the cart's second read shows the old price.
// The test waits for that read to finish before releasing the change; the new price can then only
// come from a read made after it.
test('a line that is still being changed when its page is left shows its new price in the cart', async () => {
  await addPesto();
  await itemPageCloses();
  press('VIEW ORDER');
  await screen.findByText('SELECT YOUR PROGRAM');
  await openProduct('Pesto Rigatoni');
  press('4 servings');
  const { id } = cartsOf(backend).values().next().value!.lines[0]!;
  const respond = backend.faults.hold(`PUT /yarrowby/cart/item/${id}`);
  press('Update — $39.96');
  act(Navigation.goBack);
  await itemPageCloses();
  await waitFor(() => expect(requestsTo('GET /yarrowby/cart')).toHaveLength(2));
  await waitFor(() => expect(Navigation.hasMask).toBe(false));
  respond();
  await waitFor(() => expect(mealKitCart().price_summary!.formatted_subtotal).toBe('$39.96'));
});

// Runs once without a fault and once for each way of losing the response. Where the fault is an
// object, the customer sees an error and presses again; otherwise one press is enough. In the end
// the $8.49 salad is gone and $19.98 remains.
test.each([undefined, ...lostResponses])(
  'the trash button deletes a line and returns to the cart (%j)',
  async (fault) => {
    await addPesto();
    await itemPageCloses();
    open('garden-salad');
    press(await screen.findByText('Add — $8.49'));
    await itemPageCloses();
    press('VIEW ORDER');
    await screen.findByText('SELECT YOUR PROGRAM');
    await openProduct('Garden Salad');
    if (fault) backend.faults.add('DELETE /yarrowby/cart/item/:cartItemId', fault, 1);
    press('delete_button');
    if (typeof fault === 'object') {
      await screen.findByText(PromptConfig.INTERNAL_ERROR);
      await settle();
      press('delete_button');
    }
    await itemPageCloses();
    await waitFor(() => expect(cart()?.cart_summary.formatted_subtotal).toBe('$19.98'));
    expect(pages().at(-1)).toBe('YKShopCart');
  },
);

// The single ViewDetail event shows that a refresh doesn't count as another view. In the second
// half the product is withdrawn while the recipe page lies on top, and that page must stay.
test('a refresh keeps the choices, and never closes a page that lies above', async () => {
  await openProduct('Sesame Chicken Bowls');
  press('Shrimp');
  await run(YKIDPActions.refreshData());
  expect([state().activeItem?.customization_display_name, eventsOf('ViewDetail').length]).toEqual([
    'Shrimp',
    1,
  ]);
  press('INSTRUCTIONS');
  backend.faults.add(PRODUCT, { status: 400, body: { error_code: 'OFFLINE_ITEM' } });
  await run(YKIDPActions.refreshData());
  expect(pages().at(-1)).toBe('YKIDPRecipe');
});

// The last check also rules out the add button and the ingredients, so nothing on the page can be
// ordered once the rating is done.
test('an ordered dish is only shown, with "Rate dish" until it is rated', async () => {
  const ratingBannerData = { itemId: 'falafel-plate.classic', orderId: 'box' };
  open('falafel-plate', { pageSource: 'POST_PURCHASE', isBrowser: true, ratingBannerData });
  await screen.findByText('Rate dish');
  expect(screen.getByText('Coming soon - 600 Cal (est.)')).toBeTruthy();
  await run(YKIDPActions.updateRateStatus());
  expect(screen.queryByText(/^Rate dish|^Add —|^INGREDIENTS/)).toBeNull();
});
