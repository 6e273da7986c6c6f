import { useEffect, useState } from 'react';
import { Image, StyleSheet, TouchableOpacity, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Button, InputV2, KeyboardScrollView, Screen, Text } from '@/component';
import { dispatch, useModuleState } from '@/framework';
import { dismissKeyboard } from '@/platform/native/keyboard';
import shown from '@/resources/icons/ablesee.png';
import hidden from '@/resources/icons/unablesee.png';
import { Color } from '@/shared/Color';
import { CommonStyles } from '@/shared/CommonStyles';
import { FontStyle } from '@/shared/FontStyle';
import { PromptConfig } from '@/shared/PromptConfig';
import { scale } from '@/shared/scale';
import { ValidatorUtil } from '@/shared/ValidatorUtil';
import { waitListActions } from '../index';
import { WaitListEvent } from '../WaitListEvent';

const [SHORTEST, LONGEST] = [8, 25];

const Fact = ({ name, children }: { name: string; children: string }) => (
  <View style={styles.fact}>
    <Text style={styles.name}>{name}</Text>
    <Text style={styles.value}>{children}</Text>
  </View>
);

function PasswordField({ value, onChange }: { value: string; onChange: (password: string) => void }) {
  const [isHidden, setIsHidden] = useState(true);
  const isTooLong = value.length > LONGEST;
  const hasRightLength = value.length >= SHORTEST && !isTooLong;

  return (
    <InputV2
      label="Password"
      autoCapitalize="none"
      autoComplete="new-password"
      secureTextEntry={isHidden}
      value={value}
      validator={(text) => ValidatorUtil.checkPassword(text)}
      colorInputText={isTooLong ? CommonStyles.color.red : CommonStyles.color.black}
      tipText={hasRightLength ? '' : PromptConfig.SHOW_PASSWORD_TEXT_VALID}
      tipTextDefaultColor={isTooLong ? CommonStyles.color.redAccent : undefined}
      onChangeText={onChange}
      suffix={
        <TouchableOpacity
          accessibilityLabel={isHidden ? 'Show password' : 'Hide password'}
          role="button"
          hitSlop={CommonStyles.hitSlop20}
          onPress={() => setIsHidden(!isHidden)}
        >
          <Image source={isHidden ? hidden : shown} style={styles.eye} />
        </TouchableOpacity>
      }
    />
  );
}

/** Gives a password to an account that was made on the wait list. */
export function CompleteAccount() {
  const { userInfo } = useModuleState('user', ['userInfo']);
  const [password, setPassword] = useState('');
  const { bottom } = useSafeAreaInsets();
  useEffect(() => WaitListEvent.completeAccountViewed(), []);

  const complete = () => {
    dismissKeyboard();
    dispatch(waitListActions.setPassword(password));
    WaitListEvent.completeAccountSubmitted();
  };

  return (
    <Screen pageTestID="COMPLETE_ACCOUNT_PAGE">
      <KeyboardScrollView
        footerComponent={
          <View style={[styles.footer, { paddingBottom: Math.max(bottom, scale(24)) }]}>
            <Button type="primary" disabled={!!ValidatorUtil.checkPassword(password)} onPress={complete}>
              COMPLETE ACCOUNT
            </Button>
          </View>
        }
      >
        <View style={styles.body}>
          <Text role="heading" style={styles.title}>
            Add a password
          </Text>
          <Fact name="NAME">{[userInfo?.first_name, userInfo?.last_name].filter(Boolean).join(' ')}</Fact>
          <Fact name="EMAIL">{userInfo?.email ?? ''}</Fact>
          <PasswordField value={password} onChange={setPassword} />
        </View>
      </KeyboardScrollView>
    </Screen>
  );
}

const styles = StyleSheet.create({
  body: { paddingTop: scale(12), paddingHorizontal: CommonStyles.padding },
  title: { ...FontStyle.HeadingMedium, marginBottom: scale(28) },
  fact: { gap: scale(6), marginBottom: scale(24) },
  name: { ...FontStyle.EyebrowSmall, color: Color.Text.Subtle },
  value: FontStyle.ParagraphSmall,
  eye: { width: scale(24), height: scale(24) },
  footer: { paddingTop: scale(24), paddingHorizontal: CommonStyles.padding },
});
