import type { Subscription } from '@/platform/Subscription';

/**
 * What a module listens to while any of its components is mounted. `onEnter` runs for each of them, so a
 * subscription takes the place of an earlier one with the same key; the last to unmount removes them all.
 *
 *     this.subscriptions.keep('refresh', DeviceEvents.addListener(REFRESH, refresh));
 */
export class Subscriptions {
  private readonly kept = new Map<string, Subscription>();
  private isClosed = false;

  /** An `onEnter` that waited may get here after the last unmount; its subscription is removed at once. */
  keep(key: string, subscription: Subscription): void {
    if (this.isClosed) {
      subscription.remove();
      return;
    }
    this.kept.get(key)?.remove();
    this.kept.set(key, subscription);
  }

  open(): void {
    this.isClosed = false;
  }

  close(): void {
    this.isClosed = true;
    this.kept.forEach((subscription) => subscription.remove());
    this.kept.clear();
  }
}
