/*
 * Draws a single time slot and the animated placeholder that stands in for the grid while the
 * slots load. Both use the same box size and gap, so the layout holds still when the real slots
 * arrive. The item has no state: it reports a press through setActiveItem and is told whether it
 * is selected.
 */
import { useEffect, useState } from 'react';
import {
  Animated,
  Easing,
  type StyleProp,
  StyleSheet,
  TouchableOpacity,
  View,
  type ViewStyle,
} from 'react-native';
import Svg, { Defs, LinearGradient, Rect, Stop } from 'react-native-svg';
import { testID, Text } from '@/component';
import { hasNativeDriver } from '@/platform/view/nativeDriver';
import { Color } from '@/shared/Color';
import { CommonStyles } from '@/shared/CommonStyles';
import { FontStyle } from '@/shared/FontStyle';
import { FormatUtil } from '@/shared/FormatUtil';
import { scale } from '@/shared/scale';
import { sectionStyles } from '../../component/sectionStyles';
import type { ScheduleTimeSlotRecord, ScheduleTimeSlotSelection } from '../../type';
import { selectionOf } from '../times';

/**
 * Shared by the slots, the placeholder boxes and the sweep calculations, so a change here moves
 * all of them together.
 */
const WIDTH = scale(149);
const HEIGHT = scale(32);
const GAP = scale(16);

export const slotGrid = {
  flexDirection: 'row',
  flexWrap: 'wrap',
  justifyContent: 'space-between',
  rowGap: GAP,
  paddingVertical: scale(24),
  paddingHorizontal: CommonStyles.padding,
} satisfies ViewStyle;

interface TimeSlotItemProps {
  item: ScheduleTimeSlotRecord;
  selected: boolean;
  setActiveItem: (selection: ScheduleTimeSlotSelection) => void;
}

export const TimeSlotItem = ({ item, selected, setActiveItem }: TimeSlotItemProps) => (
  <TouchableOpacity
    accessibilityRole="radio"
    aria-checked={selected}
    disabled={!item.selectable}
    hitSlop={{ top: GAP / 2, bottom: GAP / 2 }}
    style={[
      sectionStyles.option,
      styles.slot,
      selected && sectionStyles.selectedOption,
      !item.selectable && styles.unavailable,
    ]}
    onPress={() => setActiveItem(selectionOf(item))}
  >
    <Text
      style={[
        selected ? FontStyle.ParagraphXSmallMed : FontStyle.ParagraphXSmall,
        !item.selectable && styles.greyed,
      ]}
    >
      {FormatUtil.formatScheduledTimeSlots(item.start_time, item.end_time)}
    </Text>
  </TouchableOpacity>
);

const BONE_COLOR = '#F2F2F2';
const BONE_ROWS = 10;
/**
 * The height of five rows with their gaps: 5 * (32 + 16) = 240 before scaling. The gradient begins
 * and ends in the colour of the boxes, so the band has no visible edge.
 */
const BAND_HEIGHT = 5 * (HEIGHT + GAP);
const SWEEP_TIME = 1000;

const band = (
  <Svg width={WIDTH} height={BAND_HEIGHT}>
    <Defs>
      <LinearGradient id="slotBand" x1="0" y1="0" x2="0" y2="1">
        <Stop offset={0} stopColor={BONE_COLOR} />
        <Stop offset={0.505208} stopColor="#E7E5E5" />
        <Stop offset={1} stopColor={BONE_COLOR} />
      </LinearGradient>
    </Defs>
    <Rect width={WIDTH} height={BAND_HEIGHT} fill="url(#slotBand)" />
  </Svg>
);

/** Boxes in the place of the slots; one darker band sweeps down through all of them. */
export function ScheduleTimeSlotsSkeleton({ style }: { style?: StyleProp<ViewStyle> }) {
  // The initialiser runs once, so one animated value lasts across renders and is shared by all the
  // boxes. It starts a full band height above the first row, out of sight.
  const [bandTop] = useState(() => new Animated.Value(-BAND_HEIGHT));

  useEffect(() => {
    // Ten rows of 48 put the end at 480 before scaling, below the last box. The band is hidden at
    // both ends, so neither the pause nor the jump back to the start can be seen.
    const toValue = BONE_ROWS * (HEIGHT + GAP);
    const sweep = { toValue, duration: SWEEP_TIME, easing: Easing.linear, useNativeDriver: hasNativeDriver };
    const loop = Animated.loop(
      Animated.sequence([Animated.timing(bandTop, sweep), Animated.delay(SWEEP_TIME)]),
    );
    loop.start();
    // Without this the endless loop would go on after the placeholder has gone.
    return () => loop.stop();
  }, [bandTop]);

  return (
    <View {...testID('loading symbol')} style={[slotGrid, style]}>
      {Array.from({ length: 2 * BONE_ROWS }, (_, at) => (
        <View key={at} style={styles.bone}>
          <Animated.View
            style={{ top: -Math.floor(at / 2) * (HEIGHT + GAP), transform: [{ translateY: bandTop }] }}
          >
            {band}
          </Animated.View>
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  slot: { width: WIDTH, height: HEIGHT, alignItems: 'center', justifyContent: 'center' },
  unavailable: { borderColor: 'transparent', backgroundColor: Color.Interactive.Disabled },
  greyed: { color: Color.Text.Disabled },
  bone: {
    width: WIDTH,
    height: HEIGHT,
    borderRadius: scale(4),
    overflow: 'hidden',
    backgroundColor: BONE_COLOR,
  },
});
