/*
 * Checks the rules behind the restaurant list: how an organisation's order window is worded, which
 * brand mix a list has, what the toggle keeps and which dining choice is remembered. The tables
 * pair an input with its expected result, and cards are reduced to their brand category. Nothing
 * is rendered or dispatched. The order window depends on the time of day, so those cases run under
 * a faked clock in a fixed time zone.
 */
import type { HdrItemRecord } from '@/service/api/records/address';
import type { TolvikSpotInfoRecord } from '@/service/api/records/restaurant';
import { BrandCategoryType, type TolvikRestaurantBrandCategoryView as Category } from '@/shared/vocabulary';
import { inTimeZone } from '@test/inTimeZone';
import { getBrandMix } from './brandMix';
import { nextRememberedChoice } from './rememberedChoice';
import { RLPUtil } from './RLPUtil';
import type { PersistentDiningOptionRecord, ToggleType } from './type';

/**
 * Builds cards that carry the brand category alone, the one field `getBrandMix` asks for.
 */
const cardsOf = (...categories: Category[]) => categories.map((brand_category) => ({ brand_category }));

describe('the order window of an organisation', () => {
  /** Monday, 10:30 in the morning; the food comes until 12:30. */
  const info = (closed_for_orders: boolean): TolvikSpotInfoRecord => ({
    closed_for_orders,
    cutoff_time: new Date(2026, 2, 2, 10, 30),
    corporate_order_time_slot: {
      start_time: new Date(2026, 2, 2, 12, 0),
      end_time: new Date(2026, 2, 2, 12, 30),
    },
    formatted_delivery_day_of_week: 'Thursday',
  });

  // Without this, the faked clock would stay in force for the tests that follow.
  afterEach(() => jest.useRealTimers());

  test.each([
    {
      state: 'in time',
      closed: false,
      at: [10, 30],
      texts: [
        'Order by 10:30am',
        'Order by 10:30am for 12:30pm delivery',
        'Accepting orders for today',
        'Order by 10:30am for 12:30pm delivery',
      ],
    },
    {
      state: 'past the deadline',
      closed: false,
      at: [10, 31],
      texts: [
        'Order by 10:30am tomorrow',
        'Order by 10:30am at tomorrow',
        'Accepting orders for Monday',
        'Order for delivery Monday',
      ],
    },
    {
      state: 'closed',
      closed: true,
      at: [9, 0],
      texts: ['Mon at 10:30am', 'Next order window: Mon at 10:30am', 'Closed for orders', ''],
    },
  ])('$state', ({ closed, at: [hour = 0, minute], texts }) => {
    // `info` is a function, so its dates are built inside this callback like the faked clock, and
    // 10:30 means the same local time in both.
    inTimeZone('America/New_York', () => {
      // At 10:30:59 an order still counts as in time and at 10:31:59 it is late, so the deadline
      // covers its whole minute. The clock stands in June while the cutoff is dated in March: only
      // the time of day can make the first row pass.
      jest.useFakeTimers({ now: new Date(2026, 5, 20, hour, minute, 59) });
      const shown = RLPUtil.formatTolvikSpotETA(info(closed));
      // The day comes from the record's own text, not from its dates, which fall on a Monday. The
      // hour is the end of the slot, 12:30, and not its start.
      expect(shown.deliveryETA).toBe('Thursday at 12:30pm');
      expect([shown.orderETA, shown.stickyHeaderETA, shown.tolvikSpotStatus, shown.rdpBannerText]).toEqual(
        texts,
      );
    });
  });

  test('an ordinary address has none', () => {
    // The set collapses equal values, so a single entry means that the fields agree, including
    // ones added later.
    expect(new Set(Object.values(RLPUtil.formatTolvikSpotETA(null)))).toEqual(new Set(['']));
  });
});

const HDR = 'TOLVIK_HDR';
const LOCAL = 'TOLVIK_LOCAL';

// In the last row no restaurant counts as signature, so the category is local; the toggle is still
// offered because not every card is local.
test.each<[Category[], BrandCategoryType | null, boolean]>([
  [[], null, false],
  [[HDR, HDR], BrandCategoryType.TOLVIK_HDR, false],
  [[LOCAL], BrandCategoryType.TOLVIK_LOCAL, false],
  [[HDR, LOCAL], BrandCategoryType.TOLVIK_MIXED, true],
  [['YARROWBY', LOCAL], BrandCategoryType.TOLVIK_LOCAL, true],
])(
  'a list of %j is %s; it offers the toggle: %s',
  (categories, brandCategory, rlpShowBrandCategoryToggle) => {
    expect(getBrandMix(cardsOf(...categories))).toMatchObject({ brandCategory, rlpShowBrandCategoryToggle });
  },
);

