import FastImage, { type ImageStyle as FastImageStyle } from '@d11/react-native-fast-image';
import { Animated, type ImageStyle, type StyleProp } from 'react-native';
import type { WindowSize } from '../window';

export type ImageResizeMode = 'center' | 'contain' | 'cover' | 'stretch';

export interface CachedImageProps {
  uri: string;
  resizeMode?: ImageResizeMode;
  style?: StyleProp<ImageStyle>;
  opacity?: number | Animated.Value;
  onLoadStart?: () => void;
  /** Gets the image's own size in pixels. */
  onLoad?: (size: WindowSize) => void;
  onError?: () => void;
}

const AnimatedImage = Animated.createAnimatedComponent(FastImage);

/**
 * A remote image, cached in memory and on disk. Each load reports its start, then success or an error.
 * Another `key` loads afresh.
 */
export const CachedImage = ({ uri, style, opacity = 1, onLoad, ...rest }: CachedImageProps) => (
  <AnimatedImage
    {...rest}
    source={{ uri }}
    style={[style as StyleProp<FastImageStyle>, { opacity }]}
    onLoad={({ nativeEvent: { width, height } }) => onLoad?.({ width, height })}
  />
);
