/** Stands in the place of a found restaurant while it is looked for. */
export const CuisineFilterSkeleton = () => null;
