import { memo, type ReactNode } from 'react';
import {
  StyleSheet,
  View,
  type ImageSourcePropType,
  type ImageStyle,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import { CachedImage, type ImageResizeMode } from '@/platform/view/CachedImage';
import type { WindowSize } from '@/platform/window';
import type { Maybe } from '@/shared/format/Maybe';
import { testID } from '../testID';
import { FailedImage, type FallbackProps } from './FailedImage';
import { getBaseSize, type BaseSize, type SizeText } from './getBaseSize';
import { useImageLoad } from './useImageLoad';
import { useNaturalSize } from './useNaturalSize';

export interface PreviewImageProps extends FallbackProps {
  source: { uri?: Maybe<string> };
  /** In design units. */
  size: SizeText;
  /** Asks the image server for the design size, whatever the window's width. */
  isFixSize?: boolean;
  /** Asks the image server for an image that fills the size. */
  showFullImage?: boolean;
  /** Loads the address as it is, without a size. */
  useOriginalUrl?: boolean;
  scaleBase?: 'height' | 'width';
  /** With `scaleBase`: gives the image its own aspect ratio. */
  needChangeScaleSize?: boolean;
  /** Keeps the frame's size when the image takes its own aspect ratio. */
  crop?: boolean;
  resizeMode?: ImageResizeMode;
  style?: StyleProp<ViewStyle>;
  imgStyle?: StyleProp<ImageStyle>;
  /** Leaves out the fade. */
  unUseAnimation?: boolean;
  /** Lies over the image while it loads. */
  skeletonView?: ReactNode;
  /** The fallback image when there is no URL. */
  noneUriImage?: ImageSourcePropType;
  /** SVG markup of the fallback image; takes precedence over the other fallbacks. */
  failedSvgSource?: string;
  onLoad?: () => void;
  innerTestID?: string;
}

function sizedAddress({ source, scaleBase }: PreviewImageProps, { fitSize }: BaseSize): string {
  const address = source.uri?.replace('origin', fitSize) ?? '';
  return address && scaleBase ? `${address}?scale_base=${scaleBase}` : address;
}

/** The frame's size by design, unless its parent sets another. */
function boxOf({ style }: PreviewImageProps, base: BaseSize) {
  const own = StyleSheet.flatten(style);
  return { width: own?.width || base.width, height: own?.height || base.height };
}

/** The image's own size, brought to the design width or height. */
function rescale(natural: WindowSize, base: BaseSize, scaleBase: 'height' | 'width'): WindowSize {
  const factor = base[scaleBase] / natural[scaleBase];
  return { width: natural.width * factor, height: natural.height * factor };
}

/** An image from the backend, fetched at the size at which it is shown. */
export const PreviewImage = memo(function PreviewImage(props: PreviewImageProps) {
  const { source, scaleBase, crop = true, style } = props;
  const base = getBaseSize(props.size, props.isFixSize, props.showFullImage);
  const box = boxOf(props, base);
  const sized = sizedAddress(props, base);
  const address = props.useOriginalUrl ? (source.uri ?? '') : sized;

  const natural = useNaturalSize(sized, !!scaleBase && !!props.needChangeScaleSize);
  const { hasFailed, isLoading, loadKey, opacity, handlers } = useImageLoad({
    address,
    loggedAddress: sized,
    showsLoading: !!props.skeletonView,
    onLoad: (size) => {
      natural.noteLoadedSize(size);
      props.onLoad?.();
    },
  });

  if (!address || hasFailed) {
    return (
      <FailedImage
        showPlaceholderImg={props.showPlaceholderImg}
        failedImage={address ? props.failedImage : (props.noneUriImage ?? props.failedImage)}
        failedResizeModal={props.failedResizeModal}
        svg={props.failedSvgSource}
        style={[box, style]}
      />
    );
  }

  const rescaled = natural.size && scaleBase && rescale(natural.size, base, scaleBase);
  return (
    <View {...testID(props.innerTestID ?? '')} style={[styles.frame, crop ? box : (rescaled ?? box), style]}>
      <CachedImage
        {...handlers}
        key={loadKey}
        uri={address}
        resizeMode={props.resizeMode}
        style={[props.imgStyle, box, rescaled]}
        opacity={props.unUseAnimation ? 1 : opacity}
      />
      {isLoading && <View style={StyleSheet.absoluteFill}>{props.skeletonView}</View>}
    </View>
  );
});

const styles = StyleSheet.create({
  frame: { alignItems: 'center', justifyContent: 'center', overflow: 'visible' },
});
