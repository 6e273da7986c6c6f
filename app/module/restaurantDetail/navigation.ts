/*
 * Moves the customer between the restaurant page and what opens from it: dishes, bundles, the item
 * sheet and other restaurants. The openers read the page's state from the store when called,
 * report the tap, and then dispatch an action or navigate. The kitchen and dining option travel
 * along, as does the recommendation that led to the page when an item is opened from its menu.
 * Since the store holds one restaurant for the page, a recommended restaurant is loaded into the
 * open page.
 */
import { CommonActions } from '@react-navigation/native';
import { PageSources, RDPViewed$PageSource } from '@/analytics/PageSources';
import { actionsOf, dispatch, getRootState } from '@/framework';
import {
  IDPActions,
  IDPSource,
  IDPViewed$PageSource,
  mealHopUpActions,
  MealHopUpSource,
} from '@/module/meal';
import type { MealRouteParams } from '@/module/meal/type';
import { DeviceEvents } from '@/platform/DeviceEvents';
import { Navigation } from '@/service/Navigation';
import { GlobalUtil } from '@/shared/GlobalUtil';
import { RDPListItemType } from '@/shared/vocabulary';
import { formatOptionData } from './cartLines';
import { RestaurantDetailEvent } from './RestaurantDetailEvent';
import {
  type BundleItemSummary,
  type MenuCard,
  type MenuItemSummary,
  RDP_SCROLL_TO_TOP,
  type RDPRecommendationRestaurant,
  type RecommendationAnchor,
  type RecommendedDishRecord,
  type RecommendedRestaurantRecord,
  type RestaurantDetailRecord,
  type RestaurantDetailRouteParams,
  RestaurantDetailSourceType,
} from './type';

/**
 * A function rather than a constant, so that each call sees the current state and not a snapshot
 * from before a dispatch.
 */
const page = () => getRootState().app.detail;

export const isPageOnTop = (): boolean => Navigation.currentRoute?.name === 'RestaurantDetail';

/**
 * Finds the page even when others cover it. Of several in the stack the last counts, and without
 * one the result is undefined.
 */
const pageRoute = () => Navigation.routes.filter((route) => route.name === 'RestaurantDetail').at(-1);

/** A route keeps all that was ever merged into it; what the address flow brought counts for its own load only. */
export function lastingParams(params: RestaurantDetailRouteParams): RestaurantDetailRouteParams {
  // The four named keys are dropped and whatever else the route holds is kept, so a new parameter
  // meant for one load has to be listed here as well.
  const {
    isFromConflictHDR: _flag,
    preHdrId: _kitchen,
    activeDiningOption: _option,
    addToCartCallback: _add,
    ...lasting
  } = params;
  return lasting;
}

/**
 * Gives an empty object when the page is not in the stack.
 */
export const routeParamsOfPage = (): RestaurantDetailRouteParams => lastingParams(pageRoute()?.params ?? {});

/** Openers compare the route's id with theirs to see whether their restaurant is open already. */
export function setRouteRestaurant(id: string): void {
  const route = pageRoute();
  if (route && route.params?.id !== id) {
    // The source key aims the change at this route; without it, React Navigation would set the
    // parameters on the focused route, which may be another page.
    Navigation.navigation?.dispatch({ ...CommonActions.setParams({ id }), source: route.key });
  }
}

/** Returns to the page, and repeats the add that led to the address change unless another kitchen cooks now. */
export function resumeAfterAddressChange(
  params: RestaurantDetailRouteParams,
  restaurant: RestaurantDetailRecord,
): void {
  // A customer who had no address had no kitchen either.
  if (!params.preHdrId || params.preHdrId === restaurant.hdr_info?.id) {
    // Runs before the switch below. With a previous kitchen A and A again now, the add is
    // repeated; with B now, the other branch runs.
    params.addToCartCallback?.();
  } else {
    DeviceEvents.emit(RDP_SCROLL_TO_TOP);
  }
  // The one-time parameters have been used by now and are removed, so that they are not merged
  // into the route.
  Navigation.switch('RestaurantDetail', lastingParams(params));
}

