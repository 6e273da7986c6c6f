/*
 * Starts React Native layout animations behind one module-wide flag, so the presets and
 * `configureNext` block each other. The flag is set before an animation starts and cleared by its
 * end callback.
 */
import { LayoutAnimation, type LayoutAnimationConfig } from 'react-native';
import { animateNextLayout } from '@/platform/view/layoutAnimation';

type OnDone = () => void;

let animating = false;

/** One animation at a time: a call made while another runs is dropped, with its `onDone`. */
function configureNext(config: LayoutAnimationConfig, onDone?: OnDone): void {
  if (animating) return;
  animating = true;
  animateNextLayout(config, () => {
    // Cleared before `onDone` runs, so that the callback can itself start the next animation.
    animating = false;
    onDone?.();
  });
}

const { create, Types, Properties, Presets } = LayoutAnimation;

export const LayoutAnimationUtil = {
  configureNext,
  easeInEaseOut: (onDone?: OnDone): void => configureNext(Presets.easeInEaseOut, onDone),
  linear: (onDone?: OnDone): void => configureNext(Presets.linear, onDone),
  spring: (onDone?: OnDone): void => configureNext(Presets.spring, onDone),
  create,
  Types,
  Properties,
  Presets,
};
