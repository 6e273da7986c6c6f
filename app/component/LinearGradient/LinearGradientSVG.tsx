/*
 * Looks up the builder for a type and lets `LaidOutMarkup` call it with the measured size.
 */
import type { StyleProp, ViewStyle } from 'react-native';
import { gradientBuilders, type GradientType } from './gradients';
import { LaidOutMarkup } from './LaidOutMarkup';

export interface LinearGradientSVGProps {
  type: GradientType;
  style?: StyleProp<ViewStyle>;
}

/**
 * For a type unknown at run time: empty markup draws nothing.
 */
const noMarkup = () => '';

/** One of the app's soft backgrounds. */
export const LinearGradientSVG = ({ type, style }: LinearGradientSVGProps) => (
  <LaidOutMarkup build={gradientBuilders[type] ?? noMarkup} style={style} />
);
