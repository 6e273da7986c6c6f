import { Image, StyleSheet, TouchableOpacity, View } from 'react-native';
import { PreviewImage, testID, Text } from '@/component';
import { SectionHeader } from '@/module/home';
import { dismissKeyboard } from '@/platform/native/keyboard';
import { Resources } from '@/resources';
import { Color } from '@/shared/Color';
import { CommonStyles } from '@/shared/CommonStyles';
import { FontStyle } from '@/shared/FontStyle';
import { scale } from '@/shared/scale';
import { openCollection, openLibrary } from '../navigation';
import { CollectionsLibraryPageSource, CollectionsPageSource, type FeaturedCollectionRecord } from '../type';

interface CollectionsItemProps {
  item: FeaturedCollectionRecord;
  pageSource: CollectionsPageSource;
  hideDivider: boolean;
}

const CollectionsItem = ({ item, pageSource, hideDivider }: CollectionsItemProps) => (
  <TouchableOpacity
    {...testID(`${item.name}_collection_on_rsp`)}
    accessibilityRole="button"
    activeOpacity={0.7}
    style={[styles.row, !hideDivider && styles.divided]}
    onPress={() => openCollection(item.id, pageSource)}
  >
    <PreviewImage
      source={{ uri: item.thumbnail_image_url }}
      size="90x90"
      useOriginalUrl
      style={styles.image}
    />
    <View style={styles.texts}>
      <Text style={FontStyle.ParagraphSmallMed}>{item.name}</Text>
      {!!item.short_description && <Text style={styles.description}>{item.short_description}</Text>}
    </View>
    <Image source={Resources.icons.arrow.chevronRightSmall16} style={styles.chevron} />
  </TouchableOpacity>
);

interface ExploreCollectionsProps {
  collections: readonly FeaturedCollectionRecord[];
  /** Where the block stands; the pages that it opens report this as their source. */
  place: 'Search_Landing' | 'Search_No_Results' | 'Cuisine_Filter_Result';
}

/** A few collections as rows, and a link to all of them. */
export function ExploreCollections({ collections, place }: ExploreCollectionsProps) {
  if (collections.length === 0) return null;
  const seeAll = () => {
    dismissKeyboard();
    openLibrary(CollectionsLibraryPageSource[place]);
  };
  return (
    <View>
      <SectionHeader title="Explore collections" style={styles.header} onSeeAll={seeAll} />
      {collections.map((item, index) => (
        <CollectionsItem
          key={item.id}
          item={item}
          pageSource={CollectionsPageSource[place]}
          hideDivider={index === 0}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  header: { paddingBottom: scale(4) },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingVertical: scale(12),
    marginHorizontal: CommonStyles.padding,
  },
  divided: { borderTopWidth: 1, borderColor: Color.Border.Default },
  image: { overflow: 'hidden', borderRadius: scale(4) },
  texts: { flex: 1, gap: scale(4), marginLeft: scale(16), marginRight: scale(11) },
  description: { ...FontStyle.ParagraphXSmall, color: Color.Text.Subdued },
  chevron: { width: scale(16), height: scale(16) },
});
