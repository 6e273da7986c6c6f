/*
 * Lets the user switch the cart between delivery and pickup, or states the one option on offer.
 * DiningOptionArea chooses between the two from the list of options, and a press on the idle half
 * of the toggle dispatches updateDiningOption to the shopCart module. The choice is not held here:
 * the highlight follows the diningOption prop and moves once the parent passes a new value.
 */
import { Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { testID, Text } from '@/component';
import { CommonIcon } from '@/component/icon/CommonIcon';
import { actionsOf, dispatch } from '@/framework';
import { hdrSvg, hybridSvg } from '@/resources/icons/featureSvg';
import { Color } from '@/shared/Color';
import { CommonStyles } from '@/shared/CommonStyles';
import { FontStyle } from '@/shared/FontStyle';
import type { Maybe } from '@/shared/format/Maybe';
import { PreventDoublePress } from '@/shared/PreventDoublePress';
import { scale } from '@/shared/scale';
import { TolvikDiningOptionView } from '@/shared/vocabulary';

const { DELIVERY, PICKUP } = TolvikDiningOptionView;

/**
 * The order here is the order on screen. Each option value is also the React key, the toggle's
 * label and, in lower case, part of the notice, so changing a value changes visible text.
 */
const OPTIONS = [
  { option: DELIVERY, icon: hdrSvg.deliveryBlack, idleIcon: hdrSvg.deliveryGray },
  { option: PICKUP, icon: hybridSvg.pickup_bag_black, idleIcon: hybridSvg.pickup_bag_gray },
] as const;

interface DiningOptionToggleProps {
  diningOption: TolvikDiningOptionView;
  style?: StyleProp<ViewStyle>;
}

const switchTo = (diningOption: TolvikDiningOptionView) =>
  PreventDoublePress.onPress(() =>
    dispatch(actionsOf('shopCart').updateDiningOption({ diningOption, source: 'ShopCart' })),
  );

/**
 * PICKUP gives the pickup test id and every other value the delivery one.
 */
const DiningOptionToggle = ({ diningOption, style }: DiningOptionToggleProps) => (
  <View
    {...testID(diningOption === PICKUP ? 'pickup_dining_option' : 'delivery_dining_option')}
    role="radiogroup"
    style={[styles.toggle, style]}
  >
    {OPTIONS.map(({ option, icon, idleIcon }) => {
      // A press on the current half is ignored, so no update is sent for an unchanged option.
      const isCurrent = option === diningOption;
      return (
        <Pressable
          key={option}
          role="radio"
          aria-checked={isCurrent}
          style={[styles.segment, isCurrent && styles.current]}
          onPress={() => !isCurrent && switchTo(option)}
        >
          <CommonIcon xml={isCurrent ? icon : idleIcon} width={20} height={20} />
          <Text style={[CommonStyles.eyebrowPrimary, !isCurrent && styles.idle]}>{option}</Text>
        </Pressable>
      );
    })}
  </View>
);

interface DiningOptionAreaProps {
  diningOption: TolvikDiningOptionView;
  options: Maybe<readonly TolvikDiningOptionView[]>;
}

/** The toggle, or a notice when the cart's restaurants offer only one option. */
export function DiningOptionArea({ diningOption, options }: DiningOptionAreaProps) {
  // A missing list, an empty one and one with two options all show the toggle, because only a
  // length of exactly 1 passes this check.
  if (options?.length !== 1) {
    return <DiningOptionToggle diningOption={diningOption} style={styles.area} />;
  }
  // The notice follows the offered option, not diningOption. An option that OPTIONS does not know
  // finds no entry, and then nothing is drawn.
  const only = OPTIONS.find(({ option }) => option === options[0]);
  return only ? (
    <View style={[styles.area, styles.notice]}>
      <CommonIcon xml={only.icon} width={20} height={20} />
      <Text style={FontStyle.ParagraphXSmall}>This restaurant only offers {only.option.toLowerCase()}.</Text>
    </View>
  ) : null;
}

/**
 * Used for the toggle and as the notice's minimum height, so the area does not shrink when one
 * replaces the other. Half of it as the radius gives fully rounded ends.
 */
const height = scale(44);
const centredRow = {
  flexDirection: 'row',
  alignItems: 'center',
  justifyContent: 'center',
  gap: scale(8),
} as const;

const styles = StyleSheet.create({
  area: { marginTop: scale(20), marginHorizontal: CommonStyles.padding24 },
  toggle: { flexDirection: 'row', height, borderRadius: height / 2, backgroundColor: Color.Surface.Subdued },
  segment: { ...centredRow, flex: 1, borderRadius: height / 2 },
  current: { borderWidth: 1, borderColor: Color.Border.Default, backgroundColor: Color.Surface.Default },
  idle: { color: Color.Text.Disabled },
  notice: {
    ...centredRow,
    minHeight: height,
    borderRadius: scale(4),
    backgroundColor: Color.Surface.Subdued,
  },
});
