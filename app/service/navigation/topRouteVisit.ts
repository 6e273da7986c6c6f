import type { Visit } from '@/framework';
import { Navigation } from '../Navigation';

/**
 * A visit of the page or hop-up that is on top now; it is over once that has left the stack. The loading mask doesn't
 * stop Android's back key, so an operation that closes its page afterwards asks this first, or it closes another.
 */
export function topRouteVisit(): Visit {
  const key = Navigation.routes.at(-1)?.key;
  return {
    get isOver() {
      return !Navigation.routes.some((route) => route.key === key);
    },
  };
}
