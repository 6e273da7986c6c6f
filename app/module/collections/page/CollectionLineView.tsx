import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { PreviewImage, Text } from '@/component';
import { SoldOutIcon } from '@/component/SoldOutIcon/SoldOutIcon';
import { IDPSource, IDPViewed$PageSource, initRestaurantNameView, MealUtil } from '@/module/meal';
import { openDishOrBundle } from '@/module/restaurantDetail';
import { Color } from '@/shared/Color';
import { CommonStyles } from '@/shared/CommonStyles';
import { FontStyle } from '@/shared/FontStyle';
import { scale } from '@/shared/scale';
import type { TolvikDiningOptionView } from '@/shared/vocabulary';
import { CollectionsEvent } from '../CollectionsEvent';
import type {
  CollectionEntryRow,
  FeaturedCollectionCategory,
  TolvikGetFeaturedCollectionResponse,
} from '../type';
import type { CollectionLine } from './CollectionsUtil';

interface Page {
  collection: TolvikGetFeaturedCollectionResponse;
  diningOption: TolvikDiningOptionView | null;
}

function CategoryHeading({ category: { name, description } }: { category: FeaturedCollectionCategory }) {
  if (!name && !description) return <View style={styles.divider} />;
  return (
    <View style={styles.heading}>
      <View style={styles.band} />
      {!!name && (
        <Text role="heading" style={styles.categoryName}>
          {name}
        </Text>
      )}
      {!!description && <Text style={[styles.description, !name && styles.withoutName]}>{description}</Text>}
    </View>
  );
}

function CollectionItemTile({ row, collection, diningOption }: Page & { row: CollectionEntryRow }) {
  const { menu_item: dish, bundle_item: bundle } = row.item;
  const entry = dish ?? bundle;
  if (!entry) return <View style={styles.tile} />;

  const { name, image, price } =
    'item_name' in entry
      ? { name: entry.item_name, image: entry.small_image_url, price: entry.formatted_price }
      : { name: entry.name, image: entry.thumbnail_image?.image_url, price: entry.formatted_base_price };
  const nickname = entry.restaurant_name_view?.brand_nickname;
  const isSoldOut = MealUtil.isItemSoldOut(entry.max_available_qty);

  const open = () => {
    const place = { diningOption, hdrInfo: collection.hdr_info };
    if (dish) {
      CollectionsEvent.logMenuItemClick({ menuItem: dish, ...place });
    } else if (bundle) {
      CollectionsEvent.logBundleItemClick({ bundleItem: bundle, ...place });
    }
    openDishOrBundle(!dish, {
      itemId: entry.id,
      brandItemId: entry.brand_item_id ?? '',
      restaurantInfo: {
        id: entry.published_restaurant_id,
        cuisine_name: null,
        restaurant_name_view: entry.restaurant_name_view ?? initRestaurantNameView,
      },
      hdrID: collection.hdr_info?.hdr_id,
      diningOption,
      source: IDPSource.COLLECTIONS,
      pageSource: IDPViewed$PageSource.COLLECTIONS,
      clickSource: collection.name,
      itemPosition: row.itemPosition,
    });
  };

  return (
    <TouchableOpacity accessibilityRole="button" activeOpacity={0.8} style={styles.tile} onPress={open}>
      <View style={styles.imageFrame}>
        <PreviewImage source={{ uri: image }} size="150x150" style={isSoldOut && styles.dimmed} />
        {isSoldOut && <SoldOutIcon style={styles.soldOut} />}
      </View>
      <Text style={FontStyle.ParagraphXSmallMed}>{name}</Text>
      {!!nickname && <Text style={styles.nickname}>{nickname}</Text>}
      <Text style={FontStyle.ParagraphXSmall}>{price}</Text>
    </TouchableOpacity>
  );
}

export const CollectionLineView = ({ line, ...page }: Page & { line: CollectionLine }) =>
  Array.isArray(line) ? (
    <View style={styles.tiles}>
      {line.map((row) => (
        <CollectionItemTile key={row.itemPosition} row={row} {...page} />
      ))}
    </View>
  ) : (
    <CategoryHeading category={line} />
  );

const styles = StyleSheet.create({
  divider: { ...CommonStyles.dividerStyle, marginBottom: scale(24), marginHorizontal: CommonStyles.padding },
  heading: { paddingVertical: scale(20), paddingHorizontal: CommonStyles.padding, gap: scale(4) },
  // It reaches down behind the first tiles.
  band: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    height: scale(120),
    backgroundColor: Color.Surface.Alert,
  },
  categoryName: { ...FontStyle.EyebrowLargeAlt, textAlign: 'center', textTransform: 'uppercase' },
  description: { ...FontStyle.ParagraphXSmall, textAlign: 'center', color: Color.Text.Subdued },
  withoutName: { marginTop: scale(16) },
  tiles: {
    flexDirection: 'row',
    gap: scale(16),
    paddingLeft: CommonStyles.padding,
    paddingBottom: scale(24),
  },
  tile: { width: scale(150), gap: scale(2) },
  imageFrame: {
    height: scale(150),
    marginBottom: scale(8),
    overflow: 'hidden',
    borderWidth: StyleSheet.hairlineWidth,
    borderRadius: scale(4),
    borderColor: Color.Border.Default,
    backgroundColor: Color.Surface.Default,
  },
  dimmed: { opacity: 0.3 },
  soldOut: { left: scale(8), bottom: scale(8) },
  nickname: { ...FontStyle.ParagraphXXSmall, color: Color.Text.Subdued },
});
