import { memo, useLayoutEffect, useRef, useState } from 'react';
import { Animated, type GestureResponderEvent, StyleSheet, type TextStyle, View } from 'react-native';
import { testID, Text } from '@/component';
import { Color } from '@/shared/Color';
import { FontStyle } from '@/shared/FontStyle';
import { scale } from '@/shared/scale';
import { draggedPosition, MIDDLE_ROW, rowAt, SIDE_ROW, SIDE_ROWS, SIDE_WINDOW } from './wheel';

interface RowsProps {
  labels: readonly string[];
  /** The wheel's position, in rows. */
  position: Animated.Value;
  /** How many rows lie between the top of this window and the selected row. */
  rowsAbove: number;
  height: number;
  labelStyle: TextStyle;
}

const Rows = memo(function Rows({ labels, position, rowsAbove, height, labelStyle }: RowsProps) {
  const translateY = position.interpolate({
    inputRange: [0, 1],
    outputRange: [rowsAbove * height, (rowsAbove - 1) * height],
  });
  return (
    <Animated.View style={{ transform: [{ translateY }] }}>
      {labels.map((label) => (
        <Text key={label} selectable={false} style={[labelStyle, { height, lineHeight: height }]}>
          {label}
        </Text>
      ))}
    </Animated.View>
  );
});

interface PickerProps {
  wheelData: readonly string[];
  selectedValue: string;
  onValueChange: (value: string) => void;
  innerTestID?: string;
}

/** A finger that has moved less than this has tapped. */
const TAP_SLOP = 5;

/** A wheel that snaps to its rows. A drag moves the three lists directly, without rendering them again. */
export function Picker({
  wheelData,
  selectedValue,
  onValueChange,
  innerTestID = 'selected_item',
}: PickerProps) {
  const index = Math.max(wheelData.indexOf(selectedValue), 0);
  const count = wheelData.length;
  const [position] = useState(() => new Animated.Value(index));
  const touch = useRef({ pageY: 0, locationY: 0, isDrag: false });
  useLayoutEffect(() => position.setValue(index), [position, index]);

  const moveTo = (row: number) => {
    const value = wheelData[row];
    if (value === undefined) return;
    position.setValue(row);
    if (row !== index) onValueChange(value);
  };
  const start = ({ nativeEvent: { pageY, locationY } }: GestureResponderEvent) => {
    touch.current = { pageY, locationY, isDrag: false };
  };
  const distanceOf = ({ nativeEvent }: GestureResponderEvent) => nativeEvent.pageY - touch.current.pageY;
  const drag = (event: GestureResponderEvent) => {
    if (Math.abs(distanceOf(event)) > TAP_SLOP) touch.current.isDrag = true;
    position.setValue(draggedPosition(index, distanceOf(event), count));
  };
  const release = (event: GestureResponderEvent) =>
    moveTo(
      touch.current.isDrag
        ? Math.round(draggedPosition(index, distanceOf(event), count))
        : rowAt(index, touch.current.locationY, count),
    );

  const side = { labels: wheelData, position, height: SIDE_ROW, labelStyle: styles.sideLabel };
  return (
    <View
      style={styles.wheel}
      onStartShouldSetResponder={() => true}
      onResponderTerminationRequest={() => false}
      onResponderGrant={start}
      onResponderMove={drag}
      onResponderRelease={release}
      onResponderTerminate={() => moveTo(index)}
    >
      <View aria-hidden pointerEvents="none" style={styles.sideWindow}>
        <Rows {...side} rowsAbove={SIDE_ROWS} />
      </View>
      <View
        {...testID(innerTestID)}
        accessible
        accessibilityRole="adjustable"
        aria-valuetext={selectedValue}
        accessibilityActions={[{ name: 'increment' }, { name: 'decrement' }]}
        pointerEvents="none"
        style={styles.middleWindow}
        onAccessibilityAction={({ nativeEvent }) =>
          moveTo(index + (nativeEvent.actionName === 'increment' ? 1 : -1))
        }
      >
        <Rows {...side} rowsAbove={0} height={MIDDLE_ROW} labelStyle={styles.middleLabel} />
      </View>
      <View aria-hidden pointerEvents="none" style={styles.sideWindow}>
        <Rows {...side} rowsAbove={-1} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  wheel: { flex: 1 },
  sideWindow: { height: SIDE_WINDOW, overflow: 'hidden', opacity: 0.5 },
  middleWindow: {
    height: MIDDLE_ROW,
    overflow: 'hidden',
    borderTopWidth: StyleSheet.hairlineWidth,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: Color.Border.Default,
  },
  sideLabel: { ...FontStyle.ParagraphMedium, textAlign: 'center' },
  middleLabel: { ...FontStyle.ParagraphMedium, fontSize: scale(24), textAlign: 'center' },
});
