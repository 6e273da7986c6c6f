/*
 * Builds the analytics attributes for the restaurants and cards of a home section, and dispatches
 * a section's click as the `home` module's `sendModuleEvent` action. The attribute builders are
 * pure: they turn records into flat objects whose lists are comma-joined strings, and the caller
 * hands the result to `sendClick`. Entries keep the order of the records, so the nth name and the
 * nth ID belong to the same restaurant.
 */
import { actionsOf, dispatch } from '@/framework';
import type { Maybe } from '@/shared/format/Maybe';
import { FormatUtil } from '@/shared/FormatUtil';
import { GlobalUtil } from '@/shared/GlobalUtil';
import { BrandCategoryType, type TolvikRestaurantBrandCategoryView } from '@/shared/vocabulary';
import type { BannerRestaurantRecord, HomeRestaurantRecord, ModuleAttributes } from './type';

type Restaurants = readonly BannerRestaurantRecord[];

interface Categorised {
  brand_category: Maybe<TolvikRestaurantBrandCategoryView>;
}

/** The attributes of a section that is one card. */
export const SINGLE_ASSET = { Module_Asset_Count: 1 };

export function sendClick(moduleName: string, attributes?: ModuleAttributes): void {
  dispatch(actionsOf('home').sendModuleEvent({ moduleName, isClick: true, attributes }));
}

/** Meal kits count as neither of the two kinds. */
export function brandCategoryOf(entries: readonly Categorised[]): BrandCategoryType {
  // An empty list, or one with nothing but meal kits, gives `TOLVIK_HDR`, because the absence of a
  // local entry decides first. One local entry plus one meal kit gives `TOLVIK_LOCAL`, and one
  // local plus one own gives `TOLVIK_MIXED`.
  const hasLocal = entries.some(({ brand_category }) => GlobalUtil.checkIsMP(brand_category));
  const hasOwn = entries.some(({ brand_category }) => GlobalUtil.checkIsTolvikHDR(brand_category));
  if (!hasLocal) return BrandCategoryType.TOLVIK_HDR;
  return hasOwn ? BrandCategoryType.TOLVIK_MIXED : BrandCategoryType.TOLVIK_LOCAL;
}

/** The restaurants that a section shows. */
export const listedRestaurants = (restaurants: Restaurants) => ({
  Module_Restaurant_IDs: restaurants.map(({ restaurant_id }) => restaurant_id).join(),
  Module_Restaurant_Names: restaurants.map(({ restaurant_name_view: names }) => names?.brand_name).join(),
});

/** The restaurants of the card that was pressed. */
export const clickedRestaurants = (restaurants: Restaurants) => ({
  Restaurant_Brand_Name: restaurants.map(({ restaurant_name_view: names }) => names?.brand_name).join(),
  Restaurant_Brand_ID: restaurants.map(({ restaurant_name_view: names }) => names?.brand_id).join(),
  Restaurant_Name: restaurants.map(({ restaurant_name_view: names }) => names?.name).join(),
  Restaurant_ID: restaurants.map(({ restaurant_id }) => restaurant_id).join(),
});

/**
 * `index` counts from zero, so the first card reports rank 1. When the restaurant has no name
 * view, `join` turns the undefined name into an empty string instead of dropping the attribute.
 */
export const clickedCard = (
  restaurant: BannerRestaurantRecord & Pick<HomeRestaurantRecord, 'restaurant_status'>,
  index: number,
) => ({
  ...clickedRestaurants([restaurant]),
  Restaurant_Status: FormatUtil.getEventRestaurantStatusV2(restaurant.restaurant_status),
  Clicked_Asset_Rank: index + 1,
});
