import { actionsOf, getRootState, type Operation, put, type RootState } from '@/framework';
import { Navigation } from '@/service/Navigation';
import { TabsType } from '@/service/navigation/TabsType';
import { TolvikDiningOptionView } from '@/shared/vocabulary';
import type { CuisineFilterRecord } from './delivery/type';
import { checkHasCuisineSelected, getBrandCategoryFromToggleType, getSearchSource } from './toggleRules';

/** The shown list's kitchen, with its search source and brand category for analytics. */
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

/** Whether the list of this dining option is on screen. */
export const isListShown = (diningOption: TolvikDiningOptionView): boolean =>
  Navigation.currentRoute?.name === TabsType.RLP && getRootState().app.rlp.diningOption === diningOption;

/** Whether a cuisine is chosen on this list and no decision about it is pending. */
export function isCuisineChosen(list: TolvikDiningOptionView): boolean {
  const { cuisineSelected, diningOption, checkResetCuisineType } = getRootState().app.rlp;
  return !!cuisineSelected && diningOption === list && !checkResetCuisineType;
}

/** The chosen cuisine goes when the newest list doesn't offer it. */
export function* dropMissingCuisine(offered: readonly CuisineFilterRecord[]): Operation {
  const { cuisineSelected } = getRootState().app.rlp;
  if (cuisineSelected && !checkHasCuisineSelected(cuisineSelected, offered)) {
    yield put(actionsOf('rlp').setCuisineSelected({ cuisineSelected: null }));
  }
}
