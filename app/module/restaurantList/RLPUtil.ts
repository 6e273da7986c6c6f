import { actionsOf, dispatch } from '@/framework';
import { Navigation } from '@/service/Navigation';
import { TabsType } from '@/service/navigation/TabsType';
import * as orderWindow from '@/shared/orderWindow';
import { AddressSource, TolvikDiningOptionView } from '@/shared/vocabulary';
import * as toggleRules from './toggleRules';
import type { DiningOptionChange } from './type';

const { PICKUP } = TolvikDiningOptionView;
const source = AddressSource.HomePage;

/** Opens the page for choosing the address or pickup location that this dining option needs. */
function completeRLPAddress(diningOption: TolvikDiningOptionView): void {
  if (diningOption === PICKUP) {
    Navigation.switch('AddressList', { source, diningOption });
  } else {
    Navigation.switch('AddressSearch', { source });
  }
}

/** Shows the restaurant list in this dining option; with `withoutWaiting`, even while the loading mask is up. */
function switchRouteAndSetDiningOption(change: DiningOptionChange, withoutWaiting?: boolean): void {
  Navigation.switchToHomepage({
    routeName: TabsType.RLP,
    withoutWaiting,
    callback: () => dispatch(actionsOf('rlp').setDiningOption(change)),
  });
}

export const RLPUtil = {
  completeRLPAddress,
  switchRouteAndSetDiningOption,
  ...orderWindow,
  ...toggleRules,
};
