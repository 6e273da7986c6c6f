/*
 * Lays out the pages, the progress bar and the end card, and leaves all timing to `useStage`. The
 * stage tells each page which one is shown and whether it is paused; the pages call back to run or
 * stop the shared fill, which the progress bar draws. When the stage moves the carousel,
 * `onScrollEnd` reports the new page back to it, and that starts the next round. The sound setting
 * comes from module state instead, and a change is dispatched there.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { actionsOf, dispatch, useModuleState } from '@/framework';
import { CommonStyles } from '@/shared/CommonStyles';
import type { Maybe } from '@/shared/format/Maybe';
import { Carousel } from '../Carousel/Carousel';
import { testID } from '../testID';
import { RDPAssetCarouselUtil, type CarouselAssetRecord, type CarouselSource } from '../Video/carouselAsset';
import { Video } from '../Video/Video';
import { CoverImageCard } from './CoverImageCard';
import { EndCardImage } from './EndCardImage';
import { ProgressBar } from './ProgressBar';
import { RDPCarouselEvent, type HeroRestaurant } from './RDPCarouselEvent';
import { useStage } from './useStage';

export interface LargeImageZoomSliderProps {
  /**
   * Without one the pages still run, but their scroll events are not sent.
   */
  restaurantInfo: Maybe<HeroRestaurant>;
  /** A new list restarts the carousel at its first page. */
  carouselAssets: readonly CarouselAssetRecord[];
  /** Whether pages advance automatically. */
  isAutoScroll: boolean;
  /** Whether the carousel is on the preview page for people on the wait list. */
  isPreview?: boolean;
  /**
   * Decides the carousel's height and is passed on to each video.
   */
  source?: CarouselSource;
}

/** A restaurant's videos and images, one after the other like a story. */
export function LargeImageZoomSlider({
  restaurantInfo: restaurant,
  carouselAssets: assets,
  isAutoScroll,
  isPreview = false,
  source,
}: LargeImageZoomSliderProps) {
  const { muted } = useModuleState('main', ['muted']);
  // Set by the videos and read by the progress bar, so it lives here, above both.
  const [showMutedIcon, setShowMutedIcon] = useState(false);
  // Must equal the name of the screen on top, or `useStage` reports no page.
  const route = isPreview ? 'WaitListRDP' : 'RestaurantDetail';
  const stage = useStage({ restaurant, assets, muted, isAutoScroll, route });
  const height = RDPAssetCarouselUtil.getCarouselHeight(source);

  // `muted` is still this render's value after the dispatch, as the event expects: turning the
  // sound on logs with `muted` true, which gives the "Enabled" event.
  const setMuted = (next: boolean) => {
    dispatch(actionsOf('main').setMuted(next));
    RDPCarouselEvent.logAudioEnabled({ restaurant, assets, page: stage.page, muted });
  };
  // `isAutoScroll` means something else here than in the props: it is false while the page is
  // held, and true again after a release even if the prop is false. `showing` grows with each
  // start, so a page can tell a replay from a mere render.
  const shared = {
    currentShowIndex: stage.page,
    showing: stage.showing,
    assetLen: assets.length,
    isAutoScroll: !stage.isPaused,
    setPaused: stage.setPaused,
    carouselRef: stage.carousel,
    videoAnimationBar: stage.runPage,
    onStopAnimation: stage.stopPage,
  };

  // Pages are keyed by their index, so a new list doesn't by itself remount them; the changed
  // `showing` marks the restart. A lone video repeats, which keeps it moving under the end card.
  return (
    <View {...testID('carousel_on_rdp')} style={[styles.stage, { height }]}>
      <Carousel
        ref={stage.carousel}
        disabledScroll
        disabledAnimation
        showArrow={false}
        style={{ width: CommonStyles.width, height }}
        onScrollEnd={stage.onPage}
      >
        {assets.map((asset, index) =>
          asset.isNormalVideo ? (
            <Video
              {...shared}
              key={index}
              index={index}
              url={asset.videoUrl}
              poster={asset.poster}
              video_has_audio={asset.video_has_audio}
              muted={muted}
              repeat={assets.length === 1}
              source={source}
              setIsAuto={stage.markAutomatic}
              handleSetShowMutedIcon={setShowMutedIcon}
              innerTestID={`${index}_carousel_video_on_rdp`}
            />
          ) : (
            <CoverImageCard
              {...shared}
              key={index}
              index={index}
              imageUrl={asset.image_url}
              height={height}
            />
          ),
        )}
      </Carousel>
      <ProgressBar
        carouselAssets={assets}
        currentShowIndex={stage.page}
        muted={muted}
        showMutedIcon={showMutedIcon}
        setMuted={setMuted}
        animatedValue={stage.fill}
      />
      {assets.length > 0 && (
        <EndCardImage
          imageUrl={restaurant?.rdp_carousel_end_card_image?.image_url ?? ''}
          visible={stage.isOver}
          height={height}
          handleReplay={stage.replay}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  // As the skeleton before it, until the first image has loaded.
  stage: {
    width: CommonStyles.width,
    overflow: 'hidden',
    backgroundColor: CommonStyles.Interactive.Disabled,
  },
});
