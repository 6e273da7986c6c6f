import { ActionSheet } from '../../component';
import { actionsOf, dispatch } from '../../framework/modules';
import { Navigation } from '../../service/Navigation';
import type { Maybe } from '../../shared/format/Maybe';
import { PromptConfig } from '../../shared/PromptConfig';
import { AddressSource, TolvikDiningOptionView } from '../../shared/vocabulary';
import type { RestaurantCheckRecord } from '../cart/type';
import { ShopCartUtil } from '../shopCart';

interface RefusedLocation {
  restaurant_check: RestaurantCheckRecord;
  /** The screen from which the location was chosen. */
  source?: AddressSource;
  /** The pickup location for which the cart was filled. */
  cartHdrID: Maybe<string>;
}

interface Problem {
  title: string;
  onContinue: () => void;
  pageTestID?: string;
}

function returnToCart(hdrID: Maybe<string>): void {
  if (hdrID) {
    dispatch(actionsOf('pickUp').setCurrentHdrItem(hdrID));
    dispatch(actionsOf('pickUp').updateHdrID({ hdrID }));
  }
}

function problemOf({ restaurant_check: check, source, cartHdrID }: RefusedLocation): Problem | null {
  const lost = {
    onContinue: () => Navigation.switch(source === AddressSource.Checkout ? 'Checkout' : 'ShopCart'),
    pageTestID: 'UNAVAILABLE_RESTAURANT_HOPUP',
  };
  if (check.any_restaurant_not_existed) {
    return { ...lost, title: ShopCartUtil.getNotExistedTitle(check) };
  }
  if (check.any_restaurant_unavailable) {
    return { ...lost, title: ShopCartUtil.getNotAvailableTitle(check) };
  }
  return check.any_restaurant_dining_option_unavailable
    ? {
        title: ShopCartUtil.getDiningOptionUnavailableTitle(check),
        onContinue: () => returnToCart(cartHdrID),
      }
    : null;
}

/** Tells that restaurants in the cart can't serve the order at the pickup location that was chosen. */
export const PickupErrorHandle = {
  updateHDRErrorHandle(refused: RefusedLocation): void {
    const problem = problemOf(refused);
    if (!problem) {
      return;
    }
    const { title, onContinue, pageTestID } = problem;
    const params = {
      source: refused.source ?? AddressSource.Default,
      diningOption: TolvikDiningOptionView.PICKUP,
    };
    Navigation.modalV2(ActionSheet, {
      title,
      pageTestID,
      primaryText: PromptConfig.TRY_ANOTHER_ADDRESS,
      onPrimaryPress: () => Navigation.switch('AddressList', params),
      secondaryText: PromptConfig.DINING_OPTION_UN_FULFILLMENT_SEC_TITLE,
      onSecondaryPress: onContinue,
    });
  },
};
