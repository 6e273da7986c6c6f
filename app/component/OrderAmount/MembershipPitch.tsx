/*
 * Renders a sentence about membership that ends in a link; the link is a Text within the Text, so
 * it wraps along with the words.
 */
import { StyleSheet } from 'react-native';
import { Color } from '@/shared/Color';
import { FontStyle } from '@/shared/FontStyle';
import { guarded } from '@/shared/PreventDoublePress';
import { Text } from '../Text/Text';

interface MembershipPitchProps {
  /**
   * Runs through `guarded`. Closing the surrounding sheet is left to this handler, as
   * MKPSmallOrderModal does.
   */
  onLearnMore: () => void;
}

/** Follows the explanation of a fee that members don't pay. */
export const MembershipPitch = ({ onLearnMore }: MembershipPitchProps) => (
  <Text style={FontStyle.ParagraphSmall}>
    {'\n'}Order with no fees when you become a Tolvik+ member.{' '}
    <Text role="link" style={styles.link} onPress={guarded(onLearnMore)}>
      Learn more
    </Text>
  </Text>
);

const styles = StyleSheet.create({
  link: { ...FontStyle.ParagraphSmall, color: Color.Text.Interactive, textDecorationLine: 'underline' },
});
