import { Image, StyleSheet, TouchableOpacity, View } from 'react-native';
import { PreviewImage, testID, Text } from '@/component';
import { getRootState } from '@/framework';
import { ModuleViewedEventComponent } from '@/module/home';
import { IDPSource, IDPViewed$PageSource } from '@/module/meal';
import { openDishOrBundle } from '@/module/restaurantDetail';
import { Resources } from '@/resources';
import { Color } from '@/shared/Color';
import { CommonStyles } from '@/shared/CommonStyles';
import { FontStyle } from '@/shared/FontStyle';
import { scale } from '@/shared/scale';
import { ItemTypeView } from '@/shared/vocabulary';
import { CollectionsEvent } from '../CollectionsEvent';
import type { FeaturedCollectionCarouselItem, FeaturedCollectionRecord } from '../type';
import { CollectionRow } from './CollectionRow';
import { moduleEventOf, pressCollection } from './sectionEvents';

function pressItem(
  collection: FeaturedCollectionRecord,
  item: FeaturedCollectionCarouselItem,
  itemPosition: number,
) {
  const { data, diningOption } = getRootState().app.home;
  CollectionsEvent.logCarouselItemClick({
    item,
    featuredCollection: collection,
    diningOption,
    hdrInfo: data?.hdr_info,
  });
  const isBundle = item.item_type === ItemTypeView.BUNDLE_ITEM;
  if (!isBundle && item.item_type !== ItemTypeView.MENU_ITEM) return;
  openDishOrBundle(isBundle, {
    itemId: item.item_id,
    brandItemId: item.brand_item_id ?? '',
    restaurantInfo: {
      id: item.restaurant_id,
      cuisine_name: null,
      restaurant_name_view: item.restaurant_name_view,
    },
    hdrID: data?.hdr_info?.hdr_id,
    diningOption,
    source: IDPSource.COLLECTIONS_HOME_PAGE,
    pageSource: IDPViewed$PageSource.COLLECTIONS_HOME_PAGE,
    clickSource: collection.name,
    itemPosition,
  });
}

const CollectionsBannerItem = ({
  item,
  onPress,
}: {
  item: FeaturedCollectionCarouselItem;
  onPress: () => void;
}) => (
  <TouchableOpacity accessibilityRole="button" activeOpacity={0.8} style={styles.tile} onPress={onPress}>
    <PreviewImage source={{ uri: item.thumbnail_image_url }} size="140x140" style={styles.image} />
    {!!item.restaurant_brand_logo_url && (
      <PreviewImage source={{ uri: item.restaurant_brand_logo_url }} size="40x40" style={styles.logo} />
    )}
    <Text numberOfLines={2} style={FontStyle.ParagraphXSmallMed}>
      {item.item_name}
    </Text>
    <Text style={styles.detail}>{`$${(item.price ?? 0).toFixed(2)}`}</Text>
  </TouchableOpacity>
);

export function CollectionsCarousel({ collection }: { collection: FeaturedCollectionRecord }) {
  const { name, short_description, items } = collection;
  const open = () => pressCollection(collection, 'Carousel');
  return (
    <View {...testID(`${name}_carousel_on_home_page`)}>
      <TouchableOpacity
        {...testID(`${name}_carousel_collection`)}
        accessibilityRole="button"
        activeOpacity={0.7}
        style={styles.titles}
        onPress={open}
      >
        <View style={styles.titleLine}>
          <Text style={styles.name}>{name}</Text>
          <Image source={Resources.icons.arrow.chevronRightSmall16} style={styles.chevron} />
        </View>
        <Text style={styles.detail}>{short_description}</Text>
      </TouchableOpacity>
      {!!items?.length && (
        <CollectionRow gap={scale(12)}>
          {items.map((item, index) => (
            <CollectionsBannerItem
              key={item.item_id}
              item={item}
              onPress={() => pressItem(collection, item, index)}
            />
          ))}
          <TouchableOpacity
            accessibilityRole="button"
            activeOpacity={0.7}
            style={styles.seeAll}
            onPress={open}
          >
            <Text style={FontStyle.InteractiveXSmall}>See all</Text>
          </TouchableOpacity>
        </CollectionRow>
      )}
      <ModuleViewedEventComponent {...moduleEventOf(collection, 'Carousel')} />
    </View>
  );
}

const styles = StyleSheet.create({
  titles: {
    gap: scale(2),
    paddingTop: scale(20),
    paddingBottom: scale(12),
    paddingHorizontal: CommonStyles.padding,
  },
  titleLine: { flexDirection: 'row', alignItems: 'center', gap: scale(4) },
  name: { ...FontStyle.HeadingXXSmall, flexShrink: 1 },
  chevron: { width: scale(16), height: scale(16) },
  detail: { ...FontStyle.ParagraphXSmall, color: Color.Text.Subdued },
  tile: { width: scale(140) },
  image: { marginBottom: scale(8), overflow: 'hidden', borderRadius: scale(4) },
  logo: { position: 'absolute', top: scale(8), left: scale(8), overflow: 'hidden', borderRadius: scale(20) },
  seeAll: {
    width: scale(90),
    height: scale(140),
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: scale(4),
    borderColor: Color.Border.Default,
    backgroundColor: Color.Surface.Default,
  },
});
