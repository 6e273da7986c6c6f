/**
 * For overlapping loads of one thing: any response may be stored, but never over that of a later request.
 *
 *     const mayStore = this.responses.next();
 *     const data = yield* call(load);
 *     if (mayStore()) this.setState({ data });
 */
export class ResponseOrder {
  private sent = 0;
  private stored = 0;

  /** Call it before the request. Asking the returned function counts as storing the response. */
  next(): () => boolean {
    this.sent += 1;
    const turn = this.sent;
    return () => {
      this.stored = Math.max(this.stored, turn);
      return this.stored === turn;
    };
  }

  /** For a change of which the responses under way don't know: they may no longer be stored. */
  dropPending(): void {
    this.next()();
  }
}
