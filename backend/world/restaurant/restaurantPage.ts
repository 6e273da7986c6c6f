/*
 * Builds the record behind a restaurant's detail page and the small HTML page about it.
 * `restaurantPageOf` asks for a delivery listing measured from the session's address and takes
 * status, distance, opening time and delivery estimate from it, then asks for a second listing for
 * the pickup estimate alone. Local restaurants take another branch in many fields: they have their
 * own address and several menus, but no chef, video or rating. Opening hours pass through
 * `weekOf`, which both the day by day list and the about page use. Nothing is stored here, so each
 * call computes its result afresh from its arguments.
 */
import type {
  OperatingDays,
  RDPCarouselItemRecord,
  RestaurantAboutInfoRecord,
  RestaurantDetailRecord,
} from '@/module/restaurantDetail/type';
import type { Coordinate } from '@/shared/Coordinate';
import { portraitUrl, videoOf } from '../../images/imageUrl';
import type { Backend } from '../../index';
import { findPlace } from '../address/places';
import { hourText, miles } from '../formatting';
import { categoriesOf, localMenusOf } from '../menu/categories';
import { brandCategoryOf, deliveryZoneOf, dishImage, logoOf, nameViewOf } from './cards';
import { fulfilmentOptionsOf, isInReach, listingOf, locationOf } from './listings';
import { menuHours, openingHours, type Schedule, secondsUntilClosing } from './openingHours';
import type { Ordering } from './ordering';
import { isLocal, type Restaurant } from './restaurant';
import { kitchenRecordOf, serviceTimeAt, spotInfoOf } from './restaurantList';

/**
 * Sunday is 0, the numbering that `restDay` and `daysOf` use as well.
 */
const weekdays = ['Sunday', 'Monday', 'Tuesday', 'Wednesday', 'Thursday', 'Friday', 'Saturday'] as const;

/**
 * Adding 7 before the remainder lets callers step one day past either end of the week: -1 gives
 * Saturday and 7 gives Sunday. Whole numbers from -7 up always hit an entry, so the fallback is
 * there for the type.
 */
const weekday = (day: number): string => weekdays[(day + 7) % 7] ?? weekdays[0];

/** One entry: the whole week, or from the day after the rest day to the day before it. */
export function weekOf({ hours, restDay }: Schedule): OperatingDays[] {
  const [opens, closes] = openingHours[hours];
  // A restaurant that never closes shows the last minute of the day instead of the closing hour
  // from the table.
  const end = hours === 'aroundTheClock' ? '11:59 PM' : hourText(closes);
  // With rest day 3 the range runs from Thursday to Tuesday. Rest day 0 gives Monday to Saturday,
  // through `weekday(-1)`. Without a rest day it is Monday to Sunday, so the check has to be
  // against undefined: 0 is a real rest day.
  return [
    {
      day_of_week_from: weekday((restDay ?? 0) + 1),
      day_of_week_to: weekday(restDay === undefined ? 0 : restDay - 1),
      service_hours: [{ formatted_start_time: hourText(opens), formatted_end_time: end }],
    },
  ];
}

/** One entry for each day, from Monday on. */
export const daysOf = (schedule: Schedule): OperatingDays[] =>
  [1, 2, 3, 4, 5, 6, 0].map((day) => ({
    day_of_week_from: weekday(day).toUpperCase(),
    service_hours:
      day === schedule.restDay ? [] : weekOf(schedule).flatMap(({ service_hours }) => service_hours ?? []),
  }));

/** Only a Local restaurant has one. */
export function ownAddressOf(restaurant: Restaurant): string | undefined {
  // For a Local restaurant `address` holds a place id, which is looked up here. Other restaurants,
  // and ids without a place, give undefined, and the page then falls back to the kitchen's street
  // and zone.
  const place = isLocal(restaurant) ? findPlace({ place_id: restaurant.address }) : undefined;
  return place && `${place.address_name}, ${place.city}, ${place.state}`;
}

/**
 * The `address` here is the base for image URLs, not a street address. The chef's name also
 * selects the portrait.
 */
function chefOf(restaurant: Restaurant, address: string): RestaurantDetailRecord['chef'] {
  if (isLocal(restaurant) || !restaurant.chef) {
    return null;
  }
  const [name, description] = restaurant.chef;
  return { head_line: `By Chef ${name}`, description, head_shot_image_url: portraitUrl(address, name) };
}

/**
 * The images follow the order of `dishes`, and each URL doubles as its image key.
 */
function carouselOf(restaurant: Restaurant, address: string): RDPCarouselItemRecord[] {
  const images = restaurant.dishes
    .map((dish) => dishImage(address, dish))
    .map((url): RDPCarouselItemRecord => ({
      image: { image_url: url, image_key: url },
      video: null,
      video_has_audio: false,
    }));
  // The video goes in at index 1, so the first dish's photo still opens the carousel. `toSpliced`
  // returns a new array, and each item has either an image or a video, with the other set to null.
  const hasVideo = !isLocal(restaurant) && restaurant.hasVideo;
  return hasVideo
    ? images.toSpliced(1, 0, { image: null, video: videoOf(address), video_has_audio: true })
    : images;
}

/** A partner that delivers this far may still be too far from the kitchen for a pickup. */
function offeredOptionsOf(restaurant: Restaurant, ordering: Ordering) {
  // The same ordering seen as a pickup, with distance measured from the kitchen instead of the
  // customer.
  const pickup: Ordering = { ...ordering, diningOption: 'PICKUP', place: ordering.kitchen.location };
  // Pickup is dropped only when delivery reaches the customer and pickup doesn't. If both are out
  // of reach, or the customer is already looking at pickup, the options stay as they are.
  const isTooFar =
    isLocal(restaurant) &&
    ordering.diningOption === 'DELIVERY' &&
    isInReach(restaurant, ordering) &&
    !isInReach(restaurant, pickup);
  return fulfilmentOptionsOf(restaurant).filter((option) => !isTooFar || option !== 'PICKUP');
}

