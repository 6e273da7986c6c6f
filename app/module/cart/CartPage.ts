import { delay, type Operation } from '@/framework';

/** The shortest time between the starts of two loads, in ms. */
const LOAD_SPACING = 1000;
const TICKS_PER_RELOAD = 5;

/** What a cart page, the restaurants' or the meal kits', remembers of one visit, and when it loads its cart again. */
export class CartPage {
  /** No load has succeeded yet. */
  firstEnter = true;
  /** The next focus doesn't load, because the sheet or page that has it does so itself. */
  offOnFocusRefresh = false;
  hasShownZipCodeModal = false;
  /** Ticks since the last successful load. */
  private tickNumber = 0;
  private lastGetCartTime = 0;

  get isReloadDue(): boolean {
    return this.tickNumber >= TICKS_PER_RELOAD;
  }

  countTick(): void {
    this.tickNumber += 1;
  }

  /** For each focus of the page: whether it loads the cart. */
  takeFocus(): boolean {
    const isLoading = !this.offOnFocusRefresh;
    this.offOnFocusRefresh = false;
    return isLoading;
  }

  /** Before each load: waits until the one before has started long enough ago. */
  *waitForTurn(): Operation {
    const elapsed = Date.now() - this.lastGetCartTime;
    if (elapsed >= 0 && elapsed < LOAD_SPACING) yield delay(LOAD_SPACING - elapsed);
    this.lastGetCartTime = Date.now();
    this.postponeReload();
  }

  postponeReload(): void {
    this.tickNumber = Math.max(0, this.tickNumber - 1);
  }

  noteLoaded(): void {
    this.tickNumber = 0;
    this.firstEnter = false;
  }
}
