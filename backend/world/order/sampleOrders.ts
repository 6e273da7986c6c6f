/*
 * Makes complete orders out of short sketches, and uses them to give the sample accounts a
 * history. A sketch names restaurants; their first dishes become priced lines, and address, dining
 * option, amounts and kitchen are derived from these and the account. The samples add an age, a
 * score or a reason for stopping, and are sorted by age, because the order list numbers them by
 * position. Ages count back from the backend's clock, so the history stays recent whenever the app
 * is tried.
 */
import type { AddressRecord } from '@/service/api/records/address';
import type { Backend } from '../../index';
import { accountsOf } from '../account/accounts';
import { addressOfOrganisation, findOrganisation } from '../address/organisations';
import { addressesOwnedBy } from '../address/savedAddresses';
import { amountsOf } from '../cart/amounts';
import type { CartLine } from '../cart/lines';
import type { Dish } from '../menu/dish';
import { describeChoices, priceChoices, selectionOf, usualChoicesOf } from '../menu/dishLine';
import { menuDishOf } from '../menu/menu';
import { findKitchen, firstKitchen, type KitchenId } from '../restaurant/kitchens';
import type { Restaurant } from '../restaurant/restaurant';
import { restaurantsOf } from '../restaurant/restaurants';
import type { NewOrder, Order, OrderPayment } from './order';

/** An order in a few words: two popular dishes of each restaurant, delivered home unless it says otherwise. */
export interface OrderSketch {
  /**
   * The sequence of the ids has no effect: the lines follow the sequence of the backend's
   * restaurants.
   */
  restaurantIds: readonly string[];
  isPickup?: boolean;
  /**
   * Takes precedence over isPickup when the organisation is found, because its address then makes
   * the order a delivery.
   */
  organisationId?: string;
  kitchenId?: KitchenId;
  /** In cents. */
  tip?: number;
  payment?: OrderPayment;
  isRemake?: boolean;
  isMarketplace?: boolean;
}

interface Sample extends OrderSketch {
  /**
   * Only approximate, since the order is moved back to the last mealtime before that moment.
   */
  hoursAgo: number;
  score?: number;
  stoppedAs?: Order['stoppedAs'];
}

const HOUR = 60 * 60 * 1000;

/** In hours of the day. */
const mealTimes = [12.5, 18.75];

/** People order at mealtimes, whatever the time at which somebody tries the app. */
function lastMealBefore(time: Date): Date {
  // Midnight in the local time zone of the process, as a number of milliseconds.
  const midnight = new Date(time).setHours(0, 0, 0, 0);
  // Yesterday's meals are included so that there is a candidate before today's lunch. At 10:00 the
  // result is 18:45 of the day before, at 13:00 it is 12:30 of the same day.
  const meals = [midnight - 24 * HOUR, midnight].flatMap((day) => mealTimes.map((hour) => day + hour * HOUR));
  return new Date(Math.max(...meals.filter((meal) => meal <= time.getTime())));
}

const visa: OrderPayment = { method: 'CREDIT_CARD', cardId: 'card-maya', info: 'Visa - 4242' };
const applePay: OrderPayment = { method: 'APPLE_PAY', cardId: null, info: 'Apple Pay' };
const deletedCard: OrderPayment = {
  method: 'CREDIT_CARD',
  cardId: 'card-deleted',
  info: 'Mastercard - 4444',
};

/**
 * The position sets the age: 167 hours times the position plus 4, so 668 hours for the first and
 * 1503 for the last. That makes them older than the samples written out below. Each id also serves
 * as the sample's key, as in order-maya-golden-ladle.
 */
const olderOrders = [
  'golden-ladle',
  'saffron-door',
  'nonna-brisa',
  'green-almanac',
  'paper-crane',
  'slow-loaf',
];

/** By first name; an order's id is "order-", that name, "-" and its key here. */
const samples: Readonly<Record<string, Readonly<Record<string, Sample>>>> = {
  maya: {
    recent: { hoursAgo: 20, restaurantIds: ['lemon-and-laurel'] },
    wallet: {
      hoursAgo: 47,
      restaurantIds: ['paper-crane', 'sweet-recess'],
      tip: 500,
      payment: applePay,
      score: 5,
    },
    pickup: { hoursAgo: 24 * 5 + 2, restaurantIds: ['brickyard-burgers'], isPickup: true },
    local: {
      hoursAgo: 24 * 8 + 5,
      restaurantIds: ['kumo-ramen-house'],
      tip: 400,
      score: 4,
      isMarketplace: true,
    },
    canceled: { hoursAgo: 24 * 11 + 1, restaurantIds: ['fire-escape-pizza'], stoppedAs: 'CANCELED' },
    remake: { hoursAgo: 24 * 15, restaurantIds: ['casa-alondra'], isRemake: true },
    spot: { hoursAgo: 24 * 19 + 6, restaurantIds: ['green-almanac'], organisationId: 'spot-halden' },
    ...Object.fromEntries(
      olderOrders.map((id, week) => [
        id,
        { hoursAgo: 167 * (week + 4), restaurantIds: [id], tip: 450, score: 5 },
      ]),
    ),
  },
  jonas: {
    recent: {
      hoursAgo: 30,
      restaurantIds: ['honeycomb-chicken'],
      kitchenId: 'mill-pond',
      payment: deletedCard,
    },
  },
};

