import { logger, messageOf } from '@/framework';
import { isIos } from '@/platform/os';
import { Navigation } from '@/service/Navigation';
import type { Maybe } from '@/shared/format/Maybe';
import { PaymentMethodView } from '@/shared/vocabulary';
import { isAborted, NativePaymentUtil, type WalletResult } from './NativePaymentUtil';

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
    if (!isAborted(error)) {
      logger.warn({
        action: 'PLACE_ORDER',
        errorCode: isIos ? 'APPLE_PAY_FAILED' : 'GOOGLE_PAY_FAILED',
        errorMessage: messageOf(error),
        elapsedTime: 0,
        info: { errorObject: JSON.stringify(error) },
      });
    }
    return undefined;
  }
}
