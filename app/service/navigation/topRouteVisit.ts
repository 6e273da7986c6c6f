import { type Visit, visitUntil } from '@/framework';
import { Navigation } from '../Navigation';
import { modalRoutes } from './ModalOptions';
import type { StackRoute } from './rootStack';
import type { RouteName } from './RouteParams';

/** The tabs are one route. On a cold start they have none yet. */
const shownTab = () => Navigation.getCurrentTab()?.name;

/** Without a route, before the first page has opened, there is nothing that could be left. */
function visitOf(route: StackRoute | undefined): Visit {
  const tab = route?.name === 'HomePage' ? shownTab() : undefined;
  const hasLeft = () => !Navigation.routes.some(({ key }) => key === route?.key);
  return visitUntil(() => !!route && (hasLeft() || (!!tab && tab !== shownTab())));
}

/**
 * For what a press sets off: over once the page or hop-up on top now has left the stack, or once another tab is shown.
 * An operation asks it before it opens or closes anything, since the loading mask doesn't stop Android's back button.
 */
export const topRouteVisit = (): Visit => visitOf(Navigation.routes.at(-1));

/** For what goes on when the hop-up over which it began has closed, such as a link: the same for the page beneath. */
export const topPageVisit = (): Visit =>
  visitOf(Navigation.routes.filter(({ name }) => !modalRoutes.some((modal) => modal === name)).at(-1));

/** For what must cover no other page or hop-up: also over once one has opened above, such as a question about unsaved changes. */
export function uncoveredVisit(): Visit {
  const key = Navigation.routes.at(-1)?.key;
  return visitUntil(() => Navigation.routes.at(-1)?.key !== key);
}

/** For what a module does for its page. The module's own visit lasts until the page has slid out, which is too long. */
export const visitOfPage = (page: RouteName, visit: Visit): Visit =>
  visitUntil(() => visit.isOver || !Navigation.isInStack(page));
