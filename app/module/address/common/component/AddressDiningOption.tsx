import { useEffect, useRef, useState } from 'react';
import { Animated, Easing, StyleSheet, TouchableOpacity, View } from 'react-native';
import { testID, Text } from '@/component';
import { hasNativeDriver } from '@/platform/view/nativeDriver';
import { Color } from '@/shared/Color';
import { FontStyle } from '@/shared/FontStyle';
import { scale } from '@/shared/scale';
import { TolvikDiningOptionView } from '@/shared/vocabulary';

interface AddressDiningOptionProps {
  diningOption: TolvikDiningOptionView;
  /** Called with the other option; the switch is controlled by its parent. */
  onChange: (option: TolvikDiningOptionView) => void;
}

const { DELIVERY, PICKUP } = TolvikDiningOptionView;

const PICKUP_OFFSET = scale(98);
const SLIDING_TIME = 300;

const offsetOf = (option: TolvikDiningOptionView): number => (option === PICKUP ? PICKUP_OFFSET : 0);

/** Slides to each new option; the first one is there from the start. */
function useSlidingBlock(diningOption: TolvikDiningOptionView): Animated.Value {
  const [offset] = useState(() => new Animated.Value(offsetOf(diningOption)));
  const shown = useRef(diningOption);

  useEffect(() => {
    if (shown.current === diningOption) return;
    shown.current = diningOption;
    Animated.timing(offset, {
      toValue: offsetOf(diningOption),
      duration: SLIDING_TIME,
      easing: Easing.linear,
      useNativeDriver: hasNativeDriver,
    }).start();
  }, [diningOption, offset]);

  return offset;
}

/** The switch between delivery and pickup. */
export function AddressDiningOption({ diningOption, onChange }: AddressDiningOptionProps) {
  const translateX = useSlidingBlock(diningOption);
  const choose = (option: TolvikDiningOptionView) => () => {
    if (option !== diningOption) onChange(option);
  };
  const labelStyle = (option: TolvikDiningOptionView) => [
    styles.label,
    option !== diningOption && styles.inactive,
  ];

  return (
    <View role="tablist" style={styles.pill}>
      <Animated.View
        style={[styles.block, diningOption === PICKUP && styles.pickupBlock, { transform: [{ translateX }] }]}
      />
      <TouchableOpacity
        {...testID('delivery_button')}
        accessibilityRole="tab"
        aria-selected={diningOption === DELIVERY}
        activeOpacity={1}
        style={[styles.area, styles.delivery]}
        onPress={choose(DELIVERY)}
      >
        <Text style={labelStyle(DELIVERY)}>DELIVERY</Text>
      </TouchableOpacity>
      <TouchableOpacity
        {...testID('pickup_button')}
        accessibilityRole="tab"
        aria-selected={diningOption === PICKUP}
        activeOpacity={1}
        style={[styles.area, styles.pickup]}
        onPress={choose(PICKUP)}
      >
        <Text style={labelStyle(PICKUP)}>PICKUP</Text>
      </TouchableOpacity>
    </View>
  );
}

const styles = StyleSheet.create({
  pill: {
    width: scale(190),
    height: scale(32),
    borderRadius: scale(16),
    backgroundColor: Color.Surface.Subdued,
  },
  block: {
    position: 'absolute',
    width: scale(102),
    height: scale(32),
    borderWidth: 1,
    borderColor: Color.Border.InteractiveSelected,
    borderRadius: scale(16),
    backgroundColor: Color.Background.Default,
  },
  pickupBlock: { width: scale(92) },
  area: {
    position: 'absolute',
    width: scale(102),
    height: scale(32),
    alignItems: 'center',
    justifyContent: 'center',
  },
  delivery: { left: 0 },
  pickup: { right: 0, paddingLeft: scale(12) },
  label: { ...FontStyle.EyebrowSmallAlt, color: Color.Text.Default },
  inactive: { color: Color.Text.Disabled },
});
