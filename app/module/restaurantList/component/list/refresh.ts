import { dispatch } from '@/framework';
import { rlpActions } from '../../index';

/** Reloads the shown list and the selected cuisine's results. */
export function refresh(cuisineSelected: string | null): void {
  if (cuisineSelected) {
    dispatch(rlpActions.setCuisineSelected({ cuisineSelected }));
  }
  dispatch(rlpActions.onRefresh());
}
