import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { Animated, StyleSheet, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { CommonStyles } from '@/shared/CommonStyles';
import { scale } from '@/shared/scale';
import { Text } from '../Text/Text';
import { Arrow, isAcross, type Position } from './Arrow';
import type { Direction } from './DirectionOption';
import { useBubbleTime } from './useBubbleTime';

interface PopoverProps {
  content: string;
  /** Inside the parent. */
  position?: Position;
  /** The side that carries the arrow. */
  arrowDirection?: Direction;
  /** Along that side. */
  trianglePosition?: Position;
  /** In seconds after the entrance. */
  duration?: number;
  /** Runs once: when the time is over, or when the bubble is removed before. */
  callback?: () => void;
  style?: StyleProp<ViewStyle>;
  txtStyle?: StyleProp<TextStyle>;
  triangleStyle?: StyleProp<ViewStyle>;
}

const yellow = CommonStyles.color.yellow;
const usualPosition: Position = { bottom: scale(64), left: scale(30) };
const usualArrow: Position = { right: scale(68) };

/** A yellow bubble that points at something and hides itself after a while. */
export function Popover({
  content,
  position = usualPosition,
  arrowDirection = 'bottom',
  trianglePosition = isAcross(arrowDirection) ? usualArrow : undefined,
  duration = 4,
  callback,
  style,
  txtStyle,
  triangleStyle,
}: PopoverProps) {
  const [isShown, setIsShown] = useState(true);
  const isOver = useRef(false);

  const end = () => {
    if (!isOver.current) {
      isOver.current = true;
      callback?.();
    }
  };
  const size = useBubbleTime(duration, () => {
    setIsShown(false);
    end();
  });
  const onRemove = useEffectEvent(end);
  useEffect(() => () => onRemove(), []);

  return (
    isShown && (
      <Animated.View style={[styles.bubble, position, { transform: [{ scale: size }] }, style]}>
        <Arrow
          side={arrowDirection}
          position={trianglePosition}
          depth={scale(9.8, true)}
          color={yellow}
          style={triangleStyle}
        />
        <Text style={[CommonStyles.body2, txtStyle]}>{content}</Text>
      </Animated.View>
    )
  );
}

const styles = StyleSheet.create({
  bubble: {
    position: 'absolute',
    zIndex: 1,
    paddingVertical: scale(8),
    paddingHorizontal: scale(12),
    borderRadius: scale(5),
    backgroundColor: yellow,
  },
});
