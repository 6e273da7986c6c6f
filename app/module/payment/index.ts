/*
 * Gathers the payment module's components, sheets, wallet helpers and types under one import path,
 * and adds the module's actions.
 */
import { actionsOf } from '@/framework';

export { AddCreditCardModal } from './component/AddCreditCardModal';
export { PaymentMethod } from './component/PaymentMethod';
export { PlaceOrderButton } from './component/PlaceOrderButton';
export { PaymentUtil } from './PaymentUtil';
export { showPayFailedSheet } from './sheets';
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
export { initPriceSummary, type WalletPurchase } from './wallet/requests';
export type { WalletSession } from './wallet/sessions';

/**
 * Looked up by the name "payment" once, when this module is first loaded, and then shared by its
 * importers.
 */
export const paymentActions = actionsOf('payment');
