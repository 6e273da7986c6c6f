/*
 * Renders a translucent, transparent status bar with dark content; props from the caller override
 * these defaults.
 */
import { memo } from 'react';
import { StatusBar, type StatusBarProps } from 'react-native';

export const ScreenStatusBar = memo(function ScreenStatusBar({
  barStyle = 'dark-content',
  ...rest
}: StatusBarProps) {
  return <StatusBar translucent barStyle={barStyle} backgroundColor="transparent" {...rest} />;
});
