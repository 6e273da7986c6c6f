/*
 * Cancels an active order, either with the customer's reasons or because a change would need
 * another kitchen. Both entry points build an answer and pass it to `cancel` with a page source
 * and a function that logs completion. On success `cancel` logs, ends the live activity and has
 * the restaurant module show its modal. When it is too late, it offers the text conversation
 * instead, and other errors go to the caller.
 */
import { actionsOf, call, type Operation, put } from '@/framework';
import { TolvikOrderWebService } from '@/service/api/TolvikOrderWebService';
import { ErrorCode } from '@/service/ErrorCode';
import { hasErrorCode } from '@/service/responseErrorCode';
import { sendOnce } from '@/service/unknownOutcome';
import {
  CancelOrderReasonSurveyCodeView,
  MobileOrderStatusView,
  type SelfServiceSubTypeView,
} from '@/shared/vocabulary';
import {
  SelfServiceActiveOrderType$Event,
  SelfServiceOption$Event,
  SupportContactedPageSource,
} from '../constants';
import { changeStep } from '../orderChange/change';
import { activeOrderAttributes, SupportEvent } from '../SupportEvent';
import type { ActiveOrderDataRecord, CancelAnswer } from '../type';
import { textAboutCancelling } from './escalation';
import { showUnableToCancelSheet } from './sheets';

/**
 * Changes without an entry here fall back to Switch_To_Delivery in `cancelForOtherKitchen`.
 */
const pageSources: { readonly [Change in SelfServiceSubTypeView]?: SupportContactedPageSource } = {
  CHANGE_DELIVERY_INFO: SupportContactedPageSource.Change_Delivery_Information,
  SWITCH_TO_PICKUP: SupportContactedPageSource.Switch_To_Pickup,
};

/** The kitchen has begun, or the order has ended: perhaps because the request's first try has cancelled it. */
const tooLateCodes = [ErrorCode.INVALID_ORDER_STATUS, ErrorCode.OUT_OF_CANCEL_TIME];

/**
 * Asks for the order's current status. An order in another state gives undefined rather than
 * false, so it counts as no cancellation found.
 */
async function findCancellation(orderId: string): Promise<true | undefined> {
  const { current_status } = await TolvikOrderWebService.statusV4(orderId);
  return current_status === MobileOrderStatusView.CANCELED || undefined;
}

function* cancel(
  { orderId, orderNumber, codes, detail, isSelfService }: CancelAnswer,
  pageSource: SupportContactedPageSource,
  logCompleted: () => void,
): Operation {
  const request = {
    cancel_order_survey: { codes, other_code_detail: detail },
    self_service_request: isSelfService,
  };
  const send = () => TolvikOrderWebService.cancelV3(orderId, request);
  const find = () => findCancellation(orderId);
  try {
    // A too late code is ambiguous after a repeated request, so `sendOnce` gets these codes
    // together with a way to look up whether the order is cancelled after all.
    yield* call(() => sendOnce<unknown>(send, { alreadyDone: tooLateCodes, find, pauses: [0] }));
  } catch (error) {
    // A too late code that still arrives here means the cancellation wasn't confirmed. Returning
    // the sheet skips the completion event and both actions below.
    if (!hasErrorCode(error, tooLateCodes)) throw error;
    const order = { order_id: orderId, order_number: orderNumber };
    return showUnableToCancelSheet(() => textAboutCancelling(order, pageSource));
  }
  logCompleted();
  yield put(actionsOf('liveActivity').cancelActivity(orderId));
  yield put(actionsOf('restaurant').showCancelModal());
}

export function* cancelWithReasons(answer: CancelAnswer): Operation {
  yield* cancel(answer, SupportContactedPageSource.Support_Landing_Page, () =>
    SupportEvent.selfServiceCompleted({
      ...activeOrderAttributes(answer.orderId, SelfServiceActiveOrderType$Event.CANCEL_ORDER),
      Self_Service_Screen_Names: 'Null',
      Self_Service_Sub_Issues: 'Null',
      Self_Service_Option: SelfServiceOption$Event.Cancel,
      Concession_Amount: 'Null',
      Self_Service_Additional_Amount: 'Null',
    }),
  );
}

/** Ends a change that would need another kitchen. No reasons are asked. */
export function* cancelForOtherKitchen(
  orderId: string,
  change: SelfServiceSubTypeView,
  order: ActiveOrderDataRecord | null,
): Operation {
  // The wrong kitchen is sent as the reason, since the customer isn't asked. The order number is
  // needed just for the text conversation and may be empty.
  const answer = {
    orderId,
    orderNumber: order?.order_number ?? '',
    codes: [CancelOrderReasonSurveyCodeView.WRONG_HDR],
    detail: null,
    isSelfService: true,
  };
  yield* cancel(answer, pageSources[change] ?? SupportContactedPageSource.Switch_To_Delivery, () => {
    const option = SelfServiceOption$Event.Modify_Dining_Option;
    // The event describes the order being changed, so it is left out when that order isn't known.
    // The cancellation has already succeeded by then.
    if (order)
      SupportEvent.activeOrderCompleted({ ...changeStep(order, 'CONFIRM_YOUR_UPDATE', change), option });
  });
}
