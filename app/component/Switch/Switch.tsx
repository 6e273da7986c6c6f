import { useEffect, useRef, useState } from 'react';
import { Animated, StyleSheet, TouchableOpacity } from 'react-native';
import { Color } from '@/shared/Color';
import { FontStyle } from '@/shared/FontStyle';
import { scale } from '@/shared/scale';
import { testID } from '../testID';
import { Text } from '../Text/Text';

export interface SwitchProps {
  value: boolean;
  /** Called with the requested state; the switch only changes when `value` does. */
  onValueChange?: (value: boolean) => void;
  activeText?: string;
  inActiveText?: string;
  /** What the switch is for. */
  accessibilityLabel?: string;
  innerTestID?: string;
}

const slideTime = 200;
const inset = scale(4);
const knobSize = scale(24);
const trackWidth = scale(68);

/** A pill with a sliding knob. After a tap it briefly ignores further taps, until its new value arrives. */
export function Switch({
  value,
  onValueChange,
  activeText = 'ON',
  inActiveText = 'OFF',
  accessibilityLabel,
  innerTestID = 'UNDEFINED',
}: SwitchProps) {
  const [position] = useState(() => new Animated.Value(value ? 1 : 0));
  const waiting = useRef<ReturnType<typeof setTimeout>>(undefined);

  useEffect(() => {
    clearTimeout(waiting.current);
    waiting.current = undefined;
    Animated.timing(position, {
      toValue: value ? 1 : 0,
      duration: slideTime,
      useNativeDriver: false,
    }).start();
  }, [value, position]);

  const onPress = () => {
    if (waiting.current !== undefined) return;
    waiting.current = setTimeout(() => {
      waiting.current = undefined;
    }, slideTime);
    onValueChange?.(!value);
  };
  const translateX = position.interpolate({
    inputRange: [0, 1],
    outputRange: [0, trackWidth - 2 * inset - knobSize],
  });

  return (
    <TouchableOpacity
      accessibilityLabel={accessibilityLabel}
      {...testID(innerTestID)}
      accessibilityRole="switch"
      aria-checked={value}
      activeOpacity={0.8}
      style={[styles.track, value ? styles.on : styles.off]}
      onPress={onPress}
    >
      <Text style={[styles.text, value && styles.activeText]}>{value ? activeText : inActiveText}</Text>
      <Animated.View style={[styles.knob, { transform: [{ translateX }] }]} />
    </TouchableOpacity>
  );
}

const styles = StyleSheet.create({
  track: {
    width: trackWidth,
    height: scale(32),
    borderRadius: scale(20),
    padding: inset,
    justifyContent: 'center',
  },
  on: { paddingRight: inset + knobSize, backgroundColor: Color.Interactive.Default },
  off: { paddingLeft: inset + knobSize, backgroundColor: Color.Interactive.Disabled },
  text: { ...FontStyle.EyebrowSmallAlt, color: Color.Text.Subtle, textAlign: 'center' },
  activeText: { color: Color.Text.OnInteractive },
  knob: {
    position: 'absolute',
    top: inset,
    left: inset,
    width: knobSize,
    height: knobSize,
    borderRadius: knobSize / 2,
    backgroundColor: Color.Surface.Default,
  },
});
