import { ActionSheet } from '@/component';
import { actionsOf, dispatch } from '@/framework';
import { Navigation } from '@/service/Navigation';
import { FormatUtil } from '@/shared/FormatUtil';
import { GlobalUtil } from '@/shared/GlobalUtil';
import { PromptConfig } from '@/shared/PromptConfig';
import type { RestaurantCheckRecord } from '../type';

const CANNOT_ORDER = 'is now closed or unable to take orders';

const nameIn = ({ restaurant_name_view: names }: RestaurantCheckRecord): string =>
  names?.brand_nickname || names?.brand_name || 'this restaurant';

/** When only one dining option is available, it is the one that the cart doesn't use. */
function availableOption(check: RestaurantCheckRecord): string {
  const option = check.cart_dining_option;
  return check.cart_restaurant_fulfillment_options.length === 1
    ? FormatUtil.getSwitchToDiningOptionTxt(option)
    : FormatUtil.stringToLowerCase(option);
}

const searchAddress = () => dispatch(actionsOf('shopCart').switchToAddAddress());

/** Explains why the cart can't be ordered at another address. */
export const ShopCartUtil = {
  getNotExistedTitle(check: RestaurantCheckRecord): string {
    if (check.is_multi_restaurant) {
      return 'Unfortunately, some restaurants are not available in this address';
    }
    const reason = GlobalUtil.checkIsMP(check.cart_brand_category)
      ? CANNOT_ORDER
      : 'is not available in this address';
    return `Unfortunately, ${nameIn(check)} ${reason}`;
  },

  getNotAvailableTitle: (check: RestaurantCheckRecord): string =>
    check.is_multi_restaurant
      ? 'Unfortunately, some restaurants are now closed or unable to take orders'
      : `Unfortunately, ${nameIn(check)} ${CANNOT_ORDER}`,

  getDiningOptionUnavailableTitle(check: RestaurantCheckRecord): string {
    const availability = `only available for ${availableOption(check)} at this location`;
    return check.is_multi_restaurant
      ? `Unfortunately, there are items in your order that are ${availability}`
      : `Unfortunately, ${nameIn(check)} is ${availability}`;
  },

  showAddressOutOfServicePrompt: (): void =>
    Navigation.modal(
      ActionSheet,
      {
        title: PromptConfig.TOGGLE_ON_DELIVERY_ERROR_TEXT,
        description: PromptConfig.TOGGLE_ON_DELIVERY_ERROR_DESC,
        primaryText: PromptConfig.TOGGLE_ON_DELIVERY_ERROR_PRIMARY_TEXT,
        secondaryText: PromptConfig.TOGGLE_ON_DELIVERY_ERROR_SECONDARY_TEXT,
        onSecondaryPress: searchAddress,
      },
      { dismissModal: true },
    ),

  showAddressSorryPrompt: (): void =>
    Navigation.modal(ActionSheet, {
      title: PromptConfig.OUT_OF_SERVICE_AREA_TITLE,
      description: PromptConfig.OUT_OF_SERVICE_AREA_DESC,
      primaryText: PromptConfig.TRY_ANOTHER_ADDRESS,
      onPrimaryPress: searchAddress,
      pageTestID: 'UNSERVED_AREA_HOPUP',
    }),
};
