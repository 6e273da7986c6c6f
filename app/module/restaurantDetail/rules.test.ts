/*
 * Checks the rules of the restaurant page by calling their functions directly, without rendering
 * anything: how categories become rows, how tall a row is, how cart lines compare with saved
 * dishes, which dining option is active and what the status texts say. Small builders make partial
 * records and cast them to the full types, so a test names just the fields its rule needs. The
 * casts also hide gaps: a rule that begins to read another field finds undefined here, not a type
 * error.
 */
import type { CartInfoRecord } from '@/module/cart/type';
import { scale as s } from '@/shared/scale';
import {
  type CartLines,
  checkCategorySodium,
  checkIsBundleCustomization,
  checkIsCustomization,
} from './cartLines';
import { getStatusText } from './component/header/statusText';
import { getCondensedRows } from './condensedList';
import { getDietaryCount } from './menuEntry';
import { getItemList } from './menuRows';
import { getActiveDiningOption, getCloseBannerText } from './restaurantStatus';
import { getItemHeight } from './rowHeights';
import type {
  BundleSummaryChoice,
  MenuCategoryItem,
  RecommendedRestaurantRecord,
  RestaurantDetailRecord,
  TolvikCategoryViewV2,
} from './type';

const restaurant = (fields: object) => fields as RestaurantDetailRecord;
const dish = (fields: object = {}, is_large_card = false) =>
  ({ menu_item: { id: 'soup', item_name: 'Soup', ...fields }, is_large_card }) as MenuCategoryItem;
const category = (items: MenuCategoryItem[], fields: Partial<TolvikCategoryViewV2> = {}) =>
  ({ name: 'Mains', type: 'TOLVIK_CATEGORY', items, ...fields }) as TolvikCategoryViewV2;
/**
 * Lines get the same default id as the dishes above, so a line belongs to the dish unless a test
 * gives it another item_id.
 */
const linesOf = (...lines: object[]) =>
  lines.map((line) => ({ item_id: 'soup', ...line })) as unknown as CartLines;

describe('the rows of a menu', () => {
  test('have their kinds, ranks and separators', async () => {
    // The bundle is marked as a large card, yet within the Go-Tos it is expected as GO_TOS_BUNDLE,
    // not as a big item.
    const bundle = { bundle_item: { id: 'feast', name: 'Feast' }, is_large_card: true } as MenuCategoryItem;
    // One category for each layout: Go-Tos, a condensed one that becomes a carousel, a mix of
    // large and small cards, and an empty one that still gets its header.
    const categories = [
      category([dish(), bundle], { type: 'GO_TOS' }),
      category([dish({}, true), dish()], { display_condensed_view: true }),
      category([dish({}, true), dish({}, true), dish()]),
      category([]),
    ];
    const list = await getItemList({ categories, restaurantInfo: null, fromYourSearchCategory: null });
    // The item index runs on through the whole menu: the first two categories hold two items each,
    // so the third starts at 4. The carousel is one row for both of its dishes and carries 0. The
    // line is absent below a category's last item and between two large cards, but present between
    // a large and a small one.
    expect(
      list.data.map((row) => [
        row.type,
        row.sectionInfo.index,
        row.itemInfo?.categoryMenuIndex,
        row.isShowLine,
      ]),
    ).toEqual([
      ['GO_TOS_SECTION', 0, undefined, true],
      ['GO_TOS_ITEM', 0, 0, true],
      ['GO_TOS_BUNDLE', 0, 1, false],
      ['NORMAL_SECTION', 1, undefined, true],
      ['CAROUSEL_LIST', 1, 0, undefined],
      ['NORMAL_SECTION', 2, undefined, true],
      ['NORMAL_BIG_ITEM', 2, 4, false],
      ['NORMAL_BIG_ITEM', 2, 5, true],
      ['NORMAL_ITEM', 2, 6, false],
      ['NORMAL_SECTION', 3, undefined, true],
    ]);
    // The total counts dishes, not rows: 2 + 2 + 3 + 0 = 7, with both carousel dishes included.
    // The empty category is still one of the four.
    expect(list).toMatchObject({ listTotal: 7, categoriesTotal: 4 });
  });

  test.each([
    ['OPEN', false, true],
    ['PAUSED_FOR_ORDER', true, true],
    ['PAUSED_FOR_ORDER', false, false],
  ])(
    'of a restaurant that is %s and schedules (%s) have quick add: %s',
    async (status, support_schedule_order, has) => {
      const { data } = await getItemList({
        categories: [category([dish()], { enable_quick_add: true })],
        restaurantInfo: restaurant({ status, support_schedule_order }),
        fromYourSearchCategory: null,
      });
      // Row 0 is the category's header, so the dish is row 1. A paused restaurant keeps quick add
      // only if orders can be scheduled.
      expect(data[1]?.itemInfo?.enableQuickAdd).toBe(has);
    },
  );

  test('grow by a line where the icons leave no room for the rating', async () => {
    // Long enough to fill every permitted line, so the expected height follows from the line
    // limits and not from the exact wrapping.
    const long = 'Soup of the day '.repeat(30);
    const entry = dish({
      item_name: long,
      short_description: long,
      diets: ['VEGAN', 'GLUTEN_FREE'],
      rating: { top_rating_text: 'Top rated' },
    });
    // Three name lines of 22, the gap of 1, two description lines of 20, the 27 under the texts
    // and the padding of 40, which is 174 before scaling. The content of 134 is above the image's
    // 90, so the minimum plays no part.
    const texts = 3 * s(22) + s(1) + 2 * s(20) + s(27) + s(40);
    expect((await getItemHeight(entry, false)).height).toBeCloseTo(texts);
    // The two diets stay below the limit of three without quick add but reach the limit of two
    // with it, which adds the rating line of 24.
    expect((await getItemHeight(entry, true)).height).toBeCloseTo(texts + s(24));
  });
});

