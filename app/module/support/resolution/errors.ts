/*
 * Decides what the customer sees when a preview, a refund or a remake is rejected. The handlers
 * are tables keyed by error code: a base table for reports that are settled already, and a wider
 * one for an open offer. Preview and refund errors go to `handleErrorByCode` with their table,
 * while a remake error is looked up here, because an unlisted code has to lead to the refund page.
 */
import { actionsOf, APIException, dispatch } from '@/framework';
import { ErrorCode } from '@/service/ErrorCode';
import { handleErrorByCode } from '@/service/handleErrorByCode';
import { Navigation } from '@/service/Navigation';
import { responseErrorCode, responseErrorMessage } from '@/service/responseErrorCode';
import { RemakeOrRefundPageType } from '../constants';
import { openResolvedOrder } from '../escalation/navigation';
import type { OfferParams, SelfServiceOrderRecord } from '../type';
import { showResolvedItemsSheet } from './sheets';

type Handlers = Parameters<typeof handleErrorByCode>[1];

/**
 * A preview error passes neither argument, so its sheet has no description and `openResolvedOrder`
 * receives undefined.
 */
function allResolvedHandlers(order?: SelfServiceOrderRecord, description?: string): Handlers {
  const showSheet = () => showResolvedItemsSheet(description, () => openResolvedOrder(order));
  return { [ErrorCode.HAS_SELF_SERVICE_ISSUE]: showSheet, [ErrorCode.ALL_ISSUE_ITEM_RESOLVED]: showSheet };
}

function offerHandlers(order: SelfServiceOrderRecord, offer: OfferParams, description: string): Handlers {
  // Asks for the same offer again without the settled items. The offer brings its `type` along,
  // which marks the preview as an update of an open offer.
  const repeat = { routeParams: offer, removeUnavailableItem: true, showLoading: false };
  return {
    ...allResolvedHandlers(order, description),
    [ErrorCode.SOME_ISSUE_ITEM_RESOLVED]: () =>
      showResolvedItemsSheet(description, () =>
        dispatch(actionsOf('support').getRemakeOrRefundPreview(repeat)),
      ),
    [ErrorCode.SELF_SERVICE_BLOCKED]: () =>
      Navigation.switchWithoutWaiting('RefundCreditFail', { itemIssues: offer.itemIssues }),
  };
}

export const handlePreviewError = (error: unknown): void => handleErrorByCode(error, allResolvedHandlers());

export const handleRefundError = (error: unknown, order: SelfServiceOrderRecord, offer: OfferParams): void =>
  handleErrorByCode(
    error,
    offerHandlers(order, offer, 'Resolved items will be removed from the total refund amount.'),
  );

/** A remake that the backend rejects for another reason turns into the offer of a refund. */
export function handleRemakeError(error: unknown, order: SelfServiceOrderRecord, offer: OfferParams): void {
  // Only a rejection by the backend may turn into a refund offer; any other error goes on to the
  // caller.
  if (!(error instanceof APIException)) throw error;
  const handlers = offerHandlers(order, offer, 'Resolved items will be removed from the replacement.');
  const handler = handlers[responseErrorCode(error) ?? ''];
  // Returning here keeps a listed code from opening the refund page as well.
  if (handler) return handler();
  const errorMessage = responseErrorMessage(error) || undefined;
  Navigation.switchWithoutWaiting('RefundWithCredit', {
    ...offer,
    type: RemakeOrRefundPageType.Remake_Failed,
    errorMessage,
  });
}
