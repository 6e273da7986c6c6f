import { FlatList, StyleSheet, TouchableOpacity, View } from 'react-native';
import { PreviewImage, Screen, Text } from '@/component';
import { LoadError } from '@/component/LoadError/LoadError';
import { Sheen } from '@/component/Skeleton/Sheen';
import { actionsOf, dispatch, useModuleState } from '@/framework';
import { PullToRefresh } from '@/platform/view/PullToRefresh';
import { Color } from '@/shared/Color';
import { CommonStyles } from '@/shared/CommonStyles';
import { FontStyle } from '@/shared/FontStyle';
import { scale } from '@/shared/scale';
import { openCollection } from '../navigation';
import { CollectionsPageSource, type FeaturedCollectionRecord } from '../type';
import { collectionsLibraryModule } from './CollectionsLibraryModule';

const CollectionsLibraryItem = ({
  item,
  hasDivider,
}: {
  item: FeaturedCollectionRecord;
  hasDivider: boolean;
}) => (
  <TouchableOpacity
    accessibilityRole="button"
    activeOpacity={0.8}
    style={[styles.card, hasDivider && styles.divided]}
    onPress={() => openCollection(item.id, CollectionsPageSource.Collection_Library)}
  >
    <PreviewImage
      source={{ uri: item.featured_image_url }}
      size="315x182"
      showFullImage
      style={styles.image}
    />
    <Text style={styles.name}>{item.name}</Text>
    <Text style={styles.description}>{item.short_description}</Text>
  </TouchableOpacity>
);

const CollectionsLibrarySkeleton = () => (
  <View style={styles.skeleton}>
    {[0, 1, 2].map((card) => (
      <View key={card} style={styles.outline}>
        <Sheen width={scale(315)} height={scale(183)} duration={1200} rest={1200} />
        <View style={styles.titleBar} />
        <View style={styles.descriptionBar} />
      </View>
    ))}
  </View>
);

function CollectionsLibraryFC() {
  const { featuredCollections, loading, refreshing } = useModuleState('collectionsLibrary', [
    'featuredCollections',
    'loading',
    'refreshing',
  ]);
  const { getList } = actionsOf('collectionsLibrary');
  const refresh = () => dispatch(getList(false));
  return (
    <Screen titleConfig={{ title: 'COLLECTIONS' }} showLine pageTestID="COLLECTION_LIST_PAGE">
      {loading ? (
        <CollectionsLibrarySkeleton />
      ) : (
        <FlatList
          data={featuredCollections}
          renderItem={({ item, index }) => <CollectionsLibraryItem item={item} hasDivider={index > 0} />}
          ListEmptyComponent={
            featuredCollections ? null : <LoadError onRetry={() => dispatch(getList(true))} />
          }
          refreshControl={<PullToRefresh refreshing={refreshing} onRefresh={refresh} />}
          showsVerticalScrollIndicator={false}
          contentContainerStyle={styles.list}
        />
      )}
    </Screen>
  );
}

/** All collections of the customer's kitchen. */
export const CollectionsLibrary = collectionsLibraryModule.attachLifecycle(CollectionsLibraryFC);

const bar = { backgroundColor: Color.Interactive.Disabled };

const styles = StyleSheet.create({
  list: { paddingBottom: scale(16) },
  card: { marginHorizontal: CommonStyles.padding, paddingTop: scale(24), paddingBottom: scale(16) },
  divided: { borderTopWidth: 1, borderColor: Color.Border.Default },
  image: { overflow: 'hidden', borderRadius: scale(4) },
  name: { ...FontStyle.HeadingXXSmall, marginTop: scale(16) },
  description: { ...FontStyle.ParagraphXSmall, marginTop: scale(4), color: Color.Text.Subdued },
  skeleton: { flex: 1, overflow: 'hidden' },
  outline: { height: scale(254), marginTop: scale(26), marginHorizontal: CommonStyles.padding },
  titleBar: { ...bar, width: scale(311), height: scale(29), marginTop: scale(16) },
  descriptionBar: { ...bar, width: scale(281), height: scale(20), marginTop: scale(6) },
});
