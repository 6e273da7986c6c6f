import type {
  MenuItemSummary,
  OperatingDays,
  RestaurantAboutInfoRecord,
  RestaurantDetailRecord,
  TolvikCategoryViewV2,
} from '@/module/restaurantDetail/type';
import { TolvikCategoryViewV2$CategoryType } from '@/shared/vocabulary/restaurant';
import { orderWindowOf } from '../address/organisations';
import { dollars, hourText, miles } from '../formatting';
import { brandCategoryOf, deliveryZoneOf, dishIdOf, dishImage, logoOf, nameViewOf } from './cards';
import { fulfilmentOptionsOf, listingOf } from './listings';
import { comingPeriods, openingHours, type Schedule } from './openingHours';
import type { Ordering } from './ordering';
import { type Dish, isLocal, type Restaurant } from './restaurant';
import { kitchenRecordOf, serviceTimeAt } from './restaurantList';

const POPULAR = 2;

const weekdays = ['Sunday', 'Monday', 'Tuesday', 'Wednesday', 'Thursday', 'Friday', 'Saturday'] as const;

const weekday = (day: number): string => weekdays[(day + 7) % 7] ?? weekdays[0];

/** One entry: the whole week, or from the day after the rest day to the day before it. */
export function weekOf({ hours, restDay }: Schedule): OperatingDays[] {
  const [opens, closes] = openingHours[hours];
  return [
    {
      day_of_week_from: weekday((restDay ?? 0) + 1),
      day_of_week_to: weekday(restDay === undefined ? 0 : restDay - 1),
      service_hours: [{ formatted_start_time: hourText(opens), formatted_end_time: hourText(closes) }],
    },
  ];
}

const summaryOf = (restaurant: Restaurant, dish: Dish, address: string): MenuItemSummary => ({
  id: dishIdOf(restaurant, dish),
  item_name: dish.name,
  short_description: dish.about,
  formatted_price: dollars(dish.price),
  small_image_url: dishImage(address, dish),
  large_images: [{ image_url: dishImage(address, dish) }],
  diets: [],
  spicy: false,
  spice_level: null,
  rating: null,
  featured_collection_badge_info: null,
  spotlight_tag: null,
  max_available_qty: null,
  oos_ingredient_items: [],
  has_required_options: false,
  brand_item_id: `brand-${dishIdOf(restaurant, dish)}`,
  nutrition_fact_value: null,
  go_tos_menu_item_info: null,
});

function categoryOf(
  restaurant: Restaurant,
  dishes: readonly Dish[],
  { address }: Ordering,
  fields: Pick<TolvikCategoryViewV2, 'name' | 'type'>,
): TolvikCategoryViewV2 {
  return {
    id: `${restaurant.id}.${fields.type.toLowerCase()}`,
    description: null,
    icon: null,
    sub_header: null,
    background_color: null,
    spotlight_flag: false,
    category_flag: null,
    category_run_id: null,
    enable_quick_add: true,
    display_condensed_view: false,
    items: dishes.map((dish) => ({
      menu_item: summaryOf(restaurant, dish, address),
      is_large_card: fields.type === TolvikCategoryViewV2$CategoryType.POPULAR,
    })),
    ...fields,
  };
}

const categoriesOf = (restaurant: Restaurant, ordering: Ordering): TolvikCategoryViewV2[] => [
  categoryOf(restaurant, restaurant.dishes.slice(0, POPULAR), ordering, {
    name: 'Popular',
    type: TolvikCategoryViewV2$CategoryType.POPULAR,
  }),
  categoryOf(restaurant, restaurant.dishes, ordering, {
    name: 'All dishes',
    type: TolvikCategoryViewV2$CategoryType.TOLVIK_CATEGORY,
  }),
];

function spotInfoOf({
  organisation,
  now,
}: Ordering): RestaurantDetailRecord['restaurant_level_tolvik_spot_info'] {
  if (!organisation) {
    return null;
  }
  const info = orderWindowOf(organisation, now);
  return {
    tolvik_spot_info: info,
    show_opening_soon: info.closed_for_orders,
    next_open_time: info.closed_for_orders ? info.corporate_order_time_slot.start_time : null,
  };
}

function secondsUntilClosing(restaurant: Restaurant, now: Date): number | null {
  const [period] = comingPeriods(restaurant, now);
  const isOpen = period && period.start_time <= now;
  return isOpen ? Math.round((period.end_time.getTime() - now.getTime()) / 1000) : null;
}

/** A restaurant's own page, with its whole menu. */
export function restaurantPageOf(restaurant: Restaurant, ordering: Ordering): RestaurantDetailRecord {
  const { address, now } = ordering;
  const listing = listingOf(restaurant, ordering);
  const periods = comingPeriods(restaurant, now);
  return {
    id: restaurant.id,
    status: listing.status ?? 'CLOSED',
    convert_paused_to_available: false,
    restaurant_name_view: nameViewOf(restaurant),
    ...brandCategoryOf(restaurant),
    cuisine_name: restaurant.cuisine,
    hdr_info: kitchenRecordOf(ordering),
    restaurant_fulfillment_options: fulfilmentOptionsOf(restaurant),
    delivery_eta_time_range: listing.estimateForMembers ?? listing.estimate,
    pickup_eta_time_range: listing.estimate,
    membership_fast_pass: listing.estimateForMembers !== null,
    operating_hours: periods,
    opening_time: listing.opensAt,
    expected_resume_time: null,
    close_in_seconds: secondsUntilClosing(restaurant, now),
    is_preparing_to_open: false,
    support_schedule_order: !isLocal(restaurant),
    schedule_order_window_length_in_minutes: 30,
    service_time_type: serviceTimeAt(now),
    restaurant_level_tolvik_spot_info: spotInfoOf(ordering),
    long_description: restaurant.about,
    menus: [
      {
        id: `${restaurant.id}.menu`,
        name: null,
        operating_hours: periods,
        next_available_operating_hour: periods[0] ?? null,
        categories: categoriesOf(restaurant, ordering),
      },
    ],
    chef: null,
    restaurant_rating: isLocal(restaurant)
      ? null
      : {
          taste_rating: restaurant.rating,
          review_count: 40 + restaurant.name.length * 37,
          collected_days: 90,
        },
    formatted_straight_distance_in_mile: miles(listing.miles),
    address_info: {
      formatted_address: `${ordering.kitchen.street}, ${deliveryZoneOf(ordering).delivery_zone_name}`,
      location: ordering.kitchen.location,
    },
    delivery_zone: deliveryZoneOf(ordering),
    display_sodium: false,
    user_allergens: [],
    rdp_carousel_items: restaurant.dishes.map((dish) => ({
      image: { image_url: dishImage(address, dish), image_key: dishImage(address, dish) },
      video: null,
      video_has_audio: false,
    })),
    rdp_carousel_end_card_image: null,
    featured_logo_image_url: logoOf(address, restaurant),
    small_logo_image_url: logoOf(address, restaurant),
  };
}

const aboutPageOf = ({ name, about, dishes }: Restaurant, address: string): string => `
<h1>${name}</h1>
<p>${about}.</p>
${dishes
  .map((dish) => `<img src="${dishImage(address, dish)}" alt=""><h2>${dish.name}</h2><p>${dish.about}</p>`)
  .join('\n')}`;

export const aboutInfoOf = (restaurant: Restaurant, address: string): RestaurantAboutInfoRecord => ({
  about_page: aboutPageOf(restaurant, address),
  operating_hours: weekOf(restaurant),
});
