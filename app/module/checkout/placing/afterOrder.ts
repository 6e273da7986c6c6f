/*
 * Turns the result of placing an order into what the customer sees next. `showOutcome` passes an
 * accepted order to `finishOrder`, which starts a list of independent steps: storing, reporting,
 * completing the wallet payment and opening the tracking. Other results lead to an error handler,
 * a sheet or the review page. The steps share one `PlacedOrder` and read the user, the cart and
 * the listed place from the store.
 */
import { actionsOf, dispatch, dispatchSilently, getRootState } from '@/framework';
import { cartActions, ShopCartAction } from '@/module/cart';
import { OrderStatusSource, type StoredLiveActivityAddresses } from '@/module/order';
import type { WalletSession } from '@/module/payment';
import { storage } from '@/platform/storage';
import { StorageKey } from '@/platform/StorageKey';
import { currentTimeZone } from '@/platform/timeZone';
import { TolvikHDRWebService } from '@/service/api/TolvikHDRWebService';
import { carryOn } from '@/service/carryOn';
import { Navigation } from '@/service/Navigation';
import { restaurantOrder } from '@/service/orderInDoubt';
import { deepEqual } from '@/shared/deepEqual';
import { FormatUtil } from '@/shared/FormatUtil';
import { GlobalUtil } from '@/shared/GlobalUtil';
import { MobileAppStoreRatingRequest$PageSource, TolvikDiningOptionView } from '@/shared/vocabulary';
import { CheckoutErrorHandle } from '../CheckoutErrorHandle';
import { isPickup } from '../CheckoutUtil';
import { CheckoutEvent } from '../event/CheckoutEvent';
import { announcedShortages } from '../ingredients';
import { leaveReviewPage } from '../navigation';
import { handleCheckPlaceOrderError, handlePlacementError } from './errors';
import type { AcceptedOrder, Outcome, ShownOrder } from './placement';

/**
 * Joins the order as it was shown to the customer with the backend's answer, so the steps needn't
 * ask the store what was bought.
 */
export interface PlacedOrder extends ShownOrder {
  response: AcceptedOrder;
  /** The pay sheet is still open. */
  session?: WalletSession | undefined;
}

function saveLiveActivityAddress({ response, summary }: PlacedOrder): void {
  const key = StorageKey.ORDER_LIVE_ACTIVITIES_ADDRESS_INFO;
  const addressName = GlobalUtil.checkIsMP(summary.brand_category)
    ? summary.cart_restaurants[0]?.address?.address_name
    : summary.hdr_info?.full_address;
  // Merged by order id, so the addresses of other orders remain. If nothing is stored yet, the
  // spread adds nothing.
  storage.setObject(key, {
    ...storage.getObject<StoredLiveActivityAddresses>(key),
    [response.order_id]: { addressName: addressName ?? '' },
  });
}

/**
 * Clears both the store and the storage. If either kept its entries, a shortage in the next order
 * could count as announced already.
 */
function forgetShortages(): void {
  dispatch(ShopCartAction.resetIngredientsOOSItemId());
  announcedShortages.write({});
}

/**
 * Builds a new object on each call, which is why the two snapshots below are compared with
 * `deepEqual` and not by identity.
 */
function listedPlace() {
  const { main, rlp } = getRootState().app;
  return { locationId: main.currentHdrItem?.id, diningOption: rlp.diningOption };
}

/** The restaurant list and the stored dining option follow the order, unless the customer chooses another place meanwhile. */
async function savePersistentDiningOption({ summary }: PlacedOrder): Promise<void> {
  if (isPickup(summary)) {
    const placeBefore = listedPlace();
    const search = { time_zone: currentTimeZone(), location: null, query: null };
    const { active_hdrs } = await TolvikHDRWebService.searchHDR(search);
    const kitchen = active_hdrs.find(({ id }) => id === summary.hdr_info?.id);
    // If the location was A before the search and the customer has switched to B meanwhile, the
    // snapshots differ and B stands. The return also skips the dining option below.
    if (!deepEqual(listedPlace(), placeBefore)) return;
    // Becomes `null` when the order's kitchen is not among the active ones found.
    dispatch(actionsOf('main').setCurrentHDRItem(kitchen ?? null));
  }
  const diningOption = summary.dining_option;
  dispatch(actionsOf('rlp').changeDiningOptionFromAnotherPage({ diningOption, fromCheckout: true }));
}

/**
 * Only ever sets the flag: an order of another kind leaves the stored value as it is.
 */
