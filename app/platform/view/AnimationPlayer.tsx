import LottieView from 'lottie-react-native';
import { useImperativeHandle, useRef, type Ref } from 'react';
import { Animated, type StyleProp, type ViewStyle } from 'react-native';

/** A vector animation in the Lottie JSON format. */
export interface AnimationDocument {
  v: string;
  /** Frames in a second. */
  fr: number;
  ip: number;
  op: number;
  w: number;
  h: number;
  assets: unknown[];
  layers: unknown[];
}

export interface AnimationPlayerHandle {
  /** Starts a run from the first frame. */
  play(): void;
}

export interface AnimationPlayerProps {
  document: AnimationDocument;
  /** The box into which the document is fitted. */
  style?: StyleProp<ViewStyle>;
  resizeMode?: 'contain' | 'cover';
  autoPlay?: boolean;
  loop?: boolean;
  /** From 0 to 1: the owner moves the animation itself. */
  progress?: number | Animated.Value;
  ref?: Ref<AnimationPlayerHandle>;
}

const AnimatedView = Animated.createAnimatedComponent(LottieView);

export function AnimationPlayer({
  document,
  resizeMode = 'contain',
  autoPlay = false,
  loop = false,
  ref,
  ...rest
}: AnimationPlayerProps) {
  const view = useRef<LottieView>(null);
  useImperativeHandle(
    ref,
    () => ({
      play() {
        view.current?.reset();
        view.current?.play();
      },
    }),
    [],
  );

  return (
    <AnimatedView
      {...rest}
      ref={view}
      source={document}
      resizeMode={resizeMode}
      autoPlay={autoPlay}
      loop={loop}
    />
  );
}
