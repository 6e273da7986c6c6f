import { type Visit, visitUntil } from '@/framework';
import { Navigation } from '../Navigation';
import type { RouteName } from './RouteParams';

/**
 * A visit of the page or hop-up that is on top now; it is over once that has left the stack. The loading mask doesn't
 * stop Android's back key, so an operation that closes its page afterwards asks this first, or it closes another.
 */
export function topRouteVisit(): Visit {
  const key = Navigation.routes.at(-1)?.key;
  return visitUntil(() => !Navigation.routes.some((route) => route.key === key));
}

/** A module's visit lasts until its page has slid out; this one ends as soon as the page leaves the stack. */
export const visitOfPage = (page: RouteName, visit: Visit): Visit =>
  visitUntil(() => visit.isOver || !Navigation.isInStack(page));
