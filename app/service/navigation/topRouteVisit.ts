import { type Visit, visitUntil } from '@/framework';
import { Navigation } from '../Navigation';
import { isHopUp, type ParamsOf, type StackRoute } from './rootStack';
import type { RouteName } from './RouteParams';

/**
 * For an operation that leaves its page or hop-up when it has succeeded. `Navigation.goBack` would close what is on top by
 * then, and a hop-up may have opened by itself meanwhile, such as the question about the last order: that stays open.
 */
export interface RouteVisit extends Visit {
  /** Closes the page or hop-up. Does nothing once the visit is over. */
  close(): void;
  /** Puts a page in its place. Does nothing once the visit is over. */
  replace<Name extends RouteName>(name: Name, params?: ParamsOf<Name>): void;
}

/** The tabs are one route of the stack. On a cold start they have none yet. */
function visitOfShownTab(): Visit {
  const tab = Navigation.getCurrentTab()?.name;
  return visitUntil(() => !!tab && tab !== Navigation.getCurrentTab()?.name);
}

/** Before the first page has opened there is no route that could be left. */
function visitOf(route: StackRoute | undefined, visit = visitOfShownTab()): RouteVisit {
  const isOver = () => visit.isOver || (!!route && !Navigation.routes.some(({ key }) => key === route.key));
  return {
    get isOver() {
      return isOver();
    },
    close: () => isOver() || Navigation.close(({ key }) => key === route?.key),
    replace: (name, params) => isOver() || Navigation.replaceRoute(route?.key, name, params),
  };
}

/**
 * For what a press sets off: over once the page or hop-up on top now has left the stack, or once another tab is shown.
 * An operation asks it before it opens anything, since the loading mask doesn't stop Android's back button.
 */
export const topRouteVisit = (): RouteVisit => visitOf(Navigation.routes.at(-1));

/** For what goes on when the hop-up over which it began has closed, such as a link: the same for the page beneath. */
export const topPageVisit = (): RouteVisit =>
  visitOf(Navigation.routes.filter((route) => !isHopUp(route)).at(-1));

/** For an operation that closes its module's own page, also after another page or hop-up on the way. */
export const visitOfPage = (page: RouteName, visit: Visit): RouteVisit =>
  visitOf(Navigation.routes.filter(({ name }) => name === page).at(-1), visit);
