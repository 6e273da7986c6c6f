/*
 * Opens the wait list's two sheets and settles what happens when they close.
 */
import { ActionSheet } from '@/component';
import { dispatch } from '@/framework';
import { Navigation } from '@/service/Navigation';
import { UnserviceableTransferHopUp } from './component/UnserviceableTransferHopUp';
import { waitListActions } from './index';

/**
 * The empty props leave the card's `onDismiss` to be supplied by the modal; closing then resets to
 * the home page.
 */
export function showNowServedSheet(): void {
  Navigation.modalV3(
    UnserviceableTransferHopUp,
    {},
    { centered: true, onDismiss: () => Navigation.resetRoute('HomePage') },
  );
}

/**
 * Pressing the button and dismissing the sheet both dispatch `setUserInfo`, so neither way out
 * skips it.
 */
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
