/*
 * Gives both review popups the same sheet, with centred content and a close icon after it.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { sheetStyles } from '@/component/HopUp/sheetStyles';
import { scale } from '@/shared/scale';
import { CloseIcon } from '../../../common/component/CloseIcon';

export const YKReviewHopupContainer = ({
  children,
  onDismiss,
}: {
  children: ReactNode;
  onDismiss?: () => void;
}) => (
  <View style={[sheetStyles.sheet, styles.sheet]}>
    {children}
    <CloseIcon onPress={onDismiss} />
  </View>
);

/**
 * Overflow must stay visible for the delivery logo that rises above the sheet; the top padding of
 * 60 leaves room for its lower half.
 */
const styles = StyleSheet.create({
  sheet: {
    alignItems: 'center',
    gap: scale(8),
    overflow: 'visible',
    paddingTop: scale(60),
    paddingHorizontal: scale(24),
    paddingBottom: scale(36),
  },
});
