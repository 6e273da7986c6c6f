import { ActionSheet } from '@/component';
import { Navigation } from '@/service/Navigation';
import { PermissionsUtil } from '@/shared/PermissionsUtil';
import { PromptConfig } from '@/shared/PromptConfig';

/** The phone tells no more than roughly where it is. The customer can type the address instead. */
export const askForPreciseLocation = (onEnterAddress: () => void): void =>
  Navigation.modal(ActionSheet, {
    title: PromptConfig.LOCATION_ACCURACY_TITLE,
    description: PromptConfig.LOCATION_ACCURACY_DESC,
    primaryText: PromptConfig.LOCATION_ACCURACY_PRIMARY_TEXT,
    onPrimaryPress: PermissionsUtil.openSettings,
    secondaryText: PromptConfig.LOCATION_ACCURACY_SECONDARY_TEXT,
    onSecondaryPress: onEnterAddress,
  });
