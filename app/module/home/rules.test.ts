/*
 * Pins down rules of the Home tab that can be checked without rendering a page: the rotation of
 * upsells, the barrier for overlapping loads, section ranks, the mapping of a bundle and the
 * progress of challenges. Most cases are tables of input and expected result. The upsell cases
 * build on marks that earlier loads leave in storage, so storage is emptied before each case.
 */
import { challengeProgress } from '@/module/challenges';
import { removeAllStorage } from '@/platform/storage';
import { mapHomeRecommendItemToGoTosData } from './HomeUtil';
import { LoadBarrier } from './LoadBarrier';
import { getCommonModuleAttribute, getHomePageModule, type PageContent } from './moduleRanks';
import { type HomePageDataRecord, UpsellType } from './type';
import { getShowProgramUpsellType } from './upsellRotation';

const { MEMBERSHIP, MRO, REFERRAL } = UpsellType;

describe('the upsell of the day', () => {
  beforeEach(() => removeAllStorage());
  // Each case sets a fake clock, which would otherwise stay in force for the tests that follow.
  afterEach(() => jest.useRealTimers());

  // The order of the offered upsells is part of the input, as the rotation follows it.
  type Load = [day: number, offered: UpsellType[], shown: UpsellType | null];
  const two = [MEMBERSHIP, REFERRAL];
  const all = [REFERRAL, MRO, MEMBERSHIP];

  // prettier-ignore
  test.each<[string, Load[]]>([
    ['two take turns, each for a whole day', [[1, two, MEMBERSHIP], [1, two, MEMBERSHIP], [2, two, REFERRAL], [3, two, MEMBERSHIP], [4, two, REFERRAL]]],
    ['three follow the order of the response', [[1, all, REFERRAL], [2, all, MRO], [3, all, MEMBERSHIP], [4, all, REFERRAL]]],
    ['a withdrawn one gives way on the same day', [[1, all, REFERRAL], [1, [MRO, MEMBERSHIP], MRO]]],
    ['a new cycle skips the last one shown', [[1, two, MEMBERSHIP], [2, two, REFERRAL], [3, [REFERRAL, MEMBERSHIP], MEMBERSHIP]]],
    ['a single one clears the marks', [[1, two, MEMBERSHIP], [2, [MRO], MRO], [3, two, MEMBERSHIP]]],
    ['none leaves the marks', [[1, two, MEMBERSHIP], [2, [], null], [3, two, REFERRAL]]],
  ])('%s', (_, loads) => {
    // The loads of a case run one after the other on the same storage, so a result depends on the
    // loads before it. For two upsells, the third day starts a new cycle and shows the first
    // again.
    const shown = loads.map(([day, offered]) => {
      // Noon, local time, keeps the date well away from midnight. Calling this again for the next
      // load moves the fake clock to that load's day.
      jest.useFakeTimers({ now: new Date(2026, 5, day, 12) });
      return getShowProgramUpsellType(Object.fromEntries(offered.map((upsell) => [upsell, true])));
    });
    expect(shown).toEqual(loads.map((load) => load[2]));
  });
});

test('overlapping loads complete one after the other, each with its seventh report', () => {
  const barrier = new LoadBarrier();
  const six = ['Credit', 'Challenges', 'Program', 'Cart Banner', 'Rate Order', 'Track Order'] as const;
  // Twelve reports from two loads complete neither, because both still lack HomeData.
  expect([...six, ...six].some((name) => barrier.report(name))).toBe(false);
  // The first HomeData is the seventh report of the first load and the second that of the second
  // load. The third starts a new load that lacks the other six, so it gives false.
  expect([1, 2, 3].map(() => barrier.report('HomeData'))).toEqual([true, true, false]);
});

