import { useState } from 'react';
import { Animated, StyleSheet, View, type ImageStyle, type StyleProp, type ViewStyle } from 'react-native';
import { logger } from '@/framework';
import type { ImageResizeMode } from '@/platform/view/CachedImage';
import type { Maybe } from '@/shared/format/Maybe';
import { FailedImage, type FallbackProps } from './FailedImage';
import { getBaseSize, type SizeText } from './getBaseSize';
import { Stopwatch } from './Stopwatch';
import { fadeIn, logFailedLoad } from './useImageLoad';
import { useLoadTries } from './useLoadTries';

export interface ImageLegacyProps extends FallbackProps {
  source: { uri?: Maybe<string> };
  size: SizeText;
  isFixSize?: boolean;
  resizeMode?: ImageResizeMode;
  style?: StyleProp<ViewStyle>;
  imgStyle?: StyleProp<ImageStyle>;
  onLoad?: () => void;
}

/** The thumbnail and full-size URLs of the latest source. An empty source keeps the previous ones. */
function useAddresses({ source, size, isFixSize }: ImageLegacyProps) {
  const addressesOf = (uri: string) => {
    const { thumbSize, fitSize } = getBaseSize(size, isFixSize);
    return { uri, thumb: uri.replace('origin', thumbSize), full: uri.replace('origin', fitSize) };
  };
  const [addresses, setAddresses] = useState(() => addressesOf(source.uri ?? ''));
  if (source.uri && source.uri !== addresses.uri) {
    setAddresses(addressesOf(source.uri));
  }
  return addresses;
}

const logLoad = (key: string, elapsedTime: number) =>
  logger.info({ action: 'IMAGE_LOADING', elapsedTime, info: { key } });

/** Shows a blurred thumbnail first and fades the full image in over it. */
export function ImageLegacy(props: ImageLegacyProps) {
  const { thumb, full } = useAddresses(props);
  const [{ width, height }] = useState(() => getBaseSize(props.size, props.isFixSize));
  const { hasFailed, loadKey, tryAgain } = useLoadTries(full);
  const [isThumbDone, setIsThumbDone] = useState(false);
  const [fade] = useState(() => new Animated.Value(0));
  const [thumbWatch] = useState(() => new Stopwatch());
  const [fullWatch] = useState(() => new Stopwatch());

  if (!full || hasFailed) {
    return <FailedImage {...props} style={[props.style, { width, height }]} />;
  }
  const fadeOut = fade.interpolate({ inputRange: [0, 1], outputRange: [1, 0] });
  return (
    <View style={[{ width, height }, props.style]}>
      <Animated.Image
        source={{ uri: thumb, cache: 'force-cache' }}
        blurRadius={1}
        resizeMode={props.resizeMode}
        style={[StyleSheet.absoluteFill, props.imgStyle, { opacity: isThumbDone ? fadeOut : 0 }]}
        onLoadStart={() => thumbWatch.start()}
        onLoad={({ nativeEvent }) => {
          setIsThumbDone(true);
          logLoad(nativeEvent.source.uri, thumbWatch.elapsed());
        }}
        onError={({ nativeEvent }) => {
          setIsThumbDone(true);
          logFailedLoad(thumb, thumbWatch.elapsed(), nativeEvent.error);
        }}
      />
      {isThumbDone && (
        <Animated.Image
          key={loadKey}
          source={{ uri: full, cache: 'force-cache' }}
          resizeMode={props.resizeMode}
          style={[StyleSheet.absoluteFill, props.imgStyle, { opacity: fade }]}
          onLoadStart={() => fullWatch.start()}
          onLoad={({ nativeEvent }) => {
            props.onLoad?.();
            logLoad(nativeEvent.source.uri, fullWatch.elapsed());
            fadeIn(fade);
          }}
          onError={({ nativeEvent }) => {
            logFailedLoad(full, fullWatch.elapsed(), nativeEvent.error);
            tryAgain();
          }}
        />
      )}
    </View>
  );
}
