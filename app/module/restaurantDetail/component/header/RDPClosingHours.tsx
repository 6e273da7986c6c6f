import { memo, useEffect, useState } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { ClosingHours } from '@/component';
import { actionsOf, dispatch } from '@/framework';
import { getCloseBannerText, nicknameOf } from '../../restaurantStatus';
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
  // A stock report copies the record but keeps its hours, so only a new load restarts the count.
  const { id, close_in_seconds, operating_hours: hours, restaurant_name_view: names } = restaurantInfo;
  const [countdown, setCountdown] = useState<{ hours: unknown; seconds: number }>();

  useEffect(() => {
    if (!close_in_seconds || close_in_seconds < 0) return undefined;
    const start = Date.now();
    let seconds = close_in_seconds;
    const timer = setInterval(() => {
      // Timers stand still in the background; the clock doesn't.
      seconds = Math.min(seconds - 1, close_in_seconds - Math.floor((Date.now() - start) / 1000));
      setCountdown({ hours, seconds });
      if (seconds > 0) return;
      clearInterval(timer);
      dispatch(actionsOf('detail').getRestaurantInfo({ restaurantId: id }));
    }, 1000);
    return () => clearInterval(timer);
  }, [hours, id, close_in_seconds]);

  if (restaurantInfo.restaurant_level_tolvik_spot_info) return null;
  const seconds = countdown && countdown.hours === hours ? countdown.seconds : close_in_seconds;
  return (
    <ClosingHours
      title={getCloseBannerText(seconds, nicknameOf(names))}
      innerTestID="count_down_banner"
      style={style}
    />
  );
});
