/*
 * Shows a clock and one line of text side by side, or nothing when the title is null, undefined or
 * empty. It measures no time itself: the text arrives finished, so the owner has to pass a new
 * title as time goes by.
 */
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { Color } from '@/shared/Color';
import { FontStyle } from '@/shared/FontStyle';
import type { Maybe } from '@/shared/format/Maybe';
import { scale } from '@/shared/scale';
import { Clock } from '../icon/clocks';
import { testID } from '../testID';
import { Text } from '../Text/Text';

export interface ClosingHoursProps {
  title?: Maybe<string>;
  /**
   * Comes after the strip's own style, so it can override the height or the background.
   */
  style?: StyleProp<ViewStyle>;
  innerTestID?: string;
}

/** A strip that says how long orders are still taken. */
export const ClosingHours = ({ title, style, innerTestID = '' }: ClosingHoursProps) =>
  title ? (
    <View style={[styles.strip, style]}>
      <View style={styles.clock}>
        <Clock />
      </View>
      <Text {...testID(innerTestID)} numberOfLines={1} style={styles.title}>
        {title}
      </Text>
    </View>
  ) : null;

const styles = StyleSheet.create({
  strip: {
    width: '100%',
    height: scale(32),
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Color.Surface.Alert,
  },
  clock: { marginRight: scale(10) },
  title: { ...FontStyle.ParagraphXSmallMed, flexShrink: 1, color: Color.Text.Default },
});
