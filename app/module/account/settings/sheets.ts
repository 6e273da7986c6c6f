import { ActionSheet, CenterModal } from '@/component';
import { dispatch } from '@/framework';
import { Navigation } from '@/service/Navigation';
import { CommonStyles } from '@/shared/CommonStyles';
import { PermissionsUtil } from '@/shared/PermissionsUtil';
import { PromptConfig } from '@/shared/PromptConfig';
import { SupportSource } from '@/shared/vocabulary';
import { settingsActions } from '../index';
import { goToWelcome, RequestReceivedSheet } from './component/RequestReceivedSheet';
import type { NotificationSettingsRecord } from './type';

export const showSwitchToTextSheet = (record: NotificationSettingsRecord): void =>
  Navigation.modalV2(ActionSheet, {
    pageTestID: 'SWITCH_TO_TEXT_HOPUP',
    title: PromptConfig.UPDATE_NOTIFICATION_TITLE,
    description: PromptConfig.UPDATE_NOTIFICATION_DESCRIPTION,
    primaryText: 'Yes, switch to text',
    onPrimaryPress: () => dispatch(settingsActions.updateSettings(record)),
  });

/** Told whether the customer leaves for the phone's settings. */
type OnChoice = (goesToSettings: boolean) => void;

const allowPush = (onChoice: OnChoice) => ({
  title: 'Allow push notifications?',
  description: 'To enable notifications, please go to your device settings and allow push notifications.',
  primaryText: 'GO TO SETTINGS',
  onPrimaryPress: () => {
    onChoice(true);
    PermissionsUtil.openSettings();
  },
  secondaryText: 'CANCEL',
  onSecondaryPress: () => onChoice(false),
});

export const showAllowDeliveryPushSheet = (onChoice: OnChoice): void =>
  Navigation.modalV2(ActionSheet, allowPush(onChoice));

export const showAllowMarketingPushModal = (onChoice: OnChoice): void =>
  Navigation.modalV3(CenterModal, allowPush(onChoice), { centered: true });

const sendMarketingText = () => dispatch(settingsActions.sendMarketingText());

export const showMarketingTextSheet = (): void =>
  Navigation.modalV2(ActionSheet, {
    pageTestID: 'MARKETING_SEND_TEXT_HOPUP',
    title: PromptConfig.MARKETING_SEND_TEXT_MESSAGE_TITLE,
    primaryText: 'SEND ME A TEXT',
    onPrimaryPress: sendMarketingText,
  });

export const showResendMarketingTextSheet = (): void =>
  Navigation.modalV2(ActionSheet, {
    title: PromptConfig.MARKETING_NOT_RECEIVE_TEXT_TITLE,
    description: PromptConfig.MARKETING_NOT_RECEIVE_TEXT_DESC,
    primaryText: 'RESEND',
    onPrimaryPress: sendMarketingText,
  });

/** Leaves the deletion page, once the sheet above it has closed. */
function backToSettings(): void {
  if (Navigation.currentRoute?.name === 'AccountDeletionLegal') Navigation.goBack();
}

export const showConfirmDeletionSheet = (): void =>
  Navigation.modal(ActionSheet, {
    title: PromptConfig.DELETE_ACCOUNT_CONFIRM_TITLE,
    description: PromptConfig.DELETE_ACCOUNT_CONFIRM_DESC,
    primaryText: PromptConfig.DELETE_ACCOUNT_CONFIRM_PRIMARY_TITLE,
    onPrimaryPress: () => dispatch(settingsActions.deleteAccountCheck()),
    secondaryText: PromptConfig.DELETE_ACCOUNT_CONFIRM_SECONDARY_TITLE,
    onSecondaryPress: backToSettings,
  });

export const showOrderInProgressSheet = (): void =>
  Navigation.modal(
    ActionSheet,
    {
      title: PromptConfig.DELETE_ACCOUNT_IN_ORDER_TITLE,
      description: PromptConfig.DELETE_ACCOUNT_IN_ORDER_DESC,
      primaryText: PromptConfig.DELETE_ACCOUNT_IN_ORDER_PRIMARY_TITLE,
      onPrimaryPress: backToSettings,
    },
    { onDismiss: backToSettings },
  );

export const showCreditsSheet = (credit: number | string): void =>
  Navigation.modal(
    ActionSheet,
    {
      isHorizontallyCentered: true,
      littleTitle: PromptConfig.DELETE_ACCOUNT_CREDIT_LITTLE_TITLE,
      title: `${PromptConfig.DELETE_ACCOUNT_CREDIT_TITLE}${credit}${PromptConfig.DELETE_ACCOUNT_CREDIT_TITLE2}`,
      titleStyle: CommonStyles.title,
      description: PromptConfig.DELETE_ACCOUNT_CREDIT_DESC,
      primaryText: PromptConfig.DELETE_ACCOUNT_CREDIT_PRIMARY_TITLE,
      onPrimaryPress: backToSettings,
      secondaryText: PromptConfig.DELETE_ACCOUNT_CREDIT_SECONDARY_TITLE,
      onSecondaryPress: () => dispatch(settingsActions.deleteAccountAction()),
    },
    { onDismiss: backToSettings },
  );

export const showDeletionErrorSheet = (): void =>
  Navigation.modal(ActionSheet, {
    title: PromptConfig.DELETE_ACCOUNT_WRONG_TITLE,
    description: PromptConfig.DELETE_ACCOUNT_WRONG_DESC,
    primaryText: PromptConfig.DELETE_ACCOUNT_WRONG_PRIMARY_TITLE,
    onPrimaryPress: () => Navigation.switch('Support', { source: SupportSource.DELETE_ACCOUNT }),
    secondaryText: PromptConfig.DELETE_ACCOUNT_WRONG_SECONDARY_TITLE,
  });

export const showRequestReceivedSheet = (): void =>
  Navigation.modal(RequestReceivedSheet, {}, { onDismiss: goToWelcome });
