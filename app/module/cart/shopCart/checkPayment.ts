import { isIos } from '@/platform/os';
import type { Maybe } from '@/shared/format/Maybe';
import { PaymentMethodView } from '@/shared/vocabulary';

const { APPLE_PAY, GOOGLE_PAY } = PaymentMethodView;

/**
 * Whether a checkout may open without adding a card.
 * @param readiness the phone's wallet: -1 unsupported, 0 without a usable card, 1 ready
 */
export function checkPayment(
  total: number,
  readiness: number,
  method: Maybe<PaymentMethodView>,
  cardId: Maybe<string>,
): boolean {
  const isWalletReady = readiness === 1 && (!method || method === APPLE_PAY || method === GOOGLE_PAY);
  const isWalletChosen = readiness >= 0 && method === (isIos ? APPLE_PAY : GOOGLE_PAY);
  return total === 0 || isWalletReady || isWalletChosen || Boolean(cardId);
}