// The last two rows sit on either side of the sodium limit: 2300 adds no icon and 2301 does. With
// diets of null, the last count of 2 can come only from spice and sodium.
test.each([
  [{ diets: ['GLUTEN_FREE_OPTIONAL', 'VEGAN', 'UNKNOWN'] }, 3.5],
  [{ diets: ['VEGAN', 'VEGETARIAN'], spicy: true, spiceLevel: 0, sodium: 2300 }, 1],
  [{ diets: null, spicy: true, spiceLevel: 'MILD', sodium: 2301 }, 2],
])('%j is %d icons wide', (marks, count) => {
  expect(getDietaryCount(marks)).toBe(count);
});

test('the cart decides about the sodium warning of a dish that is in it', () => {
  // On its own the menu's 2400 is over the limit and warns. Once the dish is in the cart, the
  // line's 2300 counts instead, and that is not over it.
  const menu = [category([dish({ nutrition_fact_value: { round_sodium: 2400 } })])];
  expect(checkCategorySodium(menu, [])).toBe(true);
  expect(checkCategorySodium(menu, linesOf({ nutrition_fact_value: { round_sodium: 2300 } }))).toBe(false);
});

describe('a Go-To differs from a cart line', () => {
  // The values are saved as b, a while the first row below lists a, b, so that row passes only if
  // the order of values is ignored.
  const saved = [{ option_id: 'o', option_value_ids: ['b', 'a'] }];
  const option = (option_id: string, ...ids: string[]) => ({
    option_id,
    option_values: ids.map((option_value_id) => ({ option_value_id })),
  });

  // A missing value, an additional option and options that are undefined each count as a
  // difference.
  test.each([
    ['in the order of values', [option('o', 'a', 'b')], false],
    ['in a value', [option('o', 'a')], true],
    ['in an option', [option('o', 'a', 'b'), option('p', 'c')], true],
    ['in having options', undefined, true],
  ])('%s', (_, options, differs) => {
    expect(checkIsCustomization(linesOf({ options }), 'soup', saved)).toBe(differs);

    // The same options again, now nested in a bundle's choice. The choice, value, quantity and
    // dish agree on both sides, so only the options can decide the result.
    const value = { choice_value_id: 'v', quantity: 1, menu_item: { menu_item_id: 'm', options } };
    const savedValue = {
      choice_value_id: 'v',
      selected_quantity: 1,
      menu_item_id: 'm',
      selected_choice_menu_item: { options: saved },
    };
    const bundleLines = linesOf({ choices: [{ choice_id: 'c', choice_values: [value] }] });
    const savedChoices = [{ choice_id: 'c', choice_values: [savedValue] }] as BundleSummaryChoice[];
    expect(checkIsBundleCustomization(bundleLines, 'soup', savedChoices)).toBe(differs);
  });
});

describe('the active dining option', () => {
  // Both options are on offer because both estimate fields are present, even though they are
  // empty. The id k is what a cart's kitchen is compared with.
  const both = restaurant({ hdr_info: { id: 'k' }, delivery_eta_time_range: {}, pickup_eta_time_range: {} });
  // The starting facts: a first visit with no cart, nothing requested and a route that asks for
  // delivery. Each row below replaces only what its rule is about.
  const first = {
    restaurant: both,
    previous: null,
    active: null,
    requested: null,
    routeOption: 'DELIVERY',
    cart: null,
  } as const;

  // Read together, the rows give an order: a requested option beats the active one, and the active
  // one beats the route when the restaurant was there before. A cart beats the route only if its
  // kitchen is the same. An option that isn't offered loses even to the route's opposite.
  test.each([
    ['follows the route', {}, 'DELIVERY'],
    ['follows a cart of the same kitchen', { cart: { cart_hdr_id: 'k', dining_option: 'PICKUP' } }, 'PICKUP'],
    [
      'ignores a cart of another kitchen',
      { cart: { cart_hdr_id: 'x', dining_option: 'PICKUP' } },
      'DELIVERY',
    ],
    ['outlasts a reload', { previous: both, active: 'PICKUP' }, 'PICKUP'],
    ['yields to the address flow', { previous: both, active: 'DELIVERY', requested: 'PICKUP' }, 'PICKUP'],
    ['is the only one offered', { restaurant: restaurant({ pickup_eta_time_range: {} }) }, 'PICKUP'],
    [
      'is delivery at a Tolvik Spot',
      { restaurant: restaurant({ restaurant_level_tolvik_spot_info: {} }) },
      'DELIVERY',
    ],
    [
      'needs no estimate for later',
      { restaurant: restaurant({ status: 'OPENING_SOON', support_schedule_order: true }) },
      'DELIVERY',
    ],
  ] as const)('%s', (_, facts, option) => {
    // The row's facts are spread last, so they replace the starting ones.
    expect(getActiveDiningOption({ ...first, ...facts })).toBe(option);
  });
});

