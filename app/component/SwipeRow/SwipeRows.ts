/** The swipe rows of one list, of which at most one stands open. */
export class SwipeRows {
  private closeOpenRow: (() => void) | undefined;

  /** Called by a row that starts to move, with the function that closes it. */
  open(closeRow: () => void): void {
    if (this.closeOpenRow !== closeRow) {
      this.close();
      this.closeOpenRow = closeRow;
    }
  }

  readonly close = (): void => {
    this.closeOpenRow?.();
    this.closeOpenRow = undefined;
  };
}
