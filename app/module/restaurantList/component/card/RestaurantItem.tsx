import { memo, useCallback, useEffect, useMemo, useRef } from 'react';
import { View } from 'react-native';
import { dispatch } from '@/framework';
import { SessionService } from '@/service/SessionService';
import type { Maybe } from '@/shared/format/Maybe';
import { GlobalUtil } from '@/shared/GlobalUtil';
import { guarded, PreventDoublePress } from '@/shared/PreventDoublePress';
import { restaurantActions } from '../..';
import { RestaurantCardContext } from '../../delivery/RestaurantCardContext';
import { type RestaurantCardRecord, type RestaurantListSource } from '../../delivery/type';
import { cardStyles } from './cardStyles';
import { FastPickupTooltip } from './FastPickupTooltip';
import { ComingSoonHeading, PausedHeading } from './GroupHeading';
import { openRestaurant } from './openRestaurant';
import { RestaurantCard } from './RestaurantCard';

export interface RestaurantItemProps {
  restaurant: RestaurantCardRecord;
  /** Its place in its section, from 0, and how many stand there. */
  index: number;
  length: number;
  source: RestaurantListSource;
  showPausedForOrders?: boolean;
  showComingSoonHeader?: boolean;
  isTolvikSpot?: boolean;
  exactETA?: boolean;
  /** Applies to the whole list. */
  firstRestaurantId?: string | null;
  /** When the list was loaded. */
  timeStamp?: Maybe<number>;
  /** The fast-pickup tooltip may lie over the section's first card. */
  showToggle?: boolean;
  rlpShowBrandCategoryToggle?: boolean;
}

const hideTooltip = guarded(() => dispatch(restaurantActions.pickUpToolTipVisible(false)));

/** A restaurant in the list, with the heading of its group when it opens one. */
export const RestaurantItem = memo(function RestaurantItem(props: RestaurantItemProps) {
  const { restaurant, index, length, source, exactETA, isTolvikSpot, rlpShowBrandCategoryToggle } = props;
  const isLocalRestaurant = GlobalUtil.checkIsMP(restaurant.brand_category);
  const context = useMemo(
    () => ({ exactETA, source, rlpShowBrandCategoryToggle, isLocalRestaurant, isTolvikSpot }),
    [exactETA, source, rlpShowBrandCategoryToggle, isLocalRestaurant, isTolvikSpot],
  );
  // One handler for good, so that a reload of the list doesn't render the images again.
  const latest = useRef({ restaurant, source, position: index, count: length });
  useEffect(() => {
    latest.current = { restaurant, source, position: index, count: length };
  });
  const open = useCallback(() => PreventDoublePress.onPress(() => openRestaurant(latest.current)), []);

  return (
    <RestaurantCardContext value={context}>
      <View style={cardStyles.cell}>
        {props.showPausedForOrders && <PausedHeading />}
        {props.showComingSoonHeader && <ComingSoonHeading count={length} />}
        <RestaurantCard
          restaurant={restaurant}
          isFirstInList={restaurant.id === props.firstRestaurantId}
          timeStamp={props.timeStamp}
          onPress={open}
        />
        {index === 0 && props.showToggle && !SessionService.tolvikSpotName && (
          <FastPickupTooltip hideTooltip={hideTooltip} />
        )}
      </View>
    </RestaurantCardContext>
  );
});
