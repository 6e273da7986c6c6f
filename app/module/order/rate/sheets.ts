import { ActionSheet } from '@/component/HopUp/ActionSheet';
import { Navigation } from '@/service/Navigation';
import { PromptConfig } from '@/shared/PromptConfig';
import { SupportSource } from '@/shared/vocabulary';
import { OrderReviewHopUp } from './component/OrderReviewHopUp';
import { ThanksSheet } from './component/ThanksSheet';
import type { OrderRateParams, ReviewToAsk } from './type';

/** The queue of unrated orders waits while a hop-up with one of these keys is open. */
const REVIEW_KEY = 'order review';
const THANKS_KEY = 'finished review modal';

const reviewKeyOf = (orderId: string): string => `${REVIEW_KEY} ${orderId}`;

export const isReviewHopUpOnTop = (orderId: string): boolean => Navigation.modalKey === reviewKeyOf(orderId);

export const showReviewHopUp = (params: OrderRateParams, reviewData: ReviewToAsk): void =>
  Navigation.modal(
    OrderReviewHopUp,
    { params, reviewData },
    { modalKey: REVIEW_KEY, modalParams: { modalKey: reviewKeyOf(params.orderId) } },
  );

export const showThanksSheet = (): void => Navigation.modal(ThanksSheet, {}, { modalKey: THANKS_KEY });

export function showExpiredSheet(): void {
  Navigation.modal(ActionSheet, {
    pageTestID: 'OUT_OF_RATING_TIME_HOPUP',
    title: PromptConfig.ORDER_REVIEW_TITLE,
    description: PromptConfig.ORDER_REVIEW_DESC,
    primaryText: PromptConfig.ORDER_REVIEW_PRIMARY_TITLE,
    secondaryText: PromptConfig.ORDER_REVIEW_SECONDARY_TITLE,
    onSecondaryPress: () => Navigation.switch('Support', { source: SupportSource.ORDER_REVIEW }),
  });
}
