/*
 * Shows a sheet with an e-mail field; signing up dispatches the address together with `hdr_id` and
 * dismisses the sheet. The address lives in local state, and `checkEmail` judges it twice: as the
 * field's validator and to enable the button. The two links in the consent text open the legal
 * pages in a web view.
 */
import { useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { Button, InputV2, Text, testID } from '@/component';
import { CloseButton } from '@/component/HopUp/CloseButton';
import { sheetStyles } from '@/component/HopUp/sheetStyles';
import { KeyboardToolbarID } from '@/component/Keyboard/IOSKeyboardToolbar';
import { useKeyboardSpace } from '@/component/Keyboard/useKeyboardSpace';
import { dispatch } from '@/framework';
import { Navigation } from '@/service/Navigation';
import { CommonStyles } from '@/shared/CommonStyles';
import { FontStyle } from '@/shared/FontStyle';
import { legalPages } from '@/shared/legalPages';
import { guarded } from '@/shared/PreventDoublePress';
import { PromptConfig } from '@/shared/PromptConfig';
import { RegexpUtil } from '@/shared/RegexpUtil';
import { scale } from '@/shared/scale';
import { rlpActions } from '../index';

/**
 * Returns the message to show, or an empty text if the address is acceptable. A blank field counts
 * as invalid without being matched, so the button starts out disabled.
 */
const checkEmail = (text: string): string =>
  text && RegexpUtil.regexpEmail(text) ? '' : PromptConfig.EMAIL_INVALID_MESSAGE;

const openTerms = () =>
  Navigation.switch('CommonWebView', { url: legalPages.terms, pageTestID: 'TERM_OF_SERVICE_PAGE' });

const openPrivacyPolicy = () =>
  Navigation.switch('CommonWebView', { url: legalPages.privacy, pageTestID: 'PRIVACY_POLICY_PAGE' });

interface SignUpModalProps {
  /**
   * Also steers the content: if it starts with 'Email', the extra line of invitation is left out.
   * The match is case-sensitive, so rewording a title can bring that line back.
   */
  title: string;
  /** The kitchen that isn't open yet. */
  hdr_id: string;
  onDismiss: () => void;
}

/** Takes the e-mail address of somebody who wants to hear of an opening. */
export function SignUpModal({ title, hdr_id, onDismiss }: SignUpModalProps) {
  const [email, setEmail] = useState('');
  // Height of the spacer at the end of the sheet, which lifts the field and the button as the
  // keyboard takes up room.
  const keyboardSpace = useKeyboardSpace();

  // Doesn't check the address itself but relies on the disabled button. The outcome isn't awaited
  // either: the sheet closes right after the dispatch, so a failed request can't be shown here.
  const signUp = () => {
    dispatch(rlpActions.comingSoonNotify({ email, hdr_id }));
    onDismiss();
  };

  return (
    <View {...testID('OPENING_SOON_HOPUP')} style={[sheetStyles.sheet, styles.sheet]}>
      <CloseButton style={[sheetStyles.close, styles.close]} onPress={guarded(onDismiss)} />
      <Text role="heading" style={styles.title}>
        {title}
      </Text>
      {!title.startsWith('Email') && <Text style={styles.invitation}>{PromptConfig.COMING_SOON_NOTIFY}</Text>}
      <InputV2
        autoFocus
        type="email"
        label="Email"
        placeholder="name@example.com"
        maxLength={50}
        keyboardType="email-address"
        autoCapitalize="none"
        autoCorrect={false}
        inputAccessoryViewID={KeyboardToolbarID}
        style={styles.field}
        value={email}
        validator={checkEmail}
        onChangeText={setEmail}
      />
      <Text style={styles.consent}>
        By clicking submit, you agree to our{' '}
        <Text role="link" style={styles.link} onPress={openTerms}>
          Terms of Service
        </Text>{' '}
        and{' '}
        <Text role="link" style={styles.link} onPress={openPrivacyPolicy}>
          Privacy Policy
        </Text>
        .
      </Text>
      <Button type="primary" disabled={checkEmail(email) !== ''} onPress={guarded(signUp)}>
        SIGN UP
      </Button>
      <Animated.View style={{ height: keyboardSpace }} />
    </View>
  );
}

const styles = StyleSheet.create({
  sheet: { paddingTop: scale(58), paddingHorizontal: CommonStyles.padding, paddingBottom: scale(32) },
  close: { top: scale(19) },
  title: FontStyle.HeadingXSmall,
  invitation: { ...FontStyle.ParagraphSmall, marginTop: scale(12) },
  field: { marginTop: scale(24), marginBottom: scale(20) },
  consent: { ...FontStyle.ParagraphXXSmall, marginBottom: scale(20) },
  link: { ...FontStyle.ParagraphXXSmallMed, color: CommonStyles.Text.Interactive },
});
