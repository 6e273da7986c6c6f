import { dispatch } from '@/framework';
import { rlpActions } from '../../index';

/** Loads the shown list again, and what it shows for a cuisine. */
export function refresh(cuisineSelected: string | null): void {
  if (cuisineSelected) {
    dispatch(rlpActions.setCuisineSelected({ cuisineSelected }));
  }
  dispatch(rlpActions.onRefresh());
}
