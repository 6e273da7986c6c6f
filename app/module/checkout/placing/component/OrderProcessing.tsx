/*
 * Keeps the customer on an animation until two things hold: the minimum time has passed and the
 * order's status has arrived. One effect runs the timer, another requests the order repeatedly,
 * and the status comes in through useOrderStatusData rather than from the request's result. When
 * both hold, polling ends and the OrderStatus page takes over. If the time passes first, a back
 * icon offers the way home meanwhile.
 */
import type { StackScreenProps } from '@react-navigation/stack';
import { useEffect, useEffectEvent, useState } from 'react';
import { StatusBar, StyleSheet, View } from 'react-native';
import { HomePageViewed$PageSource, PageSources } from '@/analytics/PageSources';
import { LinearGradientSVG, ScreenLeftIcon, testID } from '@/component';
import { GradientType } from '@/component/LinearGradient/gradients';
import { useBackButton } from '@/component/useBackButton';
import { useTopInset } from '@/component/useTopInset';
import { actionsOf, dispatch, dispatchSilently } from '@/framework';
import { orderStatusActions, OrderStatusSource, useOrderStatusData } from '@/module/order';
import { AnimationPlayer } from '@/platform/view/AnimationPlayer';
import { Navigation } from '@/service/Navigation';
import type { RouteParams } from '@/service/navigation/RouteParams';
import { TabsType } from '@/service/navigation/TabsType';
import { CommonStyles } from '@/shared/CommonStyles';
import { scale } from '@/shared/scale';
import { processingAnimation } from './processingAnimation';

const MINIMUM_DISPLAY = 5000;
const POLL_PERIOD = 5000;
const FEEDBACK_DELAY = 500;

type OrderProcessingProps = StackScreenProps<RouteParams, 'OrderProcessing'>;

function goHome(): void {
  // Set before the switch, so it is already in place when the homepage opens.
  PageSources.homePageViewedPageSource = HomePageViewed$PageSource.POST_PURCHASE_TRACKING;
  Navigation.switchToHomepage({ routeName: TabsType.Home });
}

function goToTracking({ key, params }: OrderProcessingProps['route']): void {
  Navigation.replaceRoute(key, 'OrderStatus', { ...params, isShowSafeDistanceDelivery: true });
  if (params.source === OrderStatusSource.REMAKE) {
    const feedback = { trackingId: params.tracking_id ?? 0, eventAttributes: params.eventAttributes ?? {} };
    // The timer isn't tied to this page, which is being replaced by now; if it were cleared on
    // unmount, the modal would be lost.
    setTimeout(() => dispatch(actionsOf('support').showFeedbackModal(feedback)), FEEDBACK_DELAY);
  }
}

/** Follows a new order: stays for a few seconds and until its status has arrived, then gives way to its tracking. */
export function OrderProcessing({ route }: OrderProcessingProps) {
  const { orderId } = route.params;
  const [hasWaited, setHasWaited] = useState(false);
  const status = useOrderStatusData(orderId);
  // A status that arrives after 2 seconds is held until 5; one that arrives after 12 ends the wait
  // at once.
  const isDone = hasWaited && !!status;
  const top = useTopInset() + scale(CommonStyles.IS_BANGSSCREEN ? 6 : 22);

  useEffect(() => {
    // The tracking page has it at its top, where it would push the rest down if it came later.
    dispatchSilently(actionsOf('user').getUserReferralVariant());
    const timer = setTimeout(() => setHasWaited(true), MINIMUM_DISPLAY);
    return () => clearTimeout(timer);
  }, []);

  // Reads the latest route without making it a dependency, so a new route object doesn't restart
  // the polling.
  const handOver = useEffectEvent(() => goToTracking(route));
  useEffect(() => {
    if (isDone) return handOver();
    const load = () => dispatch(orderStatusActions.getOrderInfo({ orderId }));
    const polling = setInterval(load, POLL_PERIOD);
    // The interval first fires after a full period, so this call makes the first request at once.
    // Polling goes on even with a status in hand until the minimum time is over.
    load();
    return () => clearInterval(polling);
  }, [isDone, orderId]);

  useBackButton(() => hasWaited && goHome());

  return (
    <View {...testID('ORDER_PROCESSING_PAGE')} style={styles.page}>
      <StatusBar translucent backgroundColor="transparent" barStyle="light-content" />
      <LinearGradientSVG type={GradientType.Onboarding} style={StyleSheet.absoluteFill} />
      <AnimationPlayer
        document={processingAnimation}
        resizeMode="cover"
        style={styles.animation}
        autoPlay
        loop
      />
      {hasWaited && !isDone && (
        <ScreenLeftIcon alwaysShow iconColorType="white" style={[styles.back, { top }]} onPress={goHome} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: CommonStyles.color.forestGreen },
  animation: { flex: 1, width: scale(210), marginLeft: scale(82.5) },
  back: { position: 'absolute', left: scale(20), width: scale(44), height: scale(44) },
});
