/*
 * Checks that a page is loaded again when its first load has failed, when its content has grown
 * old or when the address has changed, and that it isn't loaded more often than that. Each table
 * entry holds a way to open a page, the request to count and a text that proves it has loaded. The
 * tests open the page, then cover it, leave the app or cut the network, and compare the number of
 * requests. The later tables are made from the earlier ones by leaving out pages that behave
 * differently.
 */
import { act, screen, waitFor } from '@testing-library/react-native';
import { changeNetwork } from '@/platform/native/networkInfo.web';
import { storage } from '@/platform/storage';
import { StorageKey } from '@/platform/StorageKey';
import { addressOfOrganisation, organisations } from '@backend/world/address/organisations';
import { homeOfMaya } from '@backend/world/address/savedAddresses';
import { orderTo, pages, requestsTo, settle, setUpApp, signInAs } from '@test/app';
import { addDishes, rejection } from '@test/checkout';
import { returnAfter } from '@test/clock';
import { dishes } from '@test/dishes';
import { weekId } from '@test/mealKits';
import { renderApp } from '@test/openPage';
import { Navigation } from './Navigation';

const backend = setUpApp();

const place = { hdrID: 'harborside', diningOption: 'DELIVERY' } as const;
const kit = { id: 'pesto-rigatoni', pageSource: 'RDP', isSS: false, deliveryDate: null } as const;
/**
 * A function, because the id contains a week worked out from the backend: it is computed when a
 * test runs, not while the tables are built.
 */
const planOrder = () => `order-plan-maya-${weekId(backend, -1)}`;

/** Each with its first request, and a text that only the loaded page has. These show nothing until they have loaded. */
const emptyPages = {
  'a restaurant': {
    open: () => Navigation.switch('RestaurantDetail', { id: 'lemon-and-laurel', ...place }),
    request: () => 'PUT /restaurant/lemon-and-laurel',
    text: 'More Info',
  },
  'a Local restaurant': {
    open: () => Navigation.switch('MPRestaurantDetail', { id: 'blue-door-diner', ...place }),
    request: () => 'PUT /restaurant/blue-door-diner',
    text: 'Menu categories',
  },
  'a dish': {
    open: () => Navigation.switch('Meal', { itemId: dishes.cake, ...place }),
    request: () => `PUT /menu-item/${dishes.cake}/with-inventory/v2`,
    text: /^nutrition & allergens/i,
  },
  'a bundle': {
    open: () => Navigation.switch('BundleDetail', { itemId: 'lemon-and-laurel.mezze-trio', ...place }),
    request: () => 'PUT /bundle-item/lemon-and-laurel.mezze-trio/with-inventory',
    text: /^nutrition & allergens/i,
  },
  'a Local dish': {
    open: () => Navigation.switch('MPIDP', { id: 'blue-door-diner.diner-coffee', hdrId: 'harborside' }),
    request: () => 'PUT /menu-item/blue-door-diner.diner-coffee/with-inventory/v2',
    text: 'SPECIAL INSTRUCTIONS',
  },
  "a meal kit's order": {
    open: () => Navigation.switch('YKOrderConfirm', { orderId: planOrder() }),
    request: () => `GET /yarrowby/order/${planOrder()}`,
    text: 'Your order has been delivered',
  },
} as const;

/** Bundles and the orders of meal kits stay as they were. */
const { 'a bundle': _bundle, "a meal kit's order": _order, ...agingPages } = emptyPages;

/**
 * The entries added here are tested for growing old, but not for a first load that fails.
 */
const pagesWithData = {
  ...agingPages,
  'a meal kit': {
    open: () => Navigation.switch('YKIDP', { ...kit, cycle_id: weekId(backend, 1) }),
    request: () => `GET /yarrowby/cycle/${weekId(backend, 1)}/product/pesto-rigatoni`,
    text: 'NUTRITION',
  },
  'a collection': {
    open: () => Navigation.switch('Collections', { id: 'most-ordered' }),
    request: () => 'GET /featured-collections/most-ordered',
    text: 'Lunch',
  },
  'the cart': {
    open: () => Navigation.switch('ShopCart', {}),
    request: () => 'GET /v7/cart',
    text: 'Crisp Falafel Plate',
  },
  'a search': {
    open: () => Navigation.switch('RestaurantSearch', { keyword: 'burger' }),
    request: () => 'PUT /search/v3',
    text: 'Brickyard Burgers',
  },
  'a marketplace receipt': {
    open: () => Navigation.switch('MKPOrderDetail', { orderId: 'order-maya-local' }),
    request: () => 'GET /marketplace-order/order-maya-local/receipt',
    text: 'Total',
  },
} as const;

/**
 * Each page fails in two ways, with a plain 500 and with a NOT_FOUND rejection, so the six pages
 * make twelve cases.
 */
const cases = Object.entries(emptyPages).flatMap(([name, load]) => [
  [name, 'for no known reason', { status: 500 }, load] as const,
  [name, 'as if it were gone', rejection('NOT_FOUND') as { status: number }, load] as const,
]);

test.each(cases)(
  '%s that fails %s under another page loads when it is returned to',
  async (_name, _how, fault, load) => {
    await signInAs('maya', { at: homeOfMaya });
    renderApp();
    await settle();
    // Held before the page opens, so that the failure can be let through later, when `Orders`
    // already lies on top.
    const respond = backend.faults.hold(load.request(), fault);
    act(load.open);
    await waitFor(() => expect(requestsTo(load.request())).toHaveLength(1));
    act(() => Navigation.switch('Orders', {}));
    respond();
    await settle();
    // The first page, the failed one and `Orders`: the failure has neither closed its own page nor
    // opened another over the one in use.
    expect(pages()).toHaveLength(3);
    expect(pages().at(-1)).toBe('Orders');
    act(Navigation.goBack);
    // The failed page had nothing to show, so finding this text proves that the return loaded it.
    await screen.findByText(load.text);
  },
);

