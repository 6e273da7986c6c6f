/*
 * Draws a toast's content in a place and colour that depend on its type. The opacity belongs to
 * Toast, which animates it, and the slide is derived from that same value, so one animation drives
 * both. A plain notice fades in the middle of the screen, and the other types move down from the
 * top edge.
 */
import { isValidElement } from 'react';
import { Animated, StyleSheet, View, type ViewStyle } from 'react-native';
import { Resources } from '@/resources';
import type { ToastOptions } from '@/service/navigation/overlays';
import { CommonStyles } from '@/shared/CommonStyles';
import { scale } from '@/shared/scale';
import { testID } from '../testID';
import { Text } from '../Text/Text';
import { useTopInset } from '../useTopInset';
import { Mark } from './Mark';

/**
 * Duration and callback are left out because Toast handles them itself.
 */
export type ToastContent = Omit<ToastOptions, 'callback' | 'duration'>;

interface ToastBubbleProps {
  content: ToastContent;
  opacity: Animated.Value;
}

const margin = scale(18);

/** Renders a toast, either centred or sliding in below the header. */
export function ToastBubble({ content, opacity }: ToastBubbleProps) {
  const { type = 'NORMAL', backgroundStyle } = content;
  // Multiplies the distance by the opacity: at 0 the band is at the top edge, at 0.5 halfway, and
  // at 1 it is scale(9) short of the header height plus the top inset.
  const translateY = Animated.multiply(opacity, CommonStyles.headerHeight + useTopInset() - scale(9));
  const slide = { opacity, transform: [{ translateY }] };
  // A success toast puts the caller's background on the whole band below, so the bubble must not
  // take it as well.
  const ownStyle = type === 'SUCCESS' ? undefined : backgroundStyle;
  const bubble = (
    <View pointerEvents="none" style={[styles.bubble, bubbleStyles[type], ownStyle]}>
      <Message {...content} />
    </View>
  );

  if (type === 'NORMAL') {
    return <Animated.View style={[styles.screen, { opacity }]}>{bubble}</Animated.View>;
  }
  return type === 'SUCCESS' ? (
    <Animated.View style={[styles.band, slide, backgroundStyle]}>{bubble}</Animated.View>
  ) : (
    <Animated.View pointerEvents="none" style={[styles.band, slide]}>
      {bubble}
    </Animated.View>
  );
}

/**
 * An element given as text is drawn as it is, without the text style, test ID or alert role that a
 * string gets. A missing type adds no mark, just like NORMAL.
 */
function Message({ text, type, textStyle, innerTestID }: ToastContent) {
  return (
    <>
      {type === 'ERROR' && <Mark source={Resources.icons.exclamation.warning} />}
      {type === 'SUCCESS' && <Mark source={Resources.icons.check.success} />}
      {isValidElement(text) ? (
        text
      ) : (
        <Text
          {...testID(innerTestID ?? 'unknown_toast_message')}
          role="alert"
          aria-live="polite"
          textBreakStrategy="simple"
          style={[styles.text, textStyle]}
        >
          {text}
        </Text>
      )}
    </>
  );
}

/**
 * The bubble grows with its text up to the screen width less both margins. From there flexShrink
 * makes the text wrap beside its mark instead of running out of the bubble.
 */
const styles = StyleSheet.create({
  screen: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  band: { position: 'absolute', top: 0, left: 0, right: 0, alignItems: 'center' },
  bubble: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: scale(7),
    maxWidth: CommonStyles.width - 2 * margin,
    paddingVertical: scale(10),
    paddingHorizontal: scale(16),
    borderRadius: scale(5),
  },
  text: {
    ...CommonStyles.body2,
    flexShrink: 1,
    textAlign: 'center',
    color: CommonStyles.color.brightWhite,
  },
});

/**
 * Gives errors and sliding notices the bubble's greatest width, however short their text is.
 */
const acrossScreen = { width: CommonStyles.width - 2 * margin };

/**
 * Typed over all toast types, so a new type doesn't compile until it has a style here.
 */
const bubbleStyles: Record<NonNullable<ToastContent['type']>, ViewStyle> = {
  NORMAL: { backgroundColor: CommonStyles.color.black },
  ERROR: { ...acrossScreen, backgroundColor: CommonStyles.color.redAccent },
  SLIDE: { ...acrossScreen, backgroundColor: CommonStyles.color.black },
  SUCCESS: { backgroundColor: CommonStyles.color.greenAccent },
};
