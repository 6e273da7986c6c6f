import { useModuleState } from '@/framework';
import { TolvikDiningOptionView } from '@/shared/vocabulary';

/** Whether the shown list holds local restaurants beside others. */
export function useHasToggle(): boolean {
  const { rlp, pickUp, restaurant } = useModuleState({
    rlp: ['diningOption'],
    pickUp: ['rlpShowBrandCategoryToggle'],
    restaurant: ['rlpShowBrandCategoryToggle'],
  });
  const { rlpShowBrandCategoryToggle } =
    rlp.diningOption === TolvikDiningOptionView.PICKUP ? pickUp : restaurant;
  return !!rlpShowBrandCategoryToggle;
}
