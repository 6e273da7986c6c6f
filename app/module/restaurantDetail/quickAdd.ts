/*
 * Turns a tap on a card into one cart request and decides what follows the answer. Each kind of
 * card builds its part of the request, its analytics call and its reactions to errors, and
 * `addOne` adds the defaults and dispatches the add. A handled error travels with those reactions
 * to the page's error action, and a repeat goes back through the matching quick-add action with a
 * new dining option. Go-To taps first pass `tapGoToAdd`, which may open the sheet or stop instead.
 * Dining option and cart are read from the store at the time of the tap.
 */
import { actionsOf, dispatch, getRootState } from '@/framework';
import { cartActions, ItemSourceType } from '@/module/cart';
import type { AddToCartParams } from '@/module/cart/type';
import { MealUtil, showLateCartError } from '@/module/meal';
import type { CartMenuItemRequest } from '@/service/api/records/cart';
import { nicknameOf } from '@/service/api/records/restaurant';
import { topPageVisit } from '@/service/navigation/topRouteVisit';
import { SessionService } from '@/service/SessionService';
import { TolvikDiningOptionView } from '@/shared/vocabulary';
import { checkIsCustomization, getCartItemQty, restaurantLines } from './cartLines';
import type { QuickAdded } from './events/quickAdds';
import { openCard, openGoToSheet, openRecommendedDish } from './navigation';
import { ADD_TO_CART_ERROR_ARRAY, type QuickAddReactions } from './quickAddErrors';
import { RestaurantDetailEvent } from './RestaurantDetailEvent';
import { showSoldOutToast } from './sheets';
import type {
  MenuCard,
  MenuItemSummary,
  RDPRecommendationRestaurant,
  RecommendedDishRecord,
  RestaurantDetailRecord,
} from './type';

/** Adding a dish without opening its page: from a menu card, a Go-To card or a recommendation. */

const actions = actionsOf('detail');

/**
 * Holds all that a repeat needs, since the same object is dispatched again with another dining
 * option.
 */
export interface CardAdd {
  item: MenuItemSummary;
  categoryItem: MenuCard;
  diningOption?: TolvikDiningOptionView | null;
}

export interface CrossSellAdd {
  item: RecommendedDishRecord;
  /**
   * The restaurant of the recommended dish, which need not be the one whose page is open.
   */
  restaurant: RDPRecommendationRestaurant;
  /** The dish's position in its strip. */
  index: number;
  diningOption?: TolvikDiningOptionView | null;
}

interface QuickAdd extends Pick<AddToCartParams, 'from' | 'restaurantInfo'> {
  /**
   * Spread over the defaults in `addOne`, so each field set here wins, such as the restaurant of a
   * recommended dish.
   */
  dish: Pick<CartMenuItemRequest, 'menu_item_id' | 'menu_item_name'> & Partial<CartMenuItemRequest>;
  position: number;
  reactions: QuickAddReactions;
  logAdded(added: QuickAdded): void;
}

/** One unit of a dish, through the cart. `restaurant` is the page's. */
function addOne(restaurant: RestaurantDetailRecord, option: CardAdd['diningOption'], add: QuickAdd): void {
  const { activeDiningOption, routerParams, fromYourSearchCategory: matches } = getRootState().app.detail;
  // An option passed with the add comes first, then the one active on the page, then the one the
  // page was opened with. If all are missing, the request falls back to DELIVERY.
  const diningOption = option ?? activeDiningOption ?? routerParams?.diningOption;
  const isFromYourSearch = !!matches?.items.some(({ menu_item }) => menu_item?.id === add.dish.menu_item_id);
  // Taken at the tap, so that the error callback can later tell whether the customer has left this
  // very visit.
  const page = topPageVisit();
  const context = { restaurantInfo: restaurant, routerParams, diningOption, isFromYourSearch };
  dispatch(
    cartActions.addToCart({
      request: {
        restaurant_id: restaurant.id,
        hdr_id: restaurant.hdr_info?.id ?? null,
        dining_option: diningOption ?? TolvikDiningOptionView.DELIVERY,
        quantity: 1,
        options: [],
        paired_menu_items: [],
        category_id: null,
        category_name: null,
        added_from_upsell: false,
        special_instructions: null,
        variation_id: null,
        ...add.dish,
      },
      from: add.from,
      restaurantInfo: add.restaurantInfo,
      brandCategory: restaurant.brand_category,
      tolvikSpotBasicInfo: SessionService.address,
      handledErrorCodeArray: ADD_TO_CART_ERROR_ARRAY,
      successCallBack: (cartResponse) =>
        add.logAdded({ ...context, cartResponse, itemPosition: add.position }),
      errorCallBack: (error) => {
        // A sheet or a page opened now would land on top of wherever the customer has gone, so a
        // late error is only told.
        if (page.isOver) showLateCartError(error, ADD_TO_CART_ERROR_ARRAY);
        else dispatch(actions.addToCartErrorHandle(error, add.reactions));
      },
      // Passes on the option given with the add, not the resolved one, so that the page's choice
      // is read afresh. `repeat` takes no `null`, hence the `undefined`.
      unavailableRestaurantCallback: () => add.reactions.repeat(option ?? undefined),
    }),
  );
}

const reloadMenu = ({ id }: RestaurantDetailRecord) =>
  void dispatch(actions.getRestaurantInfo({ restaurantId: id }));

/**
 * Shared by menu and Go-To cards. Both reactions mark the dish in the store before reloading, so
 * the card changes without waiting for the new menu.
 */
