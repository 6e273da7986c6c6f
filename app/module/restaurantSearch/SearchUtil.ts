/*
 * Helper functions for the search that keep no state: they word a restaurant's status, order
 * restaurants by the list's toggle, and judge what a query is fit for. The status text relies on
 * the estimate only for open restaurants.
 */
import type { ToggleType } from '@/module/restaurantList/type';
import { FormatUtil } from '@/shared/FormatUtil';
import { GlobalUtil } from '@/shared/GlobalUtil';
import { TolvikRestaurantStatusView } from '@/shared/vocabulary';
import type { SearchRestaurantRecord } from './type';

const { OPEN, PAUSED_FOR_ORDER, CLOSED, OPENING_SOON } = TolvikRestaurantStatusView;

/**
 * One day in milliseconds: 24 × 60 × 60 × 1000.
 */
const DAY = 86_400_000;
const TYPE_AHEAD_LIMITS = { characters: 35, words: 5, wordLength: 15 };
const GIFT_CARD_QUERIES = ['GIFT', 'GIFT CARD', 'GIFT CARDS', 'GIFT CERTIFICATE', 'GIFT CERTIFICATES'];

/**
 * A scheduled time slot wins over an estimate, and with neither the text is empty. The exact form,
 * such as "25 min", needs both the flag and a Tolvik HDR restaurant; others get the range, such as
 * "20-30 min".
 */
function estimateText(restaurant: SearchRestaurantRecord, exactETA: boolean): string {
  const { corporate_order_time_slot: slot, eta_time_range: eta } = restaurant;
  if (slot) return FormatUtil.formatScheduledTimeSlots(slot.start_time, slot.end_time);
  if (!eta) return '';
  return exactETA && GlobalUtil.checkIsTolvikHDR(restaurant.brand_category)
    ? `${eta.eta_in_minutes} min`
    : `${eta.min_time_in_minutes}-${eta.max_time_in_minutes} min`;
}

function renderTolvikStatusText(restaurant: SearchRestaurantRecord, exactETA: boolean): string {
  // Comes before the status, so a restaurant that is preparing to open says so whatever its status
  // is.
  if (restaurant.is_preparing_to_open) return 'Preparing to open';
  const { opening_time: date } = restaurant;
  // Stays undefined without an opening time, which lets the cases below fall back to their plain
  // words.
  const opens = date && `Open ${FormatUtil.formatOpensTimeV2({ date })}`;
  switch (restaurant.status) {
    case OPEN:
      return estimateText(restaurant, exactETA);
    case PAUSED_FOR_ORDER:
      return 'Paused for orders';
    case CLOSED:
      return opens ?? 'Closed';
    case OPENING_SOON:
      return opens ?? 'Opening soon';
    default:
      return '';
  }
}

/** Whether a text is short enough for suggestions while typing. */
function allowsTypeAhead(text: string): boolean {
  // A blank text matches nothing and gives no words, so it is refused. Spaces between words count
  // once: "extra   cheese" has 5 + 1 + 6 = 12 characters.
  const words = text.match(/\S+/g) ?? [];
  return (
    words.length > 0 &&
    words.length <= TYPE_AHEAD_LIMITS.words &&
    words.join(' ').length <= TYPE_AHEAD_LIMITS.characters &&
    words.every(({ length }) => length <= TYPE_AHEAD_LIMITS.wordLength)
  );
}

/** Puts the kind of restaurant that the list's toggle shows first, and keeps the order within each kind. */
function orderByToggle<Restaurant extends Pick<SearchRestaurantRecord, 'brand_category'>>(
  restaurants: readonly Restaurant[],
  toggleType: ToggleType | undefined,
): Restaurant[] {
  // With H for other brands and L for local ones, H1 L1 H2 L2 becomes L1 L2 H1 H2 for LOCAL and H1
  // H2 L1 L2 for SIGNATURE. Any other toggle gives a copy in the given order.
  const local = restaurants.filter(({ brand_category }) => GlobalUtil.checkIsMP(brand_category));
  const others = restaurants.filter((restaurant) => !local.includes(restaurant));
  if (toggleType === 'LOCAL') return [...local, ...others];
  return toggleType === 'SIGNATURE' ? [...others, ...local] : [...restaurants];
}

export const SearchUtil = {
  allowsTypeAhead,
  orderByToggle,
  renderTolvikStatusText,

  // The whole query has to match, in any case: "gift-card" becomes "GIFT CARD" and counts, "gift
  // card shop" doesn't.
  searchAboutGC: (query: string): boolean =>
    GIFT_CARD_QUERIES.includes(query.toUpperCase().replace(/[^\w'.]+/g, ' ')),

  // The order of the dates doesn't matter, and the result isn't rounded: 36 hours give 1.5.
  getNumDaysBetweenDates: (first: Date, second: Date): number =>
    Math.abs(first.getTime() - second.getTime()) / DAY,
};
