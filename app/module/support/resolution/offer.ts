/*
 * Takes a report of item issues from the preview to a placed remake or refund. `loadOffer` fetches
 * the preview and pairs it with the report it covers, `openOffer` picks the page for it, and
 * `placeRemake` or `placeRefund` sends the customer's choice, records the completed case and moves
 * on to the result. Rejections go to the handlers in `errors`, which may open a sheet, switch the
 * page or ask for another preview. The lookups from `outcome` go to `sendOnce` along with each
 * request.
 */
import { call, eitherOf, type Operation, requestDuring, type Visit } from '@/framework';
import { OrderStatusSource } from '@/module/order';
import { TolvikSelfServiceWebService } from '@/service/api/TolvikSelfServiceWebService';
import { withLoadingMask } from '@/service/loadingMask';
import { Navigation } from '@/service/Navigation';
import { topRouteVisit } from '@/service/navigation/topRouteVisit';
import { sendOnce } from '@/service/unknownOutcome';
import { FormatUtil } from '@/shared/FormatUtil';
import { textWithUs } from '../common/escalation';
import { RemakeOrRefundPageType, SelfServiceOption$Event, SupportContactedPageSource } from '../constants';
import { aboutItems, itemCounts, itemsDetail } from '../itemIssue/report';
import { SupportEvent } from '../SupportEvent';
import type {
  ItemIssueRecord,
  OfferParams,
  PreviewParams,
  RemakeOrRefundPreviewRecord,
  RemakeOrRefundPreviewRequest,
  Report,
  SelfServiceOrderRecord,
} from '../type';
import { handlePreviewError, handleRefundError, handleRemakeError } from './errors';
import { findRefund, findReplacement } from './outcome';

/**
 * The ids repeat when several units of one line are reported: two units of line a and one of line
 * b give a, a, b.
 */
const previewRequestOf = (
  itemIssues: ItemIssueRecord[],
  removeUnavailableItem: boolean,
): RemakeOrRefundPreviewRequest => ({
  remove_unavailable_item: removeUnavailableItem,
  order_item_ids: itemIssues.map(({ order_item_id }) => order_item_id),
  issue_item_reasons: itemIssues,
});

/** Drops the units that the preview no longer lists. A preview without a list says nothing about them. */
export function remainingReport(
  report: Report,
  preview: RemakeOrRefundPreviewRecord,
  order: SelfServiceOrderRecord,
): Report {
  const summary = preview.refund_info.refund_summary;
  if (!summary) return report;
  const listed = summary.item_refunds.map(({ order_item_id }) => order_item_id);
  // The match is by line, so the units of one line are kept or dropped together.
  const itemIssues = report.itemIssues.filter(({ order_item_id }) => listed.includes(order_item_id));
  const lineIds = itemIssues.map(({ order_item_id }) => order_item_id);
  // Counts the units of each line, in order of first appearance: ids a, a, b give the lines a, b
  // and the quantities 2, 1.
  const quantities = [...new Set(lineIds)].map((id) => lineIds.filter((other) => other === id).length);
  // The new counts and detail must come after the old attributes, which still include the dropped
  // units. The remaining attributes are carried over.
  return {
    itemIssues,
    eventAttributes: {
      ...report.eventAttributes,
      ...itemCounts(quantities),
      Issue_Items_Detail: itemsDetail(itemIssues, order),
    },
  };
}

interface Offer {
  preview: RemakeOrRefundPreviewRecord;
  /** What the offer is for. */
  report: Report;
}

/** Returns undefined when the report is rejected, which the customer is told, or when nobody waits for the offer. */
export function* loadOffer(
  order: SelfServiceOrderRecord,
  { routeParams: { itemIssues, eventAttributes }, removeUnavailableItem, showLoading }: PreviewParams,
  load: Visit,
): Operation<Offer | undefined> {
  const request = previewRequestOf(itemIssues, removeUnavailableItem);
  const send = () => TolvikSelfServiceWebService.remakeOrRefundPreview(order.order_id, request);
  // Read before the request starts, since another page may be on top by the time it ends. The
  // request is then bound to this page as well as to the load.
  const page = topRouteVisit();
  const visit = eitherOf(load, page);
  try {
    const preview = yield* withLoadingMask(requestDuring(visit, send), { when: showLoading });
    const report = { itemIssues, eventAttributes };
    // Without a preview there is no offer, and undefined is passed on. The report is trimmed only
    // if the request asked for removal; otherwise it is returned as it came.
    return (
      preview && { preview, report: removeUnavailableItem ? remainingReport(report, preview, order) : report }
    );
  } catch (error) {
    handlePreviewError(error);
    return undefined;
  }
}

