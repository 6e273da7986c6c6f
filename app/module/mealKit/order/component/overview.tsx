// The top of the order page: how the order stands, when it arrives and where.
import { ImageBackground, Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { Button, PreviewImage, Text } from '@/component';
import { CommonIcon } from '@/component/icon/CommonIcon';
import { dispatch } from '@/framework';
import { Resources } from '@/resources';
import { Color } from '@/shared/Color';
import { FontStyle } from '@/shared/FontStyle';
import { PreventDoublePress } from '@/shared/PreventDoublePress';
import { scale } from '@/shared/scale';
import { YKOrderConfirmActions } from '../../common/actions';
import { CaptureFailedBanner } from '../../common/component/warnings';
import { sectionStyles } from '../../common/styles';
import { YKOrderConfirmUtil, YKOrderStatus } from '../../common/YKOrderConfirmUtil';
import { openDish, type ShownOrder } from '../navigation';

/**
 * Shared by the Track button here and the "Track order" button in the footer, so both have the
 * same guard against double presses.
 */
export const track = (): void =>
  PreventDoublePress.onPress(() => dispatch(YKOrderConfirmActions.getListTracking()));

/**
 * The banner and the subtitle exclude each other. A confirmed order shows the banner when the
 * capture failed and the cheerful line when it didn't; any other status shows neither. The title
 * is chosen from the status and the capture flag together.
 */
export function YKOrderHeader({ orderData: { current_status, capture_failed } }: ShownOrder) {
  const status = YKOrderConfirmUtil.getOrderStatus(current_status);
  const isConfirmed = status === YKOrderStatus.Confirmed;
  return (
    <>
      {isConfirmed && capture_failed && <CaptureFailedBanner />}
      <ImageBackground
        source={Resources.imgs.yk.orderConfirmBg}
        style={styles.header}
        imageStyle={styles.backdrop}
      >
        <Text role="heading" style={styles.title}>
          {YKOrderConfirmUtil.getOrderTitle(status, capture_failed)}
        </Text>
        {isConfirmed && !capture_failed && (
          <Text style={styles.subtitle}>Ready, set, cook! Get ready for a delicious week.</Text>
        )}
      </ImageBackground>
    </>
  );
}

/**
 * Puts the status and date above a sideways strip of dish pictures. Each picture opens its dish
 * through openDish, the same way as the rows further down, and carries the product name as its
 * label because it has no visible text.
 */
export function OrderItems(order: ShownOrder) {
  const { orderData } = order;
  const status = YKOrderConfirmUtil.getOrderStatus(orderData.current_status);
  // The actual time counts only once the status is Delivered; before that it is ignored even if
  // the record has one.
  const deliveredAt = status === YKOrderStatus.Delivered ? orderData.actual_delivery_time : null;
  // A delivered order without an actual time falls back to the lower end of the estimate, just
  // like one still on its way. Should the result be empty, the date line is left out.
  const date = YKOrderConfirmUtil.getOrderDate(deliveredAt ?? orderData.estimated_delivery_time_lower);
  // Worked out from the whole order, and dropped when it comes back empty.
  const arrival = YKOrderConfirmUtil.getETADesc(orderData);
  return (
    <>
      <View style={[sectionStyles.section, sectionStyles.row]}>
        <View style={styles.status}>
          <Text style={sectionStyles.eyebrow}>{YKOrderConfirmUtil.getStatusTitle(status)}</Text>
          {!!date && <Text style={FontStyle.HeadingXSmall}>{date}</Text>}
          {!!arrival && <Text style={sectionStyles.note}>{arrival}</Text>}
        </View>
        {orderData.show_tracking_order && (
          <Button type="outlined" size="small" style={styles.track} onPress={track}>
            Track
          </Button>
        )}
      </View>
      <ScrollView
        horizontal
        bounces={false}
        showsHorizontalScrollIndicator={false}
        contentContainerStyle={styles.strip}
      >
        {orderData.items.map((item) => (
          <Pressable
            key={item.id}
            role="button"
            aria-label={item.product_name}
            style={styles.thumbnail}
            onPress={() => openDish(order, item)}
          >
            <PreviewImage source={{ uri: item.thumbnail_image_url }} size="70x70" scaleBase="width" />
          </Pressable>
        ))}
      </ScrollView>
    </>
  );
}

/**
 * The address may be missing. It is still passed to formatDeliveryAddress, which therefore has to
 * cope with that, while the instructions row appears only when there is text for it.
 */
export const YKOrderAddress = ({ orderData: { shipping_address: address } }: ShownOrder) => (
  <>
    <View style={sectionStyles.divider} />
    <View style={sectionStyles.section}>
      <Text style={sectionStyles.eyebrow}>Delivery address</Text>
      <Text style={FontStyle.ParagraphSmall}>{YKOrderConfirmUtil.formatDeliveryAddress(address)}</Text>
      {!!address?.delivery_instructions && (
        <View style={sectionStyles.row}>
          <CommonIcon xml={Resources.svg.common.dropOffIcon} width={16} height={15} />
          <Text style={[sectionStyles.note, sectionStyles.fill]}>{address.delivery_instructions}</Text>
        </View>
      )}
    </View>
  </>
);

/**
 * The status column takes the width that is left over, so the Track button keeps its fixed size
 * beside a long title. Clipping the overflow is what gives the square pictures their rounded
 * corners.
 */
const styles = StyleSheet.create({
  header: {
    minHeight: scale(170),
    justifyContent: 'center',
    gap: scale(8),
    paddingVertical: scale(24),
    paddingHorizontal: scale(48),
    borderBottomWidth: 1,
    borderColor: Color.Border.Default,
  },
  backdrop: { width: '100%', height: '100%' },
  title: { ...FontStyle.HeadingMedium, textAlign: 'center' },
  subtitle: { ...FontStyle.ParagraphSmall, textAlign: 'center' },
  status: { flex: 1, gap: scale(6) },
  track: { width: scale(76) },
  strip: { gap: scale(8), paddingHorizontal: scale(24), paddingBottom: scale(20) },
  thumbnail: { borderRadius: scale(4), overflow: 'hidden' },
});
