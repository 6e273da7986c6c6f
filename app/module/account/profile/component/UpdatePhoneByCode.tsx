import type { StackScreenProps } from '@react-navigation/stack';
import { dispatch } from '@/framework';
import { EnterCodePage } from '@/module/login';
import type { RouteParams } from '@/service/navigation/RouteParams';
import { profileActions } from '../../index';

export function UpdatePhoneByCode({ route }: StackScreenProps<RouteParams, 'UpdatePhoneByCode'>) {
  const { phoneData } = route.params;
  return (
    <EnterCodePage
      isFromUpdatePage
      phoneData={phoneData}
      onCode={(code) => dispatch(profileActions.updatePhone({ request: phoneData, code }))}
    />
  );
}
