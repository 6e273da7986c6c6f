/*
 * Lays out a page's header as a row of three places: left button, title and right control. It
 * hands each part its own config and adds what follows from the header type, namely the icon
 * colour and the title's look. A hidden back button leaves a placeholder behind, so the row still
 * has three children and the title keeps its position.
 */
import { StyleSheet, View, type StatusBarProps, type StyleProp, type ViewStyle } from 'react-native';
import { CommonStyles } from '@/shared/CommonStyles';
import { scale } from '@/shared/scale';
import { ScreenLeftIcon, type ScreenLeftIconProps } from './ScreenLeftIcon';
import { HeaderType$Screen } from './screenLook';
import { ScreenRightIcon, type ScreenRightIconProps } from './ScreenRightIcon';
import { ScreenStatusBar } from './ScreenStatusBar';
import { ScreenTitle, type ScreenTitleProps } from './ScreenTitle';
import { slotStyles } from './slot';

export interface ScreenHeaderProps {
  headerType?: HeaderType$Screen;
  headerViewStyles?: StyleProp<ViewStyle>;
  /** Renders a divider under the header. */
  showLine?: boolean;
  hideBackIcon?: boolean;
  titleConfig?: ScreenTitleProps;
  leftIconConfig?: ScreenLeftIconProps;
  rightIconConfig?: ScreenRightIconProps;
  statusBarConfig?: StatusBarProps;
}

export function ScreenHeader({
  headerType,
  headerViewStyles,
  showLine = false,
  hideBackIcon = false,
  titleConfig,
  leftIconConfig,
  rightIconConfig,
  statusBarConfig,
}: ScreenHeaderProps) {
  // An explicit colour wins; otherwise a PRIMARY header gets white icons, and undefined lets the
  // button use its own default.
  const iconColorType =
    leftIconConfig?.iconColorType ?? (headerType === HeaderType$Screen.PRIMARY ? 'white' : undefined);

  // headerViewStyles comes last, so it can override the height, the divider and the background.
  // Props written after a config's spread win over it: a headerType inside titleConfig is ignored.
  return (
    <View style={[styles.header, showLine && styles.line, headerViewStyles]}>
      <ScreenStatusBar {...statusBarConfig} />
      {hideBackIcon ? (
        <View style={slotStyles.slot} />
      ) : (
        <ScreenLeftIcon {...leftIconConfig} iconColorType={iconColorType} />
      )}
      <ScreenTitle {...titleConfig} headerType={headerType} />
      <ScreenRightIcon {...rightIconConfig} />
    </View>
  );
}

const styles = StyleSheet.create({
  header: {
    zIndex: 1,
    width: '100%',
    height: CommonStyles.headerHeight,
    paddingHorizontal: scale(20),
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    backgroundColor: CommonStyles.color.brightWhite,
  },
  line: { borderBottomWidth: scale(1), borderBottomColor: CommonStyles.color.warmWhite70 },
});
