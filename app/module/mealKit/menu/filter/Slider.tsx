import { useState } from 'react';
import {
  type GestureResponderEvent,
  Pressable,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import { testID, Text } from '@/component';
import { SvgMarkup } from '@/component/icon/SvgMarkup';
import { Color } from '@/shared/Color';
import { CommonStyles } from '@/shared/CommonStyles';
import { FontStyle } from '@/shared/FontStyle';
import { scale } from '@/shared/scale';
import { VibrationUtil } from '@/shared/VibrationUtil';

interface SliderProps {
  /** The labels of the stops, by their positions: evenly spaced from 0 to 100 per cent. */
  marks: Readonly<Record<number, string>>;
  value: number;
  style?: StyleProp<ViewStyle>;
  onChange?: (position: number) => void;
}

const DARK_BLUE = '#0F346C';

const TRACK = `<svg viewBox="0 0 1 1" preserveAspectRatio="none" xmlns="http://www.w3.org/2000/svg">
  <linearGradient id="sliderTrack"><stop stop-color="#79A3DC"/><stop offset="1" stop-color="${DARK_BLUE}"/></linearGradient>
  <rect width="1" height="1" fill="url(#sliderTrack)"/>
</svg>`;

const tick = () => VibrationUtil.vibration({});

/** Half way between two stops, the lower one wins. */
function nearestStop(stops: readonly number[], position: number): number {
  const step = 100 / (stops.length - 1);
  return stops.find((_, index) => position <= step * (index + 0.5)) ?? 100;
}

/** Must be centred on the screen, because touches are mapped by their screen coordinates. */
export function Slider({ marks, value, style, onChange }: SliderProps) {
  const [width, setWidth] = useState(0);
  const [position, setPosition] = useState(value);
  const [lastValue, setLastValue] = useState(value);
  if (value !== lastValue) {
    setLastValue(value);
    setPosition(value);
  }
  const stops = Object.keys(marks).map(Number);

  const positionOf = ({ nativeEvent }: GestureResponderEvent) =>
    ((nativeEvent.pageX - (CommonStyles.width - width) / 2) / width) * 100;
  const follow = (touch: GestureResponderEvent) => {
    if (width) setPosition(Math.min(100, Math.max(0, positionOf(touch))));
  };
  const choose = (stop: number) => {
    onChange?.(stop);
    tick();
  };
  const settle = (touch: GestureResponderEvent) => {
    if (!width) return;
    const stop = nearestStop(stops, positionOf(touch));
    setPosition(stop);
    choose(stop);
  };

  return (
    <View
      {...testID('slider')}
      style={[styles.slider, style]}
      onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
      onStartShouldSetResponder={() => true}
      onResponderGrant={tick}
      onResponderMove={follow}
      onResponderRelease={settle}
      onResponderTerminate={() => setPosition(value)}
    >
      <View style={styles.rail} />
      <View style={[styles.rail, { width: `${position}%` }]}>
        <SvgMarkup xml={TRACK} width="100%" height="100%" />
      </View>
      {stops.map((stop) => (
        <Pressable
          key={stop}
          role="button"
          aria-label={marks[stop]}
          aria-selected={stop === value}
          hitSlop={CommonStyles.hitSlop12}
          style={[styles.spot, styles.target, { left: `${stop}%` }]}
          onPress={() => choose(stop)}
        />
      ))}
      <View style={[styles.spot, styles.handle, { left: `${position}%` }]} />
      {stops.map((stop) => (
        <Text key={stop} style={[styles.label, { left: `${stop}%` }]}>
          {marks[stop]}
        </Text>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  slider: { height: scale(48) },
  rail: {
    position: 'absolute',
    top: scale(10),
    width: '100%',
    height: scale(4),
    overflow: 'hidden',
    borderRadius: scale(4),
    backgroundColor: Color.Border.Default,
  },
  spot: { position: 'absolute', width: scale(24), height: scale(24), marginLeft: -scale(12) },
  target: { top: -scale(2) },
  handle: { borderRadius: scale(12), backgroundColor: DARK_BLUE },
  label: {
    ...FontStyle.ParagraphXSmallMed,
    position: 'absolute',
    top: scale(28),
    width: scale(32),
    marginLeft: -scale(16),
    textAlign: 'center',
    pointerEvents: 'none',
    userSelect: 'none',
  },
});
