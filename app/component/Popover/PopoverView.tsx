import { useState } from 'react';
import {
  Animated,
  Pressable,
  StyleSheet,
  type StyleProp,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import { Resources } from '@/resources';
import { CommonStyles } from '@/shared/CommonStyles';
import { scale } from '@/shared/scale';
import { Text } from '../Text/Text';
import { Mark } from '../Toast/Mark';
import type { Position } from './Arrow';
import { useBubbleTime } from './useBubbleTime';

interface PopoverViewProps {
  content: string;
  position?: Position;
  /** In seconds after the entrance. */
  duration?: number;
  hideCloseIcon?: boolean;
  /** Runs when the time is over, also after a tap has hidden the banner. */
  callback?: () => void;
  style?: StyleProp<ViewStyle>;
  txtStyle?: StyleProp<TextStyle>;
}

const margin = scale(17);
const usualPosition: Position = { top: 0, left: margin };

/** A green banner that is dismissed by a tap. */
export function PopoverView({
  content,
  position = usualPosition,
  duration = 3,
  hideCloseIcon = false,
  callback,
  style,
  txtStyle,
}: PopoverViewProps) {
  const [isShown, setIsShown] = useState(true);
  const size = useBubbleTime(duration, () => {
    setIsShown(false);
    callback?.();
  });

  return (
    isShown && (
      <Animated.View style={[styles.place, position, { transform: [{ scale: size }] }]}>
        <Pressable style={[styles.banner, style]} onPress={() => setIsShown(false)}>
          <Mark source={Resources.icons.check.success} />
          <Text style={[styles.text, txtStyle]}>{content}</Text>
          {!hideCloseIcon && <Mark source={Resources.icons.close.white} />}
        </Pressable>
      </Animated.View>
    )
  );
}

const styles = StyleSheet.create({
  place: { position: 'absolute', zIndex: 1, width: CommonStyles.width - 2 * margin },
  banner: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: scale(10),
    padding: scale(12),
    borderRadius: scale(4),
    backgroundColor: CommonStyles.color.forestGreen,
  },
  text: { ...CommonStyles.body2, flex: 1, color: CommonStyles.color.brightWhite },
});
