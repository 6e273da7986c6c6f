/*
 * Draws the segments with an outline that slides to the chosen one. A single animated value holds
 * the outline's place as a segment index, and the outline's left edge and width and the label
 * colors are all interpolated from it. A press starts the slide, the end of the slide dispatches
 * the new type, and the changed state then sets the value to the matching index.
 */
import { useEffect, useState } from 'react';
import { Animated, Pressable, StyleSheet, View } from 'react-native';
import { testID } from '@/component';
import { dispatch, useModuleState } from '@/framework';
import { CommonStyles } from '@/shared/CommonStyles';
import { FontStyle } from '@/shared/FontStyle';
import { guarded } from '@/shared/PreventDoublePress';
import { scale } from '@/shared/scale';
import { rlpActions } from '../../index';
import type { ToggleType } from '../../type';
import { SEGMENT_HEIGHT, SEGMENT_MARGIN, TOGGLE_HEIGHT, toggleSegments } from './toggleSegments';

const SLIDE_TIME = 200;

/**
 * The outline's input range: three segments give [0, 1, 2].
 */
const positions = toggleSegments.map((_, position) => position);
const positionOf = (toggleType: ToggleType) => toggleSegments.findIndex(({ type }) => type === toggleType);

/**
 * Halfway between segments 0 and 1, at 0.5, both labels have a color midway between the two. The
 * clamp keeps labels more than one place away at the subtle color.
 */
const labelColor = (slide: Animated.Value, position: number) =>
  slide.interpolate({
    inputRange: [position - 1, position, position + 1],
    outputRange: [CommonStyles.Text.Subtle, CommonStyles.Text.Interactive, CommonStyles.Text.Subtle],
    extrapolate: 'clamp',
  });

/** Chooses between all restaurants, our own and the local ones; the header carries it. */
export function TabsToggle() {
  const { toggleType } = useModuleState('rlp', ['toggleType']);
  // Starts at the current type, so the outline doesn't slide in when the toggle mounts.
  const [slide] = useState(() => new Animated.Value(positionOf(toggleType)));
  // Covers a type that was set elsewhere too. setValue stops a running slide, so a change of type
  // in the middle of one cancels that choice.
  useEffect(() => slide.setValue(positionOf(toggleType)), [slide, toggleType]);

  // The outline arrives before the list changes under it.
  const choose = (chosen: ToggleType) =>
    Animated.timing(slide, {
      toValue: positionOf(chosen),
      duration: SLIDE_TIME,
      useNativeDriver: false,
    }).start(({ finished }) => {
      // A slide cut short by another one or by setValue ends with finished false, so only a choice
      // whose outline has arrived reaches the store.
      if (finished) {
        dispatch(rlpActions.setToggleType({ toggleType: chosen, noSendEvent: false }));
      }
    });

  // The native driver can't animate layout properties such as left and width, which is why the
  // slide runs without it.
  const follow = (edge: 'left' | 'width') =>
    slide.interpolate({
      inputRange: positions,
      outputRange: toggleSegments.map((segment) => segment[edge]),
    });

  // The outline comes last and so lies over the segments; without pointerEvents "none" it would
  // catch presses on the chosen one.
  return (
    <View role="tablist" style={styles.row}>
      {toggleSegments.map(({ type, left, width, testID: id }, position) => (
        <Pressable
          {...testID(id)}
          key={type}
          role="tab"
          aria-selected={type === toggleType}
          hitSlop={SEGMENT_MARGIN}
          style={[styles.segment, { left, width }]}
          onPress={guarded(() => choose(type))}
        >
          <Animated.Text
            allowFontScaling={false}
            style={[styles.label, { color: labelColor(slide, position) }]}
          >
            {type}
          </Animated.Text>
        </Pressable>
      ))}
      <Animated.View
        pointerEvents="none"
        style={[styles.segment, styles.outline, { left: follow('left'), width: follow('width') }]}
      />
    </View>
  );
}

/**
 * Segments and outline are positioned absolutely and add no height, so the row needs a fixed one.
 */
const styles = StyleSheet.create({
  row: { height: TOGGLE_HEIGHT },
  segment: {
    position: 'absolute',
    top: SEGMENT_MARGIN,
    height: SEGMENT_HEIGHT,
    alignItems: 'center',
    justifyContent: 'center',
  },
  label: FontStyle.EyebrowSmallAlt,
  outline: { borderWidth: 1, borderColor: CommonStyles.Icon.Default, borderRadius: scale(20) },
});
