/*
 * Builds the one section of cuisine results for both lists: the delivery and pickup hooks pass in
 * their own data and dining option, and the option decides the source that each card gets. The
 * section carries the switch even without cards, unlike those that go through withToggle.
 */
import { useMemo } from 'react';
import { useModuleState } from '@/framework';
import type { CuisineFilterResultRecord, CuisineRestaurantRecord } from '@/module/restaurantSearch/type';
import { TolvikDiningOptionView } from '@/shared/vocabulary';
import { RestaurantListSource } from '../../delivery/type';
import { CuisineRestaurantCard } from '../card/CuisineRestaurantCard';
import { restaurantWord } from './deliverySections';
import type { RestaurantListSection } from './RestaurantListSection';

/**
 * Callers spread their module's state into this, so the names have to match the fields there.
 */
interface CuisineResult {
  data: readonly CuisineRestaurantRecord[];
  cuisineFilterData: CuisineFilterResultRecord | null;
  rlpShowBrandCategoryToggle?: boolean;
  diningOption: TolvikDiningOptionView;
}

/** The section of cuisine results. It has a title even when it is empty. */
export function useCuisineRestaurants({
  data,
  cuisineFilterData,
  rlpShowBrandCategoryToggle = false,
  diningOption,
}: CuisineResult): RestaurantListSection {
  const { exactETA } = useModuleState('main', ['exactETA']);
  // The data is compared by reference. A caller that passed a new array on each render would get
  // new cards each time, even with the same restaurants in it.
  return useMemo(
    () => ({
      title: `${data.length} ${restaurantWord(data.length)}`,
      showToggle: true,
      cards: data.map((restaurant) => ({
        id: restaurant.id,
        element: (
          <CuisineRestaurantCard
            restaurant={restaurant}
            cuisineFilterData={cuisineFilterData}
            exactETA={exactETA}
            rlpShowBrandCategoryToggle={rlpShowBrandCategoryToggle}
            source={
              diningOption === TolvikDiningOptionView.PICKUP
                ? RestaurantListSource.HDR_PICK_UP
                : RestaurantListSource.DELIVERY
            }
          />
        ),
      })),
    }),
    [data, cuisineFilterData, rlpShowBrandCategoryToggle, diningOption, exactETA],
  );
}
