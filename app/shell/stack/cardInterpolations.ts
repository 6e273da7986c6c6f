/*
 * Turns the progress of a card, which runs from 0 to 1 as it opens and back as it closes, into the
 * style of the card and of the dimming behind it. The vertical variants share `slideFrom` and
 * differ in distance and colour; the other one scales. Where opening and closing follow different
 * curves, both are computed and `closing` weights one with 1 and the other with 0, so the choice
 * is made within the animation and needs no render.
 */
import type { StackCardInterpolationProps, StackCardInterpolatedStyle } from '@react-navigation/stack';
import { Animated } from 'react-native';
import { CommonStyles } from '@/shared/CommonStyles';

type Progress = StackCardInterpolationProps['current']['progress'];

/** Linear interpolation, clamped at both ends. */
const between = (progress: Progress, inputRange: number[], outputRange: number[]) =>
  progress.interpolate({ inputRange, outputRange, extrapolate: 'clamp' });

/** `closing` is 1 while the card is being removed, else 0. */
const byDirection = (
  { closing }: StackCardInterpolationProps,
  whileOpening: Progress,
  whileClosing: Progress,
) =>
  Animated.add(
    Animated.multiply(between(closing, [0, 1], [1, 0]), whileOpening),
    Animated.multiply(closing, whileClosing),
  );

// The dimming is rendered behind the card: on the card's own container it would fade the hop-up too.
const slideFrom = (
  inputs: StackCardInterpolationProps,
  distance: number,
  backgroundColor: string,
): StackCardInterpolatedStyle => {
  const { progress } = inputs.current;
  // The dimming lags behind the card while it opens: halfway it is at 0.25. While closing it
  // follows the progress itself, so halfway it is at 0.5.
  const whileOpening = between(progress, [0, 0.5, 0.9, 1], [0, 0.25, 0.7, 1]);
  // On a screen 800 high, a progress of 0.25 leaves the card 600 below its place. `inverted` is 1
  // or -1 and turns the movement round for inverted gestures.
  const translateY = Animated.multiply(between(progress, [0, 1], [distance, 0]), inputs.inverted);
  return {
    cardStyle: { transform: [{ translateY }] },
    overlayStyle: { backgroundColor, opacity: byDirection(inputs, whileOpening, progress) },
  };
};

export const forVerticalIOS = (inputs: StackCardInterpolationProps) =>
  slideFrom(inputs, inputs.layouts.screen.height, CommonStyles.color.black60);

/**
 * Moves like `forVerticalIOS`, but the page behind isn't dimmed.
 */
export const forVerticalIOSTransparent = (inputs: StackCardInterpolationProps) =>
  slideFrom(inputs, inputs.layouts.screen.height, 'transparent');

/**
 * The negative distance starts the card one screen height above its place.
 */
export const forVerticalIOSFromTop = (inputs: StackCardInterpolationProps) =>
  slideFrom(inputs, -inputs.layouts.screen.height, CommonStyles.color.black60);

/**
 * Opens from a scale of 0.85 but closes towards 0.9: halfway that is 0.925 and 0.95. The dimming
 * is the same both ways, for example 0.25 at a progress of 0.4.
 */
export const forScaleFromCenterAndroid = (
  inputs: StackCardInterpolationProps,
): StackCardInterpolatedStyle => {
  const { progress } = inputs.current;
  const whileOpening = between(progress, [0, 1], [0.85, 1]);
  const whileClosing = between(progress, [0, 1], [0.9, 1]);
  return {
    cardStyle: { transform: [{ scale: byDirection(inputs, whileOpening, whileClosing) }] },
    overlayStyle: {
      backgroundColor: CommonStyles.color.black60,
      opacity: between(progress, [0, 0.8, 1], [0, 0.5, 1]),
    },
  };
};
