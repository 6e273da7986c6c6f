import { getRootState } from '@/framework';
import { promoOf, PromoUtil, reportCheckoutPromo } from '@/module/cart';
import { PaymentUtil } from '@/module/payment';
import { isIos } from '@/platform/os';
import { TolvikCheckoutWebService } from '@/service/api/TolvikCheckoutWebService';
import { ImageCacheUtil } from '@/service/ImageCacheUtil';
import { CheckoutErrorHandle } from './CheckoutErrorHandle';
import { showZipCodeSheet } from './sheets';
import type { CheckoutDataRecord, CheckoutLoadOptions, CheckoutResponse } from './type';

/** Nearly every part of the page reads these lists. */
const restaurantsOf = ({ cart_restaurants }: Pick<CheckoutResponse, 'cart_restaurants'>) =>
  (cart_restaurants ?? []).map((restaurant) => ({ ...restaurant, cart_items: restaurant.cart_items ?? [] }));

/** Loads the summary, and the choices that the backend holds for its order, as far as this phone can follow them. */
export async function fetchCheckout(options: CheckoutLoadOptions, isSupportNativePay: boolean) {
  const { firstEnter = false, tipType, onBlur } = options;
  const cartId = getRootState().app.shopCart.cartData?.cart_id;
  const response = await TolvikCheckoutWebService.getV4({
    need_auto_apply_promotion_code: firstEnter && PromoUtil.mayAutoApply(cartId),
  });
  const { credit_card, final_payment_method, tip, tip_type_value } = response;
  const tip_type = tipType && !onBlur ? tipType : response.tip_type;
  const payment_method = await PaymentUtil.resetPaymentMethod({
    paymentMethod: final_payment_method,
    creditCard: credit_card,
    supportNativePay: isSupportNativePay,
  });
  return {
    checkoutData: { ...response, cart_restaurants: restaurantsOf(response), tip_type },
    credit_card,
    payment_method,
    tip,
    tip_type,
    tip_type_value,
  };
}

/** Loads the few fields that change with time. */
export async function fetchChanges(): Promise<Partial<CheckoutDataRecord>> {
  const { cart_restaurants, ...changes } = await TolvikCheckoutWebService.refreshV4();
  return cart_restaurants ? { ...changes, cart_restaurants: restaurantsOf({ cart_restaurants }) } : changes;
}

/** The order's live activity can only show images that are on the phone already. */
function cacheLogos({ cart_restaurants }: CheckoutDataRecord): void {
  if (!isIos) return;
  for (const { small_logo_image_url, large_hero_image_URL } of cart_restaurants) {
    const url = small_logo_image_url || large_hero_image_URL;
    if (url) void ImageCacheUtil.downloadImage(url, '180x180', 'width');
  }
}

/** Opens the sheet for the first thing in a loaded summary that needs the customer. */
function showFirstProblem(summary: CheckoutDataRecord, options: CheckoutLoadOptions): void {
  const { address, schedule_error_message_code } = summary;
  const hasScheduleError = !!schedule_error_message_code && !options.dismissScheduleError;
  const showScheduleError = () => CheckoutErrorHandle.checkScheduleError(summary);
  if (address?.id && !address.zip_code) {
    showZipCodeSheet(address.id, address.address_name, hasScheduleError ? showScheduleError : undefined);
  } else if (hasScheduleError) {
    showScheduleError();
  } else if (options.firstEnter && CheckoutErrorHandle.checkIngredientsError(summary)) {
    CheckoutErrorHandle.handleIngredientsError({ response: summary });
  }
}

export function followUp(summary: CheckoutDataRecord, options: CheckoutLoadOptions): void {
  if (options.firstEnter) cacheLogos(summary);
  showFirstProblem(summary, options);
  reportCheckoutPromo(promoOf(summary), options.sendPromoEvent ?? false);
}
