import { StyleSheet } from 'react-native';
import { ActionSheet } from '@/component';
import type { HopUpHooks } from '@/component/HopUp/closing';
import { useBackButton } from '@/component/useBackButton';
import { Navigation } from '@/service/Navigation';
import { CommonStyles } from '@/shared/CommonStyles';
import { PromptConfig } from '@/shared/PromptConfig';

export const goToWelcome = (): void => Navigation.resetRoute('Welcome');

/** Every way out leads to the welcome page: the pages beneath belong to the deleted account. */
export function RequestReceivedSheet(hooks: HopUpHooks) {
  useBackButton(goToWelcome);
  return (
    <ActionSheet
      {...hooks}
      isHorizontallyCentered
      littleTitle={PromptConfig.DELETE_ACCOUNT_SUCCESS_LITTLE_TITLE}
      title={PromptConfig.DELETE_ACCOUNT_SUCCESS_TITLE}
      titleStyle={CommonStyles.title}
      description={PromptConfig.DELETE_ACCOUNT_SUCCESS_DESC}
      descriptionStyle={styles.subdued}
      secondaryDesc={PromptConfig.DELETE_ACCOUNT_SUCCESS_SECONDARY_DESC}
      secondaryDescStyle={styles.subdued}
      primaryText={PromptConfig.DELETE_ACCOUNT_SUCCESS_PRIMARY_TITLE}
      onPrimaryPress={goToWelcome}
    />
  );
}

const styles = StyleSheet.create({ subdued: { color: CommonStyles.color.black80 } });
