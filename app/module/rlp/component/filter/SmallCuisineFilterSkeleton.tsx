/** Stands in the place of a section's title while the restaurants of a cuisine are looked for. */
export const SmallCuisineFilterSkeleton = () => null;
