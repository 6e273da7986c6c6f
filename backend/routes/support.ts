/*
 * Handles the self-service side of support: listing orders that can get help, reporting problems
 * with them, escalating and rating a case. Ordinary orders and meal kits live in separate stores,
 * so both lists fetch them separately and join them into one response. Orders named in a path go
 * through requireOrder before the case functions preview, remake or refund them.
 */
import { randomUUID } from 'node:crypto';
import type {
  CreateSelfServiceEscalationRequest,
  ItemIssueRecord,
  RatingSelfServiceRequest,
  RemakeOrRefundPreviewRequest,
  SelfServiceOrderListRecord,
} from '@/module/support/type';
import { BackendError } from '../BackendError';
import type { BackendRequest, Routes } from '../routing';
import { accountOf } from '../session';
import { mealKitSupportOrderOf } from '../world/mealKit/orderRecords';
import { listMealKits, mealKitOrder, mealKitOrdersOf } from '../world/mealKit/orders';
import { ordersOf, requireOrder } from '../world/order/orders';
import { holdOrder, isActive } from '../world/order/progress';
import {
  canBeReported,
  casesOf,
  escalationsOf,
  itemIssueReasons,
  previewOf,
  refund,
  remake,
} from '../world/support/cases';
import { activeOrderOf, selfServiceOrderOf } from '../world/support/records';

/**
 * The body shared by remake and refund, which both act on a list of reported items.
 */
type Report = BackendRequest<{ item_issues: ItemIssueRecord[] }>;

const articleIds = [
  'support-missing-item',
  'support-change-order',
  'support-delivery-area',
  'support-credits',
];

/**
 * Reads the clock once, so every order is filtered and held at the same moment. Holding comes
 * before the records are built, and so a mere request for this list also acts on the active
 * orders. Meal kits come last.
 */
function listActive(request: BackendRequest) {
  const now = request.backend.clock.now();
  const orders = ordersOf(request).filter((order) => isActive(order, now));
  orders.forEach((order) => holdOrder(order, now));
  return {
    orders: [
      ...orders.map((order) => activeOrderOf(order, request)),
      ...listMealKits(request, mealKitOrder.isActive, mealKitSupportOrderOf),
    ],
  };
}

/**
 * Having no orders is judged on everything the customer ever ordered, not on the list returned.
 * One order that cannot be reported gives an empty list, but 1 + 0 === 0 is false, so
 * has_no_orders is false.
 */
function listCompleted(request: BackendRequest): SelfServiceOrderListRecord {
  const orders = ordersOf(request);
  return {
    self_service_orders: orders
      .filter((order) => canBeReported(order, request.backend.clock.now()))
      .map((order) => selfServiceOrderOf(order, request))
      .concat(listMealKits(request, mealKitOrder.isDelivered, mealKitSupportOrderOf)),
    item_issue_reasons: itemIssueReasons,
    no_self_service_order_check: { has_no_orders: orders.length + mealKitOrdersOf(request).length === 0 },
  };
}

function escalate({ backend, body }: BackendRequest<CreateSelfServiceEscalationRequest>) {
  const id = randomUUID();
  // The new id comes after the spread, so an id in the body cannot replace it.
  escalationsOf(backend).push({ ...body, id });
  return { id };
}

function rate(request: BackendRequest<RatingSelfServiceRequest>): void {
  const { user_id } = accountOf(request).info;
  // Both the case and its owner must match, so another customer's case gives the same 404 as one
  // that does not exist. Rating again overwrites the earlier rating.
  const rated = casesOf(request.backend).find(
    ({ id, userId }) => id === request.body.tracking_id && userId === user_id,
  );
  if (!rated) throw new BackendError('NOT_FOUND', 'There is no such case', 404);
  rated.rating = request.body;
}

export const supportRoutes = {
  'GET /support/hint': () => ({
    text: 'We’re here every day from 9am to midnight, and usually answer a text within minutes.',
  }),
  'GET /support/articles': () => ({ article_ids: articleIds }),
  'GET /self-service/list-active': listActive,
  'GET /self-service/list': listCompleted,
  'PUT /self-service/escalation': escalate,
  'PUT /self-service/completed-order/:orderId/remake-or-refund/preview': (
    request: BackendRequest<RemakeOrRefundPreviewRequest>,
  ) => previewOf(request.backend, requireOrder(request), request.body.issue_item_reasons),
  'POST /self-service/completed-order/:orderId/remake': (request: Report) =>
    remake(request, requireOrder(request), request.body.item_issues),
  'PUT /self-service/:orderId/refund-with-credit': (request: Report) =>
    refund(request, requireOrder(request), request.body.item_issues),
  'PUT /self-service/rating': rate,
} satisfies Routes;
