import { actionsOf } from '@/framework';

export { AddCreditCardModal } from './component/AddCreditCardModal';
export { PaymentMethod } from './component/PaymentMethod';
export { WalletButton } from './component/WalletButton';
export { PaymentUtil } from './PaymentUtil';
export { paymentInvalidHandle, showPayFailedSheet } from './sheets';
export { ShopCartPageSource } from './type';
export { nativePay } from './wallet/nativePay';
export {
  isAborted,
  isWalletMethod,
  logWalletError,
  NativePaymentUtil,
  walletMethod,
  walletName,
  type WalletResult,
  walletTokens,
} from './wallet/NativePaymentUtil';
export { initPriceSummary, type NativePayPriceData, type WalletPurchase } from './wallet/requests';
export { ApplePaySession, GooglePaySession, type WalletSession } from './wallet/sessions';

export const paymentActions = actionsOf('payment');
