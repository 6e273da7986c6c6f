/*
 * Draws a sheet with two buttons: one runs the caller's action for a phone number, the other
 * copies that number. Both go through one wrapper, which runs the chosen step and then asks the
 * host to dismiss the sheet.
 */
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { Text } from '@/component';
import type { HopUpHooks } from '@/component/HopUp/closing';
import { sheetStyles } from '@/component/HopUp/sheetStyles';
import { copyText } from '@/platform/native/clipboard';
import { FontStyle } from '@/shared/FontStyle';
import { FormatUtil } from '@/shared/FormatUtil';
import { PreventDoublePress } from '@/shared/PreventDoublePress';
import { scale } from '@/shared/scale';
import { supportStyles } from '../../common/component/styles';

interface AndroidActionSheetProps extends HopUpHooks {
  phone: string;
  action: string;
  actionFunc: () => void;
}

/** Offers to call or copy a number where the system has no action sheet. */
export function AndroidActionSheet({ phone, action, actionFunc, onDismiss }: AndroidActionSheetProps) {
  // Returns a press handler instead of running the step, so calling choose during render only
  // prepares the press. Step and dismissal sit inside one PreventDoublePress call and are
  // therefore guarded as a pair.
  const choose = (step: () => void) => () =>
    PreventDoublePress.onPress(() => {
      step();
      // Comes after the step, so a step that throws leaves the sheet undismissed.
      onDismiss?.();
    });
  return (
    <View style={[sheetStyles.sheet, styles.sheet]}>
      <TouchableOpacity
        accessibilityRole="button"
        style={[styles.option, supportStyles.rule]}
        onPress={choose(actionFunc)}
      >
        <Text style={FontStyle.EyebrowMedium}>
          {FormatUtil.stringToUpperCase(action, true)} {phone}
        </Text>
      </TouchableOpacity>
      <TouchableOpacity
        accessibilityRole="button"
        style={styles.option}
        onPress={choose(() => copyText(phone))}
      >
        <Text style={FontStyle.EyebrowMedium}>COPY NUMBER</Text>
      </TouchableOpacity>
    </View>
  );
}

const styles = StyleSheet.create({
  sheet: { paddingBottom: scale(20) },
  option: { height: scale(64), alignItems: 'center', justifyContent: 'center' },
});
