import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { isIos } from '@/platform/os';
import { CommonStyles } from '@/shared/CommonStyles';
import type { Maybe } from '@/shared/format/Maybe';
import { PreviewImage } from '../PreviewImage/PreviewImage';
import { useIsInFront } from '../useIsInFront';
import { RDPAssetCarouselUtil, type CarouselSource } from './carouselAsset';
import { Film, type FilmProps } from './Film';
import { SlideBar } from './SlideBar';

export interface VideoProps extends Omit<FilmProps, 'url'> {
  url?: Maybe<string>;
  /** An image until the video plays. */
  poster?: Maybe<string>;
  /** The page that is shown. */
  currentShowIndex: number;
  /** Another number plays the same page from its beginning. */
  showing?: number;
  /** Videos may play. */
  isAutoScroll: boolean;
  source?: CarouselSource;
  hideSliderBar?: boolean;
}

/** A carousel's page with a video. It plays while it is shown and seen; a held finger stops it. */
export function Video({
  url,
  poster,
  currentShowIndex,
  showing,
  isAutoScroll,
  source,
  hideSliderBar = false,
  ...film
}: VideoProps) {
  const { index, carouselRef, assetLen } = film;
  const isCurrent = index === currentShowIndex;
  const isInFront = useIsInFront();
  const [isFirstVisit, setFirstVisit] = useState(isCurrent && index === 0);
  const [isHeld, setHeld] = useState(false);
  const [isReady, setReady] = useState(false);
  if (!isCurrent && isFirstVisit) setFirstVisit(false);

  // Android takes the video's surface away with the screen: it starts again from its beginning.
  const isCutOff = !isIos && isCurrent && !isInFront;
  const startBarAgain = useEffectEvent(() => film.videoAnimationBar?.(0, index));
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
        <Film
          key={showing}
          {...film}
          url={url}
          isPlaying={isAutoScroll && isInFront && !isHeld}
          isFirstVisit={isFirstVisit}
          isReady={isReady}
          setReady={setReady}
        />
      )}
      {!hideSliderBar && (
        <SlideBar
          carouselRef={carouselRef}
          currentShowIndex={currentShowIndex}
          assetLen={assetLen}
          setPaused={setHeld}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ box: { width: CommonStyles.width, backgroundColor: 'black' } });
