/*
 * Draws one in-page message below the header: an optional icon, the text and a close button. It
 * keeps no state, so a new message can take the place of the old one while the offset, owned by
 * the parent, goes on undisturbed. Pressing the button only reports to the parent, which removes
 * the message.
 */
import {
  Animated,
  StatusBar,
  StyleSheet,
  TouchableOpacity,
  View,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import { Resources } from '@/resources';
import { Color } from '@/shared/Color';
import { CommonStyles } from '@/shared/CommonStyles';
import { FontStyle } from '@/shared/FontStyle';
import { scale } from '@/shared/scale';
import { X12 } from '../icon/closeMarks';
import { TooltipIcon } from '../icon/TooltipIcon';
import { testID } from '../testID';
import { Text } from '../Text/Text';
import { Mark } from '../Toast/Mark';
import { useTopInset } from '../useTopInset';
import { QuibToastInPageType, type QuibMessage } from './messages';

interface InPageBubbleProps {
  message: QuibMessage;
  offset: Animated.Value;
  style?: StyleProp<ViewStyle>;
  onClose: () => void;
}

/**
 * The elements are made once and reused by every bubble; `null` means that the text also starts
 * without an indent.
 */
const icons = {
  [QuibToastInPageType.Null]: null,
  [QuibToastInPageType.Caution]: <TooltipIcon type="caution" color="Surface.Default" />,
  [QuibToastInPageType.Success]: <Mark source={Resources.icons.toast.success} />,
};

/** Room for the icon in the first line. */
const indent = ' '.repeat(6);

export function InPageBubble({ message, offset, style, onClose }: InPageBubbleProps) {
  // A message without a type gets the caution icon; leaving the icon out takes an explicit `Null`.
  const { text, type = QuibToastInPageType.Caution, innerTestID } = message;
  // `StatusBar.currentHeight` has a value on Android only.
  const top = CommonStyles.headerHeight + useTopInset(StatusBar.currentHeight);
  const icon = icons[type];
  const partID = (part: string) => testID(innerTestID ? `${innerTestID}_${part}` : part);

  // The caller's `style` comes last and so can override even `top`. The layer lets touches beside
  // the bubble through.
  return (
    <View
      {...testID(innerTestID ?? 'error message')}
      accessible={false}
      role="alert"
      aria-live="polite"
      pointerEvents="box-none"
      style={[styles.layer, { top }, style]}
    >
      <Animated.View style={[styles.bubble, { transform: [{ translateY: offset }] }]}>
        <View style={styles.column}>
          {icon && <View style={styles.icon}>{icon}</View>}
          <Text {...partID('text')} style={styles.text}>
            {icon ? indent + text : text}
          </Text>
        </View>
        <TouchableOpacity
          accessibilityLabel="Close"
          {...partID('close_button')}
          accessibilityRole="button"
          hitSlop={CommonStyles.hitSlop12}
          style={styles.close}
          onPress={onClose}
        >
          <X12 color="Surface.Default" />
        </TouchableOpacity>
      </Animated.View>
    </View>
  );
}

/**
 * Before scaling, the padding leaves 346 - 2 × 16 = 314 for the content. The column takes 274 of
 * it, which leaves 40 for the gap and the close button.
 */
const styles = StyleSheet.create({
  layer: { position: 'absolute', left: 0, right: 0, zIndex: 1, alignItems: 'center' },
  bubble: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    width: scale(346),
    padding: scale(16),
    borderRadius: scale(4),
    backgroundColor: Color.Text.Decorative,
  },
  column: { width: scale(274) },
  icon: { position: 'absolute', left: 0, top: scale(2) },
  // In the middle of the first line.
  close: { marginTop: scale(4) },
  text: { ...FontStyle.ParagraphXSmall, color: Color.Text.OnInteractive },
});
