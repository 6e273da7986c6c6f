import { isIos } from '@/platform/os';
import { Navigation } from '@/service/Navigation';
import type { Maybe } from '@/shared/format/Maybe';
import { PaymentMethodView } from '@/shared/vocabulary';
import { logWalletError, NativePaymentUtil, type WalletResult } from './NativePaymentUtil';

/** Shows the pay sheet for a bare amount. Resolves to undefined when the customer hasn't agreed to pay, whatever the reason. */
export async function nativePay(
  method: Maybe<PaymentMethodView>,
  amount: number,
): Promise<WalletResult | undefined> {
  try {
    if (method === PaymentMethodView.APPLE_PAY && (await NativePaymentUtil.checkNativePay()) === 0) {
      NativePaymentUtil.addApplePayCard();
      return undefined;
    }
    return await NativePaymentUtil.giftCardPlaceOrder({ amount, isApplePay: isIos });
  } catch (error) {
    Navigation.hideCoverLayer();
    logWalletError('PLACE_ORDER', error);
    return undefined;
  }
}
