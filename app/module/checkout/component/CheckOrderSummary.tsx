/*
 * Draws a header that folds and unfolds the list of ordered items, grouped by restaurant. The open
 * state drives one animated value between 0 and 1, from which both the frame's height and the
 * chevron's angle follow. The list is measured by its own layout, and that height sets how far the
 * frame opens. Besides a press, a device event can open it, which the sheet about changed prices
 * causes after a reload.
 */
import { Fragment, memo, useEffect, useState } from 'react';
import { Animated, Easing, Pressable, StyleSheet, View } from 'react-native';
import { Chevron16, CircleCount, Text } from '@/component';
import { HighLightItemDescription } from '@/component/Text/HighLightItemDescription';
import { useDeviceEvent } from '@/component/useDeviceEvent';
import { FoodMinimumBanner } from '@/module/cart';
import { CommonStyles } from '@/shared/CommonStyles';
import { EventKeysConfig } from '@/shared/EventKeysConfig';
import { FontStyle } from '@/shared/FontStyle';
import { FontType } from '@/shared/FontType';
import { scale } from '@/shared/scale';
import { isDish, itemName, itemsOf, type OrderItem } from '../CheckoutUtil';
import type { CheckoutDataRecord } from '../type';
import { sectionStyles } from './sectionStyles';

/**
 * Used for the header's height, for the offset of the content below it and for the closed frame.
 * The three must agree, or the closed frame would cut the header or let the first line show.
 */
const HEADER_HEIGHT = scale(62);

function OrderLine({ item, isLast }: { item: OrderItem; isLast: boolean }) {
  // A dish brings its description ready made, while a bundle's is built from its choices, one per
  // line: 'Rice' and 'Soup' give 'Rice\nSoup'. Without choice_values it is undefined, and the
  // block is left out.
  const description = isDish(item)
    ? item.option_value_description
    : item.choice_values?.map((choice) => choice.description).join('\n');

  return (
    <View style={[styles.line, !isLast && styles.lineRule]}>
      <View style={sectionStyles.row}>
        <CircleCount num={item.quantity} />
        <Text style={styles.name}>{itemName(item)}</Text>
        <Text style={sectionStyles.text}>{item.subtotal}</Text>
      </View>
      {!!description && (
        <HighLightItemDescription
          description={description}
          style={styles.description}
          boldStyle={styles.bold}
        />
      )}
    </View>
  );
}

function OrderLines({ checkoutData }: { checkoutData: CheckoutDataRecord }) {
  const { allow_alcohol, alcohol_configuration, cart_restaurants } = checkoutData;
  // The last item of the whole order, not of each restaurant. With two items from one restaurant
  // and one from the next, only the third goes without a rule. OrderLines compares by identity,
  // which works because itemsOf returns the record's own objects; copying them there would give
  // every line a rule.
  const lastItem = itemsOf(...cart_restaurants).at(-1);

  // The banner needs an explicit false: when allow_alcohol is null or undefined, nothing is shown.
  return (
    <>
      {allow_alcohol === false && (
        <FoodMinimumBanner alcoholConfiguration={alcohol_configuration} style={styles.banner} />
      )}
      {cart_restaurants.map((restaurant, at) => (
        <Fragment key={restaurant.restaurant_id}>
          <Text style={[styles.restaurant, at === 0 && styles.firstRestaurant]}>
            {(restaurant.restaurant_name_view?.brand_name || restaurant.restaurant_brand_name).toUpperCase()}
          </Text>
          {itemsOf(restaurant).map((item) => (
            <OrderLine key={item.id} item={item} isLast={item === lastItem} />
          ))}
        </Fragment>
      ))}
    </>
  );
}

/** The order's lines, folded away until the customer opens them or a price has changed. */
export const CheckOrderSummary = memo(function CheckOrderSummary(props: {
  checkoutData: CheckoutDataRecord;
}) {
  const [isOpen, setIsOpen] = useState(false);
  // The initialiser function runs only on the first render, so the same Animated.Value lasts as
  // long as the component and a render can't reset a running motion.
  const [opening] = useState(() => new Animated.Value(0));
  // Stays 0 until the first layout; opened before that, the frame shows no more than its header.
  const [contentHeight, setContentHeight] = useState(0);

  // Sets true rather than toggling, so the event never folds a summary that is already open.
  useDeviceEvent(EventKeysConfig.OPEN_CHECKOUT_SUMMARY, () => setIsOpen(true));

  useEffect(() => {
    // The native driver can't animate layout properties such as height, so this has to run in
    // JavaScript.
    const motion = { toValue: isOpen ? 1 : 0, duration: 300, easing: Easing.ease, useNativeDriver: false };
    const run = Animated.timing(opening, motion);
    run.start();
    // Stops the old motion before the next one starts. A press halfway through then turns back
    // from the current position, without a jump.
    return () => run.stop();
  }, [isOpen, opening]);

  // Built anew on each render, so a changed contentHeight takes effect at once. If scale(62) were
  // 62 and the content 200 high, the frame would be 62 closed, 162 halfway and 262 open.
  const height = opening.interpolate({
    inputRange: [0, 1],
    outputRange: [HEADER_HEIGHT, HEADER_HEIGHT + contentHeight],
  });
  const rotate = opening.interpolate({ inputRange: [0, 1], outputRange: ['90deg', '-90deg'] });

  // The lines stay mounted while folded, so their height is known before the first opening. As
  // they are merely clipped, aria-hidden is needed to keep screen readers from them.
  return (
    <>
      <Animated.View style={[styles.frame, { height }]}>
        <Pressable
          role="button"
          aria-expanded={isOpen}
          style={[sectionStyles.row, styles.header]}
          onPress={() => setIsOpen(!isOpen)}
        >
          <Text style={sectionStyles.title}>ORDER SUMMARY</Text>
          <Animated.View style={{ transform: [{ rotate }] }}>
            <Chevron16 />
          </Animated.View>
        </Pressable>
        <View
          aria-hidden={!isOpen}
          style={styles.content}
          onLayout={({ nativeEvent }) => setContentHeight(nativeEvent.layout.height)}
        >
          <OrderLines {...props} />
        </View>
      </Animated.View>
      <View style={CommonStyles.dividerStyle} />
    </>
  );
});

const styles = StyleSheet.create({
  frame: { overflow: 'hidden' },
  header: { height: HEADER_HEIGHT, paddingHorizontal: CommonStyles.padding },
  // Out of the flow, so that its whole height is measured while the frame clips it.
  content: { position: 'absolute', top: HEADER_HEIGHT, left: 0, right: 0, paddingBottom: scale(4) },
  banner: { marginBottom: scale(13) },
  restaurant: { ...FontStyle.EyebrowSmallAlt, marginTop: scale(20), marginHorizontal: CommonStyles.padding },
  firstRestaurant: { marginTop: scale(4) },
  line: { marginHorizontal: CommonStyles.padding, paddingVertical: scale(16) },
  lineRule: { borderBottomWidth: 1, borderBottomColor: CommonStyles.Border.Default },
  name: { ...FontStyle.ParagraphSmallMed, flex: 1 },
  description: { ...sectionStyles.note, marginTop: scale(6) },
  bold: { fontFamily: FontType.volteMedium },
});
