import { call, type Operation } from './effects';

/** Held by an operation while it waits: tells it afterwards whether its response is still wanted. */
export interface Visit {
  readonly isOver: boolean;
}

/** For a visit that ends with something else than a module's page. */
export const visitUntil = (isOver: () => boolean): Visit => ({
  get isOver() {
    return isOver();
  },
});

/** Over as soon as one of them is. */
export const eitherOf = (...visits: readonly Visit[]): Visit =>
  visitUntil(() => visits.some(({ isOver }) => isOver));

/**
 * The visits of a module's pages. The framework starts one when a page enters; it is over as soon as the page has left the
 * stack, also while the page still slides out.
 *
 *     const order = yield* requestDuring(this.visits.current, () => loadOrder(id));
 *     if (!order) return;
 */
export class Visits {
  private count = 0;
  private isPageOpen = () => true;
  private turn = 0;
  private readonly newestTurns = new Map<string, number>();
  private readonly shownTurns = new Map<string, number>();

  get current(): Visit {
    const begun = this.count;
    return visitUntil(() => begun !== this.count || !this.isPageOpen());
  }

  /** Ends the current visit and starts the next. */
  start(isPageOpen = this.isPageOpen): Visit {
    this.isPageOpen = isPageOpen;
    this.count += 1;
    return this.current;
  }

  /**
   * Also over as soon as `newest` is called again with the same key, such as "search". A load that outlives its page names
   * another visit: `this.visits.newest('balance', signedInCustomer())`.
   */
  newest(key: string, visit: Visit = this.current): Visit {
    const turn = (this.turn += 1);
    this.newestTurns.set(key, turn);
    return visitUntil(() => visit.isOver || turn !== this.newestTurns.get(key));
  }

  /**
   * Loads something that may be asked for again meanwhile, such as a page's content. A response counts unless that of a later
   * request has come first, an error only when there is no later request. Otherwise, and once the visit is over, it returns
   * undefined.
   *
   *     const order = yield* this.visits.load('order', () => loadOrder(id));
   *     if (order) this.setState({ order });
   */
  *load<Response>(
    key: string,
    request: () => Promise<Response>,
    visit: Visit = this.current,
  ): Operation<Response | undefined> {
    const newest = this.newest(key, visit);
    const takeTurn = this.inOrder(key);
    try {
      const response = yield* requestDuring(visit, request);
      return visit.isOver || !takeTurn() ? undefined : response;
    } catch (error) {
      if (!newest.isOver) throw error;
      return undefined;
    }
  }

  /**
   * The order that `load` keeps, for what is more than one request. The returned function tells whether the response may be
   * shown, which it may unless that of a later request is, and counts it as shown.
   *
   *     const takeTurn = this.visits.inOrder('cart');
   *     const cart = yield* call(loadCart);
   *     if (takeTurn()) this.setState({ cart });
   */
  inOrder(key: string): () => boolean {
    const turn = (this.turn += 1);
    return () => {
      if (turn < (this.shownTurns.get(key) ?? 0)) return false;
      this.shownTurns.set(key, turn);
      return true;
    };
  }
}

/** Returns undefined once the visit is over, in place of a response or an error. The response itself may be null. */
export function* requestDuring<Response>(
  visit: Visit,
  request: () => Promise<Response>,
): Operation<Response | undefined> {
  let response: Response | undefined;
  try {
    response = yield* call(request);
  } catch (error) {
    if (!visit.isOver) throw error;
  }
  return visit.isOver ? undefined : response;
}
