/*
 * Drives the app's web services against a backend created right here, and checks what a client
 * sees of dishes, menu search, recommendations and restaurant states. The backend is connected
 * once and shared, while each test begins its own session for the same account. Tests typically
 * change something through a control route and then read the page or the dish again.
 */
import { MobileSearchWebService } from '@/service/api/MobileSearchWebService';
import { TolvikItemWebService } from '@/service/api/TolvikItemWebService';
import { TolvikMenuItemWebService } from '@/service/api/TolvikMenuItemWebService';
import { TolvikRestaurantRecommendationWebService } from '@/service/api/TolvikRestaurantRecommendationWebService';
import { TolvikRestaurantWebService } from '@/service/api/TolvikRestaurantWebService';
import { NetworkService } from '@/service/NetworkService';
import { beginSession, connectApp } from '@test/connectApp';
import { createBackend } from '../index';

const backend = createBackend();

beforeAll(() => connectApp(backend));
// Needed before each test and not just once: the nutrition test reads the dish that the test
// before it took offline, so a new session has to start without those changes.
beforeEach(() => beginSession(backend, 'maya@tolvik.example'));
afterAll(() => backend.close());

const RESTAURANT = 'lemon-and-laurel';
const SHAWARMA = `${RESTAURANT}.charcoal-chicken-shawarma`;

const pickup = { dining_option: 'PICKUP', hdr_id: 'harborside' } as const;

/**
 * The name becomes the last part of the path, so control('stock', …) sends PUT /_control/stock.
 */
const control = (name: string, body: object) => NetworkService.ajax('PUT', `/_control/${name}`, {}, body);

/**
 * Fetches on every call and keeps nothing, because stock, state and clock change between two reads
 * within a test.
 */
const page = () => TolvikRestaurantWebService.get(RESTAURANT, { ...pickup, location: null });

/**
 * Joins the dishes of all categories of one type into a single list, from the first menu only. A
 * category without items adds nothing.
 */
const cardsOf = async (type: string) =>
  (await page())
    .menus![0]!.categories.filter((category) => category.type === type)
    .flatMap(({ items }) => items?.map(({ menu_item }) => menu_item!) ?? []);

/**
 * Opens the dish as if new, without a cart line, menu or paired items, so the figures are not
 * those of an edit.
 */
const detailOf = (id: string) =>
  TolvikMenuItemWebService.getMenuItemWithInventoryV2(id, {
    ...pickup,
    cart_item_id: null,
    menu_id: null,
    paired_menu_items: [],
    bundle_item_selected_option_value_ids: null,
  });

test('lowered stock shows on the card and the page of a dish, and sends a Go-To to its sheet', async () => {
  // A function, so that the same card can be read before and after the stock changes.
  const goTo = async () => (await cardsOf('GO_TOS')).find(({ id }) => id === SHAWARMA);
  expect(await goTo()).toMatchObject({
    max_available_qty: null,
    go_tos_menu_item_info: { should_hop_up: false },
  });
  await control('stock', { id: SHAWARMA, stock: 2 });
  // Option values go through the same route as dishes. Both changes are made before the next read,
  // so the test does not tell which of them turns should_hop_up on.
  await control('stock', { id: 'add-more.extra-pickles', stock: 0 });
  expect(await goTo()).toMatchObject({
    max_available_qty: 2,
    go_tos_menu_item_info: { should_hop_up: true },
  });
  // Nothing of the dish is in the cart yet, hence a usage of 0 beside the full 2.
  expect(await detailOf(SHAWARMA)).toMatchObject({ max_available_qty: 2, usage_quantity_in_cart: 0 });
});

test('a dish that is taken offline leaves the menu, and links to it fail', async () => {
  await control('stock', { id: SHAWARMA, offline: true });
  // Searching the serialised menus finds the id in any category, and so covers Go-Tos as well as
  // the ordinary ones.
  expect(JSON.stringify((await page()).menus)).not.toContain(SHAWARMA);
  // The two links fail with different codes: the dish page answers NOT_FOUND, the item type
  // ITEM_NOT_FOUND.
  await expect(detailOf(SHAWARMA)).rejects.toMatchObject({ errorCode: 'NOT_FOUND' });
  await expect(TolvikItemWebService.getItemType(SHAWARMA)).rejects.toMatchObject({
    errorCode: 'ITEM_NOT_FOUND',
  });
});

