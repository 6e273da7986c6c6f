/*
 * Sends a promo code to the session, waits for the given pause, then shows either a success
 * message or a sheet that says the code cannot be added. Errors from the request are not caught
 * here but reach the caller.
 */
import { ActionSheet } from '@/component';
import { actionsOf, call, delay, dispatch, type Operation } from '@/framework';
import { PromoUtil } from '@/module/cart';
import { SessionWebService } from '@/service/api/SessionWebService';
import { Navigation } from '@/service/Navigation';
import { PromotionEligibilityView } from '@/shared/vocabulary';

function showInvalidCodeSheet(): void {
  Navigation.modalV2(ActionSheet, {
    title: 'This promo code cannot be added',
    description:
      'The code may be invalid or has expired. Please reach out to customer service for any questions or help',
    primaryText: 'GOT IT',
  });
}

/** Applies a link's promo code to the session and tells the customer how that went, `pause` ms later. */
export function* applyLinkedPromotion(code: string, pause = 0): Operation {
  // Read before the request, because the customer may change pages during the call or the pause.
  // Only an application begun on Checkout reloads its data.
  const pageBefore = Navigation.currentRoute?.name;
  const response = yield* call(() => SessionWebService.updatePromotion({ promotion_code: code }));
  yield delay(pause);
  if (response.promotion_eligibility !== PromotionEligibilityView.APPLICABLE) {
    showInvalidCodeSheet();
    return;
  }
  PromoUtil.deepLinkApplySuccess(response.promotion_description);
  if (pageBefore === 'Checkout') {
    dispatch(actionsOf('checkout').getCheckoutData({ firstEnter: true }));
  }
}
