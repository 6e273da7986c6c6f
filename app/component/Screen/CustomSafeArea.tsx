/*
 * Frames a page by padding it for the top and side insets, setting the status bar and, on request,
 * painting a bar over the bottom inset. The outer frame has the top colour and the page inside it
 * is white, so the top colour shows only in the padded area.
 */
import { memo, type ReactNode } from 'react';
import { StyleSheet, View, type StatusBarProps } from 'react-native';
import { SafeAreaView, useSafeAreaInsets } from 'react-native-safe-area-context';
import { CommonStyles } from '@/shared/CommonStyles';
import { testID } from '../testID';
import { ScreenStatusBar } from './ScreenStatusBar';

export interface CustomSafeAreaProps {
  /** Applies to the area behind the status bar. */
  topColor?: string;
  bottomColor?: string;
  /** Renders a bar in `bottomColor` over the safe area at the bottom. */
  showBottomBar?: boolean;
  barStyle?: StatusBarProps['barStyle'];
  /**
   * Affects the status bar's own background only; the area behind it keeps topColor.
   */
  isTransparent?: boolean;
  pageTestID?: string;
  children?: ReactNode;
}

/** A safe area without a header. */
export const CustomSafeArea = memo(function CustomSafeArea({
  topColor = CommonStyles.color.brightWhite,
  bottomColor,
  showBottomBar = false,
  barStyle,
  isTransparent = false,
  pageTestID = '',
  children,
}: CustomSafeAreaProps) {
  // The bottom edge is left out of the padding, so without the bar the content reaches the end of
  // the screen. The inset is read here to give the bar its height.
  const { bottom } = useSafeAreaInsets();

  return (
    <SafeAreaView
      {...testID(pageTestID)}
      edges={['left', 'right', 'top']}
      style={[styles.frame, { backgroundColor: topColor }]}
    >
      <View style={styles.page}>
        <ScreenStatusBar barStyle={barStyle} backgroundColor={isTransparent ? 'transparent' : topColor} />
        <View style={styles.frame}>{children}</View>
        {showBottomBar && <View style={{ height: bottom, backgroundColor: bottomColor }} />}
      </View>
    </SafeAreaView>
  );
});

const styles = StyleSheet.create({
  frame: { flex: 1 },
  page: { flex: 1, backgroundColor: CommonStyles.color.brightWhite },
});
