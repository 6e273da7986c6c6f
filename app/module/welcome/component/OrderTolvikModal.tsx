/*
 * Shows a bottom sheet with one card for delivery and one for pickup. A tap on a card goes through
 * `choose`, which dispatches the option to the `main` module; the sheet neither navigates nor
 * closes itself then. Only the close button calls `onDismiss`. For a short time after opening, the
 * sheet swallows taps.
 */
import { useEffect, useState } from 'react';
import { Image, StyleSheet, TouchableOpacity, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { ChevronSmallIcon, testID, Text } from '@/component';
import { CloseButton } from '@/component/HopUp/CloseButton';
import { sheetStyles } from '@/component/HopUp/sheetStyles';
import { CommonIcon } from '@/component/icon/CommonIcon';
import { useLater } from '@/component/useLater';
import { actionsOf, dispatch } from '@/framework';
import { Resources } from '@/resources';
import { Color } from '@/shared/Color';
import { FontStyle } from '@/shared/FontStyle';
import { PreventDoublePress } from '@/shared/PreventDoublePress';
import { scale } from '@/shared/scale';
import { TolvikDiningOptionView } from '@/shared/vocabulary';
import { WelcomeEvent } from '../WelcomeEvent';

const { DELIVERY, PICKUP } = TolvikDiningOptionView;

/** The sheet comes up under the finger, so the second tap of a double tap would choose an option. */
const DOUBLE_TAP_TIME = 400;

/**
 * `as const` keeps each entry's exact values, from which the props of `OptionCard` are derived. A
 * new option needs its own `value`, as that is also the key in the list.
 */
const options = [
  {
    value: DELIVERY,
    title: 'Delivery',
    text: 'Your meal will be delivered by our trusted couriers',
    // A function, so the picture is looked up when the card is rendered and not when this module
    // loads.
    image: () => Resources.imgs.welcome.orderByDeliveryCourier,
    id: 'delivery_on_order_tolvik_hopup',
  },
  {
    value: PICKUP,
    title: 'Pickup',
    text: 'Choose from select locations in NY, NJ, and PA',
    image: () => Resources.imgs.welcome.orderByPickup,
    id: 'pickup_on_order_tolvik_hopup',
  },
] as const;

/**
 * `PreventDoublePress` guards against quick repeated taps on a card, which would dispatch the
 * choice again. It is separate from the delay in the sheet, which concerns the tap that opened it.
 */
const choose = (option: TolvikDiningOptionView) =>
  PreventDoublePress.onPress(() => dispatch(actionsOf('main').onboardingClickOrder(option)));

const OptionCard = ({ value, title, text, image, id }: (typeof options)[number]) => (
  <TouchableOpacity
    {...testID(id)}
    accessibilityRole="button"
    style={styles.card}
    onPress={() => choose(value)}
  >
    <Image source={image()} style={styles.image} />
    <View style={styles.words}>
      <Text style={styles.option}>{title}</Text>
      <Text style={styles.text}>{text}</Text>
    </View>
    <ChevronSmallIcon direction="right" />
  </TouchableOpacity>
);

/** Asks a new customer to choose delivery or pickup. It stays open under the page that follows. */
export function OrderTolvikModal({ onDismiss }: { onDismiss: () => void }) {
  const { bottom } = useSafeAreaInsets();
  // Counts one view for each opening, however often the sheet renders.
  useEffect(() => WelcomeEvent.logOnboardingDiningOptionViewed(), []);
  // While false, the sheet has 'box-only' pointer events: it receives the touches itself and its
  // children get none. With 'none' they would fall through to the page behind. The close button is
  // held back as well.
  const [takesTaps, setTakesTaps] = useState(false);
  const later = useLater();
  // What `later` returns becomes the effect's clean-up. A second tap 250 ms after opening is
  // ignored; one after 400 ms counts.
  useEffect(() => later(DOUBLE_TAP_TIME, () => setTakesTaps(true)), [later]);

  // The bottom inset is added to the padding here, so the cards keep their distance even above a
  // home indicator.
  return (
    <View
      {...testID('ORDER_TOLVIK_HOPUP')}
      pointerEvents={takesTaps ? 'auto' : 'box-only'}
      style={[sheetStyles.sheet, styles.sheet, { paddingBottom: bottom + scale(24) }]}
    >
      <Text role="heading" style={styles.title}>
        How would you like to order today?
      </Text>
      {options.map((option) => (
        <OptionCard key={option.value} {...option} />
      ))}
      <CloseButton
        icon={<CommonIcon xml={Resources.svg.common.close16} width={16} height={16} />}
        style={[sheetStyles.close, styles.close]}
        onPress={onDismiss}
      />
    </View>
  );
}

/**
 * The top padding leaves room for the close button, which has its own position near the top edge.
 */
const styles = StyleSheet.create({
  sheet: { gap: scale(12), paddingTop: scale(56), paddingHorizontal: scale(20) },
  close: { top: scale(12) },
  // The narrow width avoids a single word on the last line.
  title: { ...FontStyle.HeadingXSmall, marginRight: scale(80), marginBottom: scale(12) },
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: scale(16),
    padding: scale(16),
    borderWidth: scale(1),
    borderRadius: scale(8),
    borderColor: Color.Border.Default,
    backgroundColor: Color.Background.Subdued,
  },
  image: { width: scale(80), height: scale(80) },
  words: { flex: 1, gap: scale(4) },
  option: FontStyle.ParagraphMediumMed,
  text: { ...FontStyle.ParagraphXSmall, color: Color.Text.Subdued },
});
