/*
 * Searches one restaurant's menu and gives the hits by category, with the matching words marked.
 * searchMenu filters each category and hands its hits to resultOf, which takes most fields from
 * the same helpers as the menu's cards. Bundles are given the shape of a dish first, so that the
 * same filter and the same resultOf serve both.
 */
import type { MenuSearchCategory, MenuSearchDish } from '@/module/restaurantDetail/type';
import type { Backend } from '../../index';
import { priceText } from '../formatting';
import { dishImage } from '../restaurant/cards';
import type { Restaurant } from '../restaurant/restaurant';
import { fits, wordsOf } from '../words';
import { menuBundleOf } from './bundle';
import { badgesOf, commonFieldsOf } from './dishSummary';
import { dishesOf, type MenuDish } from './menu';
import { isOffline } from './stock';

/** The text with its matching words marked, as the only entry of a list; empty when no word matches. */
export function highlight(text: string, query: string): string[] {
  // Only runs of letters and digits, in any script, are tested and marked; spaces and punctuation
  // stay as they were.
  const marked = text.replaceAll(/[\p{L}\p{N}]+/gu, (word) =>
    wordsOf(query).some((typed) => fits(word, typed)) ? `<em>${word}</em>` : word,
  );
  // A match adds tags, so an unchanged text means that no word matched.
  return marked === text ? [] : [marked];
}

interface Search {
  backend: Backend;
  query: string;
  address: string;
}

/**
 * The position counts through the whole menu, not through the category or the hits.
 */
function resultOf(item: MenuDish, position: number, { backend, query, address }: Search): MenuSearchDish {
  const { id, dish } = item;
  const { diets, spicy, spice_level, spotlight_tag } = badgesOf(dish, address);
  return {
    ...commonFieldsOf(backend, item),
    dish_id: id,
    dish_name: dish.name,
    item_type_view: 'MENU_ITEM',
    dish_index_in_menu: position,
    dish_description: dish.about,
    price: priceText(dish.cents),
    thumbnail_image_key: dishImage(address, dish),
    feature_image_keys: [dishImage(address, dish)],
    dish_diet_preference: diets,
    nutrition_data_available: dish.nutrition !== 'unknown',
    spicy,
    spicy_level: spice_level,
    spotlight_tag,
    field_highlighted_map: {
      dish_name: highlight(dish.name, query),
      dish_thumbnail_description: highlight(dish.about, query),
    },
  };
}

/** The dishes and bundles whose name and description hold every typed word, by category. */
export function searchMenu(restaurant: Restaurant, search: Search): MenuSearchCategory[] {
  // The length test makes a query without words match nothing, whatever fits would say of it.
  // Offline items are hidden.
  const isMatch = ({ id, dish }: MenuDish) =>
    wordsOf(search.query).length > 0 &&
    fits(`${dish.name} ${dish.about}`, search.query) &&
    !isOffline(search.backend, id);
  // A dish in two categories is found in both with the same position. Matching bundles of a
  // category are numbered after all the dishes: with 30 dishes the first gets 30 and the next 31.
  const all = dishesOf(restaurant);
  return restaurant.menu
    .map(({ name, dishes, bundles = [], isCarousel = false }) => ({
      name,
      display_condensed_view: isCarousel,
      dishes: [
        ...all
          .filter((item) => dishes.includes(item.dish) && isMatch(item))
          .map((item) => resultOf(item, all.indexOf(item), search)),
        ...bundles
          .map((bundle) => ({ ...menuBundleOf(restaurant, bundle), dish: bundle }))
          .filter(isMatch)
          .map((item, at) => ({
            ...resultOf(item, all.length + at, search),
            item_type_view: 'BUNDLE_ITEM' as const,
          })),
      ],
    }))
    .filter(({ dishes }) => dishes.length > 0);
}
