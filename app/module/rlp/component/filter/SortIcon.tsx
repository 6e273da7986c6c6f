import type { RestaurantSortStrategy } from '../../../../shared/vocabulary';

interface SortIconProps {
  sortType: RestaurantSortStrategy;
  innerTestID: string;
}

/** Opens the choice of the list's order. */
export const SortIcon = (_props: SortIconProps) => null;
