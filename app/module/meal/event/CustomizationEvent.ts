/*
 * Builds the two analytics events of the option editor: one when it is viewed, one when a choice
 * is saved. The shared attribute builders describe the dish and the order, and this code adds the
 * sources and the count of changes. Cart, membership and dining option are read from the root
 * state inside the builders, so callers pass just the dish, the selection and the opener's params.
 */
import { customEvent } from '@/analytics/customEvent';
import { getRootState } from '@/framework';
import { MembershipUtil } from '@/module/membership';
import type { Maybe } from '@/shared/format/Maybe';
import { TolvikDiningOptionView } from '@/shared/vocabulary';
import { CustomizationDetail$PageSource } from '../sources';
import type { ItemEventParams, MenuItemDetail } from '../type';
import {
  type ItemView,
  orderAttributes,
  type OrderedDish,
  orderedDishAttributes,
  viewAttributes,
  viewedDishAttributes,
} from './attributes';
import { getCustomizationChanges, type SelectionChange } from './customizationChanges';

const { BDP, BYO_IDP, PRESET_IDP } = CustomizationDetail$PageSource;

const EDITOR = 'Customize State';

interface SavedCustomization extends OrderedDish, SelectionChange {
  mealData: MenuItemDetail;
  /** The customer has finished building a dish on its own screen, not in the option editor. */
  isBYODone?: boolean;
}

/** An option that the opener fixed counts even when it is null. */
function diningOptionOf(params: Maybe<ItemEventParams>) {
  // The test is for the key, not its value, so a null here is returned as it is and the fallbacks
  // below are skipped.
  if (params && 'addToCartDiningOption' in params) return params.addToCartDiningOption;
  const { activeDiningOption } = getRootState().app.detail;
  // The app's active option wins over the opener's; delivery is the last resort when both are null
  // or undefined.
  return activeDiningOption ?? params?.diningOption ?? TolvikDiningOptionView.DELIVERY;
}

export class CustomizationEvent {
  static readonly getCustomizationChanges = getCustomizationChanges;

  static readonly viewedCustomizationDetail = customEvent(
    'Customize_Item_Viewed',
    (view: ItemView & { isCondensedIDP?: boolean }) => {
      // The dish's own page is the source unless the view came from the condensed one, which is
      // reported as `BDP`.
      const ownPage = view.item.is_byo_menu_item ? BYO_IDP : PRESET_IDP;
      return {
        ...viewAttributes(view),
        ...viewedDishAttributes(view),
        Click_Source: EDITOR,
        Page_Source: view.isCondensedIDP ? BDP : ownPage,
      };
    },
  );

  static readonly saveCustomizationDetail = customEvent(
    'Customize_Item_Saved',
    (saved: SavedCustomization) => {
      const { mealData, routeParams, isBYODone } = saved;
      // Read when the event is built, so the cart and membership are those of that moment and not
      // of the time the class was loaded.
      const { cart, user } = getRootState().app;
      // No cart record is handed to `orderedDishAttributes`, so id and name come from the dish.
      // Later spreads win over earlier keys of the same name.
      return {
        ...orderAttributes({
          mealData,
          routeParams,
          cartRestaurants: cart.cartInfo.cart_summary.cart_restaurants,
          diningOption: diningOptionOf(routeParams),
          memberStatus: user.membership && MembershipUtil.formatAccountMembershipStatus(user.membership),
        }),
        ...orderedDishAttributes(saved),
        Transaction_Id: cart.cartInfo.cart_id,
        Click_Source: isBYODone ? 'Category Item Card' : EDITOR,
        Page_Source: isBYODone ? BYO_IDP : EDITOR,
        ...getCustomizationChanges(saved),
      };
    },
  );
}
