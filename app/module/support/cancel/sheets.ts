/*
 * Opens the sheets and the full-screen question around canceling an order. What a button leads to
 * is passed in by the caller, as an action or a callback, so nothing here knows about the order
 * itself.
 */
import { ActionSheet } from '@/component';
import { type Action, dispatch } from '@/framework';
import { Navigation } from '@/service/Navigation';
import { PromptConfig } from '@/shared/PromptConfig';
import { TEXT_WITH_US } from '../common/texts';
import type { CancelQuestion } from '../type';
import { OrderCancelQuestion } from './component/OrderCancelQuestion';

/**
 * The caller creates the action beforehand; it has no effect unless the primary button is pressed.
 */
export const showCancelConfirmSheet = (confirmed: Action): void =>
  Navigation.modal(ActionSheet, {
    title: PromptConfig.ORDER_STATUS_CANCEL_TITLE,
    primaryText: PromptConfig.ORDER_STATUS_CANCEL_PRIMARY_TEXT,
    onPrimaryPress: () => dispatch(confirmed),
    secondaryText: PromptConfig.ORDER_STATUS_CANCEL_SECONDARY_TEXT,
    pageTestID: 'CANCEL_CONFIRM_HOPUP',
  });

/**
 * The question's fields become the page's props directly, so CancelQuestion must match what
 * OrderCancelQuestion reads.
 */
export const openCancelQuestion = (question: CancelQuestion): void =>
  Navigation.modalV2(OrderCancelQuestion, question, { fullScreen: true });

export const showUnableToCancelSheet = (textWithUs: () => void): void =>
  Navigation.modalV2(ActionSheet, {
    title: 'Unable to cancel',
    description:
      'Unfortunately, we are unable to cancel your order because your chef has already started cooking. Reach out to Customer Support for any additional help with your order.',
    primaryText: TEXT_WITH_US,
    onPrimaryPress: textWithUs,
  });