/**
 * Passes on the recommendation that opened this page, whereas pageAsAnchor makes the page itself
 * the origin of a new one. Null parameters give three undefined values.
 */
const anchorOf = (params: RecommendationAnchor | null): RecommendationAnchor => ({
  anchorRestaurantBrandName: params?.anchorRestaurantBrandName,
  anchorRestaurantId: params?.anchorRestaurantId,
  rdpRestaurantRecommendationEventId: params?.rdpRestaurantRecommendationEventId,
});

/** What every item page inherits from the restaurant page. */
export function inheritedParams() {
  const { routerParams } = page();
  return { hdrID: routerParams?.hdrID, diningOption: routerParams?.diningOption, ...anchorOf(routerParams) };
}

/**
 * Bundle pages get this short form of the record, while dish pages are given the whole one.
 */
const restaurantSummaryOf = ({ id, cuisine_name, restaurant_name_view }: RestaurantDetailRecord) => ({
  id,
  cuisine_name,
  restaurant_name_view,
});

/** Both restart their page if it already lies in the stack. */
export const openDishOrBundle = (isBundle: boolean, params: MealRouteParams) =>
  dispatch(isBundle ? actionsOf('bundleDetail').deeplink(params) : IDPActions.deeplink(params));

/**
 * The query id comes from the search results now in the store, the term from the page's own
 * parameters; either may be undefined.
 */
const searchInfo = () => ({
  queryId: getRootState().app.restaurantSearch.resultsSearchResponse?.query_history_id,
  searchTerm: page().routerParams?.searchQuery,
});

/** The card's position, for the events of the page that it opens. */
function positionParams({ type, sectionInfo, itemInfo }: MenuCard) {
  // The totals belong to the list as last built, so the menu has to be laid out before a card's
  // position can be described.
  const { listTotal, categoriesTotal } = page().flatListData;
  return {
    rdpCategoryEventInfo: {
      ...sectionInfo.categoryInfo,
      listTotal,
      totalCategoryCount: categoriesTotal,
      index: sectionInfo.index,
      sectionType: itemInfo.sectionType,
      categoryItemsTotal: sectionInfo.total,
    },
    rdpItemEventInfo: { index: itemInfo.index, categoryMenuIndex: itemInfo.categoryMenuIndex, type },
  };
}

function logCardClick({ sectionInfo, itemInfo }: MenuCard, restaurantInfo: RestaurantDetailRecord): void {
  const { listTotal, categoriesTotal } = page().flatListData;
  RestaurantDetailEvent.menuItemClickEvent({
    ...inheritedParams(),
    restaurantInfo,
    sectionInfo,
    entry: itemInfo,
    totalItemNumber: listTotal,
    totalCategoryNumber: categoriesTotal,
    searchInfo: searchInfo(),
  });
}

function dishParams(card: MenuCard, dish: MenuItemSummary, restaurantInfo: RestaurantDetailRecord) {
  const params = { source: IDPSource.MENU, restaurantInfo };
  // A dish outside a carousel opens with just its source and restaurant. From a carousel it also
  // takes its position and the data of its card.
  if (card.type !== RDPListItemType.CAROUSEL_LIST) return params;
  // Gives the card's data the field names of a detail record: item_name becomes name, and
  // formatted_price becomes formatted_base_price. The cart quantity starts at 0.
  const menuItemInfoPreload = {
    ...dish,
    name: dish.item_name,
    formatted_base_price: dish.formatted_price,
    spotlight_tag: null,
    usage_quantity_in_cart: 0,
  };
  return { ...params, ...positionParams(card), menuItemInfoPreload };
}

