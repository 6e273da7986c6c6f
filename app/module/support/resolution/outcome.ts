/*
 * Finds out from freshly loaded lists whether a remake or refund has gone through. Both lookups
 * first require that the reported items are now marked as resolved; a remake also needs the id of
 * the new order, which is searched among the active ones. Undefined means that no proof was found,
 * while a failed request rejects.
 */
import { TolvikOrderWebService } from '@/service/api/TolvikOrderWebService';
import { TolvikSelfServiceWebService } from '@/service/api/TolvikSelfServiceWebService';
import type { ItemIssueRecord, RefundResponse, RemakeResponse, SelfServiceOrderRecord } from '../type';

type ReportedItems = readonly ItemIssueRecord[];

async function areSettled({ order_id }: SelfServiceOrderRecord, issues: ReportedItems): Promise<boolean> {
  const { self_service_orders: orders } = await TolvikSelfServiceWebService.list();
  // An order that is not listed has no items, so its reported issues count as unsettled.
  const items = orders?.find((order) => order.order_id === order_id)?.order_items ?? [];
  return issues.every((issue) =>
    items.some((item) => item.order_item_id === issue.order_item_id && item.resolved),
  );
}

async function replacementUnderWay(): Promise<RemakeResponse | undefined> {
  const { orders } = await TolvikOrderWebService.listActive();
  const statuses = await Promise.all(orders.map(({ id }) => TolvikOrderWebService.statusV4(id)));
  // The statuses keep the order of `orders`, so the index pairs them. The first remake wins.
  const replacement = orders.find((_, index) => statuses[index]?.is_remake);
  return replacement && { order_id: replacement.id };
}

export const findReplacement = async (
  order: SelfServiceOrderRecord,
  issues: ReportedItems,
): Promise<RemakeResponse | undefined> =>
  (await areSettled(order, issues)) ? replacementUnderWay() : undefined;

/**
 * The empty object is the sign of success; it must differ from undefined.
 */
export const findRefund = async (
  order: SelfServiceOrderRecord,
  issues: ReportedItems,
): Promise<RefundResponse | undefined> => ((await areSettled(order, issues)) ? {} : undefined);
