import { ActionSheet } from '@/component';
import { Navigation } from '@/service/Navigation';
import { PromptConfig } from '@/shared/PromptConfig';

export const showEmailTakenSheet = (): void =>
  Navigation.modal(ActionSheet, { title: PromptConfig.EMAIL_ALREADY_EXISTS_TITLE });

export const showPhoneTakenSheet = (): void =>
  Navigation.modalV2(ActionSheet, {
    title: PromptConfig.PHONE_ALREADY_EXISTS_TITLE,
    primaryText: PromptConfig.CHANGE_PHONE_ALREADY_EXISTED_PRIMARY_TEXT,
  });
