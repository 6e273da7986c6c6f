/*
 * Renders a list of scores as round radio buttons, either wrapped over several lines or in one
 * horizontal strip. Both layouts use the same buttons and differ only in the container. The parent
 * owns the selection: a tap reports its value through onPress, and the highlight moves when a new
 * value is passed in. The strip's own state only records whether it has been scrolled, which
 * decides if the fade at its left edge shows.
 */
import { useEffect, useRef, useState } from 'react';
import { ScrollView, StyleSheet, TouchableOpacity, View, type StyleProp, type ViewStyle } from 'react-native';
import { Color } from '@/shared/Color';
import { FontStyle } from '@/shared/FontStyle';
import type { Maybe } from '@/shared/format/Maybe';
import { guarded } from '@/shared/PreventDoublePress';
import { scale } from '@/shared/scale';
import { LinearGradientSVG } from '../LinearGradient/LinearGradientSVG';
import { testID } from '../testID';
import { Text } from '../Text/Text';

export const RatingsType = { wrap: 'wrap', noWrap: 'noWrap' } as const;
export type RatingsType = (typeof RatingsType)[keyof typeof RatingsType];

/** A score's width and height. */
export const circleWH = scale(40);

/**
 * Serves both as the gap between scores and as part of the strip's scroll step; if the two
 * differed, scrolling would no longer land on a score.
 */
const SPACE = scale(12);

export interface Score<Value> {
  /**
   * Compared with ===, so an object value must be the same reference as the selected one.
   */
  value: Value;
  /**
   * Also the React key and part of the test ID, so it must be unique within the list.
   */
  label: string;
}

export interface RatingsViewProps<Value> {
  ratingsArrays: readonly Score<Value>[];
  value?: Maybe<Value>;
  /** "noWrap" puts the scores into one strip, which shows the selected one. */
  type?: RatingsType;
  /** The delay in ms between a tap and its callback. */
  delayTime?: number;
  onPress?: (value: Value) => void;
  style?: StyleProp<ViewStyle>;
}

/** Scores to choose from; the parent passes in the selected one. */
export const RatingsView = <Value,>({ type = RatingsType.wrap, style, ...scores }: RatingsViewProps<Value>) =>
  type === RatingsType.wrap ? (
    <View style={[styles.scores, styles.lines, style]}>
      <Scores {...scores} />
    </View>
  ) : (
    <Strip {...scores} style={style} />
  );

function Strip<Value>({ style, ...scores }: Omit<RatingsViewProps<Value>, 'type'>) {
  const strip = useRef<ScrollView>(null);
  const [isMoved, setMoved] = useState(false);
  // Gives -1 when nothing is selected or the value isn't in the list; the strip then stays where
  // it is.
  const selected = scores.ratingsArrays.findIndex(({ value }) => value === scores.value);

  // Runs on mount and when the selected index changes. Index 3 scrolls to 3 * (scale(40) +
  // scale(12)), which brings the fourth score to the left edge as far as the content's length
  // allows.
  useEffect(() => {
    if (selected >= 0) strip.current?.scrollTo({ x: selected * (circleWH + SPACE) });
  }, [selected]);

  return (
    <View style={style}>
      <ScrollView
        ref={strip}
        horizontal
        showsHorizontalScrollIndicator={false}
        scrollEventThrottle={16}
        contentContainerStyle={styles.scores}
        onScroll={({ nativeEvent }) => setMoved(nativeEvent.contentOffset.x > 0)}
      >
        <Scores {...scores} />
      </ScrollView>
      {isMoved && <LinearGradientSVG type="Ratings" style={styles.fade} />}
    </View>
  );
}

type ScoresProps<Value> = Omit<RatingsViewProps<Value>, 'style' | 'type'>;

/**
 * The callback runs delayTime after the tap, 50 ms unless the parent sets it. Without onPress the
 * tap has no effect.
 */
const Scores = <Value,>({ ratingsArrays, value: chosen, delayTime = 50, onPress }: ScoresProps<Value>) =>
  ratingsArrays.map(({ value, label }) => {
    const isSelected = value === chosen;
    return (
      <TouchableOpacity
        {...testID(`${label}_score_on_order_review_hopup`)}
        key={label}
        accessibilityRole="radio"
        aria-checked={isSelected}
        style={[styles.circle, isSelected && styles.selected]}
        onPress={guarded(() => setTimeout(() => onPress?.(value), delayTime))}
      >
        <Text style={[styles.label, isSelected && styles.selectedLabel]}>{label}</Text>
      </TouchableOpacity>
    );
  });

const styles = StyleSheet.create({
  scores: { flexDirection: 'row', gap: SPACE },
  lines: { flexWrap: 'wrap' },
  circle: {
    width: circleWH,
    height: circleWH,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: scale(1),
    borderRadius: circleWH / 2,
    borderColor: Color.Border.Default,
    backgroundColor: Color.Surface.Default,
  },
  selected: { borderColor: Color.Interactive.Default, backgroundColor: Color.Interactive.Default },
  label: { ...FontStyle.ParagraphSmallMed, color: Color.Text.Interactive },
  selectedLabel: { color: Color.Text.OnInteractive },
  fade: { position: 'absolute', left: scale(-16), width: scale(62), height: circleWH },
});
