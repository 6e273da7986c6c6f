/*
 * Handles reports about items of a completed order, which end in a refund to the credit balance or
 * in a free remake. `openUnitsOf` turns the reported issues into units and rejects what can't be
 * reported; the preview and the settlement both start from it, so they judge a report by the same
 * rules. `refund` and `remake` go through `settle`, which records a case in the backend's data,
 * and that record is what stops a line from being settled again. The preview records nothing.
 */
import { randomUUID } from 'node:crypto';
import type {
  CreateSelfServiceEscalationRequest,
  ItemIssueReasonRecord,
  ItemIssueRecord,
  RatingSelfServiceRequest,
  RemakeOrRefundPreviewRecord,
} from '@/module/support/type';
import { ErrorCode } from '@/service/ErrorCode';
import { BackendError } from '../../BackendError';
import type { Backend } from '../../index';
import type { BackendRequest } from '../../routing';
import { accountOf } from '../../session';
import { balancesOf } from '../account/balances';
import { amountsOf } from '../cart/amounts';
import { type CartLine, sum } from '../cart/lines';
import { priceText } from '../formatting';
import type { Order } from '../order/order';
import { keepOrder } from '../order/orders';
import { endOf, isComplete } from '../order/progress';

/** A report of items that was settled by a remake or a refund. */
interface Case {
  id: string;
  /**
   * Counted against `MOST_CASES`, over all of the customer's orders.
   */
  userId: string;
  orderId: string;
  /**
   * One id for each reported unit, so a line with two reported units is in here twice.
   */
  lineIds: string[];
  /**
   * Absent when `settle` creates the case.
   */
  rating?: RatingSelfServiceRequest;
}

/** One reported unit. */
interface Unit {
  /**
   * Units of one line share this same object, which `remake` relies on to group them.
   */
  line: CartLine;
  issue: ItemIssueRecord;
}

const DAY = 24 * 60 * 60 * 1000;
/**
 * Counted from the end of the order. The limit itself is excluded: at exactly ten days it is too
 * late.
 */
const REPORTING_TIME = 10 * DAY;
const REMAKE_TIME = DAY;
/** A customer with so many settled cases has to talk to the support team. */
const MOST_CASES = 3;

/**
 * `as const` keeps the codes as literal types, so they fit the record's type. `isMinor` depends on
 * two of these codes.
 */
export const itemIssueReasons: ItemIssueReasonRecord[] = (
  [
    ['DID_NOT_RECEIVE_ITEM', 'I didn’t receive this item', 'Was anything else in its place?'],
    ['DID_NOT_RECEIVE_PART_OF_ITEM', 'Part of this item was missing', 'Which part was missing?'],
    ['INCORRECT_CUSTOMIZATION', 'The customization was wrong', 'What did you get instead?'],
    ['RECEIVED_WRONG_ITEM', 'I received the wrong item', 'Which item did you receive?'],
    ['PACKAGED_DAMAGED', 'The packaging was damaged', 'How did it arrive?'],
  ] as const
).map(([reason_code, reason_description, user_note_helper_text]) => ({
  reason_code,
  reason_description,
  user_note_helper_text,
}));

const createCases = (): Case[] => [];
const createEscalations = (): (CreateSelfServiceEscalationRequest & { id: string })[] => [];

/**
 * Returns the backend's own array, not a copy, so `settle` can add to it directly.
 */
export const casesOf = (backend: Backend) => backend.data(createCases);
export const escalationsOf = (backend: Backend) => backend.data(createEscalations);

const ageOf = (order: Order, now: Date): number => now.getTime() - endOf(order).getTime();

/**
 * A remake can't be reported in turn, so one order can't lead to a chain of free ones.
 */
export const canBeReported = (order: Order, now: Date): boolean =>
  isComplete(order, now) && !order.isRemake && ageOf(order, now) < REPORTING_TIME;

/**
 * One settled unit resolves the whole line. If one of three equal dishes was refunded, the other
 * two can't be reported later.
 */
export const isResolved = (backend: Backend, order: Order, line: CartLine): boolean =>
  casesOf(backend).some(({ orderId, lineIds }) => orderId === order.id && lineIds.includes(line.id));

/** The reported units that haven't been settled before. Throws when there is none. */
function openUnitsOf(backend: Backend, order: Order, issues: readonly ItemIssueRecord[]): Unit[] {
  if (!canBeReported(order, backend.clock.now())) throw new BackendError(ErrorCode.INVALID_ORDER_STATUS);
  // An issue is left out when it names no line of this order, gives no reason or goes beyond the
  // line's quantity: three reports on a line of two give two units.
  const units = order.lines.flatMap((line) =>
    issues
      .filter((issue) => issue.order_item_id === line.id && issue.item_issue_reason_codes.length > 0)
      .slice(0, line.quantity)
      .map((issue) => ({ line, issue })),
  );
  // A difference in the counts means that some issue was left out above, and then the whole report
  // is rejected. The check for 0 catches an empty report.
  if (units.length === 0 || units.length !== issues.length) {
    throw new BackendError(ErrorCode.VALIDATION_ERROR, 'Report units of this order, each with a reason');
  }
  // Lines settled earlier are dropped quietly as long as one is still open. `settle` is stricter
  // and compares the counts.
  const open = units.filter(({ line }) => !isResolved(backend, order, line));
  if (open.length === 0) throw new BackendError(ErrorCode.ALL_ISSUE_ITEM_RESOLVED);
  return open;
}

