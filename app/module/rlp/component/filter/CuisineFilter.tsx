import type { CuisineFilterRecord } from '../../../restaurant/type';

interface CuisineFilterProps {
  data: readonly CuisineFilterRecord[];
  /** The list shows what was found for a cuisine. */
  showCuisine: boolean;
  cuisineSelected: string | null;
}

/** The cuisines to choose from, side by side. */
export const CuisineFilter = (_props: CuisineFilterProps) => null;
