/*
 * Provides two round marks that lie over a card's image. Both are positioned absolutely and ignore
 * touches, so a press on them reaches the card underneath. Callers pass plain design units, which
 * are scaled here.
 */
import { StyleSheet, View } from 'react-native';
import { PreviewImage } from '@/component';
import { SvgMarkup } from '@/component/icon/SvgMarkup';
import { SVGSource } from '@/resources/icons/SVGSource';
import { CommonStyles } from '@/shared/CommonStyles';
import { scale } from '@/shared/scale';

interface SignatureBadgeProps {
  /** The image's height: the badge lies half over its lower edge. */
  imageHeight: number;
}

/** Marks one of our own restaurants where they stand among local ones. */
export const SignatureBadge = ({ imageHeight }: SignatureBadgeProps) => (
  <View pointerEvents="none" style={[styles.badge, { top: scale(imageHeight) - BADGE / 2 }]}>
    <SvgMarkup xml={SVGSource.marketPlace.signature} width={scale(28.5)} height={scale(28.5)} />
  </View>
);

/**
 * Measured from the top of the positioned parent, in unscaled units; a value that is already
 * scaled would be scaled twice.
 */
interface LocalLogoProps {
  address: string;
  top: number;
}

export const LocalLogo = ({ address, top }: LocalLogoProps) => (
  <View pointerEvents="none" style={[styles.logo, { top: scale(top) }]}>
    <PreviewImage source={{ uri: address }} size="70x70" useOriginalUrl />
  </View>
);

/**
 * Already scaled, so SignatureBadge subtracts half of it after scaling the image height. At a
 * scale of 1, an image 210 high gives a top of 210 - 17 = 193 and a badge that ends at 227,
 * centred on the edge.
 */
const BADGE = scale(34);
/**
 * Half of this is the corner radius, which makes the frame a circle; the hidden overflow then
 * clips the square image to it.
 */
const LOGO = scale(70);

const styles = StyleSheet.create({
  badge: {
    position: 'absolute',
    left: scale(14),
    width: BADGE,
    height: BADGE,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: BADGE / 2,
    backgroundColor: CommonStyles.Surface.Default,
  },
  logo: {
    position: 'absolute',
    right: scale(8),
    width: LOGO,
    height: LOGO,
    overflow: 'hidden',
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: scale(2),
    borderColor: CommonStyles.Surface.Default,
    borderRadius: LOGO / 2,
    backgroundColor: CommonStyles.Surface.Default,
  },
});
