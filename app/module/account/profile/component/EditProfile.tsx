import type { StackScreenProps } from '@react-navigation/stack';
import { type ComponentType, useState } from 'react';
import { Button } from '@/component';
import { leaveChangedForm } from '@/component/HopUp/sheets';
import { dispatch, useModuleState } from '@/framework';
import { EmailField, NameField, PhoneField } from '@/module/login';
import { dismissKeyboard } from '@/platform/native/keyboard';
import { Navigation } from '@/service/Navigation';
import type { RouteParams } from '@/service/navigation/RouteParams';
import { deepEqual } from '@/shared/deepEqual';
import { profileActions } from '../../index';
import { editableFields, type FieldValues } from '../editableFields';
import { type EditableKey, profileKeys } from '../type';
import { BirthdayComponent } from './birthday/BirthdayComponent';
import { ChangePassword } from './ChangePassword';
import { EditPage } from './EditPage';

interface InputsProps {
  values: FieldValues;
  saved: FieldValues;
  onChange: (...values: FieldValues) => void;
}

const NameInputs = ({ values: [first, last], onChange }: InputsProps) => (
  <>
    <NameField
      label="First name"
      innerTestID="first name"
      value={first}
      onChangeText={(name) => onChange(name, last)}
    />
    <NameField
      label="Last name"
      innerTestID="last name"
      value={last}
      onChangeText={(name) => onChange(first, name)}
    />
  </>
);

const EmailInput = ({ values: [email], onChange }: InputsProps) => (
  <EmailField
    keyboardType="default"
    innerTestID="email"
    value={email}
    onChangeText={(text) => onChange(text, '')}
  />
);

const PhoneInput = ({ saved: [callingCode, phoneNumber], onChange }: InputsProps) => (
  <PhoneField
    flow="_PROFILE"
    innerTestID="phone"
    defaultPhoneData={{ callingCode, phoneNumber }}
    onChange={({ country_calling_code, phone }) => onChange(country_calling_code, phone)}
  />
);

const BirthdayInput = ({ values: [month, day], onChange }: InputsProps) => (
  <BirthdayComponent label={profileKeys.birthday} month={month} day={day} setBirthday={onChange} />
);

const inputs: Record<EditableKey, ComponentType<InputsProps>> = {
  first_name: NameInputs,
  email: EmailInput,
  phone: PhoneInput,
  birthday: BirthdayInput,
};

function EditField({ field }: { field: EditableKey }) {
  const { userInfo, loading } = useModuleState('profile', ['userInfo', 'loading']);
  const saved = editableFields[field].read(userInfo ?? {});
  const [values, setValues] = useState(saved);
  const isValid = editableFields[field].isValid(...values);
  const Inputs = inputs[field];

  const save = () => {
    dismissKeyboard();
    dispatch(profileActions.updateProfile(field, ...values));
  };

  const leave = () => {
    if (isValid && !deepEqual(values, saved)) {
      leaveChangedForm(save);
    } else {
      Navigation.goBack();
    }
  };

  return (
    <EditPage
      title={profileKeys[field]}
      onLeave={leave}
      button={
        <Button type="primary" innerTestID="save" disabled={!isValid} loading={loading} onPress={save}>
          SAVE
        </Button>
      }
    >
      <Inputs values={values} saved={saved} onChange={(...next) => setValues(next)} />
    </EditPage>
  );
}

export function EditProfile({ route }: StackScreenProps<RouteParams, 'EditProfile'>) {
  const { key } = route.params;
  return key === 'password' ? <ChangePassword /> : <EditField key={key} field={key} />;
}
