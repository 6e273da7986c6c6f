/*
 * Turns an item page's data into commerce events for analytics. One path reports that the page was
 * viewed, the other that the item went into the cart; both first gather product attributes and
 * then hand them to `logCommerceEvent` with a transaction. The attributes are merged by spreading,
 * so a later entry replaces an earlier one with the same key, and the order of the entries
 * matters.
 */
import { catalogueAttributes } from '@/analytics/commerceAttributes';
import { harmless } from '@/analytics/harmless';
import { logCommerceEvent } from '@/analytics/logCommerceEvent';
import {
  IDPEvent,
  MealUtil,
  orderAttributes,
  orderedDishAttributes,
  searchRankings,
  statusAttribute,
} from '@/module/meal';
import type { MenuItemDetail } from '@/module/meal/type';
import { MembershipUtil } from '@/module/membership';
import { ProductAction } from '@/platform/vendor/MParticle';
import type { AddToCartResponse, CartMenuItemRequest } from '@/service/api/records/cart';
import type { MembershipSummaryRecord } from '@/service/api/records/customer';
import type { Maybe } from '@/shared/format/Maybe';
import { FormatUtil } from '@/shared/FormatUtil';
import type { MPIDPRouteParams } from './type';

/**
 * Positions are counted from zero in the route params and from one in the event, so a
 * `categoryRank` of 0 is sent as 1. Without `categoryInfo` or `itemSearchInfo` their keys are left
 * out altogether, because spreading undefined adds nothing.
 */
const placeAttributes = ({
  categoryInfo: place,
  itemSearchInfo,
  pageSource,
  clickSource,
}: MPIDPRouteParams) => ({
  ...MealUtil.getIDPSource({
    pageSource,
    clickSource,
    categoryFlag: place?.category.category_flag,
    categoryName: place?.category.name,
  }),
  ...(place && {
    Number_Menu_Items: place.totalItemsNumber,
    Category_Number_Menu_Items: place.categoryNumberMenuItems,
    Category_Ranking: place.categoryRank + 1,
    Total_Category_Count: place.totalCategoriesNumber,
    RDP_Menu_Category_Name: place.category.name ?? '',
    Menu_Ranking: place.itemRank + 1,
    Item_Category_Ranking: place.itemIndexInCategory + 1,
  }),
  ...(itemSearchInfo && searchRankings(itemSearchInfo)),
});

interface ItemView {
  item: MenuItemDetail;
  routeParams: MPIDPRouteParams;
}

/**
 * A view has no cart yet, so the item's own id stands in as the transaction id and the quantity is
 * fixed at 1.
 */
function logViewed({ item, routeParams }: ItemView): void {
  const attributes = {
    Is_Customizable: item.customizable,
    Menu_Item_ID: item.id,
    Out_Of_Stock: MealUtil.isItemSoldOut(item.max_available_qty),
    Item_Spotlight: !!item.spotlight_tag,
    Brand_Item_ID: item.brand_item_id ?? '',
    ...statusAttribute(item),
    ...catalogueAttributes(item),
    ...placeAttributes(routeParams),
    ...IDPEvent.getIDPAttr(item),
  };
  // The base price is read back from its display text; the variation and options picked on the
  // page play no part in it.
  const price = FormatUtil.formatPriceToNumber(item.formatted_base_price);
  const { diningOption, hdrId } = routeParams;
  logCommerceEvent({
    action: ProductAction.ViewDetail,
    products: [{ name: attributes.Menu_Item_Name ?? '', id: item.id, price, quantity: 1, attributes }],
    transaction: { id: item.id },
    attributes: IDPEvent.getIDPViewedEventAttribute({ item, diningOption, hdrId: hdrId ?? '' }),
  });
}

/**
 * The quantity and the options are read from the request, while the product's name and id and the
 * cart come from the response.
 */
interface ItemAdd extends ItemView {
  request: CartMenuItemRequest;
  response: AddToCartResponse;
  /** Of one item with its variation and options. */
  totalPrice: number;
  membership: Maybe<MembershipSummaryRecord>;
}

function logAdded({ item, routeParams, request, response, totalPrice, membership }: ItemAdd): void {
  const { quantity } = request;
  const { added_item: added, cart_summary: cart } = response;
  // Only the attributes that a Local item shares with a dish.
  const dish = {
    ...item,
    oos_ingredient_items: [],
    spotlight_tag: null,
    featured_collection_badge_info: null,
  };
  // The entries below the spread replace what the dish attributes bring under the same keys.
  // `Num_Selected_Customizations` counts the values in the request and not their units: A twice
  // and B once make 2.
  const attributes = {
    ...orderedDishAttributes({ mealData: dish, quantity, routeParams: null }, added),
    Item_Type: 'Item',
    Item_Spotlight: !!item.spotlight_tag,
    RDP_Menu_Category_Name: routeParams.categoryInfo?.category.name,
    Num_Selected_Customizations: request.options.flatMap(({ option_values }) => option_values).length,
    Customization_Added: 0,
    Customization_Removed: 0,
  };
  const { restaurant_id: id, cuisine_name, restaurant_name_view } = item;
  // The item carries its restaurant's fields itself, so the restaurant info is put together from
  // them.
  const order = orderAttributes({
    mealData: item,
    routeParams: {
      diningOption: routeParams.diningOption,
      restaurantInfo: { id, cuisine_name, restaurant_name_view },
    },
    cartRestaurants: cart.cart_restaurants,
    diningOption: request.dining_option,
    memberStatus: membership && MembershipUtil.formatAccountMembershipStatus(membership),
  });
  // The product's price is the base price alone, whereas the revenue includes variation and
  // options for the whole quantity. `toFixed(2)` cuts off floating-point remainders: 3 units at
  // 1.1 would otherwise give 3.3000000000000003. The keys set to undefined must follow `...order`
  // to blank out values that it may bring.
  logCommerceEvent({
    action: ProductAction.AddToCart,
    products: [
      { name: added.menu_item_name, id: added.menu_item_id, price: item.base_price, quantity, attributes },
    ],
    transaction: { id: cart.cart_id, revenue: Number((totalPrice * quantity).toFixed(2)) },
    attributes: {
      ...order,
      Anchor_Restaurant: undefined,
      Anchor_Restaurant_ID: undefined,
      RDP_Restaurant_Recommendation_ID: undefined,
      Service_Time_Type: FormatUtil.capitalizeFirst(response.service_time_type) ?? '',
    },
  });
}

export const MPIDPEvent = {
  mpidpViewed: harmless('ITEM_DETAIL_PAGE_CATEGORY', logViewed),
  addToCartEvent: harmless('ADD_TO_CART', logAdded),
  updateCartItem: IDPEvent.logCartItemModified,
};
