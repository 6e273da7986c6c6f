import { Pressable, StyleSheet, View } from 'react-native';
import { PreviewImage, Text } from '@/component';
import { Color } from '@/shared/Color';
import { CommonStyles } from '@/shared/CommonStyles';
import { FontStyle } from '@/shared/FontStyle';
import type { Maybe } from '@/shared/format/Maybe';
import { guarded } from '@/shared/PreventDoublePress';
import { scale } from '@/shared/scale';
import type { YKBrandAssetRecord } from '../../common/type';

interface JumpLinksProps {
  jumpLinks: Maybe<YKBrandAssetRecord['jump_links']>;
  handleJumpLink: (jumpLinkId: string) => void;
}

/**
 * Shortcuts to the menu's categories. They are guarded, since the scrolling may bring up a card under the finger, which
 * the second tap of a double tap would dismiss unseen.
 */
export const JumpLinks = ({ jumpLinks, handleJumpLink }: JumpLinksProps) => (
  <View style={styles.row}>
    {jumpLinks?.map(({ jump_link_id, category_name, icon }) => (
      <Pressable
        key={jump_link_id}
        role="button"
        style={styles.link}
        onPress={guarded(() => handleJumpLink(jump_link_id))}
      >
        <View style={styles.frame}>
          <PreviewImage source={{ uri: icon?.image_url }} size="80x80" style={styles.image} />
        </View>
        <Text style={styles.name}>{category_name}</Text>
      </Pressable>
    ))}
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: scale(1.5), paddingHorizontal: scale(16), paddingBottom: scale(16) },
  link: { flex: 1, alignItems: 'center', gap: scale(8) },
  frame: {
    ...CommonStyles.shadowBlack10,
    width: '100%',
    maxWidth: scale(84),
    // The phones work out the height before the width is limited.
    maxHeight: scale(84),
    aspectRatio: 1,
    borderWidth: scale(2),
    borderRadius: scale(42),
    borderColor: Color.Surface.Default,
    backgroundColor: Color.Surface.Default,
  },
  image: { width: '100%', height: '100%', borderRadius: scale(40), overflow: 'hidden' },
  name: { ...FontStyle.ParagraphXSmallMed, textAlign: 'center' },
});