// The banner covers 1 to 900 seconds, both ends included, and minutes are rounded up: 61 seconds
// read as 2 min. At 0, above 900 or without a time there is no banner.
test.each([
  [null, null],
  [0, null],
  [61, '2 min left to order from Oak'],
  [900, '15 min left to order from Oak'],
  [901, null],
])('%s seconds before closing: %s', (seconds, text) => {
  expect(getCloseBannerText(seconds, 'Oak')).toBe(text);
});

describe('the status in the header', () => {
  // Months count from 0, so 5 is June. 10 June 2026 is a Wednesday, which makes the 13th the
  // Saturday expected below and the 11th tomorrow.
  const at = (day: number, hour: number) => new Date(2026, 5, day, hour);
  const operating_hours = [
    { start_time: at(10, 11), end_time: at(10, 14) },
    { start_time: at(10, 17), end_time: at(10, 21) },
  ];
  // The clock stands at noon, within the first of the two opening periods. Without a fixed time,
  // words such as tomorrow would depend on the day the tests run.
  beforeEach(() => jest.useFakeTimers({ now: at(10, 12) }));
  // Real timers come back after each test, so the fixed clock doesn't reach the tests that follow.
  afterEach(() => jest.useRealTimers());

  test.each([
    [{ status: 'OPEN', operating_hours }, 'Open until 2:00pm, 5:00 - 9:00pm'],
    [
      { status: 'PAUSED_FOR_ORDER', operating_hours: operating_hours.slice(0, 1) },
      'Paused for orders, open until 2:00pm',
    ],
    [{ status: 'CLOSED' }, 'Closed'],
    [{ status: 'CLOSED', opening_time: at(13, 9) }, 'Closed, open Saturday at 9:00am'],
    [{ status: 'OPENING_SOON', opening_time: at(11, 9) }, 'Closed, open tomorrow at 9:00am'],
    [{ status: 'OPENING_SOON', opening_time: at(10, 17), support_schedule_order: true }, 'Open at 5:00pm'],
    [{ status: 'OPENING_SOON', is_preparing_to_open: true }, 'Preparing to open'],
    [{ status: 'CLOSED', restaurant_level_tolvik_spot_info: { tolvik_spot_info: {} } }, ''],
    [{ status: 'OPEN', restaurant_level_tolvik_spot_info: { tolvik_spot_info: {} } }, ''],
  ])('%#: %j', (fields, text) => {
    const status = getStatusText(restaurant(fields));
    // join writes undefined and null as nothing, so the empty text expected for the last two rows
    // also fits a status that is missing altogether.
    expect([status?.lead, status?.text].join('')).toBe(text);
  });
});

// The page's own restaurant b comes first in each result. Headings appear only in the second case,
// where b is in the cart and the others include a local restaurant; with b in the cart but no
// local one, the list stays plain.
test.each([
  [['a', 'local', 'b'], [], ['b', 'a', 'local']],
  [['a', 'local', 'b'], ['b'], ['b', 'SIGNATURE RESTAURANTS', 'a', 'LOCAL RESTAURANTS', 'local']],
  [['a', 'b'], ['b'], ['b', 'a']],
])('the condensed list of %j, on the page of b with %j in the cart', (ids, inCart, rows) => {
  // The id decides the brand here: only the restaurant called local is a TOLVIK_LOCAL one.
  const restaurants = ids.map((id) => ({
    restaurant_id: id,
    brand_category: id === 'local' ? 'TOLVIK_LOCAL' : 'TOLVIK_HDR',
  })) as RecommendedRestaurantRecord[];
  const cart = {
    cart_summary: { cart_restaurants: inCart.map((id) => ({ id, items: [{ quantity: 1 }] })) },
  } as CartInfoRecord;
  expect(
    getCondensedRows(restaurants, 'b', cart).map((row) => row.title ?? row.restaurant?.restaurant_id),
  ).toEqual(rows);
});
