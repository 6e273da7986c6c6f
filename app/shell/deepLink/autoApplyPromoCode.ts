import { actionsOf, dispatch } from '@/framework';
import { SessionService } from '@/service/SessionService';

/** Applies a code to the running session; should it end, the next one takes the code along. */
export function autoApplyPromoCode(code: string | undefined, delay?: number): void {
  if (code) {
    SessionService.promoCode = code;
    dispatch(actionsOf('main').deepLinkPromotion(code, delay));
  }
}
