/*
 * Draws a row of stars that shows a rating and reports a pressed star as text. It keeps no value
 * itself, so the parent must pass the new one back for the stars to change.
 */
import { Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { YKStar, YKStarFill } from '@/component';
import type { Maybe } from '@/shared/format/Maybe';
import { scale } from '@/shared/scale';

interface RatingViewProps {
  /** The number of filled stars, as a text. */
  value?: Maybe<string>;
  /**
   * Defaults to 5 when null or undefined; a 0 is kept and gives no stars.
   */
  maxValue?: Maybe<number>;
  size?: 'default' | 'small';
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
  /**
   * Receives the star's position counted from 1, so the third star reports "3".
   */
  onChange?: (value: string) => void;
}

const SMALL_STAR = { width: 24, height: 22.74 };

export const RatingView = ({
  value,
  maxValue,
  size = 'default',
  disabled,
  style,
  onChange,
}: RatingViewProps) => (
  <View style={[styles.row, styles[size], style]}>
    {Array.from({ length: maxValue ?? 5 }, (_, index) => index + 1).map((stars) => {
      // A missing value becomes NaN or 0, and no star from 1 up is filled. Fractions round down in
      // effect: "3.5" fills three stars, since 4 <= 3.5 is false.
      const isFilled = stars <= Number(value);
      const Star = isFilled ? YKStarFill : YKStar;
      return (
        <Pressable
          key={stars}
          role="button"
          aria-label={stars === 1 ? '1 star' : `${stars} stars`}
          aria-selected={isFilled}
          disabled={disabled}
          hitSlop={scale(6)}
          onPress={() => onChange?.(String(stars))}
        >
          <Star {...(size === 'small' && SMALL_STAR)} />
        </Pressable>
      );
    })}
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  default: { height: scale(30.4), gap: scale(12) },
  small: { height: scale(23), gap: scale(8) },
});
