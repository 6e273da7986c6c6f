/*
 * Holds two ways out of the meal components: a switch to the web view for a PDF, and a deeplink
 * action that opens a dish from a bundle.
 */
import { dispatch } from '@/framework';
import { Navigation } from '@/service/Navigation';
import { IDPActions } from '../index';
import { IDPSource } from '../sources';
import type { MealHopUpParams, MenuItemDetail } from '../type';

export const openPdf = (url: string): void => Navigation.switch('NutritionAllergensWebView', { url });

/** The sheet stays in the stack, below the page. */
export function openBundleDishPage(item: MenuItemDetail, params: MealHopUpParams): void {
  // The sheet's context is copied field by field, so a new parameter reaches the page only when it
  // is added here.
  dispatch(
    IDPActions.deeplink({
      itemId: item.id,
      brandItemId: item.brand_item_id ?? '',
      restaurantInfo: params.restaurantInfo ?? null,
      source: IDPSource.BDP,
      hdrID: params.hdrID,
      diningOption: params.diningOption,
      anchorRestaurantBrandName: params.anchorRestaurantBrandName,
      anchorRestaurantId: params.anchorRestaurantId,
      rdpRestaurantRecommendationEventId: params.rdpRestaurantRecommendationEventId,
      itemPosition: null,
    }),
  );
}
