// A subscription charges nothing when it is changed: the wallet's sheet only yields a token for later orders.
import { getRootState } from '@/framework';
import { initPriceSummary, NativePaymentUtil, type WalletResult } from '@/module/payment';
import { carryOn } from '@/service/carryOn';
import type { PaymentMethodView, YKSubscriptionPaymentMethodView } from '@/shared/vocabulary';

/** Resolves to undefined when the customer closes the sheet or it fails, which the wallet logs itself. */
export const openWallet = (method: PaymentMethodView): Promise<WalletResult | undefined> =>
  NativePaymentUtil.startNativePay({
    userInfo: getRootState().app.user.userInfo,
    isApplePay: method === 'APPLE_PAY',
    priceSummary: initPriceSummary,
  }).catch(() => undefined);

export const closeWallet = (wallet: WalletResult | undefined): void =>
  void carryOn('COMPLETE_WALLET', () => wallet?.session.completeWithoutCharge());

/** A subscription is paid by a wallet or a card, never by a balance. */
export const toPlanMethod = (method: PaymentMethodView): YKSubscriptionPaymentMethodView =>
  method === 'APPLE_PAY' || method === 'GOOGLE_PAY' ? method : 'CREDIT_CARD';
