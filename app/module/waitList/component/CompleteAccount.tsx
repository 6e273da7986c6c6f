import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Button, KeyboardScrollView, Screen, Text } from '@/component';
import { dispatch, useModuleState } from '@/framework';
import { PasswordField } from '@/module/login';
import { dismissKeyboard } from '@/platform/native/keyboard';
import { Color } from '@/shared/Color';
import { CommonStyles } from '@/shared/CommonStyles';
import { FontStyle } from '@/shared/FontStyle';
import { scale } from '@/shared/scale';
import { ValidatorUtil } from '@/shared/ValidatorUtil';
import { waitListActions } from '../index';
import { WaitListEvent } from '../WaitListEvent';

const Fact = ({ name, children }: { name: string; children: string }) => (
  <View style={styles.fact}>
    <Text style={styles.name}>{name}</Text>
    <Text style={styles.value}>{children}</Text>
  </View>
);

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
          <PasswordField explainsRule value={password} onChangeText={setPassword} />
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
  footer: { paddingTop: scale(24), paddingHorizontal: CommonStyles.padding },
});
