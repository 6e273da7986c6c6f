/*
 * Offers delivery and pickup as two tabs in one pill. The active tab follows the diningOption
 * prop, so a press changes nothing here directly: it dispatches setDiningOption and the highlight
 * moves when the prop does.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { Text, testID } from '@/component';
import { dispatch } from '@/framework';
import { CommonStyles } from '@/shared/CommonStyles';
import { FontStyle } from '@/shared/FontStyle';
import { guarded } from '@/shared/PreventDoublePress';
import { scale } from '@/shared/scale';
import { TolvikDiningOptionView } from '@/shared/vocabulary';
import { rlpActions } from '../../index';

const { DELIVERY, PICKUP } = TolvikDiningOptionView;

/**
 * Each segment has a fixed width to suit its label, 80 and 68, so the pill is 148 wide before
 * scaling.
 */
const segments = [
  { option: DELIVERY, label: 'delivery', width: scale(80), testID: 'delivery_button_on_rlp' },
  { option: PICKUP, label: 'pickup', width: scale(68), testID: 'pickup_button_on_rlp' },
] as const;

/**
 * One action asks for the new option, fresh list data and the analytics event together. The last
 * flag keeps the selected kind of restaurant: a customer looking at SIGNATURE restaurants still
 * sees that kind after switching to pickup.
 */
const choose = (diningOption: TolvikDiningOptionView) =>
  dispatch(
    rlpActions.setDiningOption({
      diningOption,
      getListData: true,
      sendEvent: true,
      setEventValue: true,
      noNeedResetToggleType: true,
    }),
  );

/** Switches the list between delivery and pickup. */
export const DiningOptionSwitch = ({ diningOption }: { diningOption: TolvikDiningOptionView }) => (
  <View role="tablist" style={styles.pill}>
    {segments.map(({ option, label, width, testID: id }) => {
      // Also guards the press below: a tap on the active side dispatches nothing, which avoids a
      // needless request and event.
      const isActive = option === diningOption;
      return (
        <Pressable
          {...testID(id)}
          key={option}
          role="tab"
          aria-selected={isActive}
          hitSlop={{ top: scale(8), bottom: scale(8) }}
          style={[styles.segment, { width }, isActive && styles.active]}
          onPress={guarded(() => !isActive && choose(option))}
        >
          <Text style={[styles.label, isActive && styles.activeLabel]}>{label}</Text>
        </Pressable>
      );
    })}
  </View>
);

/**
 * Half of the pill's height of 28, which makes the ends of the pill and of the active segment
 * fully round.
 */
const radius = scale(14);

const styles = StyleSheet.create({
  pill: {
    flexDirection: 'row',
    height: scale(28),
    borderRadius: radius,
    backgroundColor: CommonStyles.Interactive.Disabled,
  },
  segment: { alignItems: 'center', justifyContent: 'center', borderRadius: radius },
  active: {
    ...CommonStyles.shadowBlack10,
    shadowOffset: { width: 0, height: 1 },
    shadowRadius: 4,
    elevation: 2,
    backgroundColor: CommonStyles.Surface.Default,
  },
  label: { ...FontStyle.EyebrowXSmallAlt, textTransform: 'uppercase', color: CommonStyles.Text.Disabled },
  activeLabel: { color: CommonStyles.Text.Default },
});
