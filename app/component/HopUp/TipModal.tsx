/*
 * Stacks a title bar, an optional description and the caller's children into one full-width frame.
 * It holds no tip state: the children do the choosing, and closing is left wholly to `onDismiss`.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { CommonStyles } from '@/shared/CommonStyles';
import { FontStyle } from '@/shared/FontStyle';
import { scale } from '@/shared/scale';
import { testID } from '../testID';
import { Text } from '../Text/Text';
import { useOwnGuard } from './closing';
import { HopUpBar } from './HopUpBar';

export interface TipModalProps {
  title?: string;
  description?: string;
  children?: ReactNode;
  pageTestID?: string;
  showBorderTopRadius?: boolean;
  /**
   * Comes last in the style list, so it overrides both the frame and the rounded corners.
   */
  style?: StyleProp<ViewStyle>;
  onDismiss?: () => void;
}

/** The frame of the sheets in which a tip is chosen. */
export function TipModal({
  title,
  description,
  children,
  pageTestID = '',
  showBorderTopRadius = false,
  style,
  onDismiss,
}: TipModalProps) {
  // The guard belongs to this one frame, so a press made elsewhere just before doesn't swallow the
  // closing press. Without `onDismiss` a press does nothing.
  const close = useOwnGuard(onDismiss);
  return (
    <View {...testID(pageTestID)} style={[styles.frame, showBorderTopRadius && styles.rounded, style]}>
      <HopUpBar title={title} onClosePress={close} />
      {!!description && <Text style={styles.description}>{description}</Text>}
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { width: '100%', backgroundColor: CommonStyles.color.brightWhite },
  rounded: { borderTopLeftRadius: scale(3), borderTopRightRadius: scale(3) },
  description: {
    ...FontStyle.ParagraphSmall,
    paddingTop: scale(24),
    paddingHorizontal: CommonStyles.padding,
  },
});
