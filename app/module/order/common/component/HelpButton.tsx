/*
 * Shows the help icon as a button and passes its presses through `guarded`.
 */
import { Image, StyleSheet, TouchableOpacity } from 'react-native';
import { testID } from '@/component';
import { Resources } from '@/resources';
import { CommonStyles } from '@/shared/CommonStyles';
import { guarded } from '@/shared/PreventDoublePress';

/**
 * The icon has no text, so the label gives screen readers something to announce. A `pageId` of
 * 'receipt' makes the test id 'help_button_on_receipt'.
 */
export const HelpButton = ({ pageId, onPress }: { pageId: string; onPress: () => void }) => (
  <TouchableOpacity
    accessibilityLabel="Help"
    {...testID(`help_button_on_${pageId}`)}
    accessibilityRole="button"
    hitSlop={CommonStyles.hitSlop12}
    onPress={guarded(onPress)}
  >
    <Image source={Resources.icons.help.default} style={styles.icon} />
  </TouchableOpacity>
);

const styles = StyleSheet.create({
  icon: { width: CommonStyles.headerIconWidth, height: CommonStyles.headerIconWidth },
});
