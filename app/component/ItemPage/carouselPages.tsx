/*
 * Provides two kinds of carousel page: a video with a sound button and an image with optional tags
 * over it. Both are thin wrappers that hand most of their props on to `Video` or `PreviewImage`
 * and lay their own elements on top. The sound setting lives in the `main` module state, not in
 * the page, so it carries over from one video to the next.
 */
import type { RefObject } from 'react';
import { Image, StyleSheet, TouchableOpacity, View } from 'react-native';
import { actionsOf, dispatch, useModuleState } from '@/framework';
import iconMute from '@/resources/icons/icon_mute.png';
import iconVolume from '@/resources/icons/icon_volume.png';
import { Color } from '@/shared/Color';
import { CommonStyles } from '@/shared/CommonStyles';
import { FontStyle } from '@/shared/FontStyle';
import type { Maybe } from '@/shared/format/Maybe';
import { guarded } from '@/shared/PreventDoublePress';
import { scale } from '@/shared/scale';
import type { Carousel } from '../Carousel/Carousel';
import { IDPSpotlightTag, type IDPSpotlightTagProps } from '../ImageZoomSlider/IDPSpotlightTag';
import { PreviewImage, type PreviewImageProps } from '../PreviewImage/PreviewImage';
import { Text } from '../Text/Text';
import type { CarouselSource } from '../Video/carouselAsset';
import { Video } from '../Video/Video';

interface IDPVideoProps {
  carouselRef: RefObject<Carousel | null>;
  index: number;
  currentShowIndex: number;
  url: string;
  poster: Maybe<string>;
  isAutoScroll: boolean;
  source: CarouselSource;
  /** Set by the carousel on the copies of a page that it only slides over; they show the poster. */
  disabled?: boolean;
}

/**
 * `disabled` and `url` are taken out of the rest because `Video` gets a null url for a disabled
 * copy. The sound button is drawn on the copies too, so it doesn't vanish while the carousel
 * slides over them.
 */
export function IDPVideo({ disabled, url, ...video }: IDPVideoProps) {
  // Subscribes to `muted`, so a tap on one page updates the icon and the sound of every mounted
  // video page.
  const { muted } = useModuleState('main', ['muted']);
  return (
    <View>
      <Video {...video} url={disabled ? null : url} muted={muted} hideSliderBar />
      <TouchableOpacity
        accessibilityRole="button"
        accessibilityLabel={muted ? 'Turn sound on' : 'Turn sound off'}
        style={styles.mute}
        onPress={guarded(() => dispatch(actionsOf('main').setMuted(!muted)))}
      >
        <Image source={muted ? iconMute : iconVolume} style={styles.muteImage} />
      </TouchableOpacity>
    </View>
  );
}

/**
 * The picked options pass through to `PreviewImage` unchanged. The source, resize mode, test ID
 * and style are set after them and can't be overridden from outside.
 */
export interface ImageViewProps extends Pick<
  PreviewImageProps,
  'needChangeScaleSize' | 'onLoad' | 'scaleBase' | 'size'
> {
  /**
   * Used for the test ID alone: page 0 has "0_preview_image".
   */
  index: number;
  imageUrl: string;
  /**
   * The width is always `CommonStyles.width`, so the caller chooses the height to fit.
   */
  height: number;
  spotlight?: Maybe<IDPSpotlightTagProps['spotlight']>;
  /**
   * An empty string counts as no tag; the `!!` at its use keeps that string from being rendered
   * straight into a View.
   */
  mkTag?: Maybe<string>;
}

export const ImageView = ({ index, imageUrl, height, spotlight, mkTag, ...image }: ImageViewProps) => (
  <View style={styles.page}>
    <PreviewImage
      {...image}
      source={{ uri: imageUrl }}
      resizeMode="cover"
      innerTestID={`${index}_preview_image`}
      style={{ width: CommonStyles.width, height }}
    />
    {spotlight && <IDPSpotlightTag spotlight={spotlight} />}
    {!!mkTag && (
      <View style={styles.kitTag}>
        <Text style={styles.kitTagText}>{mkTag}</Text>
      </View>
    )}
  </View>
);

/**
 * `page` clips an image that is scaled beyond its bounds. The sound button and the kit tag are
 * positioned absolutely, so they cover the media without adding to the page's height.
 */
const styles = StyleSheet.create({
  page: { overflow: 'hidden' },
  mute: {
    position: 'absolute',
    right: scale(33),
    bottom: 30,
    width: scale(34),
    height: scale(34),
    alignItems: 'center',
    justifyContent: 'center',
  },
  muteImage: { width: scale(24), height: scale(24) },
  kitTag: {
    position: 'absolute',
    left: 0,
    bottom: 0,
    paddingHorizontal: scale(12),
    paddingVertical: scale(7),
    backgroundColor: Color.Surface.YKBlueLine,
  },
  kitTagText: { ...FontStyle.ParagraphXSmallMed, color: Color.Text.OnInteractive },
});
