import { isIos } from '@/platform/os';
import { logWalletError, NativePaymentUtil, type WalletResult } from './NativePaymentUtil';

/** Shows the pay sheet for a bare amount. Resolves to undefined when the customer hasn't agreed to pay, whatever the reason. */
export async function nativePay(amount: number): Promise<WalletResult | undefined> {
  try {
    if (isIos && (await NativePaymentUtil.requestMissingApplePayCard())) return undefined;
    return await NativePaymentUtil.giftCardPlaceOrder({ amount, isApplePay: isIos });
  } catch (error) {
    logWalletError('PLACE_ORDER', error);
    return undefined;
  }
}
