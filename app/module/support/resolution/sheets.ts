import { ActionSheet } from '@/component';
import { Navigation } from '@/service/Navigation';
import type { FeedbackParams } from '../type';
import { SupportFeedbackModal } from './component/SupportFeedbackModal';

/** `next` runs whichever way the sheet is closed. */
export const showResolvedItemsSheet = (description: string | undefined, next: () => void): void =>
  Navigation.modalV2(
    ActionSheet,
    {
      title: 'An issue with one of the items has already been resolved',
      description,
      primaryText: 'Got it',
      onPrimaryPress: next,
    },
    { onDismiss: next },
  );

/** Feedback needs a tracking id. A refund or replacement whose response was lost has none. */
export function showFeedbackSheet(params: FeedbackParams): void {
  if (params.trackingId) Navigation.modalV2(SupportFeedbackModal, { params });
}
