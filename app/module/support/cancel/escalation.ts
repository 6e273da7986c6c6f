/*
 * Starts a conversation about canceling an order by handing textWithUs a fixed entrance, type and
 * click source; only the order, page and wording vary.
 */
import { type OrderReference, textWithUs } from '../common/escalation';
import type { SupportContactedPageSource } from '../constants';

export const textAboutCancelling = (
  order: OrderReference,
  pageSource: SupportContactedPageSource,
  kind: 'current' | 'Yarrowby' = 'current',
): void =>
  textWithUs({
    order,
    entrance: 'CANCEL_ORDER',
    type: 'CANCEL_ORDER',
    message: `I’d like to cancel my ${kind} order`,
    source: ['Cancel_Order', pageSource],
  });
