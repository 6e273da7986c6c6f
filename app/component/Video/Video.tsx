import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { isIos } from '@/platform/os';
import { CommonStyles } from '@/shared/CommonStyles';
import type { Maybe } from '@/shared/format/Maybe';
import { PreviewImage } from '../PreviewImage/PreviewImage';
import { useIsInFront } from '../useIsInFront';
import { ActiveVideo, type PlaybackProps } from './ActiveVideo';
import { RDPAssetCarouselUtil, type CarouselSource } from './carouselAsset';
import { SlideBar } from './SlideBar';

export interface VideoProps extends Omit<PlaybackProps, 'url'> {
  url?: Maybe<string>;
  /** An image until the video plays. */
  poster?: Maybe<string>;
  /** The page that is shown. */
  currentShowIndex: number;
  /** Changing this number restarts the video. */
  showing?: number;
  /** Whether videos play automatically. */
  isAutoScroll: boolean;
  source?: CarouselSource;
  hideSliderBar?: boolean;
  /** Told when the page is held, and when it is released. */
  setPaused?: (paused: boolean) => void;
}

/** A carousel page with a video. It plays while it is current and visible, and pauses while it is pressed. */
export function Video({
  url,
  poster,
  currentShowIndex,
  showing,
  isAutoScroll,
  source,
  hideSliderBar = false,
  setPaused,
  ...playback
}: VideoProps) {
  const { index, carouselRef, assetLen } = playback;
  const isCurrent = index === currentShowIndex;
  const isInFront = useIsInFront();
  const [isFirstVisit, setFirstVisit] = useState(isCurrent && index === 0);
  const [isReady, setReady] = useState(false);
  const [isLengthKnown, setLengthKnown] = useState(false);
  if (!isCurrent && isFirstVisit) setFirstVisit(false);

  // Android destroys the video's surface when the screen is hidden, so the video restarts from its beginning.
  const isCutOff = !isIos && isCurrent && !isInFront;
  const startBarAgain = useEffectEvent(() => playback.videoAnimationBar?.(0, index));
  useEffect(() => {
    if (isCutOff) startBarAgain();
  }, [isCutOff]);

  const height = RDPAssetCarouselUtil.getCarouselHeight(source);
  return (
    <View style={[styles.box, { height }]}>
      {!!poster && (
        <PreviewImage
          useOriginalUrl
          unUseAnimation
          size="375x520"
          source={{ uri: poster }}
          resizeMode="cover"
          style={{ width: CommonStyles.width, height }}
        />
      )}
      {!!url && isCurrent && !isCutOff && (
        <ActiveVideo
          key={showing}
          {...playback}
          url={url}
          isPlaying={isAutoScroll && isInFront}
          isFirstVisit={isFirstVisit}
          isReady={isReady}
          setReady={setReady}
          isLengthKnown={isLengthKnown}
          setLengthKnown={setLengthKnown}
        />
      )}
      {!hideSliderBar && (
        <SlideBar
          carouselRef={carouselRef}
          currentShowIndex={currentShowIndex}
          assetLen={assetLen}
          setPaused={setPaused}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ box: { width: CommonStyles.width, backgroundColor: 'black' } });
