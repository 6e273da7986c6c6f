/*
 * Turns a pickup list response into tagged sections, and prepares the headings, addresses and
 * location records that go with them. A card gets its tag from the section it arrived in, and the
 * heading is later chosen by the tag on a section's first card, so the two functions must agree on
 * the tags. Nothing here keeps state, and inputs are copied rather than changed.
 */
import type { HdrItemRecord } from '@/service/api/records/address';
import type { Maybe } from '@/shared/format/Maybe';
import {
  type RestaurantCardRecord,
  type RestaurantCardTags,
  type RestaurantListRecord,
  RestaurantTitle,
} from '../delivery/type';
import type { PickUpSections } from './PickUpState';

type Cards = readonly RestaurantCardRecord[];

/**
 * The tag is written last, so it wins over a field of the same name that the card already carries.
 */
const tagged = (cards: Cards, tag: keyof RestaurantCardTags): Cards =>
  cards.map((card) => ({ ...card, is_preparing_to_open: false, [tag]: true }));

export const PickUpUtil = {
  formatPickUpListData: (response: RestaurantListRecord): PickUpSections => ({
    availableRestaurants: tagged(response.available_restaurants, 'isHDRAvailable'),
    pausedForOrdersRestaurants: tagged(response.paused_for_orders_restaurants, 'isHDRPaused'),
    openSoonRestaurants: tagged(response.opening_soon_and_closed_restaurants, 'isHDROpenSoon'),
    closedRestaurants: tagged(response.closed_restaurants, 'isHDRClosed'),
    comingSoonRestaurants: tagged(response.coming_soon_restaurants, 'isComingSoon'),
  }),

  /** The heading over a part of the list: 3 OPEN NOW. Some parts have none. */
  formatPickUpRestaurantTitle(cards: readonly RestaurantCardTags[]): string | null {
    // A section's cards share one tag, so the first one speaks for all.
    const [first] = cards;
    if (first?.isHDRAvailable) return `${cards.length} ${RestaurantTitle.NEARBY}`;
    if (first?.isHDRClosed) return `${cards.length} ${RestaurantTitle.CLOSED}`;
    if (first?.isHDROpenSoon) return `${cards.length} ${RestaurantTitle.OPENING_SOON}`;
    // Paused cards get an empty heading; coming-soon cards and an empty list get null.
    return first?.isHDRPaused ? '' : null;
  },

  formatHDRAddress: (location: Maybe<Pick<HdrItemRecord, 'formatted_address'>>): string =>
    location?.formatted_address ?? '',

  formatActiveHDR: (location: HdrItemRecord): HdrItemRecord => ({
    ...location,
    open_date: null,
    already_enrolled: false,
  }),

  formatComingSoonHDR: (location: HdrItemRecord): HdrItemRecord => ({
    ...location,
    detail_image_url: null,
    contact_number: '',
    formatted_operation_hour: null,
    formatted_straight_distance_in_mile: null,
    straight_distance_in_mile: null,
    is_recent_pickup_order_hdr: false,
    type: 'COMING_SOON',
  }),
};
