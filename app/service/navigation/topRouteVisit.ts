import { type Visit, visitUntil } from '@/framework';
import { Navigation } from '../Navigation';
import { modalRoutes } from './ModalOptions';
import type { StackRoute } from './rootStack';
import type { RouteName } from './RouteParams';

/** The tabs are one route. On a cold start they have none yet. */
const shownTab = () => Navigation.getCurrentTab()?.name;

function visitOf(route: StackRoute | undefined): Visit {
  const tab = route?.name === 'HomePage' ? shownTab() : undefined;
  return visitUntil(
    () => !Navigation.routes.some(({ key }) => key === route?.key) || (!!tab && tab !== shownTab()),
  );
}

/**
 * A visit of the page or hop-up that is on top now; it is over once that has left the stack, or once another tab is
 * shown if it was a tab. The loading mask doesn't
 * stop Android's back key, so an operation that closes its page afterwards asks this first, or it closes another.
 */
export const topRouteVisit = (): Visit => visitOf(Navigation.routes.at(-1));

/** The same for the page under all hop-ups: a link is still wanted when the hop-up over which it came has closed. */
export const topPageVisit = (): Visit =>
  visitOf(Navigation.routes.filter(({ name }) => !modalRoutes.some((modal) => modal === name)).at(-1));

/** A module's visit lasts until its page has slid out; this one ends as soon as the page leaves the stack. */
export const visitOfPage = (page: RouteName, visit: Visit): Visit =>
  visitUntil(() => visit.isOver || !Navigation.isInStack(page));
