import { ActionSheet } from '@/component';
import { Navigation } from '@/service/Navigation';
import { PromptConfig } from '@/shared/PromptConfig';
import { LoginEvent } from './LoginEvent';

export function showUnknownPhoneSheet(): void {
  LoginEvent.loginErrorMessage('Phone Does Not Exist');
  Navigation.modal(ActionSheet, {
    pageTestID: 'PHONE_NUMBER_NOT_EXIST_HOPUP',
    title: PromptConfig.USER_PHONE_NOT_EXISTED_PRIMARY_BY_LOGIN,
    description: PromptConfig.USER_PHONE_NOT_EXISTED_SECONDARY_BY_LOGIN,
    primaryText: 'TRY AGAIN',
    secondaryText: 'CREATE AN ACCOUNT',
    onSecondaryPress: () => Navigation.switchWithoutWaiting('Register'),
  });
}

export const showAccountDeletedSheet = (): void =>
  Navigation.modal(ActionSheet, {
    pageTestID: 'ACCOUNT_DELETED_HOPUP',
    title: PromptConfig.ACCOUNT_DELETED_WARN_TITLE,
    description: PromptConfig.ACCOUNT_DELETED_WARN_DESC,
    primaryText: PromptConfig.ACCOUNT_DELETED_WARN_PRIMARY_TITLE,
    secondaryText: PromptConfig.ACCOUNT_DELETED_WARN_SECONDARY_TITLE,
    onSecondaryPress: () => Navigation.switch('Support', { source: 'login by phone code' }),
  });
