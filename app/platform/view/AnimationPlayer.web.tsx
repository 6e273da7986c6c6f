/*
 * Plays a vector animation in a browser as SVG inside a div. One effect builds the player and
 * keeps it in a ref; a second effect and the `play` handle then steer it through that ref.
 */
import lottie, { type AnimationItem } from 'lottie-web/build/player/lottie_light';
import { useEffect, useImperativeHandle, useRef } from 'react';
import { Animated, View } from 'react-native';
import type { AnimationDocument, AnimationPlayerProps } from './AnimationPlayer';

const fits = { contain: 'xMidYMid meet', cover: 'xMidYMid slice' } as const;

const fill = { width: '100%', height: '100%' } as const;

/** The library mutates the document that it plays, so it gets a deep copy without shared parts. */
const ownCopy = (document: AnimationDocument): unknown => JSON.parse(JSON.stringify(document));

/**
 * The animated wrapper at the end resolves an `Animated.Value` first, so `Player` sees plain
 * numbers.
 */
interface PlayerProps extends Omit<AnimationPlayerProps, 'progress'> {
  progress?: number;
}

function Player({
  document,
  style,
  resizeMode = 'contain',
  autoPlay = false,
  loop = false,
  progress,
  ref,
}: PlayerProps) {
  const box = useRef<HTMLDivElement>(null);
  const player = useRef<AnimationItem>(null);

  useEffect(() => {
    // Tests have no DOM.
    if (!box.current) return undefined;
    const item = lottie.loadAnimation({
      container: box.current,
      renderer: 'svg',
      animationData: ownCopy(document),
      autoplay: autoPlay,
      loop,
      rendererSettings: { preserveAspectRatio: fits[resizeMode] },
    });
    player.current = item;
    // A changed document or setting builds a new player, so the old one has to take its SVG out of
    // the box first.
    return () => item.destroy();
  }, [document, resizeMode, autoPlay, loop]);

  // Must stay below the loading effect: effects run in order, so a player rebuilt for a new
  // document is already in the ref and gets the current progress. Frames count from 0: with 61
  // frames, a progress of 0.5 shows frame 30. The `true` marks the value as a frame, not as
  // milliseconds.
  useEffect(() => {
    if (player.current && progress !== undefined) {
      player.current.goToAndStop(progress * (player.current.totalFrames - 1), true);
    }
  }, [progress, document, resizeMode]);

  useImperativeHandle(ref, () => ({ play: () => player.current?.goToAndPlay(0, true) }), []);

  return (
    <View style={style}>
      <div ref={box} style={fill} />
    </View>
  );
}

export const AnimationPlayer = Animated.createAnimatedComponent(Player);
