import type { StyleProp, ViewStyle } from 'react-native';
import { ClosingHours } from '@/component';
import { useSecondsPassed } from '@/component/ClosingHours/useSecondsPassed';
import { nicknameOf } from '@/service/api/records/restaurant';
import type { Maybe } from '@/shared/format/Maybe';
import type { CartRestaurantRecord } from '../shopCart/type';

type Restaurants = readonly Pick<
  CartRestaurantRecord,
  'close_in_seconds' | 'restaurant_name_view' | 'restaurant_brand_name'
>[];

interface CheckoutClosingHoursProps {
  cart_restaurants: Maybe<Restaurants>;
  style?: StyleProp<ViewStyle>;
}

const WARNING_MINUTES = 15;

function closingNoticeFor(restaurants: Restaurants, secondsPassed: number): string | null {
  const minutesLeft = restaurants.map(({ close_in_seconds }) =>
    Math.ceil(((close_in_seconds ?? 0) - secondsPassed) / 60),
  );
  const minutes = Math.min(...minutesLeft.filter((left) => left > 0));
  const [first, ...others] = restaurants.filter((_, index) => minutesLeft[index] === minutes);
  if (!first || minutes > WARNING_MINUTES) return null;
  if (others.length === 0) {
    const name = nicknameOf(first.restaurant_name_view) || first.restaurant_brand_name;
    return `${minutes} min left to order from ${name}`;
  }
  return others.length + 1 === restaurants.length
    ? `Closing soon: ${minutes} min left to order`
    : `${minutes} min left to order from some restaurants`;
}

/** Counts down to the closing of the first of a cart's restaurants. */
export function CheckoutClosingHours({ cart_restaurants: restaurants, style }: CheckoutClosingHoursProps) {
  const secondsPassed = useSecondsPassed(restaurants);
  return <ClosingHours title={closingNoticeFor(restaurants ?? [], secondsPassed)} style={style} />;
}
