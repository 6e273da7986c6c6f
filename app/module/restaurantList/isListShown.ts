import { getRootState } from '@/framework';
import { Navigation } from '@/service/Navigation';
import { TabsType } from '@/service/navigation/TabsType';
import type { TolvikDiningOptionView } from '@/shared/vocabulary';

/** Whether the customer has the list of this dining option before them. */
export const isListShown = (diningOption: TolvikDiningOptionView): boolean =>
  Navigation.currentRoute?.name === TabsType.RLP && getRootState().app.rlp.diningOption === diningOption;
