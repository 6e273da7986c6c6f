/*
 * Draws a colored band with an optional icon and one line of text, all taken from the spotlight
 * record. It is positioned absolutely, so it must be rendered inside the view whose bottom edge it
 * should cover.
 */
import { Image, StyleSheet, View } from 'react-native';
import type { SpotlightTag } from '@/service/api/records/restaurant';
import { FontStyle } from '@/shared/FontStyle';
import { scale } from '@/shared/scale';
import { Text } from '../Text/Text';

export interface IDPSpotlightTagProps {
  spotlight: Pick<SpotlightTag, 'background_color' | 'icon' | 'text' | 'text_color'>;
}

/** A band on the bottom edge of an item's image. */
export const IDPSpotlightTag = ({ spotlight }: IDPSpotlightTagProps) => (
  <View style={[styles.band, { backgroundColor: spotlight.background_color }]}>
    {!!spotlight.icon?.image_url && <Image source={{ uri: spotlight.icon.image_url }} style={styles.icon} />}
    <Text numberOfLines={1} style={[styles.text, { color: spotlight.text_color }]}>
      {spotlight.text}
    </Text>
  </View>
);

/**
 * The band is as wide as its content up to the full width; `flexShrink` then lets a long text be
 * cut instead of pushing past the edge.
 */
const styles = StyleSheet.create({
  band: {
    position: 'absolute',
    bottom: 0,
    zIndex: 10,
    flexDirection: 'row',
    alignItems: 'center',
    maxWidth: '100%',
    height: scale(34),
    paddingHorizontal: scale(12),
  },
  icon: { width: 18, height: 18, marginRight: scale(5) },
  text: { ...FontStyle.ParagraphXSmallMed, flexShrink: 1 },
});
