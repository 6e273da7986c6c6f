import {
  actionsOf,
  delay,
  dispatchSilently,
  errorToException,
  Interval,
  logger,
  Module,
  NetworkConnectionException,
  type Operation,
  requestDuring,
  type Visit,
} from '@/framework';
import { logNetworkError } from '@/service/logNetworkError';
import { Navigation } from '@/service/Navigation';
import { offerReload, reloadInView } from '@/service/offerReload';
import type { OrderInDoubt } from '@/service/orderInDoubt';
import { responseErrorCode } from '@/service/responseErrorCode';
import type { CartPageName } from './navigation';

/** The shortest time between the starts of two loads, in ms. */
const LOAD_SPACING = 1000;
const TICKS_PER_RELOAD = 5;

interface FailedLoad {
  visit: Visit;
  /** As the log names the page. */
  source: string;
  startTime: number;
  reload: () => void;
}

/** What a cart page, the restaurants' or the meal kits', remembers of one visit, and when it loads its cart again. */
export class CartPage {
  /** No load has succeeded yet. */
  firstEnter = true;
  /** The view is still to be reported. */
  sendMParticleEvent = true;
  /** The next focus doesn't load, because the sheet or page that has it does so itself. */
  offOnFocusRefresh = false;
  hasShownZipCodeModal = false;
  /** Ticks since the last successful load. */
  private tickNumber = 0;
  private lastGetCartTime = 0;

  constructor(
    readonly name: CartPageName,
    private readonly order: OrderInDoubt,
  ) {}

  get isOnTop(): boolean {
    return Navigation.currentRoute?.name === this.name;
  }

  get isReloadDue(): boolean {
    return this.isOnTop && this.tickNumber >= TICKS_PER_RELOAD;
  }

  countTick(): void {
    this.tickNumber += 1;
  }

  /** Before each load: waits until the one before has started long enough ago. */
  *waitForTurn(): Operation {
    const elapsed = Date.now() - this.lastGetCartTime;
    if (elapsed >= 0 && elapsed < LOAD_SPACING) yield delay(LOAD_SPACING - elapsed);
    this.lastGetCartTime = Date.now();
    this.postponeReload();
  }

  /** Returns undefined once the visit is over, and when an order in doubt turns out to have taken the cart. */
  *load<Cart>(visit: Visit, request: () => Promise<Cart>): Operation<Cart | undefined> {
    return yield* requestDuring(visit, () => this.order.unlessOrdered(request));
  }

  postponeReload(): void {
    this.tickNumber = Math.max(0, this.tickNumber - 1);
  }

  noteLoaded(): void {
    this.tickNumber = 0;
    this.firstEnter = false;
  }

  /**
   * Offers another try when the first load of a visit fails. After that the held cart stays, and only an error with a
   * code is explained, or any while nobody knows whether the cart was ordered. A covered page offers nothing, since each
   * focus loads the cart.
   */
  handleLoadError(error: unknown, failed: FailedLoad): void {
    if (this.firstEnter && this.isOnTop) offerReload(error, { ...failed, page: this.name });
    else if (responseErrorCode(error) || this.order.isInDoubt) throw error;
    else if (error instanceof NetworkConnectionException) logNetworkError(error);
    else logger.exception(errorToException(error), {}, failed.source);
  }
}

/** The state module of a cart page. It loads the cart at each focus, and again as long as the page is open. */
export abstract class CartPageModule<
  Name extends 'shopCart' | 'ykShopCart',
  State extends object,
> extends Module<Name, State> {
  protected abstract page: CartPage;

  abstract getCartData(): Operation;

  override *onFocus(): Operation {
    if (this.page.offOnFocusRefresh) this.page.offOnFocusRefresh = false;
    else yield* this.getCartData();
    // For the bars on other pages, which the customer may have returned to by now.
    dispatchSilently(actionsOf('cart').getCartSummary());
  }

  override *onBlur(): Operation {
    if (Navigation.currentRoute?.name !== 'Modal') Navigation.quibMessageHide();
  }

  @Interval(10)
  override *onTick(): Operation {
    if (this.page.isReloadDue) yield* this.getCartData();
    this.page.countTick();
  }

  override *onAppActive(): Operation {
    const module: 'shopCart' | 'ykShopCart' = this.name;
    const reload = actionsOf(module).getCartData();
    // A covered page loads when the customer returns to it.
    if (this.page.isOnTop) reloadInView({ page: this.page.name, visit: this.visits.current, reload });
  }
}
