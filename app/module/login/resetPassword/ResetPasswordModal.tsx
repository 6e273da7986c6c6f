/*
 * Offers the two ways to reset a password, by e-mail or by text, in a sheet. Either choice logs
 * the method, closes the sheet and opens its page a moment later. The pages that follow ask for
 * the address or number, so nothing is passed on to them.
 */
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { testID, Text } from '@/component';
import { sheetStyles } from '@/component/HopUp/sheetStyles';
import { Navigation } from '@/service/Navigation';
import { CommonStyles } from '@/shared/CommonStyles';
import { FontStyle } from '@/shared/FontStyle';
import { guarded } from '@/shared/PreventDoublePress';
import { scale } from '@/shared/scale';
import { LoginEvent } from '../LoginEvent';
import { LoginMethod } from '../type';

interface ChoiceProps {
  method: LoginMethod;
  /**
   * Limited to the two pages that start a reset, so a mistyped name is a type error.
   */
  page: 'ResetEmail' | 'ResetByPhone';
  innerTestID: string;
  children: string;
}

function Choice({ method, page, innerTestID, children }: ChoiceProps) {
  // The order matters: `goBack` has to close the sheet before the page is opened, or it would
  // leave the new page instead.
  const open = () => {
    LoginEvent.forgotPasswordClicked(method);
    Navigation.goBack();
    // The 200 ms give the sheet time to close. The timer isn't tied to the component, which may be
    // gone when it fires.
    setTimeout(() => Navigation.switch(page), 200);
  };
  return (
    <TouchableOpacity
      {...testID(innerTestID)}
      accessibilityRole="button"
      style={styles.choice}
      onPress={guarded(open)}
    >
      <Text style={FontStyle.InteractiveMedium}>{children}</Text>
    </TouchableOpacity>
  );
}

/** Asks where the code that resets the password should go. */
export const ResetPasswordModal = () => (
  <View {...testID('RESET_PASSWORD_HOPUP')} style={[sheetStyles.sheet, styles.sheet]}>
    <Choice method={LoginMethod.Email} page="ResetEmail" innerTestID="reset_by_email_on_reset_password_hopup">
      Reset By Email
    </Choice>
    <View style={CommonStyles.dividerStyle} />
    <Choice
      method={LoginMethod.Phone}
      page="ResetByPhone"
      innerTestID="reset_by_text_on_reset_password_hopup"
    >
      Reset By Text
    </Choice>
  </View>
);

/**
 * The space below the last choice depends on the screen: 34 with `IS_BANGSSCREEN`, otherwise 8,
 * both before scaling.
 */
const styles = StyleSheet.create({
  sheet: { paddingTop: scale(8), paddingBottom: scale(CommonStyles.IS_BANGSSCREEN ? 34 : 8) },
  choice: { alignItems: 'center', paddingVertical: scale(24) },
});
