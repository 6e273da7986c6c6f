import { type Operation, requestDuring, type Visit, type Visits } from '@/framework';
import { Navigation } from '@/service/Navigation';
import type { OrderInDoubt } from '@/service/orderInDoubt';

const ORDER_CHANGED = 'Your order has been updated. Please review before placing your order.';

/** At any depth of a summary. All else, such as the time until a restaurant closes, may differ. */
const orderedFields = Object.values({
  dishes: ['cart_restaurants', 'cart_items', 'menu_item', 'bundle_item', 'id', 'quantity'],
  options: ['option_value_description', 'choice_values', 'description'],
  place: ['dining_option', 'hdr_info', 'address', 'address_name', 'unit_number_or_company'],
  time: ['apply_fast_pass', 'schedule_option', 'selected_time_slot', 'start_time', 'end_time'],
  mealKits: ['cart_program', 'delivery_date', 'delivery_time_slot'],
  payment: ['payment_method', 'credit_card', 'price_summary', 'total'],
}).flat();

/** Whether two summaries say the same of what is ordered, and of what it costs. */
export const isSameOrder = (one: object, other: object): boolean =>
  JSON.stringify(one, orderedFields) === JSON.stringify(other, orderedFields);

/** How a checkout, the restaurants' or the meal kits', loads its summary. */
export class SummaryLoads {
  /** The summary may lack a change that the customer has made since. */
  isOutdated = false;
  /** The visit in which a promo code was applied that no shown summary has reported yet. */
  private newPromo: Visit | null = null;

  constructor(
    private readonly visits: Visits,
    private readonly order: OrderInDoubt,
  ) {}

  /**
   * A newer load ends the one before, which then returns undefined: it may have been sent before a change of the customer's.
   * With `isPromoNew` the next summary that is shown reports the promo code, whichever load has brought it.
   */
  *load<Summary>(request: () => Promise<Summary>, isPromoNew = false): Operation<Summary | undefined> {
    this.isOutdated = true;
    if (isPromoNew) this.newPromo = this.visits.current;
    const visit = this.visits.newest('summary');
    const summary = yield* requestDuring(visit, () => this.order.unlessOrdered(request));
    if (summary) this.isOutdated = false;
    return summary;
  }

  /** Whether the summary that is shown now is to report a new promo code. True only once for each code. */
  takeNewPromo(): boolean {
    const isNew = !!this.newPromo && !this.newPromo.isOver;
    this.newPromo = null;
    return isNew;
  }

  /**
   * Before an order is placed: nothing is ordered that the customer hasn't seen. Loads an outdated summary again, and returns
   * whether it still says what `getShown` said.
   */
  *isAsShown(getShown: () => object, reload: () => Operation): Operation<boolean> {
    if (!this.isOutdated) return true;
    const shown = getShown();
    yield* reload();
    if (this.isOutdated) return false;
    const isSame = isSameOrder(shown, getShown());
    if (!isSame) Navigation.message(ORDER_CHANGED);
    return isSame;
  }
}
