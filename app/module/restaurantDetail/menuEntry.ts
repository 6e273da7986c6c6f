import { getDiets } from '@/component';
import { BundleUtil, MealUtil } from '@/module/meal';
import type { Maybe } from '@/shared/format/Maybe';
import { DietCode } from '@/shared/vocabulary';
import type { MenuCategoryItem, RestaurantDetailRecord, RestaurantMenu, TolvikCategoryViewV2 } from './type';

/** In milligrams. */
export const DAILY_SODIUM = 2300;

/** The fields that dishes and bundles have in common, under one set of names. */
export function describeEntry({ menu_item: dish, bundle_item: bundle }: MenuCategoryItem) {
  const item = dish ?? bundle;
  return {
    id: item?.id ?? '',
    name: dish?.item_name ?? bundle?.name ?? '',
    description: item?.short_description ?? '',
    price: dish?.formatted_price ?? bundle?.formatted_base_price ?? '',
    thumbnail: dish?.small_image_url ?? bundle?.thumbnail_image?.image_url,
    largeImages: dish?.large_images ?? bundle?.feature_images ?? [],
    diets: item?.diets ?? [],
    spiceLevel: dish?.spicy ? dish.spice_level : null,
    ratingText: item?.rating?.top_rating_text ?? '',
    badge: item?.featured_collection_badge_info,
    spotlight: item?.spotlight_tag,
    maxQuantity: item?.max_available_qty,
    soldOut: MealUtil.isItemSoldOut(item?.max_available_qty),
    isBundle: !dish,
  };
}

export type EntryDescription = ReturnType<typeof describeEntry>;

export const entryId = ({ menu_item, bundle_item }: MenuCategoryItem): string | undefined =>
  (menu_item ?? bundle_item)?.id;

export const categoriesOfMenu = (menu: Maybe<RestaurantMenu>): TolvikCategoryViewV2[] =>
  (menu?.categories ?? []).map((category) => ({ ...category, items: category.items ?? [] }));

/** The page shows a restaurant's first menu only. */
export const categoriesOf = (restaurant: Maybe<RestaurantDetailRecord>): TolvikCategoryViewV2[] =>
  categoriesOfMenu(restaurant?.menus?.[0]);

export const findEntry = (
  categories: readonly TolvikCategoryViewV2[],
  id: string,
): MenuCategoryItem | undefined =>
  categories.flatMap(({ items }) => items).find((entry) => entryId(entry) === id);

/** The summary of what a Go-To was ordered with. */
export const savedChoiceText = ({ menu_item, bundle_item }: MenuCategoryItem): string =>
  menu_item?.go_tos_menu_item_info?.option_value_description ??
  bundle_item?.go_tos_bundle_item_info?.choice_value_descriptions?.join(', ') ??
  '';

interface DietaryMarks {
  diets: Maybe<readonly string[]>;
  spicy?: Maybe<boolean>;
  spiceLevel?: Maybe<string | number>;
  sodium?: Maybe<number>;
}

/** The width of a card's icon row, in icons. One of the diet badges is two and a half icons wide. */
export function getDietaryCount({ diets, spicy, spiceLevel, sodium }: DietaryMarks): number {
  const badges = [...new Set(getDiets(diets))].map((diet) =>
    diet === DietCode.GLUTEN_FREE_OPTIONAL ? 2.5 : 1,
  );
  const otherIcons = [spicy && spiceLevel, (sodium ?? 0) > DAILY_SODIUM].filter(Boolean);
  return badges.reduce((sum: number, width) => sum + width, otherIcons.length);
}

/** The numbers of the ingredients that have run out; null for an item that is sold out itself. */
export function getCategoryItemIngredientOOSIds({ menu_item, bundle_item }: MenuCategoryItem): string | null {
  const item = menu_item ?? bundle_item;
  if (!item || MealUtil.isItemSoldOut(item.max_available_qty)) return null;
  return menu_item
    ? MealUtil.getIngredientOOSIdsString(menu_item.oos_ingredient_items ?? [])
    : BundleUtil.getBundleIngredientOOSIds(bundle_item?.choices ?? []);
}
