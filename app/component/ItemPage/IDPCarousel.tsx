/*
 * Builds one swipeable strip from an item's videos and images, with dots below it when there is
 * more than one page. The end of a scroll sets the current page, which feeds the dots and tells
 * each video which page is showing. The same step reports the turned page to analytics. The
 * component is memoized, so props with a new identity on each parent render would undo that.
 */
import { memo, useMemo, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { EventCollectService } from '@/analytics/EventCollectService';
import { harmless } from '@/analytics/harmless';
import type { DishImageRecord, ItemVideoRecord } from '@/service/api/records/dish';
import { CommonStyles } from '@/shared/CommonStyles';
import type { Maybe } from '@/shared/format/Maybe';
import { FormatUtil } from '@/shared/FormatUtil';
import { scale } from '@/shared/scale';
import { Carousel } from '../Carousel/Carousel';
import { PageDots } from '../ImageZoomSlider/PageDots';
import { CarouselSource } from '../Video/carouselAsset';
import { IDPVideo, ImageView, type ImageViewProps } from './carouselPages';

export interface IDPCarouselProps extends Omit<ImageViewProps, 'imageUrl' | 'index' | 'spotlight'> {
  /**
   * Goes to each video, and decides whether the event name gets the "Waitlist_" prefix.
   */
  source: CarouselSource;
  /** Videos may play. */
  isAutoScroll: boolean;
  large_images: Maybe<readonly DishImageRecord[]>;
  feature_videos?: Maybe<readonly ItemVideoRecord[]>;
  spotlight_tag?: ImageViewProps['spotlight'];
  /** The item's attributes; without them a turned page isn't reported. */
  eventParams?: object;
}

type Asset = DishImageRecord | ItemVideoRecord;

/**
 * Tests for the key, not its value: a record with a `video_url` of null still counts as a video.
 */
const isVideo = (asset: Asset) => 'video_url' in asset;

const SCROLLED = 'Item_Detail_Page_Asset_Scrolled';

const logAssetScrolled = harmless(
  SCROLLED,
  (source: CarouselSource, eventParams: object, assets: readonly Asset[], page: number) => {
    const asset = assets[page];
    // An index without an asset, as in an empty list, is not reported.
    if (!asset) return;
    const url = isVideo(asset) ? asset.video_url : asset.image_url;
    // Pages count from 0 but ranks from 1, so the first of three assets is sent with rank 1 and
    // count 3. The ID is left blank for a record without an `original_file_name`.
    EventCollectService.logCustomAction(
      source === CarouselSource.WAIT_LIST_IDP ? `Waitlist_${SCROLLED}` : SCROLLED,
      {
        ...eventParams,
        Asset_Type: isVideo(asset) ? 'Video' : 'Image',
        Asset_Count: assets.length,
        Asset_ID: asset.original_file_name ? FormatUtil.getImageID(url) : '',
        Asset_Rank_Order: page + 1,
      },
    );
  },
);

/** An item's videos, then its images, one on each page. */
export const IDPCarousel = memo(function IDPCarousel({
  source,
  isAutoScroll,
  large_images,
  feature_videos,
  spotlight_tag,
  eventParams,
  ...image
}: IDPCarouselProps) {
  // Shared by the videos and the dots, which use it to reach the carousel.
  const carousel = useRef<Carousel>(null);
  const [page, setPage] = useState(0);
  // Missing lists count as empty. Videos come first, so with 1 video and 2 images the first image
  // is page 1.
  const assets = useMemo<Asset[]>(
    () => [...(feature_videos ?? []), ...(large_images ?? [])],
    [feature_videos, large_images],
  );

  // The one place that sets `page`. A tap on a dot just asks the carousel to move, and doesn't set
  // it directly.
  const showPage = (shown: number) => {
    setPage(shown);
    if (eventParams) logAssetScrolled(source, eventParams, assets, shown);
  };

  return (
    <View>
      <Carousel
        ref={carousel}
        showArrow={false}
        style={[styles.strip, { height: image.height }]}
        onScrollEnd={showPage}
      >
        {assets.map((asset, index) =>
          isVideo(asset) ? (
            <IDPVideo
              key={index}
              {...{ index, isAutoScroll, source }}
              carouselRef={carousel}
              currentShowIndex={page}
              url={asset.video_url}
              poster={asset.thumbnail_image_url}
            />
          ) : (
            <ImageView
              key={index}
              {...image}
              index={index}
              imageUrl={asset.image_url}
              spotlight={spotlight_tag}
            />
          ),
        )}
      </Carousel>
      {assets.length > 1 && (
        <View style={styles.dots}>
          <PageDots
            page={page}
            pageCount={assets.length}
            turnTo={(to) => carousel.current?.animateToPage(to)}
          />
        </View>
      )}
    </View>
  );
});

/**
 * The negative margin below the dots pulls whatever follows the carousel up by that much.
 */
const styles = StyleSheet.create({
  /** As the skeleton before it, until the first image has loaded. */
  strip: { width: CommonStyles.width, backgroundColor: CommonStyles.color.boneColor },
  dots: { marginBottom: scale(-10) },
});
