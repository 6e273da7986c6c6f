/*
 * Shows the address and the items once more while a countdown runs, and then either goes on with
 * the order or returns to checkout. The page reads checkoutData from the checkout module and
 * renders nothing without restaurants in it. The items are counted by name when the review mounts,
 * and that count feeds both the list and the length of the countdown. The countdown's end
 * dispatches checkPlaceOrder(false); going back reloads the checkout data.
 */
import { useState } from 'react';
import { ScrollView, StatusBar, StyleSheet, View } from 'react-native';
import { LinearGradientOverlay, Text } from '@/component';
import { useTopInset } from '@/component/useTopInset';
import { dispatch, useModuleState } from '@/framework';
import { AnimationPlayer } from '@/platform/view/AnimationPlayer';
import { Navigation } from '@/service/Navigation';
import { Color } from '@/shared/Color';
import { CommonStyles } from '@/shared/CommonStyles';
import { FontStyle } from '@/shared/FontStyle';
import { scale } from '@/shared/scale';
import { CheckoutUtil, isPickup, itemName, itemsOf } from '../../CheckoutUtil';
import { CheckoutEvent } from '../../event/CheckoutEvent';
import { checkoutActions } from '../../index';
import type { CheckoutDataRecord } from '../../type';
import { Countdown } from './Countdown';
import { reviewAnimation } from './reviewAnimation';

/**
 * Fills the page and is also the colour into which the fade runs, so that scrolled items seem to
 * vanish into the page.
 */
const BACKGROUND = CommonStyles.color.darkForestGreen;

/** Quantities by name, in the order in which the names first occur. */
function countItems({ cart_restaurants }: CheckoutDataRecord): Map<string, number> {
  const quantities = new Map<string, number>();
  for (const item of itemsOf(...cart_restaurants)) {
    // Items of the same name are added up even across restaurants: 2 and then 1 of one name give
    // 3. A Map keeps the place of a key that is set again.
    quantities.set(itemName(item), (quantities.get(itemName(item)) ?? 0) + item.quantity);
  }
  return quantities;
}

function AddressInfo({ checkoutData }: { checkoutData: CheckoutDataRecord }) {
  const { name, formattedAddress, deliveryInstructions } = CheckoutUtil.getAddressInfoData(checkoutData);
  return (
    <View>
      <Text style={styles.heading}>{isPickup(checkoutData) ? 'PICKUP AT' : 'DELIVERY TO'}</Text>
      {!!name && <Text style={styles.text}>{name}</Text>}
      <Text style={styles.text}>{formattedAddress}</Text>
      {!!deliveryInstructions && <Text style={[styles.text, styles.subdued]}>{deliveryInstructions}</Text>}
    </View>
  );
}

/**
 * Names can serve as React keys because they are unique as keys of the Map.
 */
const CheckoutItems = (props: { cartItemsObject: Map<string, number>; restaurantName: string }) => (
  <View>
    <Text style={styles.heading}>{props.restaurantName}</Text>
    {[...props.cartItemsObject].map(([name, quantity]) => (
      <Text key={name} style={styles.text}>
        {quantity} x {name}
      </Text>
    ))}
  </View>
);

function Review({ checkoutData }: { checkoutData: CheckoutDataRecord }) {
  // Counted once and then kept, so a later change of checkoutData alters neither the list nor the
  // seconds given to the countdown, whose bar would otherwise start a new animation. Five names
  // give 6 seconds and six give 8, whatever their quantities.
  const [items] = useState(() => countItems(checkoutData));
  const [first, second] = checkoutData.cart_restaurants;
  const paddingTop = useTopInset();

  // The page is left before the reload is dispatched, so going back doesn't wait for it.
  const goBack = (secondsWaited: number) => {
    Navigation.goBack();
    CheckoutEvent.confirmationReturn(checkoutData, secondsWaited);
    dispatch(checkoutActions.getCheckoutData({}));
  };

  return (
    <View style={[styles.page, { paddingTop }]}>
      <StatusBar translucent backgroundColor="transparent" barStyle="light-content" />
      <LinearGradientOverlay
        startColor={CommonStyles.color.forestGreen}
        startOpacity={1}
        stopOpacity={0}
        style={styles.glow}
      />
      <AnimationPlayer document={reviewAnimation} style={styles.animation} autoPlay />
      <Text role="heading" style={styles.title}>
        Placing your order
      </Text>
      <View style={styles.details}>
        <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.sections}>
          <AddressInfo checkoutData={checkoutData} />
          <View style={styles.divider} />
          <CheckoutItems
            cartItemsObject={items}
            restaurantName={second ? 'MULTIPLE RESTAURANTS' : (first?.restaurant_brand_name ?? '')}
          />
        </ScrollView>
        <LinearGradientOverlay startColor={BACKGROUND} startOpacity={0} stopOpacity={1} style={styles.fade} />
      </View>
      <Countdown
        seconds={items.size >= 6 ? 8 : 6}
        onFinish={() => dispatch(checkoutActions.checkPlaceOrder(false))}
        onGoBack={goBack}
      />
    </View>
  );
}

/** A last look at the order, which is placed when the countdown ends. */
export function CheckoutOrderReview() {
  const { checkoutData } = useModuleState('checkout', ['checkoutData']);
  // The double negation turns undefined and a length of 0 into false, which renders nothing. A
  // bare 0 would be rendered as text outside a Text component, which React Native rejects.
  return !!checkoutData?.cart_restaurants.length && <Review checkoutData={checkoutData} />;
}

/**
 * In sections, flexGrow with flex-end puts a short list at the bottom, next to the countdown, and
 * still lets a long one scroll. Its bottom padding equals the fade's height, so the last line can
 * be scrolled clear of it.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: BACKGROUND },
  glow: { position: 'absolute', top: 0, left: 0, right: 0, height: scale(320) },
  animation: { alignSelf: 'center', width: scale(150), height: scale(208) },
  title: { ...CommonStyles.heading2, marginTop: scale(8), textAlign: 'center' },
  details: { flex: 1, marginTop: scale(16) },
  sections: {
    flexGrow: 1,
    justifyContent: 'flex-end',
    gap: scale(20),
    paddingHorizontal: CommonStyles.padding,
    paddingBottom: scale(28),
  },
  heading: {
    ...FontStyle.EyebrowSmallAlt,
    marginBottom: scale(8),
    color: Color.Text.OnInteractive,
    textTransform: 'uppercase',
  },
  text: { ...FontStyle.ParagraphSmall, color: Color.Text.OnInteractive },
  subdued: { color: CommonStyles.color.brightWhite70 },
  divider: { height: 1, opacity: 0.2, backgroundColor: Color.Text.OnInteractive },
  fade: { position: 'absolute', left: 0, right: 0, bottom: 0, height: scale(28), pointerEvents: 'none' },
});
