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

const always = () => true;

/**
 * Counts the visits of a module's pages; the framework starts one when a page enters and when it leaves. A visit is over as
 * soon as its page has left the stack, also while it still slides out.
 *
 *     const visit = this.visits.current;
 *     const order = yield* call(loadOrder, id);
 *     if (visit.isOver) return;
 */
export class Visits {
  private count = 0;
  private isPageOpen: () => boolean = always;
  private readonly turns = new Map<string, number>();

  get current(): Visit {
    const begun = this.count;
    return visitUntil(() => begun !== this.count || !this.isPageOpen());
  }

  /** Ends the current visit and starts the next. */
  start(isPageOpen = always): Visit {
    this.isPageOpen = isPageOpen;
    this.count += 1;
    return this.current;
  }

  /** Like `current`, but also over as soon as `newest` is called again with the same key, such as "search". */
  newest(key: string): Visit {
    const visit = this.current;
    const turn = (this.turns.get(key) ?? 0) + 1;
    this.turns.set(key, turn);
    return visitUntil(() => visit.isOver || turn !== this.turns.get(key));
  }
}

/**
 * Sends a request for a page. Once the visit is over it returns undefined, in place of a response or an error:
 *
 *     const cart = yield* requestDuring(this.visits.current, loadCart);
 *     if (!cart) return;
 *
 * Where the backend may respond with nothing, compare with undefined.
 */
export function* requestDuring<Response>(
  visit: Visit,
  request: () => Promise<Response>,
): Operation<Response | undefined> {
  try {
    const response = yield* call(request);
    return visit.isOver ? undefined : response;
  } catch (error) {
    if (visit.isOver) return undefined;
    throw error;
  }
}
