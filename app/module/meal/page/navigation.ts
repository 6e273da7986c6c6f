/*
 * Leads from and to the dish page: from a link to the right kind of item page, from a finished add
 * to the place the customer came from, and from a paired dish to its sheet. Most of the moves
 * depend on the source in the route parameters or on the type the service returned. Moves that
 * would change the page on display are made only while the dish page is on top.
 */
import { actionsOf, dispatch, type Visit } from '@/framework';
import { RestaurantDetailSourceType } from '@/module/restaurantDetail';
import type { ItemTypeResponse } from '@/service/api/TolvikItemWebService';
import { Navigation } from '@/service/Navigation';
import type { RouteVisit } from '@/service/navigation/topRouteVisit';
import { GlobalUtil } from '@/shared/GlobalUtil';
import { ItemTypeView, TolvikDiningOptionView } from '@/shared/vocabulary';
import { isPageOnTop } from '../common/navigation';
import { restaurantDetailActions } from '../common/restaurantPage';
import { transformDishData } from '../rules/pairing';
import { getNutritionRequestOptions, toQuantities } from '../rules/requests';
import { IDPSource, IDPViewed$PageSource, MealHopUpSource } from '../sources';
import type { MealState, PairedMenuItem } from '../type';

const { DELIVERY, PICKUP } = TolvikDiningOptionView;

/** A link knows only an id, behind which may be a dish, a bundle or a dish of a partner restaurant. */
export function openLinkedItem(id: string, type: ItemTypeResponse): void {
  const { hdr_id, restaurant_fulfillment_options: options } = type;
  const offeredOption = options?.includes(DELIVERY) ? DELIVERY : PICKUP;
  // With an hdr_id, the options [DELIVERY, PICKUP] give DELIVERY, and [PICKUP] or an empty list
  // gives PICKUP. Without an hdr_id or without a list the option stays null.
  const diningOption = hdr_id && options ? offeredOption : null;
  const pageSource = IDPViewed$PageSource.DEEP_LINK;
  // Tested before the item type, because a partner's dish has its own page whatever its type says.
  if (GlobalUtil.checkIsMP(type.brand_category)) {
    dispatch(actionsOf('mpIDP').deepLink({ id, diningOption, hdrId: hdr_id, pageSource }));
    return;
  }
  // Whatever isn't a menu item is opened as a bundle.
  const page = type.item_type === ItemTypeView.MENU_ITEM ? actionsOf('meal') : actionsOf('bundleDetail');
  dispatch(
    page.deeplink({
      restaurantInfo: null,
      itemId: id,
      source: IDPSource.Deeplink,
      hdrID: hdr_id,
      diningOption,
      pageSource,
      itemPosition: null,
    }),
  );
}

/**
 * With another page on top, the second and third cases don't apply and the dish page is simply
 * closed, so the customer stays where they are.
 */
export function leaveAfterAdd(restaurantId: string, source: IDPSource | undefined, page: RouteVisit): void {
  if (source === IDPSource.ORDER_RECEIPT_PAGE) {
    // Acts through the page's own visit instead of the global navigation, and so needs no test for
    // the page on top.
    page.replace('ShopCart');
  } else if (source === IDPSource.BDP && isPageOnTop()) {
    Navigation.switch('RestaurantDetail', { id: restaurantId, source: RestaurantDetailSourceType.BDP });
  } else if (source === IDPSource.Deeplink && isPageOnTop()) {
    const params = { id: restaurantId, source: RestaurantDetailSourceType.DEEP_LINK };
    dispatch(restaurantDetailActions.switchToRDP(params));
  } else {
    page.close();
  }
}

export interface PairedDishOpening {
  item: PairedMenuItem;
  /** The dish is ticked. */
  isUpdate?: boolean;
  checkPairedInventory?: boolean;
}

/** The sheet reckons the dish's stock together with the page's own dish and the other ticked ones. */
export function openPairedDish(
  { item, isUpdate, checkPairedInventory }: PairedDishOpening,
  state: MealState,
  page: Visit,
) {
  const { mealData, quantity, routeParams } = state;
  if (!mealData) return;
  // Turns the saved list into an object keyed by option: an entry with option_id 'a' becomes { a:
  // quantities }. A dish without saved options stays undefined, which differs from an empty
  // selection.
  const saved = item.selected_options?.map(
    ({ option_id, option_values }) => [option_id, toQuantities(option_values)] as const,
  );
  // The page's own dish goes first in paired_menu_items, with its current options, because from
  // the sheet's side it is the one that goes along. The id passed to transformDishData is that of
  // the dish being opened, which the sheet already has as its main item.
  dispatch(
    actionsOf('mealHopUp').showIDPHopUp(
      {
        itemId: item.menu_item_id,
        selectedOptions: saved && Object.fromEntries(saved),
        isUpdate,
        checkPairedInventory,
        source: MealHopUpSource.DISH_PAIRING,
        restaurantInfo: null,
        quantity,
        paired_menu_items: [
          { menu_item_id: mealData.id, options: getNutritionRequestOptions(state) },
          ...transformDishData(state, item.menu_item_id),
        ],
        hdrID: routeParams?.hdrID,
        diningOption: routeParams?.diningOption,
        anchorRestaurantBrandName: routeParams?.anchorRestaurantBrandName,
        anchorRestaurantId: routeParams?.anchorRestaurantId,
        rdpRestaurantRecommendationEventId: routeParams?.rdpRestaurantRecommendationEventId,
        itemPosition: null,
      },
      page,
    ),
  );
}
