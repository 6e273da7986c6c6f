import { TolvikOrderWebService } from '@/service/api/TolvikOrderWebService';
import { TolvikSelfServiceWebService } from '@/service/api/TolvikSelfServiceWebService';
import { ErrorCode } from '@/service/ErrorCode';
import type { ItemIssueRecord, RefundResponse, RemakeResponse, SelfServiceOrderRecord } from '../type';

/** The reported items are settled, perhaps by the first try of the request that is rejected now. */
export const settledCodes = [ErrorCode.HAS_SELF_SERVICE_ISSUE, ErrorCode.ALL_ISSUE_ITEM_RESOLVED];

/** Looks for a replacement among the orders under way. */
export async function findReplacement(): Promise<RemakeResponse | undefined> {
  const { orders } = await TolvikOrderWebService.listActive();
  const statuses = await Promise.all(orders.map(({ id }) => TolvikOrderWebService.statusV4(id)));
  const replacement = orders.find((_, index) => statuses[index]?.is_remake);
  return replacement && { order_id: replacement.id };
}

/** Items that are settled without a replacement under way were refunded. */
export async function findRefund(
  { order_id }: SelfServiceOrderRecord,
  itemIssues: readonly ItemIssueRecord[],
): Promise<RefundResponse | undefined> {
  const { self_service_orders: orders } = await TolvikSelfServiceWebService.list();
  const items = orders.find((order) => order.order_id === order_id)?.order_items ?? [];
  const isSettled = (issue: ItemIssueRecord) =>
    items.some((item) => item.order_item_id === issue.order_item_id && item.resolved);
  return itemIssues.every(isSettled) && !(await findReplacement()) ? {} : undefined;
}
