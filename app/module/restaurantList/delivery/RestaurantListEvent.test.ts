import { dispatch } from '@/framework';
import { setStateAction } from '@/framework/actions';
import { app } from '@/framework/app';
import { mParticleStandIn } from '@/platform/vendor/mParticleStandIn';
import { RLPEvent } from '@/service/RLPEvent';
import '@/shell/modules';
import { SessionService } from '@/service/SessionService';
import { RestaurantListEvent } from './RestaurantListEvent';
import type { RestaurantCardRecord } from './type';

const card = (fields: Partial<RestaurantCardRecord>): RestaurantCardRecord => ({
  id: 'r1',
  name: 'Nonna Brisa',
  restaurant_name_view: {
    name: 'Nonna Brisa',
    nickname: null,
    brand_name: 'Nonna',
    brand_nickname: '',
    brand_id: 'b1',
  },
  brand_category: 'TOLVIK_HDR',
  formatted_brand_category: 'Tolvik HDR',
  cuisine_name: 'Italian',
  taste_rating: 9,
  short_description: '',
  carousel_images: [],
  small_logo_image_url: null,
  eta_time_range: null,
  fast_pass_eta_time_range: null,
  opening_time: null,
  cardFeature: false,
  support_schedule_order: false,
  fulfillment_options: ['DELIVERY', 'PICKUP'],
  o2e_time_range: null,
  delivery_zone: null,
  ...fields,
});

const taking = (min_time_in_minutes: number, max_time_in_minutes: number) =>
  card({
    id: `r${min_time_in_minutes}`,
    eta_time_range: { min_time_in_minutes, max_time_in_minutes, eta_in_minutes: 0 },
  });

const sentAttributes = () => mParticleStandIn.events.at(-1)?.attributes;

beforeEach(() => {
  mParticleStandIn.events.length = 0;
  SessionService.setSessionAddress({ address_short_name: '12 Harbor St', city: 'Port Alder', state: 'NJ' });
});

test('a viewed list reports its kitchen, its sections and how long its food takes', () => {
  const { restaurant } = app.store.getState().app;
  const zone = { delivery_zone_name: 'Harborside' };
  dispatch(
    setStateAction(
      'restaurant',
      { ...restaurant, availableRestaurants: [card({ delivery_zone: zone })] },
      'test',
    ),
  );
  RestaurantListEvent.logRestaurantListingViewed({
    hdrId: 'harborside',
    brandCategory: 'Tolvik Mixed',
    diningOption: 'DELIVERY',
    availableRestaurants: [taking(20, 35), taking(45, 55)],
    openingSoonRestaurants: [card({ id: 'soon' })],
    pausedRestaurants: [],
    closedForTonightRestaurants: [],
    comingSoonRestaurants: [],
    serviceTimeType: 'LUNCH',
    cuisineFilters: [],
  });
  expect(sentAttributes()).toMatchObject({
    HDR_ID: 'harborside',
    HDR_Name: '',
    Address_Full: '12 Harbor St,Port Alder,NJ,null',
    Address_Delivery_Zone: 'Harborside',
    Cart_Status: 'Inactive',
    Transaction_Restaurant_IDs: 'null',
    Multi_Restaurant_Order: 'null',
    RLP_Restaurant_Open_Count: '2',
    RLP_Restaurant_Total_IDs: 'r20,r45,soon',
    RLP_Restaurant_Paused_IDs: '',
    RLP_Restaurant_Avg_ETA_Midpoint: '38.75',
    RLP_Restaurant_Avg_ETA_Lowpoint: '32.5',
    RLP_Restaurant_ETA_Over_20_Min: '2',
    RLP_Restaurant_ETA_Over_40_Min: '1',
    Service_Time_Type: 'Lunch',
    Order_Business_Type: 'Tolvik',
    Tolvik_Spot_ID: 'null',
  });
});

test.each([
  [
    { isAvailable: true },
    { Source_Of_Tap: 'All Nearby', Restaurant_Browse_Ranking: '1', RLP_Number_Browse_Results: '7' },
  ],
  [
    { isClosed: true, taste_rating: null },
    { Source_Of_Tap: 'Closed', Restaurant_Rating_Visible: 'False' },
  ],
  [{ isComingSoon: true }, { Source_Of_Tap: 'Previewed', Restaurant_Rating_Visible: 'False' }],
])('a tapped card with %j', (fields, attributes) => {
  RestaurantListEvent.restaurantCardTapped({
    restaurant: card(fields),
    status: 'OPEN',
    sourceOfTap: 'Closed',
    source: 'Delivery RLP',
    position: 0,
    count: 7,
    diningOption: 'DELIVERY',
  });
  expect(sentAttributes()).toMatchObject({ ...attributes, Dining_Options_Available: 'Delivery, Pickup' });
});

test.each([
  ['DELIVERY', undefined, 'Tolvik Spot', 'acme'],
  [undefined, undefined, 'Tolvik Spot', 'acme'],
  ['PICKUP', undefined, 'Tolvik Local', 'null'],
  ['PICKUP', 'own', 'Tolvik Spot', 'own'],
] as const)(
  'an order for %s at an organisation’s address, with the id %s',
  (dining_option, tolvikSpotId, type, id) => {
    SessionService.setSessionAddress({ address_short_name: '1 Mill Rd', corporate_client_id: 'acme' });
    expect(
      RLPEvent.getTolvikSpotAttributes({ dining_option, tolvikSpotId, brand_category: 'TOLVIK_LOCAL' }),
    ).toEqual({
      Order_Business_Type: type,
      Tolvik_Spot_ID: id,
    });
  },
);
