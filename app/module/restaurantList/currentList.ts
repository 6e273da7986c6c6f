import { getRootState, type RootState } from '@/framework';
import { TolvikDiningOptionView } from '@/shared/vocabulary';
import { getBrandCategoryFromToggleType, getSearchSource } from './toggleRules';

/** Where the orders of the shown list start, and how searches and analytics name what it holds. */
export function currentListOf({ app: { main, pickUp, restaurant, rlp } }: RootState) {
  const { diningOption, toggleType } = rlp;
  const isPickup = diningOption === TolvikDiningOptionView.PICKUP;
  const kitchen = isPickup ? main.currentHdrItem : restaurant.hdrInfo;
  const { hasLocalRestaurants, rlpShowBrandCategoryToggle = false } = isPickup ? pickUp : restaurant;
  return {
    diningOption,
    toggleType,
    hdrId: kitchen?.id,
    hdrName: kitchen?.name,
    searchSource: getSearchSource({ rlpShowBrandCategoryToggle, toggleType, hasLocalRestaurants }),
    brandCategory: getBrandCategoryFromToggleType(
      toggleType,
      rlpShowBrandCategoryToggle,
      isPickup ? pickUp.pickUpRlpBrandCategory : restaurant.deliveryRlpBrandCategory,
    ),
  };
}

export const currentList = () => currentListOf(getRootState());
