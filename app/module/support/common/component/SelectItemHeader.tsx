/*
 * Shows in a page header which order the page is about: a name above the date and dining option.
 * OrderTitle draws values that are already worked out, while SelectItemHeader derives them from an
 * order record and passes them on.
 */
import { StyleSheet, View } from 'react-native';
import { Text } from '@/component';
import { Color } from '@/shared/Color';
import { FontStyle } from '@/shared/FontStyle';
import type { Maybe } from '@/shared/format/Maybe';
import { GlobalUtil } from '@/shared/GlobalUtil';
import { scale } from '@/shared/scale';
import type { TolvikDiningOptionView } from '@/shared/vocabulary';
import type { ActiveOrderDataRecord } from '../../type';
import { dateAndOption, isFromSeveral, MULTIPLE_RESTAURANTS } from '../orders';

/**
 * Only the fields that the header reads, so records of different kinds can be passed as long as
 * they have these four.
 */
export type HeaderOrder = Pick<
  ActiveOrderDataRecord,
  'restaurants' | 'brand_category' | 'order_date' | 'dining_option'
>;

interface OrderTitleProps {
  /**
   * When true, the fixed text for several restaurants is shown and restaurantName is ignored.
   */
  isMRO?: boolean;
  restaurantName: string;
  /**
   * Without a date, the second line holds the dining option alone.
   */
  orderDate?: Maybe<Date>;
  /**
   * Null reads as delivery, by the default in dateAndOption.
   */
  diningOption: Maybe<TolvikDiningOptionView>;
}

/** Says in a page's header which order it is about. */
export const OrderTitle = ({ isMRO, restaurantName, orderDate, diningOption }: OrderTitleProps) => (
  <View style={styles.title}>
    <Text numberOfLines={1} style={styles.name}>
      {isMRO ? MULTIPLE_RESTAURANTS : restaurantName}
    </Text>
    <Text style={styles.date}>{dateAndOption(orderDate, diningOption)}</Text>
  </View>
);

/**
 * A meal kit order goes by a fixed name, even if its record lists two restaurants; otherwise two
 * or more restaurants give the collective text, and a single one gives its nickname, or an empty
 * name if that is missing.
 */
export function SelectItemHeader({ orderData: order }: { orderData: HeaderOrder }) {
  const isMealKit = GlobalUtil.checkIsYK(order.brand_category);
  return (
    <OrderTitle
      isMRO={!isMealKit && isFromSeveral(order.restaurants)}
      restaurantName={
        isMealKit ? 'YARROWBY' : (order.restaurants?.[0]?.restaurant_name_view?.brand_nickname ?? '')
      }
      orderDate={order.order_date}
      diningOption={order.dining_option}
    />
  );
}

const styles = StyleSheet.create({
  title: { flex: 1, alignItems: 'center', paddingHorizontal: scale(8) },
  name: { ...FontStyle.EyebrowMediumAlt, maxWidth: '100%', textTransform: 'uppercase' },
  date: { ...FontStyle.ParagraphXXSmall, color: Color.Text.Subtle },
});
