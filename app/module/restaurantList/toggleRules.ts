/*
 * Holds the rules that tie the toggle to what a list shows and to what is reported about it.
 * Lookup tables translate a toggle position into a restaurant category, a brand category or a
 * search source. One function works out the wanted category, where null means no narrowing, and
 * the restaurant and cuisine filters both build on it. For a whole list, createListToggle binds
 * the position and the list's brands once and returns the filters for its parts. No state is kept,
 * so callers pass in everything.
 */
import type { Maybe } from '@/shared/format/Maybe';
import { GlobalUtil } from '@/shared/GlobalUtil';
import {
  BrandCategoryType,
  SearchSourceType,
  type TolvikRestaurantBrandCategoryView,
} from '@/shared/vocabulary';
import type { CuisineFilterRecord } from './delivery/type';
import { ToggleType } from './type';

type Category = TolvikRestaurantBrandCategoryView;

/**
 * The type check demands an entry for each ToggleType, here and in the tables below, so a new
 * position does not compile until it has been given one.
 */
const wantedCategories = {
  ALL: null,
  SIGNATURE: 'TOLVIK_HDR',
  LOCAL: 'TOLVIK_LOCAL',
} as const satisfies Record<ToggleType, Category | null>;

const brandCategories = {
  ALL: BrandCategoryType.TOLVIK_MIXED,
  SIGNATURE: BrandCategoryType.TOLVIK_HDR,
  LOCAL: BrandCategoryType.TOLVIK_LOCAL,
} as const satisfies Record<ToggleType, BrandCategoryType>;

const searchSources = {
  ALL: SearchSourceType.TOLVIK_MIXED_RLP,
  SIGNATURE: SearchSourceType.TOLVIK_HDR_RLP,
  LOCAL: SearchSourceType.TOLVIK_LOCAL_RLP,
} as const satisfies Record<ToggleType, SearchSourceType>;

/** The category to which the toggle narrows the list; none while it shows everything. */
const wantedCategory = (isToggleShown: boolean, toggleType: ToggleType): Category | null =>
  isToggleShown ? wantedCategories[toggleType] : null;

interface ToggledCategory {
  brandCategory: Category;
  rlpShowBrandCategoryToggle: boolean;
  toggleType: ToggleType;
}

export function ToggleTypeFilterFunctionV2(choice: ToggledCategory): boolean {
  // A hidden toggle gives null whatever its position, so a leftover LOCAL can't hide anything.
  // With the toggle shown at LOCAL, a TOLVIK_HDR restaurant is rejected and a TOLVIK_LOCAL one
  // passes.
  const wanted = wantedCategory(choice.rlpShowBrandCategoryToggle, choice.toggleType);
  return wanted === null || choice.brandCategory === wanted;
}

/**
 * Takes a record as the backend names its fields, so cards can be passed in directly.
 */
export const ToggleTypeFilterFunction = (
  { brand_category: brandCategory }: { brand_category: Category },
  rlpShowBrandCategoryToggle: boolean,
  toggleType: ToggleType,
): boolean => ToggleTypeFilterFunctionV2({ brandCategory, rlpShowBrandCategoryToggle, toggleType });

export function ToggleTypeCuisineFilterFunction(
  { eligible_brand_categories }: Pick<CuisineFilterRecord, 'eligible_brand_categories'>,
  isToggleShown: boolean,
  toggleType: ToggleType,
): boolean {
  const wanted = wantedCategory(isToggleShown, toggleType);
  // A cuisine can belong to several categories, so one match is enough: with both TOLVIK_HDR and
  // TOLVIK_LOCAL listed it passes in every position.
  return wanted === null || eligible_brand_categories.includes(wanted);
}

/**
 * Names must match exactly; a missing or empty cuisine is never found.
 */
export const checkHasCuisineSelected = (
  cuisine: Maybe<string>,
  filters: readonly Pick<CuisineFilterRecord, 'cuisine_name'>[],
): boolean => !!cuisine && filters.some(({ cuisine_name }) => cuisine_name === cuisine);

/** Coming-soon restaurants are our own, so a list of only local ones hides them. */
export const isHideComingSoonList = (
  brandCategory: BrandCategoryType | null,
  isToggleShown: boolean,
  toggleType: ToggleType,
): boolean =>
  brandCategory === BrandCategoryType.TOLVIK_LOCAL || (isToggleShown && toggleType === ToggleType.LOCAL);

/** The brand category that analytics reports for what the list shows. */
export const getBrandCategoryFromToggleType = (
  toggleType: ToggleType,
  isToggleShown: Maybe<boolean>,
  listBrandCategory: BrandCategoryType | null,
): BrandCategoryType =>
  isToggleShown ? brandCategories[toggleType] : (listBrandCategory ?? BrandCategoryType.TOLVIK_HDR);

interface ShownBrands {
  rlpShowBrandCategoryToggle: boolean;
  toggleType: ToggleType;
  hasLocalRestaurants: boolean;
}

/** Where a search that starts on the list comes from. */
export function getSearchSource(shown: ShownBrands): SearchSourceType {
  // Used only while the toggle is hidden: a single local restaurant is then enough to make the
  // source local.
  const type = shown.hasLocalRestaurants ? ToggleType.LOCAL : ToggleType.SIGNATURE;
  return searchSources[shown.rlpShowBrandCategoryToggle ? shown.toggleType : type];
}

/** The brand category of the orders that wait to be rated. */
export function getRateOrdersBrandCategory(
  orders: readonly { brand_category: Category }[],
): BrandCategoryType {
  // The set drops duplicates, so others is empty when the orders share one category. Two alike
  // leave one entry and give that category; two different ones leave a second entry and give the
  // mixed one.
  const [first, ...others] = new Set(
    orders.map(({ brand_category }) => GlobalUtil.formatBandCategory(brand_category)),
  );
  // Without orders first is undefined, which also gives the mixed category.
  return first && others.length === 0 ? first : BrandCategoryType.TOLVIK_MIXED;
}

interface ToggledList {
  toggleType: ToggleType;
  isToggleShown: boolean;
  brandCategory: BrandCategoryType | null;
}

/** Filters for each part of a list, by the toggle's position. */
export const createListToggle = ({ toggleType, isToggleShown, brandCategory }: ToggledList) => ({
  // Generic, so callers get their own card type back. The result is a new array in the order
  // given.
  restaurants: <Card extends { brand_category: TolvikRestaurantBrandCategoryView }>(
    cards: readonly Card[],
  ): readonly Card[] => cards.filter((card) => ToggleTypeFilterFunction(card, isToggleShown, toggleType)),

  // All or nothing: the cards aren't looked at one by one, and the given array itself is returned
  // when they stay.
  comingSoon: <Card>(cards: readonly Card[]): readonly Card[] =>
    isHideComingSoonList(brandCategory, isToggleShown, toggleType) ? [] : cards,

  cuisineFilters: (filters: readonly CuisineFilterRecord[]): readonly CuisineFilterRecord[] =>
    filters.filter((filter) => ToggleTypeCuisineFilterFunction(filter, isToggleShown, toggleType)),
});