test('nutrition follows the selection, as the figures of the values say', async () => {
  const { nutrition, diets, special_requests } = await detailOf(SHAWARMA);
  // Relies on the order of the records: the first value of the first special request has to be the
  // one that leaves out the pita.
  const noPita = special_requests![0]!.options[0]!.values[0]!;
  const { nutrition_fact, ingredient_desc } = await TolvikMenuItemWebService.getMenuItemNutrition(SHAWARMA, {
    options: [
      {
        option_id: 'leave-out',
        option_value_ids: [noPita.id],
        option_values: [{ option_value_id: noPita.id, quantity: 1 }],
      },
    ],
  });
  expect(diets).toEqual(['GLUTEN_FREE_OPTIONAL']);
  expect(ingredient_desc).not.toContain('pita');
  // The expected figure is derived from the records and not written down: if the dish had 700
  // calories and the value 170, the text would have to read 530. It arrives as text, hence the
  // conversion.
  expect(Number(nutrition_fact?.round_calories_text)).toBe(
    nutrition!.nutrition_fact_value!.round_calories - noPita.nutrition_fact_value!.round_calories,
  );
});

test('menu search marks the words that begin with what was typed', async () => {
  // The two typed beginnings match in different fields, one in the name and one in the
  // description, and the mark encloses the whole word, not just the typed letters.
  const { menus } = await MobileSearchWebService.restaurantMenuSearchV2({
    query_term: 'shaw pita',
    restaurant_id: RESTAURANT,
    brand_category: 'TOLVIK_HDR',
    menu_id: null,
    hdr_id: null,
  });
  expect(
    menus?.[0]?.menu_categories?.flatMap(({ dishes }) => dishes?.map((dish) => dish.field_highlighted_map)),
  ).toEqual([
    {
      dish_name: ['Charcoal Chicken <em>Shawarma</em>'],
      dish_thumbnail_description: ['Garlic sauce, pickles and a warm <em>pita</em>'],
    },
  ]);
});

test('a restaurant recommends two others', async () => {
  const { restaurants } = await TolvikRestaurantRecommendationWebService.get(RESTAURANT, pickup);
  // Compares the order too, so the recommendations have to come in a fixed sequence.
  expect(restaurants?.map(({ restaurant_id }) => restaurant_id)).toEqual(['sweet-recess', 'golden-ladle']);
});

// Pairs the state the control route takes with the status the page then reports.
test.each([
  ['open', 'OPEN'],
  ['paused', 'PAUSED_FOR_ORDER'],
  ['openingSoon', 'OPENING_SOON'],
  ['closed', 'CLOSED'],
])('a restaurant can be made %s', async (state, status) => {
  await control('restaurant', { id: RESTAURANT, state });
  expect(await page()).toMatchObject({ status });
});

test('a restaurant that is closing soon counts down and closes', async () => {
  expect((await page()).close_in_seconds).toBeNull();
  await control('restaurant', { id: RESTAURANT, state: 'closingSoon' });
  // The page counts in seconds and the clock moves in milliseconds, so 600 seconds left would
  // advance it by 600,000. Moving by exactly the time left checks the edge: at that moment the
  // restaurant already counts as closed.
  backend.clock.advance((await page()).close_in_seconds! * 1000);
  expect(await page()).toMatchObject({ status: 'CLOSED', close_in_seconds: null });
});

test('a measurement can have 300 dishes, and a dish with 100 option values', async () => {
  await control('menu', { restaurant_id: RESTAURANT, dishes: 300, option_values: 100 });
  const ids = (await cardsOf('TOLVIK_CATEGORY')).map(({ id }) => id);
  // The set drops repeated ids, so a size of 300 shows that the generated dishes are distinct,
  // which counting cards would not.
  expect(new Set(ids).size).toBe(300);
  expect((await detailOf(ids[0]!)).featured_options![0]?.values).toHaveLength(100);
});
