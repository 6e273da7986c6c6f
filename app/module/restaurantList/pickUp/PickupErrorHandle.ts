import { ActionSheet } from '@/component';
import { actionsOf, dispatch } from '@/framework';
import { ShopCartUtil } from '@/module/cart';
import type { RestaurantCheckRecord } from '@/module/cart/type';
import { Navigation } from '@/service/Navigation';
import type { Maybe } from '@/shared/format/Maybe';
import { PromptConfig } from '@/shared/PromptConfig';
import { AddressSource, TolvikDiningOptionView } from '@/shared/vocabulary';

interface RefusedChange {
  restaurant_check: RestaurantCheckRecord;
  /** The screen from which the location was chosen. */
  source?: AddressSource;
}

interface RefusedLocation extends RefusedChange {
  /** The pickup location for which the cart was filled. */
  cartHdrID: Maybe<string>;
}

interface Notice {
  title: string;
  source?: AddressSource;
  onContinue: () => void;
  pageTestID?: string;
}

function showNotice({ title, source = AddressSource.Default, onContinue, pageTestID }: Notice): void {
  const params = { source, diningOption: TolvikDiningOptionView.PICKUP };
  Navigation.modalV2(ActionSheet, {
    title,
    pageTestID,
    primaryText: PromptConfig.TRY_ANOTHER_ADDRESS,
    onPrimaryPress: () => Navigation.switch('AddressList', params),
    secondaryText: PromptConfig.DINING_OPTION_UN_FULFILLMENT_SEC_TITLE,
    onSecondaryPress: onContinue,
  });
}

const lostRestaurant = (title: string, source?: AddressSource): Notice => ({
  title,
  source,
  onContinue: () => Navigation.switch(source === AddressSource.Checkout ? 'Checkout' : 'ShopCart'),
  pageTestID: 'UNAVAILABLE_RESTAURANT_HOPUP',
});

function returnToLocation(hdrID: Maybe<string>): void {
  if (hdrID) {
    dispatch(actionsOf('pickUp').setCurrentHdrItem(hdrID));
    dispatch(actionsOf('pickUp').updateHdrID({ hdrID }));
  }
}

/** Tells that restaurants in the cart can't serve the order at the pickup location that was chosen. */
export const PickupErrorHandle = {
  /** Of several problems the customer hears the gravest. */
  updateHDRErrorHandle(refused: RefusedLocation): void {
    const { restaurant_check: check } = refused;
    if (check.any_restaurant_not_existed) {
      PickupErrorHandle.handleNotExistedError(refused);
    } else if (check.any_restaurant_unavailable) {
      PickupErrorHandle.handleNotAvailableError(refused);
    } else if (check.any_restaurant_dining_option_unavailable) {
      PickupErrorHandle.handleDiningOptionUnavailable(refused);
    }
  },

  handleNotExistedError: ({ restaurant_check, source }: RefusedChange): void =>
    showNotice(lostRestaurant(ShopCartUtil.getNotExistedTitle(restaurant_check), source)),

  handleNotAvailableError: ({ restaurant_check, source }: RefusedChange): void =>
    showNotice(lostRestaurant(ShopCartUtil.getNotAvailableTitle(restaurant_check), source)),

  handleDiningOptionUnavailable: ({ restaurant_check, source, cartHdrID }: RefusedLocation): void =>
    showNotice({
      title: ShopCartUtil.getDiningOptionUnavailableTitle(restaurant_check),
      source,
      onContinue: () => returnToLocation(cartHdrID),
    }),
};
