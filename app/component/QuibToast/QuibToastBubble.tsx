/*
 * Draws the toast's bubble below the top inset and passes taps on to its owner. The owner holds
 * the animated values and decides what a press does; nothing here keeps state. `DARK_NORMAL` gets
 * a centred headline without a close button, the other types a notice with an optional icon, the
 * text and the button. The layer spans the whole width but lets touches beside the bubble through
 * to the screen.
 */
import { Animated, Pressable, StyleSheet, TouchableOpacity, View } from 'react-native';
import { isIos } from '@/platform/os';
import { Resources } from '@/resources';
import type { QuibToastOptions } from '@/service/navigation/overlays';
import { Color } from '@/shared/Color';
import { CommonStyles } from '@/shared/CommonStyles';
import { FontStyle } from '@/shared/FontStyle';
import { FontType } from '@/shared/FontType';
import { scale } from '@/shared/scale';
import { testID } from '../testID';
import { Text } from '../Text/Text';
import { Mark } from '../Toast/Mark';
import { useTopInset } from '../useTopInset';

/**
 * The owner keeps the callback and the delay itself, so they never reach the drawing code.
 */
export type QuibToastContent = Omit<QuibToastOptions, 'callback' | 'delay'>;

interface QuibToastBubbleProps {
  content: QuibToastContent;
  positionValue: number;
  opacity: Animated.Value;
  offset: Animated.Value;
  onPress: () => void;
  onClose: () => void;
}

export function QuibToastBubble({
  content,
  positionValue,
  opacity,
  offset,
  onPress,
  onClose,
}: QuibToastBubbleProps) {
  const inset = useTopInset();
  // An `offsetY` replaces the inset as well, not just `positionValue`. Because of `||`, an
  // `offsetY` of 0 counts as none.
  const top = content.offsetY || inset + positionValue;
  const isDark = content.type === 'DARK_NORMAL';
  // All types but `FADEOUT` are clipped at the layer's upper edge, so a bubble that slides up
  // vanishes there instead of crossing the area above. The bubble is not `accessible` as a whole,
  // which lets a screen reader reach the text and the button separately.
  return (
    <View
      role="alert"
      aria-live="polite"
      pointerEvents="box-none"
      style={[styles.layer, { top }, content.type !== 'FADEOUT' && styles.clipped]}
    >
      <Animated.View style={{ opacity, transform: [{ translateY: offset }] }}>
        <Pressable
          {...testID(content.innerTestID ?? 'error message')}
          accessible={false}
          style={[styles.bubble, isDark && styles.dark]}
          onPress={onPress}
        >
          {isDark ? <Headline {...content} /> : <Notice {...content} onClose={onClose} />}
        </Pressable>
      </Animated.View>
    </View>
  );
}

/**
 * With the id `promo` the text is found as `promo_text`, without one as `text`.
 */
const partID = (part: string, innerTestID?: string) => testID(innerTestID ? `${innerTestID}_${part}` : part);

/**
 * Shows the text only if it is a plain string; a list of pieces is left out here.
 */
const Headline = ({ title, text, innerTestID }: QuibToastContent) => (
  <View style={styles.headline}>
    <Text style={[FontStyle.ParagraphAppMediumMed, styles.white]}>{title}</Text>
    {typeof text === 'string' && (
      <Text {...partID('text', innerTestID)} style={[FontStyle.ParagraphXXSmall, styles.white]}>
        {text}
      </Text>
    )}
  </View>
);

/**
 * A type without an icon needs its entry too, since `Notice` looks up whatever type it gets.
 */
const icons = {
  FADEOUT: Resources.icons.toast.exclamation,
  SUCCESS: Resources.icons.toast.success,
  NORMAL: undefined,
  DARK_NORMAL: undefined,
};

interface NoticeProps extends QuibToastContent {
  onClose: () => void;
}

function Notice({ type = 'NORMAL', text = '', cancelButtonIsCenterY, innerTestID, onClose }: NoticeProps) {
  const icon = icons[type];
  // A plain string becomes a single piece, so the label and the drawing below handle one form.
  const pieces = typeof text === 'string' ? [{ text }] : text;
  // The icon lies over the text's first line, where the transparent "123" holds its place; further
  // lines use the full width. The label is joined from the pieces alone, so the filler is not read
  // out.
  return (
    <>
      {icon && (
        <View style={styles.icon}>
          <Mark source={icon} />
        </View>
      )}
      <Text
        accessibilityLabel={pieces.map((piece) => piece.text).join('')}
        {...partID('text', innerTestID)}
        style={[styles.text, icon ? styles.besideIcon : undefined]}
      >
        {icon && (
          <Text aria-hidden style={styles.roomForIcon}>
            123
          </Text>
        )}
        {pieces.map((piece, at) => (
          <Text key={at} style={[styles.piece, 'type' in piece && piece.type === 'bold' && styles.bold]}>
            {piece.text}
          </Text>
        ))}
      </Text>
      <TouchableOpacity
        accessibilityLabel="Close"
        {...partID('close_button', innerTestID)}
        accessibilityRole="button"
        hitSlop={CommonStyles.hitSlop12}
        style={[styles.close, cancelButtonIsCenterY && styles.centred]}
        onPress={onClose}
      >
        <Mark source={Resources.icons.close.white} />
      </TouchableOpacity>
    </>
  );
}

/**
 * Before scaling, the bubble's padding of 12 and the text's margin of 4 give 16, the same as the
 * icon's `left`, so icon and filler coincide. The button covers 16 to 32 from the right edge; the
 * text ends at 12 + 28 = 40, or at 44 beside an icon. `centred` pulls the button up by 8, half its
 * height, to bring its middle to 50%.
 */
const styles = StyleSheet.create({
  layer: { position: 'absolute', left: 0, right: 0, alignItems: 'center' },
  // Leaves room below for the entrance animation's overshoot.
  clipped: { overflow: 'hidden', paddingBottom: scale(20) },
  bubble: {
    flexDirection: 'row',
    width: CommonStyles.width - scale(36),
    paddingVertical: scale(14),
    paddingHorizontal: scale(12),
    borderRadius: scale(4),
    backgroundColor: CommonStyles.color.darkForestGreen,
  },
  dark: { justifyContent: 'center', backgroundColor: Color.Surface.Strong },
  headline: { alignItems: 'center' },
  white: { color: Color.Text.OnInteractive, textAlign: 'center' },
  icon: { position: 'absolute', left: scale(16), top: scale(isIos ? 16 : 18) },
  text: { ...FontStyle.ParagraphXSmall, flex: 1, marginLeft: scale(4), marginRight: scale(28) },
  besideIcon: { marginRight: scale(32) },
  roomForIcon: { ...FontStyle.ParagraphXSmall, color: 'transparent' },
  piece: { ...FontStyle.ParagraphXSmall, color: Color.Text.OnInteractive },
  bold: { fontFamily: FontType.volteMedium },
  close: {
    position: 'absolute',
    top: scale(16),
    right: scale(16),
    width: scale(16),
    height: scale(16),
    alignItems: 'center',
    justifyContent: 'center',
  },
  centred: { top: '50%', marginTop: scale(-8) },
});
