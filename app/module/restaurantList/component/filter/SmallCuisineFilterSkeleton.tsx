import { scale } from '@/shared/scale';
import { Sheen } from '../Sheen';

/** Stands in the place of a section's title while the restaurants of a cuisine are looked for. */
export const SmallCuisineFilterSkeleton = () => (
  <Sheen width={scale(120)} height={scale(24)} duration={1000} rest={1000} />
);
