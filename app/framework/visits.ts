/** Held by an operation while it waits: tells it afterwards whether its response is still wanted. */
export interface Visit {
  readonly isOver: boolean;
}

const visitUntil = (isOver: () => boolean): Visit => ({
  get isOver() {
    return isOver();
  },
});

/**
 * Counts the visits of a module's pages; the framework starts one when a page enters and when it leaves.
 *
 *     const visit = this.visits.current;
 *     const order = yield* call(loadOrder, id);
 *     if (visit.isOver) return;
 */
export class Visits {
  private count = 0;
  private readonly turns = new Map<string, number>();

  get current(): Visit {
    const begun = this.count;
    return visitUntil(() => begun !== this.count);
  }

  /** Ends the current visit and starts the next. */
  start(): Visit {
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