// 'YARROWBY' cards are kept under ALL only. In the last row the toggle is hidden, so its position
// LOCAL is ignored and all three cards stay.
test.each<[ToggleType, boolean, Category[], BrandCategoryType, string, boolean]>([
  ['ALL', true, [HDR, LOCAL, 'YARROWBY'], 'Tolvik Mixed', 'Tolvik Mixed RLP', false],
  ['SIGNATURE', true, [HDR], 'Tolvik HDR', 'Tolvik HDR RLP', false],
  ['LOCAL', true, [LOCAL], 'Tolvik Local', 'Tolvik Local RLP', true],
  ['LOCAL', false, [HDR, LOCAL, 'YARROWBY'], 'Tolvik HDR', 'Tolvik HDR RLP', false],
])(
  'the toggle at %s, shown: %s',
  (toggleType, isShown, left, brandCategory, searchSource, hidesComingSoon) => {
    const cards = cardsOf(HDR, LOCAL, 'YARROWBY');
    const kept = cards.filter((card) => RLPUtil.ToggleTypeFilterFunction(card, isShown, toggleType));
    // One filter per card, eligible for that card's category alone, so filters must survive
    // exactly where cards do.
    const filters = cards.map(({ brand_category }) => ({ eligible_brand_categories: [brand_category] }));
    const offered = filters.filter((filter) =>
      RLPUtil.ToggleTypeCuisineFilterFunction(filter, isShown, toggleType),
    );

    expect(kept).toEqual(cardsOf(...left));
    expect(offered.map(({ eligible_brand_categories: [category] }) => category)).toEqual(left);
    expect(RLPUtil.getBrandCategoryFromToggleType(toggleType, isShown, null)).toBe(brandCategory);
    const list = { toggleType, rlpShowBrandCategoryToggle: isShown, hasLocalRestaurants: false };
    expect(RLPUtil.getSearchSource(list)).toBe(searchSource);
    expect(RLPUtil.isHideComingSoonList('Tolvik Mixed', isShown, toggleType)).toBe(hidesComingSoon);
  },
);

// This rule differs from `getBrandMix`: an empty list is mixed instead of null, and HDR with
// 'YARROWBY' is mixed instead of HDR.
test.each<[Category[], BrandCategoryType]>([
  [[], 'Tolvik Mixed'],
  [[LOCAL, LOCAL], 'Tolvik Local'],
  [[HDR, 'YARROWBY'], 'Tolvik Mixed'],
])('the orders to rate from %j are %s', (categories, brandCategory) => {
  expect(RLPUtil.getRateOrdersBrandCategory(cardsOf(...categories))).toBe(brandCategory);
});

describe('what is remembered of a choice', () => {
  const place = { id: 'harborside' } as HdrItemRecord;
  const other = { id: 'northgate' } as HdrItemRecord;
  const record = (
    diningOption: 'DELIVERY' | 'PICKUP',
    hdrItem: HdrItemRecord | null,
    changeFromRLP: boolean,
  ): PersistentDiningOptionRecord => ({ diningOption, hdrItem, changeFromRLP });

  // A record made by an order has `changeFromRLP` false, and a later choice on the list no longer
  // replaces it: the result is null. The one exception is a record without a location when pickup
  // is chosen, which gains the place but keeps DELIVERY.
  test.each([
    ['the first choice', null, 'PICKUP', false, record('PICKUP', place, true)],
    ['the first order', null, 'PICKUP', true, record('PICKUP', place, false)],
    ['another choice', record('PICKUP', other, true), 'DELIVERY', false, record('DELIVERY', place, true)],
    ['an order', record('DELIVERY', null, true), 'PICKUP', true, record('PICKUP', place, false)],
    ['a choice after an order', record('PICKUP', other, false), 'DELIVERY', false, null],
    ['a first location', record('DELIVERY', null, false), 'PICKUP', false, record('DELIVERY', place, false)],
    ['delivery without a location', record('DELIVERY', null, false), 'DELIVERY', false, null],
  ] as const)('%s', (_, remembered, diningOption, fromCheckout, next) => {
    expect(nextRememberedChoice(remembered, { diningOption, fromCheckout, hdrItem: place })).toEqual(next);
  });
});
