import { actionsOf, dispatch } from '@/framework';
import { SessionService } from '@/service/SessionService';

/** Applies a code to the current session; if that session ends, the code carries over to the next one. */
export function autoApplyPromoCode(code: string | undefined, delay?: number): void {
  if (code) {
    SessionService.promoCode = code;
    dispatch(actionsOf('main').deepLinkPromotion(code, delay));
  }
}
