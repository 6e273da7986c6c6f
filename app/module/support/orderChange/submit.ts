/*
 * Carries out a confirmed change of an order, either a switch between delivery and pickup or new
 * delivery details, and then brings other pages in line with it. Both submissions send through
 * `sendOnce` with a `find` that looks for the changed order among the active ones. After a success
 * they log the completion, open the result page and dispatch a silent refresh; after an error they
 * hand over to a handler and stop. A switch also collects a payment first, and a wallet session
 * has to be completed on either outcome.
 */
import { actionsOf, call, dispatchSilently, type Operation, put, requestDuring, spawn } from '@/framework';
import { AddressWebService } from '@/service/api/AddressWebService';
import type { AddressRecord } from '@/service/api/records/address';
import { TolvikSelfServiceWebService } from '@/service/api/TolvikSelfServiceWebService';
import { carryOn } from '@/service/carryOn';
import { withLoadingMask } from '@/service/loadingMask';
import { Navigation } from '@/service/Navigation';
import { topRouteVisit } from '@/service/navigation/topRouteVisit';
import { SessionService } from '@/service/SessionService';
import { sendOnce } from '@/service/unknownOutcome';
import { SelfServiceSubTypeView, TolvikDiningOptionView } from '@/shared/vocabulary';
import { ConfirmUpdateResultType, SelfServiceOption$Event } from '../constants';
import type { OrderChangeState } from '../state';
import { SupportEvent } from '../SupportEvent';
import type { ActiveOrderDataRecord, AddressCheck, SelfServiceActiveOrderRecord } from '../type';
import { isChanged } from './addressChange';
import { changeStep, changeStepVisit, pickupLocationOf, switchOf } from './change';
import { handleDeliveryInfoError, handleSwitchError } from './errors';
import { collectPayment } from './payment';
import { switchRequestOf } from './requests';

const { DELIVERY, PICKUP } = TolvikDiningOptionView;

function logNewAddress({ hdr_info }: ActiveOrderDataRecord, address: AddressRecord | null): void {
  // Only an address without an id counts as new. A switch to pickup passes null here, and nothing
  // is logged.
  if (address && !address.id) SupportEvent.addressAdded(address, hdr_info?.id ?? '', hdr_info?.name ?? '');
}

/** Resolves to null, in place of the lost response, when the order is by now as it was to be. */
async function findChange(
  orderId: string,
  isMade: (order: SelfServiceActiveOrderRecord) => boolean,
): Promise<null | undefined> {
  const { orders } = await TolvikSelfServiceWebService.listActive();
  // A response without a list and an order that fails `isMade` both end as undefined. That has to
  // stay distinct from null, which says that the change was made.
  return orders?.some((order) => order.order_id === orderId && isMade(order)) ? null : undefined;
}

/** The zip code that the customer has just typed in a sheet; the change then goes on with it. */
export function* saveZipCode(check: AddressCheck): Operation {
  const { id, zip_code } = check.address;
  // Both visits are taken before the request, while the sheet is still the top route and the step
  // is the current one.
  const sheet = topRouteVisit();
  const step = changeStepVisit(check.orderId);
  // Without an id there is no saved address to update, so the zip code goes straight into the new
  // check.
  if (id) {
    yield* requestDuring(step, () => AddressWebService.updateZipCode(id, { zip_code: zip_code ?? '' }));
  }
  // If the customer left the step during the request, neither the check nor the callback may
  // follow.
  if (step.isOver) return;
  sheet.close();
  yield put(actionsOf('support').checkAddress(check));
  yield put(actionsOf('support').getDeliveryList(check.orderId));
  check.callback?.(check.address);
}

/**
 * Collects the payment, submits the switch and completes the wallet session, in that order. It
 * ends quietly when the order or the preview is absent, and when `collectPayment` yields no
 * payment.
 */