export function openOffer({ report, preview }: Offer): void {
  // A missing `remake_info` counts as no remake. The `type` tells the page why it was opened:
  // `Refund` here, `Item_Refund` when the customer prefers a refund to the remake, and
  // `Remake_Failed` after a rejected one.
  if (preview.remake_info?.can_remake) {
    Navigation.switch('RemakePreview', { ...report, type: RemakeOrRefundPageType.Remake });
  } else {
    Navigation.switch('RefundWithCredit', { ...report, type: RemakeOrRefundPageType.Refund });
  }
}

export function* placeRemake(
  order: SelfServiceOrderRecord,
  offer: OfferParams,
  { remake_info }: RemakeOrRefundPreviewRecord,
): Operation {
  const { itemIssues, eventAttributes } = offer;
  // Sends back the estimate from the preview. The request has no optional bounds, so a missing one
  // becomes null.
  const request = {
    item_issues: itemIssues,
    remake_eta_lower_in_minutes: remake_info?.remake_eta_lower_in_minutes ?? null,
    remake_eta_upper_in_minutes: remake_info?.remake_eta_upper_in_minutes ?? null,
  };
  const send = () => TolvikSelfServiceWebService.remake(order.order_id, request);
  const find = () => findReplacement(order, itemIssues);
  const page = topRouteVisit();
  // Declared outside the `try` so that the steps after success stay out of it. An error in
  // analytics or navigation would otherwise be handled as a rejected remake, although the order
  // has been placed.
  let remake;
  try {
    remake = yield* call(() => sendOnce(send, { find }));
  } catch (error) {
    // Only the toast follows a customer who has gone back: the offer's data went with its page.
    if (page.isOver) throw error;
    return handleRemakeError(error, order, offer);
  }
  SupportEvent.selfServiceCompleted({
    ...eventAttributes,
    Self_Service_Option: SelfServiceOption$Event.Remake,
    Concession_Amount: 'Null',
  });
  // Closing the replacement's tracking page must not lead back to the offer.
  if (Navigation.isInStack('Support')) Navigation.switchWithoutWaiting('Support');
  Navigation.switchWithoutWaiting('OrderProcessing', {
    orderId: remake.order_id,
    source: OrderStatusSource.REMAKE,
    tracking_id: remake.self_service_tracking_id,
    eventAttributes,
  });
}

export function* placeRefund(
  order: SelfServiceOrderRecord,
  offer: OfferParams,
  { refund_info }: RemakeOrRefundPreviewRecord,
): Operation {
  // The refund total arrives as display text and is recorded as a number, whereas a remake records
  // the text "Null". These attributes also travel to the success page, so later events of the case
  // include them.
  const eventAttributes = {
    ...offer.eventAttributes,
    Self_Service_Option: SelfServiceOption$Event.Credits,
    Concession_Amount: FormatUtil.formatPriceToNumber(refund_info.formatted_total_refund_amount),
  };
  const { itemIssues } = offer;
  const send = () =>
    TolvikSelfServiceWebService.refundWithCredit(order.order_id, { item_issues: itemIssues });
  const find = () => findRefund(order, itemIssues);
  // Taken before sending, so that the `catch` can tell whether the customer is still on the page
  // that asked for the refund.
  const page = topRouteVisit();
  let refund;
  try {
    refund = yield* call(() => sendOnce(send, { find }));
  } catch (error) {
    if (page.isOver) throw error;
    return handleRefundError(error, order, offer);
  }
  SupportEvent.selfServiceCompleted(eventAttributes);
  // `findRefund` reports success with an empty object, so `trackingId` can be undefined here.
  Navigation.switchWithoutWaiting('RefundCreditSuccess', { trackingId: refund.tracking_id, eventAttributes });
}

/**
 * `handleRemakeError` sets `Remake_Failed` and the message together, so a failed remake reaches
 * the escalation with its own entrance and, if the response had one, its reason.
 */
export const textAboutOffer = (
  order: SelfServiceOrderRecord,
  { itemIssues, errorMessage, type }: Omit<OfferParams, 'eventAttributes'>,
): void =>
  textWithUs({
    ...aboutItems(order, itemIssues),
    entrance: type === RemakeOrRefundPageType.Remake_Failed ? 'REMAKE_ERROR' : 'SELECT_RESOLUTION_METHOD',
    failureReason: errorMessage,
    source: ['Select_an_Action_Option', SupportContactedPageSource.Select_Resolutions_Page],
  });
