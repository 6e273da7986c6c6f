/*
 * Binds one state of the toggle to three filters, one for each part of a restaurant list. The
 * caller passes each part through its own filter and gets a result without the input being
 * changed; the rules themselves come from `toggleRules`.
 */
import type { BrandCategoryType, TolvikRestaurantBrandCategoryView } from '@/shared/vocabulary';
import type { CuisineFilterRecord } from './delivery/type';
import {
  isHideComingSoonList,
  ToggleTypeCuisineFilterFunction,
  ToggleTypeFilterFunction,
} from './toggleRules';
import type { ToggleType } from './type';

interface ToggledList {
  toggleType: ToggleType;
  isToggleShown: boolean;
  brandCategory: BrandCategoryType | null;
}

/** What the toggle leaves of a list's parts. */
export const createListToggle = ({ toggleType, isToggleShown, brandCategory }: ToggledList) => ({
  restaurants: <Card extends { brand_category: TolvikRestaurantBrandCategoryView }>(
    cards: readonly Card[],
  ): readonly Card[] => cards.filter((card) => ToggleTypeFilterFunction(card, isToggleShown, toggleType)),

  // These cards are kept or dropped as a whole, by the brand category of the list, and not card by
  // card.
  comingSoon: <Card>(cards: readonly Card[]): readonly Card[] =>
    isHideComingSoonList(brandCategory, isToggleShown, toggleType) ? [] : cards,

  cuisineFilters: (filters: readonly CuisineFilterRecord[]): readonly CuisineFilterRecord[] =>
    filters.filter((filter) => ToggleTypeCuisineFilterFunction(filter, isToggleShown, toggleType)),
});
