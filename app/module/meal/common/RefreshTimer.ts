/** How long a dish's stock is trusted, in ms. */
const REFRESH_PERIOD = 120_000;

/** Fires once after each start. */
export class RefreshTimer {
  private pending: ReturnType<typeof setTimeout> | undefined;

  constructor(private readonly refresh: () => void) {}

  start(): void {
    this.cancel();
    this.pending = setTimeout(this.refresh, REFRESH_PERIOD);
  }

  cancel(): void {
    clearTimeout(this.pending);
  }
}