function bundleParams(card: MenuCard, bundle: BundleItemSummary, restaurant: RestaurantDetailRecord) {
  const params = { restaurantInfo: restaurantSummaryOf(restaurant), ...positionParams(card) };
  // A Go-To bundle opens with its saved choices and without the preview section built below. The
  // dining option active on the page comes before the route's, and it replaces the inherited one
  // because openCard spreads these parameters last.
  if (card.type === RDPListItemType.GO_TOS_BUNDLE) {
    const { activeDiningOption, routerParams } = page();
    const diningOption = activeDiningOption ?? routerParams?.diningOption;
    return { ...params, goTosSelectedChoices: bundle.choices, source: MealHopUpSource.GO_TOS, diningOption };
  }
  const bundleSection = {
    name: bundle.name,
    formatted_base_price: bundle.formatted_base_price,
    long_description: bundle.long_description,
    feature_images: bundle.feature_images,
    feature_videos: bundle.feature_videos,
    spotlight_tag: bundle.spotlight_tag,
    featured_collection_badge_info: bundle.featured_collection_badge_info,
    rating: null,
  };
  // Spreading false adds nothing. A carousel card gets neither extra, a search match gets both,
  // and other cards get just the search info.
  return {
    ...params,
    bundleSection,
    ...(card.type !== RDPListItemType.CAROUSEL_LIST && { searchInfo: searchInfo() }),
    ...(card.type === RDPListItemType.FROM_YOUR_SEARCH_ITEM && { source: IDPSource.FROM_YOUR_SEARCH }),
  };
}

/** Opens the page of a card's dish or bundle. */
export function openCard(card: MenuCard): void {
  const { restaurantInfo } = page();
  const { menu_item: dish, bundle_item: bundle } = card.itemInfo.categoryItem;
  const item = dish ?? bundle;
  // Without a loaded restaurant or an item, the tap is neither reported nor followed.
  if (!restaurantInfo || !item) return;
  logCardClick(card, restaurantInfo);
  // Shared by dishes and bundles; the specific parameters are spread after these and win on equal
  // keys. A carousel card passes null as its position, other cards their index from 0.
  const params = {
    ...inheritedParams(),
    itemId: item.id,
    brandItemId: item.brand_item_id ?? '',
    pageSource: IDPViewed$PageSource.RDP,
    itemPosition: card.type === RDPListItemType.CAROUSEL_LIST ? null : card.itemInfo.index,
  };
  if (dish) {
    dispatch(IDPActions.deeplink({ ...params, ...dishParams(card, dish, restaurantInfo) }));
  } else if (bundle) {
    dispatch(
      actionsOf('bundleDetail').deeplink({ ...params, ...bundleParams(card, bundle, restaurantInfo) }),
    );
  }
}

/** Opens a Go-To dish in the item sheet with its saved options: after a tap on its card, or in place of an add. */
export function openGoToSheet(dish: MenuItemSummary, card: MenuCard, cause: 'add' | 'tap'): void {
  // Without a loaded restaurant the click goes unreported, but unlike in openCard the sheet still
  // opens. An 'add' passes a null restaurant and no position details, a 'tap' passes both.
  const { restaurantInfo } = page();
  if (restaurantInfo) logCardClick(card, restaurantInfo);
  dispatch(
    mealHopUpActions.showIDPHopUp({
      ...inheritedParams(),
      ...(cause === 'tap' ? { restaurantInfo, ...positionParams(card) } : { restaurantInfo: null }),
      itemId: dish.id,
      source: MealHopUpSource.GO_TOS,
      selectedOptions: formatOptionData(dish.go_tos_menu_item_info?.options ?? []),
      quantity: 1,
      checkPairedInventory: true,
      itemPosition: card.itemInfo.index,
    }),
  );
}

/** The page's restaurant as the source of a recommendation. */
function pageAsAnchor(): RecommendationAnchor {
  const { restaurantInfo, rdpRecommendationInfo } = page();
  return {
    anchorRestaurantId: restaurantInfo?.id,
    anchorRestaurantBrandName: restaurantInfo?.restaurant_name_view?.brand_name ?? '',
    rdpRestaurantRecommendationEventId: rdpRecommendationInfo?.event_id ?? '',
  };
}

