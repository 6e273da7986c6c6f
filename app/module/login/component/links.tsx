/*
 * Holds the small links of the login pages: to registration, to the ways of resetting a password,
 * and to the legal texts. Each one draws itself and does its own navigation, so a page only places
 * it. The reset button and the legal links wrap their handler in `guarded` against a double press.
 */
import { StyleSheet, type TextStyle } from 'react-native';
import { Button, testID, Text } from '@/component';
import { dismissKeyboard } from '@/platform/native/keyboard';
import { Navigation } from '@/service/Navigation';
import { Color } from '@/shared/Color';
import { legalPages } from '@/shared/legalPages';
import { guarded } from '@/shared/PreventDoublePress';
import { LoginEvent } from '../LoginEvent';
import { ResetPasswordModal } from '../resetPassword/ResetPasswordModal';
import { loginFontStyles } from './loginFontStyles';

function openRegistration(): void {
  LoginEvent.getStartedClicked();
  Navigation.switch('Register');
}

export const GetStartedLine = ({ innerTestID }: { innerTestID: string }) => (
  <Text style={loginFontStyles.description}>
    Don’t have an account?{' '}
    <Text
      {...testID(innerTestID)}
      role="link"
      style={loginFontStyles.descriptionLink}
      onPress={openRegistration}
    >
      Get started
    </Text>
  </Text>
);

/**
 * The keyboard is closed first, so that it doesn't stay open with the modal.
 */
function showResetChoices(): void {
  dismissKeyboard();
  Navigation.modal(ResetPasswordModal, {});
}

export const ForgotPasswordButton = ({ innerTestID }: { innerTestID: string }) => (
  <Button
    type="plain"
    size="small"
    innerTestID={innerTestID}
    style={styles.forgotPassword}
    onPress={guarded(showResetChoices)}
  >
    FORGOT PASSWORD?
  </Button>
);

/** A link broken over two lines would be underlined beyond its words. */
const NO_BREAK = '\u00a0';

interface LegalLinkProps {
  url: string;
  style?: TextStyle;
  children: string;
}

/**
 * 'Terms of Service' has both its spaces replaced and so moves to the next line as a whole. This
 * needs plain text, which is why `children` is typed as a string. A given `style` wins over the
 * link's own font style.
 */
export const LegalLink = ({ url, style, children }: LegalLinkProps) => (
  <Text
    role="link"
    style={[loginFontStyles.tipLink, style]}
    onPress={guarded(() => Navigation.switch('CommonWebView', { url }))}
  >
    {children.replaceAll(' ', NO_BREAK)}
  </Text>
);

/** The given words, followed by the links to the terms and the privacy policy. */
export const LegalConsent = ({ children }: { children: string }) => (
  <Text style={styles.consent}>
    {children} <LegalLink url={legalPages.terms}>Terms of Service</LegalLink> and{' '}
    <LegalLink url={legalPages.privacy}>Privacy Policy.</LegalLink>
  </Text>
);

/**
 * The automatic width and the missing side padding let the button start flush with the left edge.
 */
const styles = StyleSheet.create({
  forgotPassword: { alignSelf: 'flex-start', width: 'auto', paddingHorizontal: 0 },
  consent: { ...loginFontStyles.tip, color: Color.Text.Subdued },
});
