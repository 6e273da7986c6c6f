/*
 * Turns an order record into the upper part of a support card, and for completed orders into the
 * whole card with its links. OrderItem derives the title, the logo and the line of facts from the
 * restaurants and the order's lines, and leaves the contents to Dishes, which shows either images
 * or names. CompletedOrderCard puts the links of completedOrderTopics beneath. No state is kept
 * here: the output follows from the props.
 */
import { StyleSheet, View } from 'react-native';
import { Text } from '@/component';
import { Color } from '@/shared/Color';
import { CommonStyles } from '@/shared/CommonStyles';
import { FontStyle } from '@/shared/FontStyle';
import { GlobalUtil } from '@/shared/GlobalUtil';
import { scale } from '@/shared/scale';
import { RestaurantLogo, Thumbnail } from '../../common/component/images';
import { LinkRows } from '../../common/component/Row';
import { supportStyles } from '../../common/component/styles';
import { brandNameOf, dateAndOption, isFromSeveral, MULTIPLE_RESTAURANTS } from '../../common/orders';
import type {
  SelfServiceActiveOrderRecord,
  SelfServiceOrderItemRecord,
  SelfServiceOrderRecord,
} from '../../type';
import { tilesOf } from '../shownOrders';
import { completedOrderTopics } from '../topics';

interface OrderItemProps {
  order: SelfServiceActiveOrderRecord | SelfServiceOrderRecord;
}

type Item = Pick<SelfServiceOrderItemRecord, 'menu_item_name' | 'thumbnail_image_url'>;

/**
 * A missing list becomes an empty one, so the callers can map and count it without a null check.
 */
const itemsOf = ({ order_items }: OrderItemProps['order']): readonly Item[] => order_items ?? [];

function Dishes({ order }: OrderItemProps) {
  const items = itemsOf(order);
  // One image URL is enough for tiles; the names appear only if no line has one. An order without
  // lines comes here too, since every() is true for an empty array.
  if (items.every(({ thumbnail_image_url }) => thumbnail_image_url == null)) {
    return (
      <Text numberOfLines={2} style={[supportStyles.detail, styles.names]}>
        {items.map(({ menu_item_name }) => menu_item_name).join(', ')}
      </Text>
    );
  }
  // Five lines with four images give three tiles and "+2"; four lines that all have an image give
  // four tiles and no count.
  const { images, more } = tilesOf(items);
  // The category belongs to the order, so the tiles of one order share the same failedImage.
  const failedImage = GlobalUtil.checkIsMP(order.brand_category)
    ? CommonStyles.preloadImageLocal
    : CommonStyles.preloadImage;
  return (
    <View style={styles.tiles}>
      {images.map((uri, index) => (
        <Thumbnail key={index} uri={uri} size={56} failedImage={failedImage} />
      ))}
      {more > 0 && (
        <View style={styles.more}>
          <Text style={FontStyle.InteractiveSmall}>+{more}</Text>
        </View>
      )}
    </View>
  );
}

/** The head of an order's card: where it is from, when, and what is in it. */
export function OrderItem({ order }: OrderItemProps) {
  const { restaurants } = order;
  // No single name or logo fits an order from several restaurants, so it gets a common title and a
  // RestaurantLogo without a URI. Otherwise the first restaurant stands for the order.
  const isMultiple = isFromSeveral(restaurants);
  const logo = restaurants?.[0]?.small_logo_image_url;
  const { length } = itemsOf(order);
  // Counts the entries of order_items: one gives "1 item", three give "3 items".
  const count = `${length} item${length > 1 ? 's' : ''}`;
  return (
    <View style={[styles.order, supportStyles.rule]}>
      <View style={supportStyles.row}>
        {isMultiple ? <RestaurantLogo /> : !!logo && <RestaurantLogo uri={logo} />}
        <View style={supportStyles.grow}>
          <Text numberOfLines={1} style={FontStyle.ParagraphMediumMed}>
            {isMultiple
              ? MULTIPLE_RESTAURANTS
              : brandNameOf(restaurants) || restaurants?.[0]?.restaurant_name?.name}
          </Text>
          <Text style={styles.facts}>
            {[dateAndOption(order.order_date, order.dining_option), order.subtotal, count].join(' · ')}
          </Text>
        </View>
      </View>
      <Dishes order={order} />
    </View>
  );
}

export const CompletedOrderCard = ({
  order,
  hasActiveOrder = false,
}: {
  order: SelfServiceOrderRecord;
  /**
   * Changes nothing that is drawn; it is only handed on to the links.
   */
  hasActiveOrder?: boolean;
}) => (
  <View style={[supportStyles.card, supportStyles.section]}>
    <OrderItem order={order} />
    <LinkRows links={completedOrderTopics(order, hasActiveOrder)} />
  </View>
);

/**
 * The box of the count has the same 56 as the size given to the thumbnails, so change both
 * together to keep the tiles even.
 */
const styles = StyleSheet.create({
  order: { gap: scale(14), paddingVertical: scale(16) },
  facts: { ...FontStyle.ParagraphXXSmall, marginTop: scale(2), color: Color.Text.Subtle },
  names: { paddingTop: scale(12), borderTopWidth: 1, borderTopColor: Color.Border.Default },
  tiles: { flexDirection: 'row', gap: scale(8) },
  more: {
    width: scale(56),
    height: scale(56),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: scale(6),
    backgroundColor: Color.Surface.Subdued,
  },
});
