/*
 * Renders a small pill, an icon followed by one line of text, from a badge record, and nothing
 * when the record is null or undefined. The caller's style stands before the pill's own in the
 * style array, so the pill's height, alignment and background win over it; what the pill leaves
 * open, such as outer margins, can be set from outside.
 */
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { isIos } from '@/platform/os';
import type { FeaturedCollectionBadgeRecord } from '@/service/api/records/dish';
import { Color } from '@/shared/Color';
import { FontStyle } from '@/shared/FontStyle';
import type { Maybe } from '@/shared/format/Maybe';
import { scale } from '@/shared/scale';
import { PreviewImage } from '../PreviewImage/PreviewImage';
import { Text } from '../Text/Text';

export interface BestOfTolvikProps {
  featuredCollectionBadgeInfo?: Maybe<FeaturedCollectionBadgeRecord>;
  styles?: StyleProp<ViewStyle>;
}

/** Names the featured collection to which a dish belongs. */
export const BestOfTolvik = ({ featuredCollectionBadgeInfo: badge, styles: ownStyles }: BestOfTolvikProps) =>
  badge ? (
    <View style={[ownStyles, styles.pill]}>
      <PreviewImage
        useOriginalUrl
        size="12x12"
        source={{ uri: badge.collection_badge_icon?.image_url }}
        style={styles.icon}
      />
      <Text numberOfLines={1} style={styles.title}>
        {badge.badge_title}
      </Text>
    </View>
  ) : null;

/**
 * The title may shrink, so a long one is cut within its line instead of pushing past the pill.
 */
const styles = StyleSheet.create({
  pill: {
    height: scale(20),
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    paddingHorizontal: scale(4),
    borderRadius: scale(2),
    backgroundColor: Color.Surface.Alert,
  },
  icon: { marginRight: scale(6) },
  title: { ...FontStyle.ParagraphXXSmall, flexShrink: 1, marginTop: isIos ? scale(1) : 0 },
});
