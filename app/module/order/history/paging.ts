/*
 * Builds the order lists of the history as plain functions that hold no state of their own. A
 * reload merges a fresh first page into the past orders held so far, and the next page is appended
 * to them; both join by id. A missing orders array counts as empty.
 */
import type { Maybe } from '@/shared/format/Maybe';
import type { OrderLists, OrderPageRecord, OrderPageRequest, OrderRowRecord } from './type';

const PAGE_SIZE = 10;

export const pageRequest = (page_index: number): OrderPageRequest => ({ page_index, page_size: PAGE_SIZE });

const ordersIn = <Row>(response: { orders?: Maybe<Row[]> }): Row[] => response.orders ?? [];

/** Pages overlap when an order has ended between two requests. */
function joined<Row extends OrderRowRecord>(first: Row[], second: Row[]): Row[] {
  // Rows of the first list win: [a, b] joined with [b, c] gives [a, b, c], with b as the first
  // list has it.
  const ids = new Set(first.map(({ id }) => id));
  return [...first, ...second.filter(({ id }) => !ids.has(id))];
}

/** Keeps the later pages, so that a reload doesn't shorten the list under the customer's finger. */
const withFirstPage = <Row extends OrderRowRecord>(
  held: OrderPageRecord<Row> | undefined,
  first: OrderPageRecord<Row>,
): OrderPageRecord<Row> =>
  held && held.page_index > 1
    ? { ...first, page_index: held.page_index, orders: joined(ordersIn(first), held.orders) }
    : { ...first, orders: ordersIn(first) };

export const reloaded = <Active, Row extends OrderRowRecord>(
  held: OrderLists<Active, Row> | null,
  active: { orders: Active[] },
  toRate: { orders: Row[] },
  firstPage: OrderPageRecord<Row>,
): OrderLists<Active, Row> => ({
  active: ordersIn(active),
  toRate: ordersIn(toRate),
  past: withFirstPage(held?.past, firstPage),
});

/**
 * Page 2 of 3 has more; page 3 of 3 hasn't.
 */
export const hasMore = ({ page_index, total_page }: OrderPageRecord<unknown>): boolean =>
  page_index < total_page;

/**
 * Null stays null, so a page that arrives without any held lists doesn't create them.
 */
export const withNextPage = <Active, Row extends OrderRowRecord>(
  lists: OrderLists<Active, Row> | null,
  next: OrderPageRecord<Row>,
): OrderLists<Active, Row> | null =>
  lists && { ...lists, past: { ...next, orders: joined(lists.past.orders, ordersIn(next)) } };
