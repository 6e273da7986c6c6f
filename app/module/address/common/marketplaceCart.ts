import { actionsOf, dispatch } from '@/framework';
import { GlobalUtil } from '@/shared/GlobalUtil';
import { AddressSource, TolvikDiningOptionView } from '@/shared/vocabulary';
import type { AddressRouteParams } from './type';

/** A marketplace order is picked up at its restaurant, so its cart has no pickup location to choose. */
export const isForMarketplaceCart = ({ brandCategory, source }: AddressRouteParams): boolean =>
  GlobalUtil.checkIsMP(brandCategory) &&
  (source === AddressSource.Continue_To_Checkout || source === AddressSource.Checkout);

export function switchCartToPickup({ source, confirmAddressCallback }: AddressRouteParams): void {
  const callback = source === AddressSource.Continue_To_Checkout ? confirmAddressCallback : undefined;
  const diningOption = TolvikDiningOptionView.PICKUP;
  dispatch(actionsOf('shopCart').updateDiningOption({ diningOption, source, callback }));
}

/** Shows the tab of the chosen option; pickup for a marketplace cart switches the cart directly instead. */
export function chooseDiningOption(
  option: TolvikDiningOptionView,
  params: AddressRouteParams,
  showTab: (option: TolvikDiningOptionView) => void,
): void {
  if (option === TolvikDiningOptionView.PICKUP && isForMarketplaceCart(params)) {
    switchCartToPickup(params);
  } else {
    showTab(option);
  }
}
