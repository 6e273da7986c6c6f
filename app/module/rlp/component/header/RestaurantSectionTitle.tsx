import { memo } from 'react';

import { Text } from '../../../../component';
import { CommonStyles } from '../../../../shared/CommonStyles';

interface RestaurantSectionTitleProps {
  title: string;
  /** The row carries the switch between delivery and pickup; one section at most does. */
  showToggle: boolean;
  /** The list shows what was found for a cuisine. */
  showCuisine: boolean;
  /** The restaurants of a cuisine are being looked for. */
  showCuisineSkeleton: boolean;
}

/** The row over a section of the list. */
export const RestaurantSectionTitle = memo(function RestaurantSectionTitle({
  title,
}: RestaurantSectionTitleProps) {
  return <Text style={CommonStyles.eyebrowPrimary}>{title}</Text>;
});