/** A restaurant's own page, with its whole menu and the times of both dining options. `home` is the session's address. */
export function restaurantPageOf(
  backend: Backend,
  restaurant: Restaurant,
  ordering: Ordering,
  home: Coordinate = ordering.place,
): RestaurantDetailRecord {
  const { address, now } = ordering;
  // Delivery and `home` are forced here, so the status and distance don't change when the customer
  // switches to pickup. The menus and the offered options still use the ordering as it was passed
  // in.
  const listing = listingOf(restaurant, { ...ordering, diningOption: 'DELIVERY', place: home });
  const periods = menuHours(restaurant, now);
  // A listing without a status counts as closed, which also turns off scheduled orders below.
  const status = listing.status ?? 'CLOSED';
  // An estimate for members replaces the ordinary delivery estimate and turns on the fast pass.
  // The review count is derived from the length of the name, so it is the same on each request:
  // ten characters give 40 + 370 = 410. A distance of 0 is sent as null rather than as text.
  return {
    id: restaurant.id,
    status,
    convert_paused_to_available: false,
    restaurant_name_view: nameViewOf(restaurant),
    ...brandCategoryOf(restaurant),
    cuisine_name: restaurant.cuisine,
    hdr_info: kitchenRecordOf(ordering),
    restaurant_fulfillment_options: offeredOptionsOf(restaurant, ordering),
    delivery_eta_time_range: listing.estimateForMembers ?? listing.estimate,
    pickup_eta_time_range: listingOf(restaurant, { ...ordering, diningOption: 'PICKUP' }).estimate,
    membership_fast_pass: listing.estimateForMembers !== null,
    operating_hours: periods,
    opening_time: listing.opensAt,
    expected_resume_time: null,
    close_in_seconds: secondsUntilClosing(restaurant, now),
    is_preparing_to_open: false,
    support_schedule_order: !isLocal(restaurant) && status !== 'CLOSED',
    schedule_order_window_length_in_minutes: 30,
    service_time_type: serviceTimeAt(now),
    restaurant_level_tolvik_spot_info: spotInfoOf(ordering),
    long_description: restaurant.about,
    menus: isLocal(restaurant)
      ? localMenusOf(backend, restaurant, ordering)
      : [
          {
            id: `${restaurant.id}.menu`,
            name: null,
            operating_hours: periods,
            next_available_operating_hour: periods[0] ?? null,
            categories: categoriesOf(backend, restaurant, ordering),
          },
        ],
    chef: chefOf(restaurant, address),
    restaurant_rating: isLocal(restaurant)
      ? null
      : {
          taste_rating: restaurant.rating,
          review_count: 40 + restaurant.name.length * 37,
          collected_days: 90,
        },
    formatted_straight_distance_in_mile: listing.miles > 0 ? miles(listing.miles) : null,
    address_info: {
      formatted_address:
        ownAddressOf(restaurant) ??
        `${ordering.kitchen.street}, ${deliveryZoneOf(ordering).delivery_zone_name}`,
      location: locationOf(restaurant, ordering),
    },
    delivery_zone: deliveryZoneOf(ordering),
    display_sodium: !isLocal(restaurant),
    user_allergens: ordering.allergens,
    rdp_carousel_items: carouselOf(restaurant, address),
    rdp_carousel_end_card_image: { image_url: dishImage(address, restaurant.dishes[0]) },
    featured_logo_image_url: isLocal(restaurant)
      ? dishImage(address, restaurant.dishes[0])
      : logoOf(address, restaurant),
    small_logo_image_url: logoOf(address, restaurant),
  };
}

/**
 * The `h2` rule must come after the shared one, because the `font` shorthand there would otherwise
 * set its size back to 28px. A dish image is 50px narrower than the page to make room for its
 * margin of 25px on both sides.
 */
const aboutStyle = `
  h1, h2 { margin: 0 25px 8px; font: 28px/34px CheltenhamEFBook, serif; color: #044123; }
  h2 { font-size: 21px; line-height: 26px; }
  h1 + p, h2 + p { margin: 0 25px 32px; font: 16px/24px BasisGrotesqueProRegular, sans-serif; color: #4d4d4d; }
  .hero { height: 458px; margin-bottom: 28px; background-position: center; background-size: cover; }
  .dish { display: block; width: calc(100% - 50px); margin: 0 25px 16px; aspect-ratio: 3 / 2; object-fit: cover; }`;

/** The hero is shaded at the top, where the app lays a white close button over it. */
const aboutPageOf = ({ name, about, dishes: [best, ...others] }: Restaurant, address: string): string => `
<style>${aboutStyle}</style>
<div class="hero" style="background-image: linear-gradient(#0009, #0000 35%), url(${dishImage(address, best)})"></div>
<h1>${name}</h1>
<p>${about}.</p>
${others
  .map(
    (dish) =>
      `<img class="dish" src="${dishImage(address, dish)}" alt=""><h2>${dish.name}</h2><p>${dish.about}</p>`,
  )
  .join('\n')}`;

/**
 * The restaurant itself serves as the schedule for `weekOf`, so the hours come as one range of
 * days and not as seven entries.
 */
export const aboutInfoOf = (restaurant: Restaurant, address: string): RestaurantAboutInfoRecord => ({
  about_page: aboutPageOf(restaurant, address),
  operating_hours: weekOf(restaurant),
});
