/*
 * Shows an order's title, its estimate or closing line, and a map or a looping animation, with the
 * timeline below. The step from `OrderStatusUtil.getStep` drives it all: it picks the animation,
 * keys the fade and sets the timeline. Step 0 stands for a canceled order, which has neither
 * animation nor timeline.
 */
import { type ReactNode, useEffect, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { testID, Text } from '@/component';
import { CommonIcon } from '@/component/icon/CommonIcon';
import { AnimationPlayer } from '@/platform/view/AnimationPlayer';
import { hasNativeDriver } from '@/platform/view/nativeDriver';
import { Resources } from '@/resources';
import { hybridSvg } from '@/resources/icons/featureSvg';
import { Color } from '@/shared/Color';
import { CommonStyles } from '@/shared/CommonStyles';
import { FontStyle } from '@/shared/FontStyle';
import { PromptConfig } from '@/shared/PromptConfig';
import { scale } from '@/shared/scale';
import { OrderStatusUtil } from '../OrderStatusUtil';
import type { OrderStatusRecord } from '../type';
import { DeliveryMap } from './DeliveryMap';
import { Timeline } from './Timeline';

/**
 * Smaller screens get a lower image: a height of 667 gives `scale(200)`, one of 700 gives
 * `scale(260)`. The map uses the same height as the animation.
 */
const IMAGE_HEIGHT = scale(CommonStyles.height < 700 ? 200 : 260);

/**
 * Indexed by step minus one, so the order of the names matters. Pickup has no courier stage: step
 * 3 shows `hdr_delivered` there, but `hdr_onTheWay` for a delivery.
 */
const deliveryImages = ['hdr_received', 'hdr_preparing', 'hdr_onTheWay', 'hdr_delivered'] as const;
const pickupImages = ['hdr_received', 'hdr_preparing', 'hdr_delivered'] as const;

/** With a new `key`, the next step's content fades in. */
function FadeIn({ children }: { children: ReactNode }) {
  // The initializer creates the value once per mount. Rendering again with the same key leaves the
  // opacity where it is, so a changed estimate doesn't make the content fade anew.
  const [opacity] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const fade = Animated.timing(opacity, { toValue: 1, duration: 500, useNativeDriver: hasNativeDriver });
    fade.start();
    // Stops a fade still in progress when the next step replaces this content.
    return () => fade.stop();
  }, [opacity]);
  return <Animated.View style={{ opacity }}>{children}</Animated.View>;
}

/**
 * Used only for orders that are not under way. Step 0 is checked first, as a canceled order must
 * not be wished a good meal.
 */
function closingLineOf({ current_status }: OrderStatusRecord, step: number): string {
  if (step === 0) return PromptConfig.ORDER_CANCELED_DESC;
  return OrderStatusUtil.hasEnded(current_status) ? 'Enjoy your meal' : 'Your order is waiting for you';
}

/**
 * Renders nothing without an estimate. The lightning icon needs a priority order with no scheduled
 * slot.
 */
function Estimate({ order }: { order: OrderStatusRecord }) {
  const estimate = OrderStatusUtil.getEstimateText(order);
  if (!estimate) return null;
  return (
    <>
      {order.is_priority && !order.schedule_time_slot && (
        <CommonIcon xml={hybridSvg.lightning_24} width={20} height={20} />
      )}
      <Text {...testID('estimate_on_order_status_page')} style={styles.line}>
        {OrderStatusUtil.isPickup(order) ? 'Pickup' : 'Delivery'}{' '}
        <Text style={styles.estimate}>{estimate}</Text>
      </Text>
    </>
  );
}

function StatusImage({ order, step }: { order: OrderStatusRecord; step: number }) {
  // The address is checked as well because the map needs a destination. Without one, the order
  // falls back to the animation.
  if (order.shipping_address && OrderStatusUtil.showDeliveryMapView(order)) {
    return <DeliveryMap order={order} destination={order.shipping_address} height={IMAGE_HEIGHT} />;
  }
  // A step of 0 reads index -1, which is undefined, so no player is rendered.
  const name = (OrderStatusUtil.isPickup(order) ? pickupImages : deliveryImages)[step - 1];
  return (
    name && <AnimationPlayer autoPlay loop document={Resources.animations.order[name]} style={styles.image} />
  );
}

/** The upper part of the tracking page: what is happening to the order, and when it is due. */
export function StatusStage({ order }: { order: OrderStatusRecord }) {
  // As the key of `FadeIn`, a new step remounts the title, subtitle and image. The timeline stands
  // outside it, so it survives the change and can advance from where it was instead of starting
  // over.
  const step = OrderStatusUtil.getStep(order);

  return (
    <View style={styles.stage}>
      <FadeIn key={step}>
        <Text
          {...testID('title_on_order_status_page')}
          role="heading"
          aria-live="polite"
          style={styles.title}
        >
          {OrderStatusUtil.getTitle(order)}
        </Text>
        <View style={styles.subtitle}>
          {OrderStatusUtil.isUnderWay(order) ? (
            <Estimate order={order} />
          ) : (
            <Text style={styles.line}>{closingLineOf(order, step)}</Text>
          )}
        </View>
        <StatusImage order={order} step={step} />
      </FadeIn>
      {step > 0 && <Timeline step={step} isPickup={OrderStatusUtil.isPickup(order)} />}
    </View>
  );
}

const styles = StyleSheet.create({
  stage: { paddingBottom: scale(8), backgroundColor: Color.Surface.Subdued },
  title: { ...FontStyle.HeadingMedium, color: Color.Text.Decorative, textAlign: 'center' },
  subtitle: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: scale(4),
    marginTop: scale(6),
    marginBottom: scale(20),
  },
  line: { ...FontStyle.ParagraphSmall, color: Color.Text.Subdued },
  estimate: FontStyle.ParagraphSmallMed,
  image: { width: CommonStyles.width, height: IMAGE_HEIGHT },
});
