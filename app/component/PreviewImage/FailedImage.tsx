import {
  Image,
  StyleSheet,
  View,
  type ImageSourcePropType,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import type { ImageResizeMode } from '@/platform/view/CachedImage';
import { CommonStyles } from '@/shared/CommonStyles';
import { SvgMarkup } from '../icon/SvgMarkup';

export interface FallbackProps {
  /** Shows an image instead of a plain block. */
  showPlaceholderImg?: boolean;
  failedImage?: ImageSourcePropType;
  failedResizeModal?: ImageResizeMode;
}

interface FailedImageProps extends FallbackProps {
  /** SVG markup; takes precedence over `failedImage`. */
  svg?: string;
  style?: StyleProp<ViewStyle>;
}

/** Stands in for a remote image that has no address or can't be loaded. */
export function FailedImage({
  showPlaceholderImg = false,
  failedImage = CommonStyles.preloadImage,
  failedResizeModal = 'cover',
  svg,
  style,
}: FailedImageProps) {
  if (!showPlaceholderImg) {
    return <View style={[styles.plain, style]} />;
  }
  return (
    <View style={[styles.frame, style]}>
      {svg ? (
        <SvgMarkup xml={svg} width="100%" height="100%" />
      ) : (
        <Image source={failedImage} resizeMode={failedResizeModal} style={styles.image} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  plain: { backgroundColor: CommonStyles.color.loadFailedBgColor },
  frame: { overflow: 'hidden' },
  image: { width: '100%', height: '100%' },
});