/** The dish arrived and could be eaten, so half of its price is credited. */
const isMinor = ({ issue }: Unit): boolean =>
  issue.item_issue_reason_codes.every(
    (code) => code === 'DID_NOT_RECEIVE_PART_OF_ITEM' || code === 'INCORRECT_CUSTOMIZATION',
  );

/** In cents. The order's discounts and tax are shared out by price. */
function refundOf({ amounts }: Order, units: readonly Unit[]) {
  // With a subtotal of 4000 and discounts of 400, 3600 was paid. A unit priced 1000 has a share of
  // 0.25 and gets 900 back, or 450 when the issue is minor. The tax follows the same shares.
  const paid = amounts.subtotal - amounts.memberDiscount - amounts.promotion;
  const shareOf = (unit: Unit) => unit.line.unitPrice / (isMinor(unit) ? 2 : 1) / amounts.subtotal;
  // Each item is rounded on its own and the total adds up the rounded amounts, so the summary's
  // lines always match its total.
  const items = units.map((unit) => ({ line: unit.line, cents: Math.round(paid * shareOf(unit)) }));
  const tax = Math.round(amounts.tax * sum(units.map(shareOf)));
  return { items, tax, total: sum(items.map(({ cents }) => cents)) + tax };
}

const canRemake = (backend: Backend, order: Order): boolean =>
  ageOf(order, backend.clock.now()) < REMAKE_TIME;

export function previewOf(
  backend: Backend,
  order: Order,
  issues: readonly ItemIssueRecord[],
): RemakeOrRefundPreviewRecord {
  const units = openUnitsOf(backend, order, issues);
  const { items, tax, total } = refundOf(order, units);
  // An order without an address gets no minutes for the remake. The refund counts as an issue
  // credit only if all units are minor.
  return {
    remake_info: {
      can_remake: canRemake(backend, order),
      remake_eta_lower_in_minutes: order.address && 4,
      remake_eta_upper_in_minutes: order.address && 9,
    },
    refund_info: {
      is_issue_credit: units.every(isMinor),
      formatted_total_refund_amount: priceText(total),
      refund_summary: {
        item_refunds: items.map(({ line, cents }) => ({
          order_item_id: line.id,
          order_item_name: line.name,
          formatted_refund_amount: priceText(cents),
        })),
        formatted_taxes_amount: priceText(tax),
      },
    },
  };
}

/** Marks the reported lines as resolved, so that a request that is sent twice is rejected the second time. */
export function settle(backend: Backend, order: Order, issues: readonly ItemIssueRecord[]) {
  const units = openUnitsOf(backend, order, issues);
  // Some of the lines were settled before, so the customer would get less than this report asks
  // for.
  if (units.length < issues.length) throw new BackendError(ErrorCode.SOME_ISSUE_ITEM_RESOLVED);
  const cases = casesOf(backend);
  // The third case still goes through and the fourth is refused.
  if (cases.filter(({ userId }) => userId === order.userId).length >= MOST_CASES) {
    throw new BackendError(ErrorCode.SELF_SERVICE_BLOCKED);
  }
  const id = randomUUID();
  // Recorded only after all checks, so a rejected request leaves no trace.
  cases.push({ id, userId: order.userId, orderId: order.id, lineIds: units.map(({ line }) => line.id) });
  return { id, units };
}

export function refund(request: BackendRequest, order: Order, issues: readonly ItemIssueRecord[]) {
  // Settling comes first: if it throws, no credit is added.
  const { id, units } = settle(request.backend, order, issues);
  balancesOf(request.backend, accountOf(request)).credit.add(refundOf(order, units).total, 'Refund');
  return { tracking_id: id };
}

export function remake(request: BackendRequest, order: Order, issues: readonly ItemIssueRecord[]) {
  // Checked before `settle`, since a case recorded for a failed remake would also block a refund
  // of the same lines.
  if (!canRemake(request.backend, order)) {
    throw new BackendError('REMAKE_FAILED', 'It is too late to cook this order again');
  }
  const { id, units } = settle(request.backend, order, issues);
  // Two units of one line become a single line with quantity 2 and price 0. The cast holds because
  // `settle` never returns an empty list of units.
  const lines = [...new Set(units.map(({ line }) => line))].map((line) => ({
    ...line,
    quantity: units.filter((unit) => unit.line === line).length,
    unitPrice: 0,
  })) as [CartLine, ...CartLine[]];
  const { kitchen, diningOption, address, payment } = order;
  // Calculated without lines, so the dishes add nothing to the replacement's amounts.
  const amounts = amountsOf({ lines: [], diningOption, isMember: false });
  const replacement = { lines, amounts, kitchen, diningOption, address, payment, isRemake: true };
  return { self_service_tracking_id: id, order_id: keepOrder(request, replacement).id };
}
