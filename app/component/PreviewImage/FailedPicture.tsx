import {
  Image,
  StyleSheet,
  View,
  type ImageSourcePropType,
  type StyleProp,
  type ViewStyle,
} from 'react-native';

import type { PictureResizeMode } from '../../platform/CachedImage';
import { CommonStyles } from '../../shared/CommonStyles';
import { SvgMarkup } from '../icon/SvgMarkup';

export interface FailureLook {
  /** Shows a picture instead of a plain block. */
  showPlaceholderImg?: boolean;
  failedImage?: ImageSourcePropType;
  failedResizeModal?: PictureResizeMode;
}

interface FailedPictureProps extends FailureLook {
  /** SVG markup; goes before `failedImage`. */
  svg?: string;
  style?: StyleProp<ViewStyle>;
}

/** Stands in for a remote picture that has no address or can't be loaded. */
export function FailedPicture({
  showPlaceholderImg = false,
  failedImage = CommonStyles.preloadImage,
  failedResizeModal = 'cover',
  svg,
  style,
}: FailedPictureProps) {
  if (!showPlaceholderImg) {
    return <View style={[styles.plain, style]} />;
  }
  return (
    <View style={[styles.frame, style]}>
      {svg ? (
        <SvgMarkup xml={svg} width="100%" height="100%" />
      ) : (
        <Image source={failedImage} resizeMode={failedResizeModal} style={styles.picture} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  plain: { backgroundColor: CommonStyles.color.loadFailedBgColor },
  frame: { overflow: 'hidden' },
  picture: { width: '100%', height: '100%' },
});
