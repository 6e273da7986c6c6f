/*
 * Shows a rating as a star followed by the number with one decimal, in a row aligned to its end. A
 * falsy rating, which covers null, undefined and 0, renders nothing, so the parent needs no check
 * of its own; 8 is shown as 8.0.
 */
import { StyleSheet, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { isIos } from '@/platform/os';
import { RLPIcon } from '@/resources/icons/featureSvg';
import { FontStyle } from '@/shared/FontStyle';
import type { Maybe } from '@/shared/format/Maybe';
import { scale } from '@/shared/scale';
import { SvgMarkup, type SvgOverride } from '../icon/SvgMarkup';
import { testID } from '../testID';
import { Text } from '../Text/Text';

export interface RatingScoreProps {
  /** Out of ten. */
  rating?: Maybe<number>;
  /**
   * Goes on the number, not on the row.
   */
  innerTestID?: string;
  containerStyle?: StyleProp<ViewStyle>;
  /**
   * Applied after the default font and margin, so it can override both.
   */
  textStyle?: StyleProp<TextStyle>;
  /** Replaces the star's size. */
  ratingStyle?: SvgOverride;
}

/**
 * Lives outside the component, so the default override is the same object on each render.
 */
const starSize = { width: scale(10), height: scale(10) };

export const RatingScore = ({
  rating,
  innerTestID = '',
  containerStyle,
  textStyle,
  ratingStyle = starSize,
}: RatingScoreProps) =>
  rating ? (
    <View style={[styles.row, containerStyle]}>
      <View style={styles.star}>
        <SvgMarkup xml={RLPIcon.star} override={ratingStyle} />
      </View>
      <Text {...testID(innerTestID)} style={[styles.score, textStyle]}>
        {rating.toFixed(1)}
      </Text>
    </View>
  ) : null;

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end' },
  star: { marginBottom: isIos ? scale(2) : 0 },
  score: { ...FontStyle.ParagraphXSmallMed, marginLeft: scale(4) },
});
