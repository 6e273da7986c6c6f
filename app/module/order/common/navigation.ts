/*
 * Leads from an order to help, its restaurant, an ordered item or a reorder. The last three branch
 * on `checkIsMP`, because such orders have their own route and actions. The restaurant and item
 * pages are given the order's dining option and `hdr_info` id through `orderingOf`, along with the
 * receipt as their source.
 */
import { PageSources, RDPViewed$PageSource } from '@/analytics/PageSources';
import { actionsOf, dispatch } from '@/framework';
import { cartActions, type ReorderPageSource } from '@/module/cart';
import { IDPActions, IDPSource, IDPViewed$PageSource } from '@/module/meal';
import { RestaurantDetailSourceType } from '@/module/restaurantDetail';
import { Navigation } from '@/service/Navigation';
import { GlobalUtil } from '@/shared/GlobalUtil';
import {
  ItemTypeView,
  EscalationBusinessEntranceView,
  SupportClickSource,
  SupportSource,
  TolvikDiningOptionView,
  type TolvikRestaurantBrandCategoryView,
} from '@/shared/vocabulary';
import type { OrderReceiptItemRecord, OrderReceiptRecord } from '../detail/type';

type HelpedOrder = { order_number: string; is_remake: boolean } | null;

/** Self-service isn't offered for a remade order; its help goes straight to a person. */
export function openOrderHelp(orderId: string, order: HelpedOrder, source: SupportSource): void {
  // A null order leaves this undefined and goes to the support page, since only a known remake is
  // sent elsewhere.
  const orderNumber = order?.order_number;
  if (order?.is_remake) {
    const { HELP_WITH_ACTIVE_ORDER, HELP_WITH_PREVIOUS_ORDER } = EscalationBusinessEntranceView;
    // Only the receipt page stands for a previous order; a request from another source counts as
    // one about an active order.
    const type =
      source === SupportSource.Order_Receipt_Page ? HELP_WITH_PREVIOUS_ORDER : HELP_WITH_ACTIVE_ORDER;
    Navigation.switch('HelpWithAnOrderSendSMS', { type, orderId, orderNumber });
  } else {
    Navigation.switch('Support', {
      orderId,
      orderNumber,
      source,
      clickSource: SupportClickSource.Support_Icon,
    });
  }
}

/**
 * An order without a dining option is treated as a delivery.
 */
const orderingOf = ({ hdr_info, dining_option }: OrderReceiptRecord) => ({
  hdrID: hdr_info?.id,
  diningOption: dining_option ?? TolvikDiningOptionView.DELIVERY,
});

export function openOrderRestaurant(order: OrderReceiptRecord, id: string): void {
  const pageSource = RDPViewed$PageSource.ORDER_RECEIPT;
  // Assigned before the navigation, so that the value is already in place when the page opens.
  PageSources.RDPViewedPageSource = pageSource;
  const route = GlobalUtil.checkIsMP(order.brand_category) ? 'MPRestaurantDetail' : 'RestaurantDetail';
  const source = RestaurantDetailSourceType.ORDER_RECEIPT;
  // An open page may show another restaurant, found by a search that has nothing to do with this one.
  Navigation.switchV2({
    name: route,
    params: { id, ...orderingOf(order), pageSource, source },
    merge: false,
  });
}

/** Opens the page of an ordered dish, bundle or Local item with the choices that were made then. */
export function openOrderedItem(order: OrderReceiptRecord, item: OrderReceiptItemRecord): void {
  const { hdrID, diningOption } = orderingOf(order);
  const pageSource = IDPViewed$PageSource.ORDER_RECEIPT_PAGE;
  const options = item.options ?? [];
  // Here the options are passed as the list they are, together with the variation's id. The return
  // at the end keeps the actions further down from being dispatched as well.
  if (GlobalUtil.checkIsMP(order.brand_category)) {
    const presets = { presetOptions: options, presetVariationId: item.variation_id };
    dispatch(
      actionsOf('mpIDP').deepLink({
        id: item.menu_item_id,
        hdrId: hdrID,
        diningOption,
        pageSource,
        ...presets,
      }),
    );
    return;
  }
  // May find nothing; `restaurantInfo` is then undefined and the item is opened without it.
  const restaurant = order.restaurants?.find(({ restaurant_id }) => restaurant_id === item.restaurant_id);
  const params = {
    itemId: item.menu_item_id,
    hdrID,
    hdrName: order.hdr_info?.name,
    diningOption,
    source: IDPSource.ORDER_RECEIPT_PAGE,
    pageSource,
    restaurantInfo: restaurant && {
      id: restaurant.restaurant_id,
      cuisine_name: null,
      restaurant_name_view: restaurant.restaurant_name_view,
    },
  };
  if (item.item_type === ItemTypeView.BUNDLE_ITEM) {
    const choices = item.choices ?? [];
    // The button to clear the choices is requested only when at least one was saved.
    const saved = { goTosSelectedChoices: choices, showClearOptionsBtn: choices.length > 0 };
    dispatch(actionsOf('bundleDetail').deeplink({ ...params, ...saved }));
  } else {
    // Turns the list into a map by option id: an option 'size' with the values `v` becomes `{
    // size: v }`. If an id occurs twice, the later entry wins.
    const chosen = Object.fromEntries(options.map((option) => [option.option_id, option.option_values]));
    const hasOptions = options.length > 0;
    // Without options this is undefined instead of an empty map, in step with the clear button
    // being off.
    const selectedOptions = hasOptions ? chosen : undefined;
    dispatch(IDPActions.deeplink({ ...params, selectedOptions, showClearOptionsBtn: hasOptions }));
  }
}

export function reorder(
  orderId: string,
  category: TolvikRestaurantBrandCategoryView,
  pageSource: ReorderPageSource,
): void {
  // Only the action creator is chosen here; both take the same payload, so one dispatch serves
  // either case.
  const check = GlobalUtil.checkIsMP(category)
    ? cartActions.checkLocalReorderDiningOption
    : cartActions.checkReorderDiningOption;
  dispatch(check({ orderId, pageSource }));
}
