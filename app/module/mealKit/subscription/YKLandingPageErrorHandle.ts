import { ActionSheet } from '@/component';
import { ErrorCode } from '@/service/ErrorCode';
import { handleErrorByCode } from '@/service/handleErrorByCode';
import { Navigation } from '@/service/Navigation';
import { PromptConfig } from '@/shared/PromptConfig';

const showPayFailedSheet = () =>
  Navigation.modalV2(
    ActionSheet,
    {
      title: PromptConfig.PAY_FAILED_TITLE,
      description: PromptConfig.PAY_FAILED_DESCRIPTION,
      primaryText: PromptConfig.PAY_FAILED_PRIMARY_TEXT,
    },
    { modalParams: { modalKey: ErrorCode.ATTACH_PAYMENT_METHOD_FAILED, noShowTheSameModal: true } },
  );

export const YKLandingPageErrorHandle = {
  updatePaymentError: (error: unknown): void =>
    handleErrorByCode(error, { [ErrorCode.ATTACH_PAYMENT_METHOD_FAILED]: showPayFailedSheet }),
};
