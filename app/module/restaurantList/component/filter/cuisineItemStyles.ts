import { StyleSheet } from 'react-native';
import { CommonStyles } from '@/shared/CommonStyles';
import { FontStyle } from '@/shared/FontStyle';
import { scale } from '@/shared/scale';

export const ITEM_WIDTH = scale(58);
export const ITEM_MARGIN = scale(8);

/** Longer names use the space between the items. */
const NAME_WIDTH = scale(70);

/** What the strip's cuisines and its last entry have in common. */
export const cuisineItemStyles = StyleSheet.create({
  item: { alignItems: 'center', width: ITEM_WIDTH, height: scale(70), marginTop: scale(12) },
  image: { width: scale(48), height: scale(48) },
  name: {
    ...FontStyle.ParagraphXXSmall,
    marginTop: scale(4),
    width: NAME_WIDTH,
    maxWidth: NAME_WIDTH,
    textAlign: 'center',
    color: CommonStyles.Text.Subdued,
  },
});
