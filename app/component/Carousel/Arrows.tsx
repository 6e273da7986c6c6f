/*
 * Lays a previous and a next button over a carousel and fades them as showArrow changes. An
 * animated opacity does the fading, while a separate flag keeps the buttons mounted until a
 * fade-out has run to its end. The flag is raised during rendering, the effect then starts the
 * fade, and the fade's callback lowers the flag.
 */
import { useEffect, useState } from 'react';
import { Animated, Easing, Image, StyleSheet, TouchableOpacity } from 'react-native';
import { hasNativeDriver } from '@/platform/view/nativeDriver';
import { Resources } from '@/resources';
import { CommonStyles } from '@/shared/CommonStyles';
import { scale } from '@/shared/scale';
import { testID } from '../testID';

export interface ArrowsProps {
  showArrow: boolean;
  /**
   * The right arrow passes no argument, so undefined has to mean a step forward.
   */
  arrowHandle: (isLeft?: boolean) => void;
  marginHorizontal?: number;
}

/** Round buttons centred vertically over the carousel. Touches outside the buttons reach the pages. */
export function Arrows({ showArrow, arrowHandle, marginHorizontal = scale(10) }: ArrowsProps) {
  // Starts at its target, so arrows that are wanted from the beginning don't fade in.
  const [opacity] = useState(() => new Animated.Value(showArrow ? 1 : 0));
  // Raised in the render below and not in the effect, so the buttons are already mounted when the
  // fade-in starts.
  const [isRendered, setIsRendered] = useState(showArrow);
  if (showArrow && !isRendered) setIsRendered(true);

  useEffect(() => {
    const fade = Animated.timing(opacity, {
      toValue: showArrow ? 1 : 0,
      duration: 200,
      easing: Easing.linear,
      useNativeDriver: hasNativeDriver,
    });
    // A stopped fade reports finished as false. Without this check, a fade-out cut short because
    // the arrows are wanted again could still unmount them.
    fade.start(({ finished }) => {
      if (finished && !showArrow) setIsRendered(false);
    });
    return () => fade.stop();
  }, [opacity, showArrow]);

  if (!isRendered) return null;
  return (
    <Animated.View
      pointerEvents="box-none"
      style={[styles.overlay, { opacity, paddingHorizontal: marginHorizontal }]}
    >
      <Arrow label="Previous" innerTestID="left_arrow" onPress={() => arrowHandle(true)} />
      <Arrow isMirrored label="Next" innerTestID="right_arrow" onPress={() => arrowHandle()} />
    </Animated.View>
  );
}

interface ArrowProps {
  label: string;
  innerTestID: string;
  /**
   * Both arrows share one image; this one flips it with a scaleX of -1.
   */
  isMirrored?: boolean;
  onPress: () => void;
}

const Arrow = ({ label, innerTestID, isMirrored = false, onPress }: ArrowProps) => (
  <TouchableOpacity
    accessibilityLabel={label}
    {...testID(innerTestID)}
    accessibilityRole="button"
    hitSlop={CommonStyles.hitSlop12}
    style={styles.button}
    onPress={onPress}
  >
    <Image source={Resources.icons.arrow.circleLeft} style={[styles.icon, isMirrored && styles.mirrored]} />
  </TouchableOpacity>
);

const size = scale(30);

const styles = StyleSheet.create({
  overlay: {
    ...StyleSheet.absoluteFill,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
  },
  button: {
    width: size,
    height: size,
    borderRadius: size / 2,
    backgroundColor: CommonStyles.color.brightWhite,
    shadowColor: CommonStyles.color.black,
    shadowOpacity: 0.2,
    shadowRadius: 4,
    shadowOffset: { width: 0, height: 2 },
    elevation: 4,
  },
  icon: { width: size, height: size },
  mirrored: { transform: [{ scaleX: -1 }] },
});