describe('ranks', () => {
  // The ranks depend on whether a list has entries and not on what they hold, so one empty object
  // will do.
  const one = [{}];
  // The favourites are present but empty. They still take a rank, though the view event leaves
  // them out, and recommended items are absent altogether.
  const full = {
    completed_orders: one,
    new_restaurants: one,
    go_tos_items: one,
    recommended_restaurants: one,
    favorite_restaurants: [],
    explore_local_restaurants: one,
    chefs: one,
    has_completed_tolvik_hdr_orders: true,
    featured_collection_section: {
      spotlight_collection: { name: 'Soups' },
      carouse_collections: [{ name: 'Greens' }],
      card_collections: [{ name: 'Cakes' }, { name: 'Pies' }],
    },
  };
  // There are orders to rate, so the open challenge has no room and takes no rank, although its
  // banner is visible.
  const pageWith = (data: object = {}): PageContent => ({
    data: { ...full, ...data } as unknown as HomePageDataRecord,
    isLogin: true,
    hasTrackedOrders: false,
    hasRateOrders: true,
    hasOpenChallenge: true,
    challengeBannerOptInVisible: true,
    showAllergensHomeBanner: false,
    programUpsellType: MRO,
  });
  // Moves both the new and the local restaurants behind the collections and the chefs.
  const newcomer = { is_new_user: true, has_completed_tolvik_hdr_orders: false };

  // Counting from 1: orders to rate 2, past orders 3, new restaurants 4, go-tos 5, popular 6,
  // favourites 7, local 8, Soups 9, Greens 10, Cakes 11, chefs 12, and the three programs 13 to
  // 15. Pies has no position of its own, so it ends with the last program's values.
  test.each([
    ['Start Order Module', {}, [1, 'Transactional', 'Card']],
    ['Order Again - Order Level', {}, [3, 'Transactional', 'Card']],
    ['New Restaurant', {}, [4, 'Restaurants', 'List']],
    ['Explore Local Restaurants', {}, [8, 'Restaurants', 'Carousel']],
    ['COLLECTIONCakes', {}, [11, 'Collection', 'Card']],
    ['COLLECTIONPies', {}, [15, 'Program', 'Card']],
    ['Explore Local Restaurants', newcomer, [11, 'Restaurants', 'Carousel']],
    ['New Restaurant', newcomer, [12, 'Restaurants', 'List']],
  ])('%s with %j', (name, data, [rank, type, style]) => {
    expect(getCommonModuleAttribute(pageWith(data), name)).toEqual({
      Module_Page_Rank: rank,
      Module_Type: type,
      Module_Asset_Style: style,
    });
  });

  test('the view event lists the sections by names of its own', () => {
    expect(getHomePageModule(pageWith())).toEqual([
      'Start Order Module',
      'Rate Order Module',
      'Order Again - Order Level',
      'New Restaurant',
      'Order Again',
      'Popular Restaurants',
      'Explore Local',
      'Soups, Greens, More Collections',
      'Chef Feature',
      'MRO',
    ]);
  });
});

test('a bundle that is ordered again has the dishes and options of the last time', () => {
  // The option is given both as an id and with its quantity, and the mapping has to keep both
  // forms.
  const option_values = [{ option_value_id: 'no-nuts', quantity: 1 }];
  const options = [{ option_id: 'topping', option_value_ids: ['no-nuts'], option_values }];
  const item = {
    choice_menu_item: { menu_item_id: 'salad', options },
    max_available_qty: null,
    oos_ingredient_items: [],
  };
  const choices = [
    { choice_id: 'starter', choice_values: [{ ...item, choice_value_id: 'green', quantity: 2 }] },
  ];
  expect(mapHomeRecommendItemToGoTosData({ choices })).toMatchObject([
    {
      choice_id: 'starter',
      choice_values: [
        {
          choice_value_id: 'green',
          selected_quantity: 2,
          selected_choice_menu_item: { menu_item_id: 'salad', options },
        },
      ],
    },
  ]);
});

// 12.50 of 50 gives 0.25. A target of 0 gives a ratio of 0 and not the result of a division by
// zero. With 4 of 3 orders the ratio stops at 1, while the text still shows the real count.
test.each([
  ['DOLLAR_SPEND', 50, { ratio: 0.25, text: '$12.50/50' }],
  ['DOLLAR_SPEND', 0, { ratio: 0, text: '$12.50/0' }],
  ['ORDER_COMPLETED', 50, { ratio: 1, text: '4/3' }],
] as const)('the progress of %s follows that task alone', (task_type, target_order_amount, shown) => {
  // Both tasks are filled in each time, so a mix-up between amounts and counts would change the
  // result.
  const amount_task = { current_order_amount: 12.5, target_order_amount };
  const order_task = { current_order_count: 4, target_order_count: 3 };
  expect(challengeProgress({ task_type, amount_task, order_task })).toEqual(shown);
});