const cardReactions = (item: MenuItemSummary, restaurant: RestaurantDetailRecord) => ({
  nickname: nicknameOf(restaurant.restaurant_name_view),
  onSoldOut() {
    dispatch(actions.menuItemOSSHandle(item.id, item.item_name));
    reloadMenu(restaurant);
  },
  onNoneRemaining() {
    dispatch(actions.addNoRemainingItem(item.id));
    reloadMenu(restaurant);
  },
});

export function addFromMenu(add: CardAdd, restaurant: RestaurantDetailRecord): void {
  const { item, categoryItem: card } = add;
  const { id: category_id, name: category_name } = card.sectionInfo.categoryInfo;
  addOne(restaurant, add.diningOption, {
    dish: { menu_item_id: item.id, menu_item_name: item.item_name, category_id, category_name },
    from: ItemSourceType.MEAL,
    restaurantInfo: restaurant,
    position: card.itemInfo.index,
    logAdded: (added) => RestaurantDetailEvent.quickAdd(added, item, category_name),
    reactions: {
      ...cardReactions(item, restaurant),
      // `diningOption` overwrites the earlier one even when it is undefined. An add made with
      // PICKUP and repeated without an option thus takes the page's active option.
      repeat: (diningOption) => void dispatch(actions.quickAddToCart({ ...add, diningOption })),
      keepsCartOption: true,
      // A menu card sends no options of its own, so fresh data is enough here; a Go-To also has to
      // show its sheet.
      onOptionsChanged: () => reloadMenu(restaurant),
      onChoiceNeeded: () => openCard(card),
    },
  });
}

export function addGoTo(add: CardAdd, restaurant: RestaurantDetailRecord): void {
  const { item, categoryItem: card } = add;
  // Every saved option is sent at the top level, without a parent. A dish with nothing saved gives
  // an empty list.
  const options = (item.go_tos_menu_item_info?.options ?? []).map(({ option_id, option_values }) => ({
    option_id,
    parent_option_value_id: null,
    option_values: option_values ?? [],
  }));
  addOne(restaurant, add.diningOption, {
    dish: { menu_item_id: item.id, menu_item_name: item.item_name, options },
    from: ItemSourceType.GOTOS,
    restaurantInfo: restaurant,
    position: card.itemInfo.index,
    logAdded: (added) => RestaurantDetailEvent.quickAddGoTos(added, item),
    reactions: {
      ...cardReactions(item, restaurant),
      repeat: (diningOption) => void dispatch(actions.quickAddToCartGoTos({ ...add, diningOption })),
      keepsCartOption: false,
      // The sheet opens at once with the data at hand, and the reload runs behind it.
      onOptionsChanged() {
        openGoToSheet(item, card, 'add');
        reloadMenu(restaurant);
      },
      onChoiceNeeded: () => openGoToSheet(item, card, 'add'),
    },
  });
}

/** The "+" of a Go-To card: adds the dish as it was saved, unless the customer has to look at it first. */
export function tapGoToAdd(add: CardAdd, restaurant: RestaurantDetailRecord): void {
  const { id, go_tos_menu_item_info: saved, max_available_qty: limit } = add.item;
  // A dish that must be looked at first skips this check, so its sheet opens even when it is sold
  // out.
  if (!saved?.should_hop_up && MealUtil.isItemSoldOut(limit)) return;
  const lines = restaurantLines(getRootState().app.cart.cartInfo, restaurant.id);
  // Comes before the limit check: if the cart holds the dish with other options than the saved
  // ones, the customer gets the sheet even at the limit.
  if (saved?.should_hop_up || checkIsCustomization(lines, id, saved?.options)) {
    openGoToSheet(add.item, add.categoryItem, 'add');
  } else if (limit != null && getCartItemQty(lines, id) >= limit) {
    // With a limit of 2 and two units in the cart, over all lines, the tap only marks the dish and
    // sends nothing. A `null` limit never gets here.
    dispatch(actions.addNoRemainingItem(id));
  } else {
    addGoTo(add, restaurant);
  }
}

/**
 * The request names the dish's restaurant, but the kitchen and the brand category are those of the
 * page's restaurant.
 */
export function addCrossSell(add: CrossSellAdd, pageRestaurant: RestaurantDetailRecord): void {
  const { item, restaurant, index } = add;
  const { restaurant_id, restaurant_name_view, cuisine_name } = restaurant;
  const restaurantInfo = { id: restaurant_id, restaurant_name_view, cuisine_name };
  // The dish comes from the recommendations, so these are loaded again and not the menu.
  const reload = () => void dispatch(actions.getRdpRecommendationInfo());
  addOne(pageRestaurant, add.diningOption, {
    dish: { menu_item_id: item.dish_id, menu_item_name: item.dish_name, restaurant_id },
    from: ItemSourceType.CROSS_SELL,
    restaurantInfo,
    position: index,
    logAdded: (added) => RestaurantDetailEvent.quickAddCrossSell(added, item, restaurant),
    reactions: {
      nickname: nicknameOf(restaurant_name_view),
      repeat: (diningOption) => void dispatch(actions.quickAddToCartCrossSell({ ...add, diningOption })),
      keepsCartOption: false,
      onSoldOut() {
        // Nothing is marked in the menu here; the toast tells the customer, and the reload brings
        // the strip up to date.
        showSoldOutToast(item.dish_name);
        reload();
      },
      onNoneRemaining: reload,
      onOptionsChanged: reload,
      onChoiceNeeded: () => openRecommendedDish(item, restaurant, index),
    },
  });
}
