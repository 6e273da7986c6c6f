/*
 * Draws a right-aligned close control in a bar as wide as `CommonStyles.width`, with an optional
 * rule below; closing the hop-up is left to `onPress`.
 */
import { StyleSheet, View } from 'react-native';
import { CommonStyles } from '@/shared/CommonStyles';
import { scale } from '@/shared/scale';
import { CloseButton } from './CloseButton';
import { useOwnGuard } from './closing';

export interface HopUpHeaderProps {
  onPress?: () => void;
  showBorder?: boolean;
}

/** The header bar for a custom hop-up. */
export function HopUpHeader({ onPress, showBorder = false }: HopUpHeaderProps) {
  // This guard is separate from the shared one: a press elsewhere does not block it, and a second
  // press here counts again after half a second.
  const close = useOwnGuard(onPress);
  return (
    <View style={[styles.bar, showBorder && styles.rule]}>
      <CloseButton hitSlop={CommonStyles.hitSlop20} style={styles.circle} onPress={close} />
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    width: CommonStyles.width,
    height: scale(68),
    alignItems: 'flex-end',
    justifyContent: 'center',
    paddingHorizontal: scale(20),
  },
  rule: { borderBottomWidth: scale(1), borderBottomColor: CommonStyles.color.warmWhite70 },
  circle: { width: scale(36), height: scale(36), borderRadius: scale(18) },
});
