/*
 * Frames the content of a hop-up, limits its height and lets longer content scroll. The close
 * button is a sibling of the scrolling area, so it stays in its corner while the content moves
 * beneath it.
 */
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { X16, XCircleFill } from '@/component';
import { CloseButton } from '@/component/HopUp/CloseButton';
import { sheetStyles } from '@/component/HopUp/sheetStyles';
import { CommonStyles } from '@/shared/CommonStyles';
import { guarded } from '@/shared/PreventDoublePress';
import { scale } from '@/shared/scale';

interface SheetProps {
  /** "circle" stands out against an image. */
  closeIcon?: 'circle' | 'plain';
  /**
   * Optional: without it the close button is still drawn, but pressing it does nothing.
   */
  onDismiss?: () => void;
  children: ReactNode;
}

/** A hop-up with a close icon, whose content scrolls on a short screen. */
export function Sheet({ closeIcon = 'plain', onDismiss, children }: SheetProps) {
  // The cap is 92% of CommonStyles.height, so a height of 800 allows 736 before the content has to
  // scroll.
  return (
    <View style={[sheetStyles.sheet, { maxHeight: CommonStyles.height * 0.92 }]}>
      <ScrollView bounces={false} showsVerticalScrollIndicator={false} contentContainerStyle={styles.content}>
        {children}
      </ScrollView>
      <CloseButton
        icon={closeIcon === 'circle' ? <XCircleFill /> : <X16 />}
        style={[sheetStyles.close, styles.close]}
        onPress={guarded(() => onDismiss?.())}
      />
    </View>
  );
}

/**
 * The top padding keeps the start of the content below the close button, which overlays the scroll
 * area.
 */
const styles = StyleSheet.create({
  content: { paddingTop: scale(48), paddingHorizontal: scale(24), paddingBottom: scale(32) },
  close: { top: scale(12) },
});
