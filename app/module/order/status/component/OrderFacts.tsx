/*
 * Lists an order's facts as rows: the restaurants with the order number, then either the pickup
 * place or the delivery address. `OrderStatusUtil.isPickup` picks the branch, and a branch whose
 * place or address is null adds no row. Both branches lay out their data through `Fact`, which
 * drops missing lines, so callers may pass optional values as they are.
 */
import type { ReactNode } from 'react';
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { Chevron16, MapPin, testID, Text } from '@/component';
import { CommonIcon } from '@/component/icon/CommonIcon';
import { commonSvg } from '@/resources/icons/commonSvg';
import { marketPlaceSvg } from '@/resources/icons/marketPlaceSvg';
import { Color } from '@/shared/Color';
import { FontStyle } from '@/shared/FontStyle';
import type { Maybe } from '@/shared/format/Maybe';
import { FormatUtil } from '@/shared/FormatUtil';
import { GlobalUtil } from '@/shared/GlobalUtil';
import { guarded } from '@/shared/PreventDoublePress';
import { scale } from '@/shared/scale';
import { OrderLogo } from '../../common/component/OrderLogo';
import { restaurantNamesOf } from '../../common/orderText';
import { OrderStatusUtil } from '../OrderStatusUtil';
import type { OrderStatusRecord } from '../type';

/**
 * Null, undefined and empty lines are filtered out, so a fact may consist of its title alone. The
 * text of a line is also its React key, so the lines of one fact must differ from each other.
 */
const Fact = ({ icon, title, lines }: { icon: ReactNode; title: string; lines: Maybe<string>[] }) => (
  <View style={[styles.row, styles.rule]}>
    <View style={styles.icon}>{icon}</View>
    <View style={styles.texts}>
      <Text style={FontStyle.ParagraphSmallMed}>{title}</Text>
      {lines.filter(Boolean).map((line) => (
        <Text key={line} style={styles.detail}>
          {line}
        </Text>
      ))}
    </View>
  </View>
);

/**
 * Shows where to collect the order, under a name the customer can look for.
 */
function PickupFact({ order: { brand_category, pickup_place, restaurants } }: { order: OrderStatusRecord }) {
  if (!pickup_place) return null;
  const isLocal = GlobalUtil.checkIsMP(brand_category);
  // The nickname is taken from the first restaurant, and only when `checkIsMP` holds. If the check
  // fails, or the nickname is missing or empty, the expression falls through to the name of the
  // pickup place.
  const name = (isLocal && restaurants?.[0]?.restaurant_name_view?.brand_nickname) || pickup_place.name;
  return (
    <Fact
      icon={
        isLocal ? <CommonIcon xml={marketPlaceSvg.pickupInstruction} width={16} height={20} /> : <MapPin />
      }
      title={`Pickup at ${name}`}
      lines={[pickup_place.address_name, pickup_place.pickup_instructions]}
    />
  );
}

/**
 * Gives the address a row, and adds a second row when there is a drop-off choice or an instruction
 * to show.
 */
function DeliveryFact({ order: { shipping_address: address } }: { order: OrderStatusRecord }) {
  if (!address) return null;
  // With a corporate client the drop-off type is ignored, but its instructions still appear, under
  // the general title. With a drop-off type and no instructions, the row shows the drop-off text
  // and no line below it.
  const { corporate_client_id, drop_off_type, delivery_instructions: instructions } = address;
  // An organisation receives its people's orders together, at its own delivery point.
  const dropOff = !corporate_client_id && drop_off_type && FormatUtil.getDropOffTxt(drop_off_type);
  // The `!!` matters: an empty instruction would otherwise be left as a bare string outside a
  // `Text`, which React Native doesn't accept.
  return (
    <>
      <Fact icon={<MapPin />} title={address.address_line} lines={[address.corporate_client_name]} />
      {!!(dropOff || instructions) && (
        <Fact
          icon={<CommonIcon xml={commonSvg.dropOffIcon} width={16} height={15} />}
          title={dropOff || 'Delivery instructions'}
          lines={[instructions]}
        />
      )}
    </>
  );
}

/** Who cooks the order and where it goes. The first row opens the receipt. */
export const OrderFacts = ({ order, onViewOrder }: { order: OrderStatusRecord; onViewOrder: () => void }) => (
  <View style={styles.facts}>
    <TouchableOpacity
      {...testID('view_order_on_order_status_page')}
      accessibilityRole="button"
      activeOpacity={0.6}
      style={styles.row}
      onPress={guarded(onViewOrder)}
    >
      <OrderLogo restaurants={order.restaurants} />
      <View style={styles.texts}>
        <Text numberOfLines={2} style={FontStyle.HeadingXXSmall}>
          {restaurantNamesOf(order.restaurants)}
        </Text>
        <Text style={styles.detail}>
          Order #{order.order_number} · <Text style={styles.link}>View details</Text>
        </Text>
      </View>
      <Chevron16 />
    </TouchableOpacity>
    {OrderStatusUtil.isPickup(order) ? <PickupFact order={order} /> : <DeliveryFact order={order} />}
  </View>
);

/**
 * `rule` belongs to `Fact` and not to the receipt row, so the borders lie between rows and none
 * lies above the first. The icon's radius is half its side, which makes it a circle.
 */
const styles = StyleSheet.create({
  facts: { paddingHorizontal: scale(20), paddingBottom: scale(24) },
  row: { flexDirection: 'row', alignItems: 'center', gap: scale(14), paddingVertical: scale(14) },
  rule: { borderTopWidth: 1, borderTopColor: Color.Border.Default },
  icon: {
    width: scale(48),
    height: scale(48),
    borderRadius: scale(24),
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Color.Surface.Banner,
  },
  texts: { flex: 1, gap: scale(2) },
  detail: { ...FontStyle.ParagraphXSmall, color: Color.Text.Subtle },
  link: { ...FontStyle.ParagraphXSmallMed, color: Color.Text.Interactive },
});
