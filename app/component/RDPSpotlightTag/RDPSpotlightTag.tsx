/*
 * Draws a restaurant's spotlight tag as a coloured pill with its name in capitals on one line.
 * Both colours come from the record, and a missing tag draws nothing.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import type { SpotlightTag } from '@/service/api/records/restaurant';
import { FontStyle } from '@/shared/FontStyle';
import type { Maybe } from '@/shared/format/Maybe';
import { FormatUtil } from '@/shared/FormatUtil';
import { scale } from '@/shared/scale';
import { SpotlightTagTypeView } from '@/shared/vocabulary';
import { Text } from '../Text/Text';

export interface RDPSpotlightTagProps {
  spotlight: Maybe<SpotlightTag>;
  style?: StyleProp<ViewStyle>;
}

/** A pill over the top left corner of a card. Tags of the icon type have none. */
export const RDPSpotlightTag = ({ spotlight, style }: RDPSpotlightTagProps) =>
  spotlight && spotlight.type !== SpotlightTagTypeView.ICON ? (
    <View style={[styles.pill, { backgroundColor: spotlight.background_color }, style]}>
      <Text numberOfLines={1} style={[FontStyle.EyebrowXSmallAlt, { color: spotlight.text_color }]}>
        {FormatUtil.stringToUpperCase(spotlight.name, true)}
      </Text>
    </View>
  ) : null;

/**
 * The negative offsets push the pill beyond its parent's corner, so a parent that clips its
 * overflow would cut it. The radius exceeds half the height, which makes the ends fully round.
 */
const styles = StyleSheet.create({
  pill: {
    position: 'absolute',
    top: -scale(10),
    left: -scale(8),
    height: scale(24),
    justifyContent: 'center',
    paddingHorizontal: scale(8),
    borderRadius: scale(24),
  },
});
