import { actionsOf, dispatch } from '../../framework/modules';
import { Navigation } from '../../service/Navigation';
import { TabsType } from '../../service/navigation/TabsType';
import type { DiningOptionChange } from './type';

export const RLPUtil = {
  /** Shows the restaurant list in one of its two forms. */
  switchRouteAndSetDiningOption(change: DiningOptionChange): void {
    Navigation.switchToHomepage({
      routeName: TabsType.RLP,
      callback: () => dispatch(actionsOf('rlp').setDiningOption(change)),
    });
  },
};
