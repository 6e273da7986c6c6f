import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { CommonStyles } from '@/shared/CommonStyles';
import { testID } from '../testID';
import { ScreenHeader, type ScreenHeaderProps } from './ScreenHeader';
import { headerBackground } from './screenLook';

export interface ScreenProps extends ScreenHeaderProps {
  /** Upper case, ending in "_PAGE". */
  pageTestID?: string;
  /** Applies to the area that holds the header and the content. */
  containerStyles?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** The frame of a full page: a header inside the safe area and the content below it. */
export function Screen({ pageTestID, containerStyles, children, ...header }: ScreenProps) {
  const background = headerBackground(header.headerType, header.headerViewStyles);

  return (
    <SafeAreaView
      {...testID(pageTestID || 'UNNAMED_PAGE')}
      edges={['left', 'right', 'top']}
      style={[styles.frame, background]}
    >
      <View style={[styles.container, containerStyles]}>
        <ScreenHeader
          {...header}
          headerViewStyles={[background, header.headerViewStyles]}
          leftIconConfig={{ ...header.leftIconConfig, pageTestID }}
        />
        {children}
      </View>
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  frame: { flex: 1, backgroundColor: CommonStyles.color.brightWhite },
  container: { flex: 1, backgroundColor: CommonStyles.color.brightWhite },
});
