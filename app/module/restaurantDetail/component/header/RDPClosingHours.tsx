import { memo, useEffect } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { ClosingHours } from '@/component';
import { useSecondsPassed } from '@/component/ClosingHours/useSecondsPassed';
import { actionsOf, dispatch } from '@/framework';
import { nicknameOf } from '@/service/api/records/restaurant';
import { getCloseBannerText } from '../../restaurantStatus';
import type { RestaurantDetailRecord } from '../../type';

interface RDPClosingHoursProps {
  restaurantInfo: RestaurantDetailRecord;
  style?: StyleProp<ViewStyle>;
}

/** Counts down the last minutes in which the restaurant takes orders, and reloads it when they are over. */
export const RDPClosingHours = memo(function RDPClosingHours({
  restaurantInfo,
  style,
}: RDPClosingHoursProps) {
  const { id, close_in_seconds: seconds, restaurant_name_view: names } = restaurantInfo;
  const isClosing = (seconds ?? 0) > 0;
  // A stock report copies the record but keeps its hours, so only a new load restarts the count.
  const secondsPassed = useSecondsPassed(restaurantInfo.operating_hours, isClosing);
  const secondsLeft = (seconds ?? 0) - secondsPassed;
  const hasClosed = isClosing && secondsLeft <= 0;

  useEffect(() => {
    if (hasClosed) dispatch(actionsOf('detail').getRestaurantInfo({ restaurantId: id }));
  }, [hasClosed, id]);

  if (restaurantInfo.restaurant_level_tolvik_spot_info) return null;
  return (
    <ClosingHours
      title={getCloseBannerText(secondsLeft, nicknameOf(names))}
      innerTestID="count_down_banner"
      style={style}
    />
  );
});
