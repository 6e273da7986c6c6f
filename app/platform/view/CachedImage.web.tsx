/*
 * Shows a remote image through React Native's own animated image, and reduces its load event to
 * the size that `onLoad` expects.
 */
import { Animated } from 'react-native';
import type { CachedImageProps } from './CachedImage';

export const CachedImage = ({ uri, style, opacity = 1, onLoad, ...rest }: CachedImageProps) => (
  <Animated.Image
    {...rest}
    source={{ uri }}
    style={[style, { opacity }]}
    onLoad={({ nativeEvent: { source } }) => onLoad?.({ width: source.width, height: source.height })}
  />
);
