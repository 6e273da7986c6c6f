import { useRef, useState } from 'react';
import { Button, type InputV2Handle } from '@/component';
import { dispatch, useModuleState } from '@/framework';
import { checkCurrentPassword, PasswordField } from '@/module/login';
import { dismissKeyboard } from '@/platform/native/keyboard';
import { PromptConfig } from '@/shared/PromptConfig';
import { ValidatorUtil } from '@/shared/ValidatorUtil';
import { profileActions } from '../../index';
import { profileKeys } from '../type';
import { EditPage } from './EditPage';

const emptyForm = { oldPassword: '', newPassword: '', repeated: '' };

export function ChangePassword() {
  const { loading } = useModuleState('profile', ['loading']);
  const [form, setForm] = useState(emptyForm);
  const [wasRejected, setWasRejected] = useState(false);
  const oldField = useRef<InputV2Handle>(null);
  const newField = useRef<InputV2Handle>(null);
  const repeatedField = useRef<InputV2Handle>(null);
  const { oldPassword, newPassword, repeated } = form;
  const isComplete =
    !checkCurrentPassword(oldPassword) &&
    !ValidatorUtil.checkPassword(newPassword) &&
    repeated === newPassword;

  const change = (fields: Partial<typeof form>) => {
    setForm({ ...form, ...fields });
    setWasRejected(false);
  };

  const currentPasswordError = (text: string) => {
    oldField.current?.error(text);
    setWasRejected(true);
  };

  const submit = () => {
    dismissKeyboard();
    dispatch(
      profileActions.changePassword({ oldPassword, newPassword, errorCallBack: currentPasswordError }),
    );
  };

  return (
    <EditPage
      title={profileKeys.password}
      button={
        <Button
          type="primary"
          innerTestID="change password"
          disabled={!isComplete || wasRejected}
          loading={loading}
          onPress={submit}
        >
          CHANGE PASSWORD
        </Button>
      }
    >
      <PasswordField
        ref={oldField}
        next={newField}
        label="Current password"
        autoComplete="current-password"
        innerTestID="current password"
        value={oldPassword}
        validator={checkCurrentPassword}
        onChangeText={(text) => change({ oldPassword: text })}
      />
      <PasswordField
        ref={newField}
        next={repeatedField}
        label="New password"
        placeholder="New password"
        innerTestID="new password"
        value={newPassword}
        onChangeText={(text) => change({ newPassword: text })}
      />
      <PasswordField
        ref={repeatedField}
        label="Re-enter new password"
        placeholder="Re-enter new password"
        innerTestID="reenter password"
        value={repeated}
        validator={(text) =>
          newPassword && text !== newPassword ? PromptConfig.SHOW_PASSWORD_DIFFERENT : null
        }
        onChangeText={(text) => change({ repeated: text })}
      />
    </EditPage>
  );
}
