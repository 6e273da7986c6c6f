import { Sheen } from '@/component/Skeleton/Sheen';
import { scale } from '@/shared/scale';

/** Shown in place of a section's title while the cuisine results load. */
export const SmallCuisineFilterSkeleton = () => (
  <Sheen width={scale(120)} height={scale(24)} duration={1000} rest={1000} />
);
