import { memo } from 'react';
import { StatusBar, type StatusBarProps } from 'react-native';

export const ScreenStatusBar = memo(function ScreenStatusBar(props: StatusBarProps) {
  return <StatusBar translucent barStyle="dark-content" backgroundColor="transparent" {...props} />;
});