function saveLocalBannerImpact({ summary }: PlacedOrder): void {
  if (GlobalUtil.checkIsMP(summary.brand_category)) storage.set(StorageKey.RLP_HIDE_LOCAL_BANNER, true);
}

/**
 * A recovered order ends the pay sheet without a charge, while a new one hands it the client
 * secret. With no session, the optional call makes this step do nothing.
 */
const completeWallet = ({ session, response }: PlacedOrder) =>
  response.isRecovered
    ? session?.completeWithoutCharge()
    : session?.completeWithSecret(response.client_secret);

function logPurchase({ response, summary, payment_method }: PlacedOrder): void {
  const { user, shopCart } = getRootState().app;
  // A delivery reports the customer's address. For other orders the kitchen's address is used, or
  // an empty string if there is none.
  const isDelivery = summary.dining_option === TolvikDiningOptionView.DELIVERY;
  CheckoutEvent.logPurchasePending({
    orderId: response.order_id,
    orderTime: response.order_date,
    zipCode: summary.address?.zip_code ?? '',
    address: isDelivery
      ? FormatUtil.getEventAddress(summary.address)
      : (summary.hdr_info?.full_address ?? ''),
    paymentMethod: payment_method,
    membership: user.membership,
    checkoutData: summary,
    hdr_restaurant_fulfillment_options: shopCart.cartData?.fulfillment_options ?? [],
  });
}

function reloadCartAndCredit(): void {
  dispatchSilently(cartActions.getCartSummary());
  dispatchSilently(actionsOf('credit').getCreditBannerData({}));
}

/** The review page has already said that the order is being placed, so no interstitial follows it. */
function goToTracking({ response, isCheckoutPage, visit }: PlacedOrder): void {
  // Depends on the visit in which the order was placed. If tracking may no longer be shown, the
  // customer stays where they are and the other steps still run.
  if (!restaurantOrder.mayShow(visit)) return;
  const params = { orderId: response.order_id, source: OrderStatusSource.PLACE_ORDER };
  if (isCheckoutPage) {
    Navigation.replace('OrderProcessing', params, 'ShopCart');
  } else {
    Navigation.replace('OrderStatus', { ...params, isShowSafeDistanceDelivery: true }, 'ShopCart');
  }
}

const askForStoreReview = () =>
  dispatch(
    actionsOf('general').checkAppStoreReview(MobileAppStoreRatingRequest$PageSource.POST_PURCHASE_PAGE),
  );

/**
 * Started in this order. `logPurchase` stands before `reloadCartAndCredit` because it reads the
 * cart's fulfillment options from the store, which the reload can replace.
 */
const steps: readonly ((order: PlacedOrder) => unknown)[] = [
  saveLiveActivityAddress,
  forgetShortages,
  savePersistentDiningOption,
  saveLocalBannerImpact,
  completeWallet,
  logPurchase,
  reloadCartAndCredit,
  goToTracking,
  askForStoreReview,
];

/** The backend has accepted the order. No step waits for another, and none can make the order look failed. */
export function finishOrder(order: PlacedOrder): void {
  // The step is handed over as a function, so even an immediate throw happens inside `carryOn` and
  // not in this loop, where it would cut off the remaining steps.
  steps.forEach((step) => void carryOn('PLACE_ORDER', () => step(order)));
}

/** Shows the customer what became of the order. */
export function showOutcome(outcome: Outcome, order: ShownOrder): void {
  const { summary, isCheckoutPage } = order;
  // Returns before the review page is closed, because `goToTracking` replaces the page itself. The
  // outcome is spread last and supplies the response.
  if (outcome.result === 'placed') return finishOrder({ ...order, ...outcome });
  // Missing ingredients are the exception: their sheet opens over the page on which the order was
  // placed, be it the checkout or the review page.
  if (outcome.result !== 'ingredients missing') leaveReviewPage();
  switch (outcome.result) {
    // There is nothing to report, but the review page has been closed by now.
    case 'not sent':
      return;
    case 'rejected by the check':
      return handleCheckPlaceOrderError(outcome.check, summary);
    case 'ingredients missing':
      return CheckoutErrorHandle.handleIngredientsError({
        response: summary,
        isCheckoutPage,
        isPlaceOrder: true,
      });
    // Not a failure: the order goes on from the review page, and it is logged as initiated just
    // before that page opens.
    case 'to be reviewed':
      CheckoutEvent.orderInitiated(summary);
      return Navigation.switch('CheckoutOrderReview');
    case 'rejected':
      return handlePlacementError(outcome.error, summary, order);
  }
}
