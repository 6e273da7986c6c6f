import { LayoutAnimation, type LayoutAnimationConfig, UIManager } from 'react-native';

const ONE_FRAME = 17;

/** Animates the next change of layout. The end is always reported, even where the toolkit animates nothing. */
export function animateNextLayout(config: LayoutAnimationConfig, onEnd: () => void): void {
  LayoutAnimation.configureNext(config);
  setTimeout(onEnd, (config.duration ?? 0) + ONE_FRAME);
}

/** Android leaves layout animations off, where it still has the switch. */
export const turnOnLayoutAnimations = (): void => UIManager.setLayoutAnimationEnabledExperimental?.(true);
