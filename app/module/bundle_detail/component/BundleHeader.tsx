import { useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { testID, Text } from '@/component';
import { BestOfTolvik } from '@/component/BestOfTolvik/BestOfTolvik';
import { IDPCarousel, MEDIA_HEIGHT, sectionStyles } from '@/component/ItemPage';
import { CarouselSource } from '@/component/Video/carouselAsset';
import { Color } from '@/shared/Color';
import { CommonStyles } from '@/shared/CommonStyles';
import { FontStyle } from '@/shared/FontStyle';
import { scale } from '@/shared/scale';
import { BundleItemInventoryStatusView } from '@/shared/vocabulary';
import { getCarouselAttributes } from '../BundleEvent';
import type { BundleData, BundleDetailState } from '../type';

export function getCaloriesRange(bundle: BundleData | null): string {
  const range = bundle?.display_calories && bundle.calories_range;
  return range ? `${range.min_round_calories}-${range.max_round_calories} Cal` : '';
}

interface BundleHeaderProps {
  state: BundleDetailState;
  /** Videos may play. */
  isAutoScroll: boolean;
  setSectionHeight: (height: number) => void;
}

/** The bundle's media, name, description and base price. */
export function BundleHeader({ state, isAutoScroll, setSectionHeight }: BundleHeaderProps) {
  const { routeParams, bundleData, bundleSection } = state;
  const eventParams = useMemo(
    () => getCarouselAttributes(routeParams, bundleData, bundleSection),
    [routeParams, bundleData, bundleSection],
  );
  if (!bundleSection) return null;
  const { name, feature_images, feature_videos, spotlight_tag, rating, long_description } = bundleSection;
  const calories = getCaloriesRange(bundleData);
  const badge = bundleSection.featured_collection_badge_info;
  const hasDots = (feature_images?.length ?? 0) + (feature_videos?.length ?? 0) > 1;
  const roomAbove = hasDots ? (badge ? 8 : 2) : 22;
  const isUsedUp = state.bundleInventoryStatus === BundleItemInventoryStatusView.NONE_LEFT;
  return (
    <View onLayout={({ nativeEvent }) => setSectionHeight(nativeEvent.layout.height)}>
      <IDPCarousel
        {...{ isAutoScroll, eventParams, feature_videos, spotlight_tag }}
        source={CarouselSource.BDP}
        size="414x351"
        height={MEDIA_HEIGHT}
        large_images={feature_images}
      />
      <View style={[styles.block, sectionStyles.bottomRule, { paddingTop: scale(roomAbove) }]}>
        <BestOfTolvik featuredCollectionBadgeInfo={badge} />
        <Text {...testID(`${name}_on_bundle_detail_page`)} role="heading" style={styles.name}>
          {name}
        </Text>
        {!!rating?.top_rating_text && <Text style={styles.rating}>{rating.top_rating_text}</Text>}
        {!!long_description && (
          <Text {...testID('long_description_on_bundle_detail_page')} style={styles.description}>
            {long_description}
          </Text>
        )}
        <View style={styles.priceRow}>
          <Text {...testID('bundle_price_on_bundle_detail_page')} style={FontStyle.ParagraphSmallMed}>
            {bundleSection.formatted_base_price}
          </Text>
          {!!calories && <View style={styles.dot} />}
          {!!calories && <Text style={FontStyle.ParagraphXXSmall}>{calories}</Text>}
          {state.bundleSoldOut && (
            <Text {...testID(`${name}_sold_out_icon`)} style={styles.stock}>
              {isUsedUp ? 'None left' : 'Sold Out'}
            </Text>
          )}
        </View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  block: { gap: scale(8), paddingHorizontal: CommonStyles.padding, paddingBottom: scale(24) },
  name: { ...FontStyle.HeadingXSmall, lineHeight: scale(32) },
  rating: { ...FontStyle.ParagraphXSmallMed, color: Color.Surface.Highlight },
  description: { ...FontStyle.ParagraphSmall, color: Color.Text.Subdued },
  priceRow: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    gap: scale(8),
    marginTop: scale(2),
  },
  dot: {
    width: scale(3),
    height: scale(3),
    borderRadius: scale(2),
    backgroundColor: CommonStyles.color.black50,
  },
  stock: { ...FontStyle.ParagraphXSmallMed, color: Color.Text.Highlight },
});
