/*
 * Turns the measured size and the given colours into a vertical fade, stretched to the edges of
 * its box. Opacities left out get their defaults in `getRLPCardSVG`.
 */
import type { StyleProp, ViewStyle } from 'react-native';
import { getRLPCardSVG, type Fade } from './getRLPCardSVG';
import { LaidOutMarkup } from './LaidOutMarkup';

export interface LinearGradientOverlayProps extends Omit<Fade, 'stopColor'> {
  /** Defaults to the start colour. */
  stopColor?: string;
  /**
   * Comes after the full-size style, so it can override it.
   */
  style?: StyleProp<ViewStyle>;
}

/** Shades what lies under it, from top to bottom. */
export const LinearGradientOverlay = ({
  startColor,
  stopColor,
  startOpacity,
  stopOpacity,
  style,
}: LinearGradientOverlayProps) => (
  <LaidOutMarkup
    stretches
    build={(width, height) =>
      getRLPCardSVG({
        width,
        height,
        startColor,
        stopColor: stopColor || startColor,
        startOpacity,
        stopOpacity,
      })
    }
    style={style}
  />
);
