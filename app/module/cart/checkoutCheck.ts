// The way from a cart to its checkout, for the restaurants' cart and the meal kits'.
import { ActionSheet } from '@/component';
import { call, type Operation, requestDuring } from '@/framework';
import { NativePaymentUtil, ShopCartPageSource } from '@/module/payment';
import { isIos } from '@/platform/os';
import { AddressWebService } from '@/service/api/AddressWebService';
import { Navigation } from '@/service/Navigation';
import { topRouteVisit } from '@/service/navigation/topRouteVisit';
import type { Maybe } from '@/shared/format/Maybe';
import { PromptConfig } from '@/shared/PromptConfig';
import { PaymentMethodView } from '@/shared/vocabulary';
import { type CartPageName, returnTo } from './navigation';

interface PricedCart {
  price_summary?: Maybe<{ total: number; subtotal: number }>;
}

interface CheckResponse {
  /** As the backend computes it now. */
  subtotal: number;
  payment_method?: Maybe<PaymentMethodView>;
  credit_card_id?: Maybe<string>;
}

interface CheckedCart<Cart extends PricedCart, Response extends CheckResponse> {
  page: CartPageName;
  getCart: () => Cart | null;
  /** Asks the backend whether the cart can be ordered now. */
  check: () => Promise<Response>;
  handleError: (error: unknown) => void;
  /** Shows the first problem, and returns false when there is none. The others wait for the next check. */
  showProblem: (response: Response, cart: Cart) => boolean;
  goToCheckout: () => void;
}

const { APPLE_PAY, GOOGLE_PAY } = PaymentMethodView;

export const showMinimumSheet = (): void =>
  Navigation.modalV2(ActionSheet, {
    title: PromptConfig.SHOP_CART_SUBTOTAL_NO_VALID_TITLE,
    primaryText: PromptConfig.GOT_IT,
  });

const showPriceChangedSheet = (): void =>
  Navigation.modalV2(ActionSheet, {
    title: PromptConfig.PRICE_CHANGE_TITLE,
    description: PromptConfig.PRICE_CHANGE_DESC,
    primaryText: PromptConfig.PRICE_CHANGE_BUTTON_TITLE,
  });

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

/**
 * Opens the checkout, or shows what stands in its way.
 *
 * The check also starts by itself on a page above the cart that has just signed the customer in or saved a card. That
 * page would reject a second try, so unless the checkout opens, the customer returns to the cart.
 */
export function* checkBeforeCheckout<Cart extends PricedCart, Response extends CheckResponse>(
  checked: CheckedCart<Cart, Response>,
): Operation {
  const opener = topRouteVisit();
  let response: Response | undefined;
  try {
    response = yield* requestDuring(opener, checked.check);
  } catch (error) {
    returnTo(checked.page);
    checked.handleError(error);
  }
  if (!response) return;

  // A load may have ended meanwhile, and the response is compared with what the page shows now.
  const cart = checked.getCart();
  const prices = cart?.price_summary;
  if (!cart || !prices) return returnTo(checked.page);
  if (checked.showProblem(response, cart)) return;
  if (prices.subtotal !== response.subtotal) {
    returnTo(checked.page);
    return showPriceChangedSheet();
  }

  let readiness = 0;
  try {
    readiness = yield* call(NativePaymentUtil.checkNativePay);
  } finally {
    // A wallet that can't be asked counts as one without a card, and its error is passed on afterwards.
    const { payment_method, credit_card_id } = response;
    const canPay = checkPayment(prices.total, readiness, payment_method, credit_card_id);
    if (!opener.isOver && canPay) checked.goToCheckout();
    else if (!opener.isOver) openCardForm(checked.page);
  }
}

/** Saving a card starts the next check. */
function openCardForm(page: CartPageName): void {
  returnTo(page);
  const cartSource = page === 'ShopCart' ? ShopCartPageSource.OTHER : ShopCartPageSource.YARROWBY;
  Navigation.switchWithoutWaiting('AddPayment', { cartSource });
}

/** Saves what the zip-code sheet asked for. When the check opened the sheet over the address form, it goes on now. */
export function* saveZipCode(addressId: string, zip_code: string, check: () => Operation): Operation {
  const sheet = topRouteVisit();
  yield* requestDuring(sheet, () => AddressWebService.updateZipCode(addressId, { zip_code }));
  if (sheet.isOver) return;
  sheet.close();
  if (Navigation.isInStack('AddressEdit')) yield* check();
}