test.each(Object.entries(pagesWithData))(
  '%s that stays open for days is loaded again at the return to the app, and once when it lay under another page',
  async (_name, { open, request, text }) => {
    storage.set(StorageKey.LOCAL_RESTAURANTS_HOPUP_COUNT, 2);
    await signInAs('maya', { at: homeOfMaya });
    // Fills the cart, whose entry in the table waits for the name of a dish.
    await addDishes();
    renderApp();
    act(open);
    await screen.findAllByText(text);
    await settle();
    // Counted once the page has come to rest, since opening it may send the request more than
    // once. The expectations below add to this number.
    const before = requestsTo(request()).length;
    returnAfter(600);
    await waitFor(() => expect(requestsTo(request())).toHaveLength(before + 1));
    await settle();
    act(() => Navigation.switch('Settings'));
    // Neither of these two returns may add a load of its own. Together with the way back from
    // `Settings` they count as one, which makes `before + 2` with the load of the first return.
    returnAfter(600);
    returnAfter(600);
    await settle();
    act(Navigation.goBack);
    await settle();
    expect(requestsTo(request())).toHaveLength(before + 2);
  },
);

/** The restaurant is always loaded, and the cart is held still meanwhile. */
const { 'a restaurant': _restaurant, 'the cart': _cart, ...usablePages } = pagesWithData;

/** The introduction to the Local restaurants would cover their page. */
async function openLoaded(open: () => void, text: string | RegExp): Promise<void> {
  storage.set(StorageKey.LOCAL_RESTAURANTS_HOPUP_COUNT, 2);
  await signInAs('maya', { at: homeOfMaya });
  renderApp();
  act(open);
  await screen.findAllByText(text);
  await settle();
}

/**
 * The Home tab shows as soon as the app is rendered, so there is nothing to open.
 */
const home = { open: () => {}, request: () => 'PUT /V3/home-page', text: 'ORDER AGAIN' };

test.each(Object.entries({ ...usablePages, 'the Home tab': home }))(
  '%s that stays open overnight is loaded again when the network comes after the app',
  async (_name, { open, request, text }) => {
    const hasNetwork = (isConnected: boolean) =>
      act(async () => changeNetwork({ type: isConnected ? 'wifi' : 'none', isConnected }));
    await openLoaded(open, text);
    const before = requestsTo(request()).length;
    // Settles before it counts, so that a surplus request would be noticed too.
    const expectLoads = async (count: number) => {
      await settle();
      expect(requestsTo(request())).toHaveLength(before + count);
    };
    await hasNetwork(false);
    // Requests fail from here on, so the load at the return is sent in vain. It still counts as
    // the first.
    backend.faults.add('*', 'refused');
    returnAfter(600);
    await expectLoads(1);
    // To the phone's settings, which have the network's switch.
    returnAfter(1);
    // A second return soon after doesn't try again, although the first try has failed.
    await expectLoads(1);
    backend.faults.clear();
    await hasNetwork(true);
    // The network's return makes up for the failed load without another return to the app.
    await expectLoads(2);
    await hasNetwork(false);
    await hasNetwork(true);
    // That load succeeded, so losing the network and getting it back once more asks for nothing.
    await expectLoads(2);
  },
);

test.each(Object.entries(usablePages))(
  '%s can be used while it loads again at the return to the app, and a short look at another app loads nothing',
  async (_name, { open, request, text }) => {
    await openLoaded(open, text);
    const before = requestsTo(request()).length;
    // Keeps the response back, so that the page can be examined while it loads.
    const respond = backend.faults.hold(request());
    returnAfter(6);
    await waitFor(() => expect(requestsTo(request())).toHaveLength(before + 1));
    // Neither a loading symbol nor a refresh control may appear: the content already there stays
    // in use until the response arrives.
    expect(screen.queryByTestId('loading symbol')).toBeNull();
    expect(screen.UNSAFE_queryAllByProps({ refreshing: true })).toEqual([]);
    respond();
    await settle();
    // An absence of 4 loads nothing where 6 did above, so the limit lies between the two.
    returnAfter(4);
    await settle();
    expect(requestsTo(request())).toHaveLength(before + 1);
  },
);

test.each(['a restaurant', 'a Local restaurant'] as const)(
  '%s is loaded again when the customer returns to it with another address',
  async (name) => {
    storage.set(StorageKey.LOCAL_RESTAURANTS_HOPUP_COUNT, 2);
    const { open, request, text } = emptyPages[name];
    await signInAs('maya', { at: homeOfMaya });
    renderApp();
    act(open);
    await screen.findByText(text);
    act(() => Navigation.switch('Settings'));
    // The address changes while the page lies under `Settings`. There is no `returnAfter` in this
    // test, so the load can't be put down to the page's age.
    await orderTo(addressOfOrganisation(organisations[1]!, undefined));
    const before = requestsTo(request()).length;
    act(Navigation.goBack);
    // Waits for exactly one more request than before the way back, which shows that the return
    // itself sets off the load.
    await waitFor(() => expect(requestsTo(request())).toHaveLength(before + 1));
  },
);
