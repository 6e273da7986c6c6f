/*
 * Ends the Account page with one button for login or logout and the app's version under it.
 * `isLogin` chooses the button's label, test ID and handler together. Logging out takes a
 * confirmation first, while logging in records the click and goes straight to the Login page.
 */
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { testID, Text } from '@/component';
import { dispatch, useLoadingStatus } from '@/framework';
import { LOADING_LOGOUT, LoginAction, LoginEvent } from '@/module/login';
import { appConfig } from '@/platform/appConfig';
import { Device } from '@/platform/Device';
import { showAlert } from '@/platform/native/systemAlert';
import { Navigation } from '@/service/Navigation';
import { Color } from '@/shared/Color';
import { FontStyle } from '@/shared/FontStyle';
import { guarded } from '@/shared/PreventDoublePress';
import { PromptConfig } from '@/shared/PromptConfig';
import { scale } from '@/shared/scale';

/**
 * Worked out once, when the module loads. With a JS version of 5.2 and build 31, QA shows "Tolvik
 * version 5.2 - 31" and any other environment "Tolvik version 5.2".
 */
const build = appConfig.env === 'QA' ? ` - ${Device.buildNumber()}` : '';
const version = `Tolvik version ${Device.jsVersion()}${build}`;

/**
 * "No" has no handler, so nothing is dispatched unless the customer presses "Yes".
 */
const confirmLogout = () =>
  showAlert('', PromptConfig.LOGOUT_MESSAGE, [
    { text: 'No' },
    { text: 'Yes', onPress: () => void dispatch(LoginAction.logout()) },
  ]);

function openLogin(): void {
  LoginEvent.loginClicked('Account');
  Navigation.switch('Login');
}

export function AccountFooter({ isLogin }: { isLogin: boolean }) {
  // Disables the button while a logout is under way, so that it can't be asked for twice.
  const isLoggingOut = useLoadingStatus(LOADING_LOGOUT);
  return (
    <View style={styles.footer}>
      <TouchableOpacity
        {...testID(isLogin ? 'logout_on_account_page' : 'login_on_account_page')}
        accessibilityRole="button"
        disabled={isLoggingOut}
        style={styles.control}
        onPress={guarded(isLogin ? confirmLogout : openLogin)}
      >
        <Text style={FontStyle.InteractiveMedium}>{isLogin ? 'Logout' : 'Login'}</Text>
      </TouchableOpacity>
      <Text style={styles.version}>{version}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  footer: {
    marginTop: scale(20),
    paddingTop: scale(12),
    borderTopWidth: 1,
    borderColor: Color.Border.Default,
  },
  control: { alignSelf: 'flex-start', paddingVertical: scale(12) },
  version: { ...FontStyle.ParagraphXXSmall, color: Color.Text.Subtle },
});
