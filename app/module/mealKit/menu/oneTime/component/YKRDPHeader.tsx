import { Pressable, StyleSheet, View } from 'react-native';
import { Button, ChevronSmallIcon, PreviewImage, Text } from '@/component';
import { useModuleState } from '@/framework';
import type { TrackingBannerOrderRecord } from '@/module/home/type';
import { OrderPaymentFailed, OrderStatusSource, OrderTab } from '@/module/order';
import { Resources } from '@/resources';
import { Navigation } from '@/service/Navigation';
import { Color } from '@/shared/Color';
import { CommonStyles } from '@/shared/CommonStyles';
import { FontStyle } from '@/shared/FontStyle';
import { PromptConfig } from '@/shared/PromptConfig';
import { scale } from '@/shared/scale';
import { YKLandingPageClickSource } from '../../../common/sources';
import type { YKCycleDataRecord } from '../../../common/type';
import { YKRDPUtil } from '../../../common/YKRDPUtil';
import { YKOrderConfirmEvent } from '../../../order/YKOrderConfirmEvent';
import { JumpLinks } from '../../component/JumpLinks';
import { openLandingPage } from '../navigation';
import { CycleWeeksDropdown } from './CycleWeeksDropdown';

interface YKRDPHeaderProps {
  activeCycleId: string | null;
  ykCycleData: YKCycleDataRecord | null;
  handleJumpLink: (jumpLinkId: string) => void;
  setHeaderHeight: (height: number) => void;
}

const INTRODUCTION = 'Introducing a new way to order Yarrowby';

function getCopy(
  isOffered: boolean,
  hasOrdered: boolean,
  discount: number,
): [title: string, subtitle: string] {
  if (isOffered) {
    return hasOrdered
      ? [`Subscribe & save ${discount}% on your next week of meals`, PromptConfig.SKIP_OR_CANCEL_ANYTIME]
      : [INTRODUCTION, 'Meal kits and prepared meals delivered weekly, no subscription needed.'];
  }
  return hasOrdered
    ? [
        'Dinner done in as little as 15 minutes',
        'Get easy meal kits and pre-made meals delivered for those busy days.',
      ]
    : [
        INTRODUCTION,
        'Fast and easy meal kits and pre-made meals, delivered to you with no subscription needed.',
      ];
}

function openOrder(order: TrackingBannerOrderRecord): void {
  YKOrderConfirmEvent.logTrackOrderBannerClicked({
    ...order,
    restaurants: order.restaurants ?? [],
    pageSource: 'YK RDP',
  });
  Navigation.switch('YKOrderConfirm', {
    orderId: order.order_id,
    checkShowCanceledModal: true,
    source: OrderStatusSource.RLP_TRACK_BANNER,
  });
}

function TrackingCard({ first, count }: { first: TrackingBannerOrderRecord; count: number }) {
  const isSingle = count === 1;
  return (
    <Pressable
      role="button"
      style={styles.card}
      onPress={() =>
        isSingle ? openOrder(first) : Navigation.switch('Orders', { defaultTab: OrderTab.Yarrowby })
      }
    >
      <PreviewImage
        innerTestID="chef_avatar_on_order_status_page"
        source={{ uri: first.small_logo_image_url ?? '' }}
        size="49x49"
        showPlaceholderImg
        failedImage={Resources.icons.order.tolvik_tracking_banner}
        failedResizeModal="contain"
        style={styles.avatar}
      />
      <View style={styles.status}>
        <Text style={FontStyle.EyebrowSmallAlt}>VIEW YOUR ORDER</Text>
        <Text style={FontStyle.ParagraphXSmall}>
          {isSingle ? YKRDPUtil.getOrderTrackingText(first) : `${count} orders`}
        </Text>
        {isSingle && first.status === 'PENDING_PAYMENT' && <OrderPaymentFailed />}
      </View>
      <ChevronSmallIcon direction="right" />
    </Pressable>
  );
}

function HeaderBannerContent({
  ykCycleData,
  logoImage,
}: {
  ykCycleData: YKCycleDataRecord;
  logoImage?: string;
}) {
  const { trackingBanner } = useModuleState('ykRdp', ['trackingBanner']);
  const [order] = trackingBanner;
  const { enable_yk_subscription: isOffered, has_yarrowby_order: hasPlacedOrders } = ykCycleData;
  const hasOrdered = hasPlacedOrders || !!order;
  const [title, subtitle] = getCopy(isOffered, hasOrdered, ykCycleData.subscribe_and_save_discount);
  const alignment = isOffered && hasOrdered ? !order && styles.centred : [styles.centred, styles.narrow];
  return (
    <View style={[styles.content, order && styles.withoutLogo]}>
      {!order && (
        <PreviewImage source={{ uri: logoImage }} size="100x41" useOriginalUrl resizeMode="contain" />
      )}
      <Text role="heading" style={[styles.title, alignment]}>
        {title}
      </Text>
      <Text style={[styles.subtitle, alignment]}>{subtitle}</Text>
      {order && <TrackingCard first={order} count={trackingBanner.length} />}
      {!order && hasPlacedOrders && isOffered && (
        <Button
          type="plain"
          size="small"
          style={styles.learnMore}
          onPress={() => openLandingPage(YKLandingPageClickSource.TOP_BANNER_LEARN_MORE)}
        >
          Learn more
        </Button>
      )}
    </View>
  );
}

export function YKRDPHeader({
  activeCycleId,
  ykCycleData,
  handleJumpLink,
  setHeaderHeight,
}: YKRDPHeaderProps) {
  const { ykBrandAsset: brand } = useModuleState('main', ['ykBrandAsset']);
  if (!brand || !ykCycleData) return null;
  return (
    <View onLayout={({ nativeEvent }) => setHeaderHeight(nativeEvent.layout.height)}>
      <View style={styles.banner}>
        <View style={StyleSheet.absoluteFill}>
          <PreviewImage source={{ uri: brand.background_image?.image_url }} size="375x415" useOriginalUrl />
        </View>
        <HeaderBannerContent ykCycleData={ykCycleData} logoImage={brand.featured_logo_image?.image_url} />
      </View>
      <CycleWeeksDropdown activeCycleId={activeCycleId} cycles={ykCycleData.cycles} style={styles.weeks} />
      <JumpLinks jumpLinks={brand.jump_links} handleJumpLink={handleJumpLink} />
    </View>
  );
}

const styles = StyleSheet.create({
  banner: { height: scale(415), paddingHorizontal: scale(24), paddingVertical: scale(61) },
  weeks: { marginVertical: scale(24) },
  content: { alignItems: 'center' },
  withoutLogo: { marginTop: scale(9) },
  title: { ...FontStyle.HeadingSmall, alignSelf: 'stretch', marginTop: scale(8) },
  subtitle: { ...FontStyle.ParagraphSmall, alignSelf: 'stretch', marginTop: scale(12) },
  centred: { textAlign: 'center' },
  narrow: { marginHorizontal: scale(10) },
  learnMore: { width: scale(117), marginTop: scale(12), backgroundColor: Color.Surface.Default },
  card: {
    ...CommonStyles.shadowBlack10,
    alignSelf: 'stretch',
    flexDirection: 'row',
    alignItems: 'center',
    gap: scale(8),
    marginTop: scale(24),
    paddingHorizontal: scale(12),
    paddingVertical: scale(16),
    borderRadius: scale(4),
    backgroundColor: Color.Surface.Default,
  },
  avatar: { borderRadius: scale(25), overflow: 'hidden' },
  status: { flex: 1, gap: scale(2) },
});