/**
 * Prices the dish with its usual choices, so the unit price and the described options belong to
 * the same selection. The id of the priced dish serves both as itemId and, with a prefix, as the
 * line's id.
 */
function lineOf(restaurant: Restaurant, dish: Dish, quantity: number): CartLine {
  const { id, choices, unitCents } = priceChoices(menuDishOf(restaurant, dish), usualChoicesOf(dish));
  return {
    id: `line-${id}`,
    restaurant,
    itemId: id,
    name: dish.name,
    recipe: dish.recipe,
    quantity,
    upsellQuantity: 0,
    unitPrice: unitCents,
    isAlcohol: false,
    options: selectionOf(choices).map((option) => ({ ...option, parent_option_value_id: null })),
    descriptions: choices.length > 0 ? [describeChoices(choices)] : [],
  };
}

/**
 * Takes up to two dishes of each restaurant, one of the first and two of the second. An unknown id
 * is skipped as long as another one matches; if no line results, the error names the ids.
 */
function linesOf(backend: Backend, restaurantIds: readonly string[]): NewOrder['lines'] {
  // Splitting off the first line lets the compiler see that the returned list isn't empty, which
  // code that reads lines[0] depends on.
  const [first, ...others] = restaurantsOf(backend)
    .filter(({ id }) => restaurantIds.includes(id))
    .flatMap((restaurant) =>
      restaurant.dishes.slice(0, 2).map((dish, at) => lineOf(restaurant, dish, at + 1)),
    );
  if (!first) throw new Error(`There is no restaurant ${restaurantIds.join(' or ')}`);
  return [first, ...others];
}

/**
 * Tries the organisation first, then pickup, then the first saved address of the user. Null stands
 * for pickup, also when a user simply has no saved address.
 */
function addressOf(backend: Backend, userId: string, sketch: OrderSketch): AddressRecord | null {
  const organisation = findOrganisation(sketch.organisationId);
  if (organisation) return addressOfOrganisation(organisation, userId);
  return sketch.isPickup ? null : (addressesOwnedBy(userId, backend)[0] ?? null);
}

export function sketchedOrder(backend: Backend, userId: string, sketch: OrderSketch): NewOrder {
  const lines = linesOf(backend, sketch.restaurantIds);
  const address = addressOf(backend, userId, sketch);
  // Follows the address that was found, not isPickup, so that a delivery can't lack an address.
  const diningOption = address ? 'DELIVERY' : 'PICKUP';
  // A user id without an account counts as no member, so the amounts are worked out without a
  // membership.
  const isMember = accountsOf(backend).some(({ info }) => info.user_id === userId && info.is_member);
  const purchase = { lines, diningOption, isMember, isToOrganisation: !!sketch.organisationId } as const;
  return {
    lines,
    address,
    diningOption,
    amounts: amountsOf(purchase, { tip: sketch.tip }),
    kitchen: findKitchen(sketch.kitchenId, backend.clock.now()) ?? firstKitchen,
    payment: sketch.payment ?? visa,
    isRemake: sketch.isRemake,
    isMarketplace: sketch.isMarketplace,
  };
}

/** The past orders of the sample accounts, oldest first. None of them opens a rating hop-up by itself. */
export const sampleOrders = (backend: Backend) =>
  Object.entries(samples)
    .flatMap(([name, orders]) => Object.entries(orders).map(([key, sample]) => ({ name, key, ...sample })))
    .toSorted((a, b) => b.hoursAgo - a.hoursAgo)
    .map(({ name, key, hoursAgo, score, stoppedAs = null, ...sketch }) => ({
      ...sketchedOrder(backend, `user-${name}`, sketch),
      id: `order-${name}-${key}`,
      userId: `user-${name}`,
      placedAt: lastMealBefore(new Date(backend.clock.now().getTime() - hoursAgo * HOUR)),
      stoppedAs,
      rating: {
        isShown: true,
        answers: score ? [{ question_key: 'ORDER_RATING' as const, value: String(score) }] : [],
        items: new Map(),
      },
    }));
