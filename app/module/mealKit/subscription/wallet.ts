// A subscription charges nothing when it is changed: the wallet's sheet only yields a token for later orders.
import { call, getRootState, type Operation, type Visit } from '@/framework';
import { initPriceSummary, isWalletMethod, NativePaymentUtil, type WalletResult } from '@/module/payment';
import { carryOn } from '@/service/carryOn';
import type { PaymentMethodView, YKSubscriptionPaymentMethodView } from '@/shared/vocabulary';

/** Resolves to undefined when the customer closes the sheet or it fails, which the wallet logs itself. */
const openWallet = (method: PaymentMethodView): Promise<WalletResult | undefined> =>
  NativePaymentUtil.startNativePay({
    userInfo: getRootState().app.user.userInfo,
    isApplePay: method === 'APPLE_PAY',
    priceSummary: initPriceSummary,
  }).catch(() => undefined);

/**
 * Sends a change with what the wallet's sheet yields, and ends the sheet however that goes. Without a wallet's method no
 * sheet opens. Returns undefined, and sends nothing, when the customer has closed the sheet or the visit is over by then.
 */
export function* withWallet<Response>(
  { method, visit }: { method: PaymentMethodView; visit: Visit },
  send: (wallet: WalletResult | undefined) => Operation<Response>,
): Operation<{ response: Response } | undefined> {
  const needsWallet = isWalletMethod(method);
  const wallet = needsWallet ? yield* call(openWallet, method) : undefined;
  try {
    if (visit.isOver || (needsWallet && !wallet)) return undefined;
    return { response: yield* send(wallet) };
  } finally {
    void carryOn('COMPLETE_WALLET', () => wallet?.session.completeWithoutCharge());
  }
}

/** A subscription is paid by a wallet or a card, never by a balance. */
export const toPlanMethod = (method: PaymentMethodView): YKSubscriptionPaymentMethodView =>
  method === 'APPLE_PAY' || method === 'GOOGLE_PAY' ? method : 'CREDIT_CARD';