export function* submitSwitch(change: OrderChangeState): Operation {
  const { activeOrderData: order, changeDiningOptionPreview: preview } = change;
  if (!order || !preview) return;
  const payment = yield* collectPayment(change.paymentMethod, preview.payable);
  if (!payment) return;
  const request = {
    ...switchRequestOf(order, change),
    payment: payment.request,
    total_amount: preview.total_amount,
  };
  const send = () => TolvikSelfServiceWebService.changeDiningOptionSubmit(request);
  // For a switch to pickup, the change counts as made once the active order is listed with PICKUP.
  const find = () =>
    findChange(order.order_id, ({ dining_option }) => dining_option === request.dining_option);
  const session = payment.wallet?.session;
  // Null when `find` saw the switch made although its response was lost. There is no client secret
  // then, so the wallet session is completed without a charge.
  let response: Awaited<ReturnType<typeof send>> | null;
  try {
    response = yield* withLoadingMask(call(() => sendOnce(send, { find })));
  } catch (error) {
    // A wallet session is still open at this point, so it is ended as failed before the error is
    // handled.
    session?.completeAsFailed(false);
    return handleSwitchError(error, order);
  }

  // The switch is made and may be paid: nothing that fails from here on is the customer's concern.
  yield* call(carryOn, 'COMPLETE_SWITCH_PAYMENT', () =>
    response ? session?.completeWithSecret(response.client_secret) : session?.completeWithoutCharge(),
  );
  // A rise gets a plus sign: an `adjust_total` of 3.5 formatted as '$3.50' is logged as '+$3.50'.
  // Zero and negative amounts are logged just as they were formatted.
  SupportEvent.activeOrderCompleted({
    ...changeStep(order, 'CONFIRM_YOUR_UPDATE', switchOf(order)),
    option: SelfServiceOption$Event.Modify_Dining_Option,
    additionalAmount: `${preview.adjust_total > 0 ? '+' : ''}${preview.formatted_adjust_total}`,
  });
  logNewAddress(order, request.address);
  Navigation.switchWithoutWaiting('ConfirmUpdateResult', {
    type: ConfirmUpdateResultType.SUCCESS_WITH_PAYMENT_TOTAL,
  });
  // Passes on the change as it was when the submission began, so its order still has the old
  // dining option.
  dispatchSilently(actionsOf('support').refreshDataAfterChangeDiningOption(change));
}

export function* submitDeliveryInfo(order: ActiveOrderDataRecord, address: AddressRecord): Operation {
  const { order_id } = order;
  const send = () => TolvikSelfServiceWebService.changeDeliveryInfo({ order_id, address });
  // `isChanged` compares the sent address with the one the order has now; no difference means that
  // the request did arrive.
  const find = () => findChange(order_id, (changed) => !isChanged(address, changed.address));
  try {
    yield* call(() => sendOnce<unknown>(send, { find }));
  } catch (error) {
    return handleDeliveryInfoError(error, order);
  }
  SupportEvent.activeOrderCompleted({
    ...changeStep(order, 'CONFIRM_YOUR_UPDATE', SelfServiceSubTypeView.CHANGE_DELIVERY_INFO),
    option: SelfServiceOption$Event.Modify_Address,
  });
  logNewAddress(order, address);
  Navigation.switchWithoutWaiting('ConfirmUpdateResult', { type: ConfirmUpdateResultType.SUCCESS });
  // Spawned, so that a slow refresh of the session's address doesn't hold up the dispatch that
  // follows.
  yield spawn(refreshSessionAddress);
  dispatchSilently(actionsOf('support').refreshDataAfterChangeDeliveryInfo());
}

/** Resolves to false after a failure, which is only logged. */
async function refreshSessionAddress(): Promise<boolean> {
  // `carryOn` doesn't pass the failure on, so a flag set after the await is what tells the two
  // outcomes apart.
  let isRefreshed = false;
  await carryOn('REFRESH_ADDRESS_AFTER_ORDER_CHANGE', async () => {
    // Silently: the Restaurants tab would tell its errors here, and it loads anyway when the customer returns to it.
    await SessionService.refreshAddress(true);
    isRefreshed = true;
  });
  return isRefreshed;
}

/**
 * Refreshes the order pages that are in the navigation stack; for a page that isn't open no action
 * is put.
 */
export function* refreshOrderPages(): Operation {
  if (Navigation.isInStack('OrderStatus')) yield put(actionsOf('orderStatus').onRefresh());
  if (Navigation.isInStack('Support')) yield put(actionsOf('support').getActiveOrder());
}

const showRestaurantsFor = (diningOption: TolvikDiningOptionView) =>
  actionsOf('rlp').setDiningOption({ diningOption, getListData: true, sendEvent: true });

/** The app orders from now on as the order does. `activeOrderData` still has the option from before the switch. */
export function* followSwitch({ activeOrderData: order, updateAddress }: OrderChangeState): Operation {
  if (!order) return;
  // The old option gives the direction: anything but DELIVERY means that the order is a delivery
  // now. The app follows only if the change brought an address and the session's address could be
  // refreshed; otherwise it keeps its dining option.
  if (order.dining_option !== DELIVERY) {
    if (updateAddress && (yield* call(refreshSessionAddress))) yield put(showRestaurantsFor(DELIVERY));
  } else if (order.hdr_info) {
    // The kitchen is set first, so that the list for pickup is asked for with the order's own
    // kitchen as the current one.
    yield put(actionsOf('main').setCurrentHDRItem(pickupLocationOf(order.hdr_info)));
    yield put(showRestaurantsFor(PICKUP));
  }
  // Reached in both directions, even when the refresh of the address failed above.
  yield* refreshOrderPages();
  yield put(actionsOf('home').getAllData({ isRefresh: true }));
}
