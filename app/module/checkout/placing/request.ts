import { getRootState, logger } from '@/framework';
import { NativePaymentUtil, type WalletResult, walletTokens } from '@/module/payment';
import { isIos } from '@/platform/os';
import type { PaymentTokenRequest } from '@/service/api/records/payment';
import type { PriceSummaryRecord } from '@/service/api/records/price';
import type { CheckoutState, PlaceOrderRequest } from '../type';

/** Resolves to undefined when the customer hasn't paid. The wallet layer logs its errors, and the sheet shows them. */
export const askWallet = (
  state: CheckoutState,
  prices: PriceSummaryRecord,
): Promise<WalletResult | undefined> =>
  NativePaymentUtil.startNativePay({
    isApplePay: isIos,
    priceSummary: prices,
    userInfo: getRootState().app.user.userInfo,
    tip: state.tip_type ? prices.tip : null,
  }).catch(() => undefined);

/** The backend compares these amounts with its own, so an order never costs other than what was shown. */
export function placeOrderRequest(
  { checkoutData, credit_card, tip_type, tip_type_value }: CheckoutState,
  prices: PriceSummaryRecord,
  wallet: WalletResult | undefined,
): PlaceOrderRequest {
  const eta = checkoutData?.current_eta_time_range;
  return {
    displayed_pre_check_out_eta_upper: eta?.max_time ?? null,
    displayed_pre_check_out_eta_lower: eta?.min_time ?? null,
    ...walletTokens(wallet),
    credit: prices.credit ?? 0,
    payable: prices.total,
    gift_card: prices.gift_card ?? 0,
    tip_amount: prices.tip,
    tolvik_spot_credit: prices.tolvik_spot_credit ?? 0,
    credit_card_id: wallet ? null : (credit_card?.id ?? null),
    item_ids: null,
    tip_type_v2: tip_type,
    tip_type_value,
  };
}

/** Tells only whether there is a wallet token, never the token. */
export const logPayment = (action: string, request: Omit<PaymentTokenRequest, 'payment_method'>): void =>
  logger.info({
    action,
    elapsedTime: 0,
    info: {
      apple_pay_token: request.apple_pay_token ? '***' : '',
      google_pay_token: request.google_pay_token ? '***' : '',
      credit_card_id: request.credit_card_id ?? '',
    },
  });