/** Loads a recommended restaurant into the open page. */
export function openRecommendedRestaurant(restaurant: RDPRecommendationRestaurant, isSeeAll: boolean): void {
  const { restaurant_id: id } = restaurant;
  const { restaurantInfo, routerParams } = page();
  // Taken before the dispatch, because the load replaces the restaurant that the anchor names.
  const anchor = pageAsAnchor();
  // One name is looked up in two enums, RDPViewed$PageSource and RestaurantDetailSourceType, so
  // both need a member for each case.
  const source = isSeeAll ? 'RDP_RECOMMENDATION_SEE_ALL' : 'RDP_RECOMMENDATION';
  PageSources.RDPViewedPageSource = RDPViewed$PageSource[source];
  RestaurantDetailEvent.restaurantRecommendationClicked(anchor, restaurant);
  // A tap on the restaurant already shown is reported but loads nothing.
  if (restaurantInfo?.id === id) return;
  dispatch(
    actionsOf('detail').restaurantDetail({
      restaurantId: id,
      clearDataAll: true,
      initRDPState: true,
      needSendRDPViewEvent: true,
      routerParams: {
        id,
        source: RestaurantDetailSourceType[source],
        hdrID: routerParams?.hdrID ?? null,
        diningOption: routerParams?.diningOption ?? null,
        restaurantInfo: { ...restaurant },
        ...anchor,
      },
    }),
  );
}

export function openRecommendedDish(
  item: RecommendedDishRecord,
  restaurant: RDPRecommendationRestaurant,
  index: number,
): void {
  // The defaults cover undefined, so a missing value becomes null and a null one stays null.
  const { hdrID = null, diningOption = null } = page().routerParams ?? {};
  const { restaurant_id: id, cuisine_name, restaurant_name_view } = restaurant;
  PageSources.RDPViewedPageSource = RDPViewed$PageSource.RDP_RECOMMENDATION;
  RestaurantDetailEvent.restaurantRecommendationClicked(pageAsAnchor(), restaurant, item);
  RestaurantDetailEvent.rdpRecommendationItemClickEvent({ item, restaurant, diningOption, hdrId: hdrID });
  // The item opens under the recommended restaurant, not the page's. Its position counts from 0.
  openDishOrBundle(!item.is_menu_item, {
    itemId: item.dish_id,
    brandItemId: item.brand_item_id ?? '',
    restaurantInfo: { id, cuisine_name: cuisine_name ?? '', restaurant_name_view },
    pageSource: IDPViewed$PageSource.RDP_RECOMMENDATION,
    source: IDPSource.RDP_RECOMMENDATION,
    hdrID,
    diningOption,
    itemPosition: index,
  });
}

/** Leaves the open restaurant page, ours or a partner's, for a restaurant of the condensed list. */
export function switchRestaurant(
  { restaurant_id: id, brand_category }: RecommendedRestaurantRecord,
  { hdrID, diningOption }: RestaurantDetailRouteParams,
): void {
  const params = { id, hdrID, diningOption, source: RestaurantDetailSourceType.Condensed_RLP_RDP_NAV };
  const pageSource = RDPViewed$PageSource.CONDENSED_RLP_RDP_NAV;
  // The open page is left first, before the kind of restaurant is checked. If neither check below
  // matches, the customer ends on the previous page.
  Navigation.goBack();
  if (GlobalUtil.checkIsTolvikHDR(brand_category)) {
    PageSources.RDPViewedPageSource = pageSource;
    Navigation.switch('RestaurantDetail', params);
  } else if (GlobalUtil.checkIsMP(brand_category)) {
    // This page receives the source in its route parameters, while the branch above leaves it in
    // PageSources.
    Navigation.switch('MPRestaurantDetail', { ...params, pageSource });
  }
}
