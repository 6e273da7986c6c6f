/*
 * Frames free content with a title bar and a close control, without buttons of its own. The bar
 * closes the sheet through `dismissHopUp`, which receives both hooks; a description, if there is
 * one, stands above the children. SmallOrderModal builds on it and passes its hooks through.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type TextStyle } from 'react-native';
import { CommonStyles } from '@/shared/CommonStyles';
import { FontStyle } from '@/shared/FontStyle';
import { FormatUtil } from '@/shared/FormatUtil';
import { scale } from '@/shared/scale';
import { testID } from '../testID';
import { Text } from '../Text/Text';
import { dismissHopUp, type HopUpHooks } from './closing';
import { HopUpBar } from './HopUpBar';
import { sheetStyles } from './sheetStyles';

export interface ActionSheetV2Props extends HopUpHooks {
  title?: ReactNode;
  titleStyle?: StyleProp<TextStyle>;
  description?: string;
  /**
   * Also forms the test ID of the close control, in lower case: FEES_HOPUP gives
   * `close_button_on_fees_hopup`. The sheet itself is UNKNOWN HOPUP when this is empty.
   */
  pageID?: string;
  children?: ReactNode;
}

/** A sheet with a title bar and free content, for explanations. */
export const ActionSheetV2 = ({
  title,
  titleStyle,
  description,
  pageID = '',
  children,
  onDismiss,
  onClose,
}: ActionSheetV2Props) => (
  <View {...testID(pageID || 'UNKNOWN HOPUP')} style={[sheetStyles.sheet, styles.sheet]}>
    <HopUpBar
      title={title}
      titleStyle={[styles.title, titleStyle]}
      numberOfLines={2}
      closeTestID={`close_button_on_${FormatUtil.stringToLowerCase(pageID)}`}
      onClosePress={() => dismissHopUp({ onDismiss, onClose })}
    />
    <View style={styles.content}>
      {!!description && <Text style={FontStyle.ParagraphSmall}>{description}</Text>}
      {children}
    </View>
  </View>
);

const styles = StyleSheet.create({
  sheet: { paddingBottom: scale(40) },
  title: { textTransform: 'uppercase' },
  content: { paddingTop: scale(24), paddingHorizontal: CommonStyles.padding },
});
