import { ActionSheet } from '@/component';
import { dispatch } from '@/framework';
import { LoginAction } from '@/module/login';
import type { PhoneData } from '@/module/login/type';
import { Navigation } from '@/service/Navigation';
import { PromptConfig } from '@/shared/PromptConfig';
import { UnserviceableTransferHopUp } from './component/UnserviceableTransferHopUp';
import { waitListActions } from './index';

export const showPhoneExistsSheet = (phoneData: PhoneData, pageTestID?: string): void =>
  Navigation.modal(ActionSheet, {
    title: PromptConfig.PHONE_ALREADY_EXISTS_TITLE,
    description: PromptConfig.PHONE_ALREADY_EXISTS_DESCRIPTION,
    primaryText: PromptConfig.PHONE_ALREADY_EXISTS_PRIMARY_TEXT,
    onPrimaryPress: () => dispatch(LoginAction.sendSMSCode(phoneData, true)),
    pageTestID,
  });

export const showEmailExistsSheet = (): void =>
  Navigation.modal(ActionSheet, {
    title: PromptConfig.EMAIL_ALREADY_EXISTS_TITLE,
    description: PromptConfig.EMAIL_ALREADY_EXISTS_DESCRIPTION,
    primaryText: PromptConfig.EMAIL_ALREADY_EXISTS_PRIMARY_TEXT,
    onPrimaryPress: () => Navigation.switch('Login'),
  });

export const showCodeExpiredSheet = (resendCode: () => void): void =>
  Navigation.modal(ActionSheet, {
    title: PromptConfig.EXPIRED_VERIFICATION_CODE_TITLE,
    primaryText: PromptConfig.EXPIRED_VERIFICATION_PRIMARY_TEXT,
    onPrimaryPress: resendCode,
  });

export function showNowServedSheet(): void {
  Navigation.modalV3(
    UnserviceableTransferHopUp,
    {},
    { centered: true, onDismiss: () => Navigation.resetRoute('HomePage') },
  );
}

export function showPasswordExistsSheet(): void {
  const complete = () => dispatch(waitListActions.setUserInfo());
  Navigation.modalV2(
    ActionSheet,
    {
      title: 'A password has already been set up for this account',
      primaryText: 'OKAY',
      onPrimaryPress: complete,
    },
    { onDismiss: complete },
  );
}
