/*
 * Builds the cart page, the facts that it shares with the checkout, and the check before an order.
 * Both entry points review the lines against menu and stock, but only `loadCartPage` writes the
 * outcome back to the cart. There the order matters: line records are made from the cart as the
 * customer left it, then the lines are corrected, and only then are promotion, amounts and upsells
 * worked out. Amounts stay in cents until they are put into a record.
 */
import type {
  CartDataRecord,
  CartRestaurantRecord,
  CheckoutCheckRecord,
  UpsellItemRecord,
} from '@/module/cart/shopCart/type';
import { TolvikDiningOptionView } from '@/shared/vocabulary/restaurant';
import type { BackendRequest } from '../../routing';
import { accountOf, sessionOf } from '../../session';
import { balancesOf } from '../account/balances';
import { checkoutPaymentOf } from '../account/cards';
import { orderWindowOf } from '../address/organisations';
import { isSameAddress, savedAddressesOf } from '../address/savedAddresses';
import { cities } from '../address/streets';
import { priceText, toDollars } from '../formatting';
import { dietsOf } from '../menu/dish';
import { commonFieldsOf } from '../menu/dishSummary';
import { dishesOf, type MenuDish } from '../menu/menu';
import { isOffline, stockOf } from '../menu/stock';
import { brandCategoryOf, deliveryZoneOf, dishImage, nameViewOf } from '../restaurant/cards';
import { fulfilmentOptionsOf, itemStatusOf, listingOf } from '../restaurant/listings';
import { secondsUntilClosing } from '../restaurant/openingHours';
import { orderingOf } from '../restaurant/ordering';
import { isLocal } from '../restaurant/restaurant';
import { serviceTimeAt } from '../restaurant/restaurantList';
import { amountsOf, type Extras, memberSavingsOf, priceSummaryOf } from './amounts';
import {
  type Cart,
  cartAmountsOf,
  cartOf,
  cartOrderingOf,
  checkRestaurants,
  membershipOfferOf,
  promotableOf,
  setLines,
} from './carts';
import { cartItemRecordOf, correctedLineOf, reviewLines } from './lineRecords';
import { foodIn, hasAlcohol, restaurantsIn, subtotalOf, sum, unitsIn } from './lines';
import { loadPromotion } from './promotions';

const { DELIVERY, PICKUP } = TolvikDiningOptionView;

/** In cents: an order with alcohol needs one dish of the first amount, or food for the second. */
const SINGLE_FOOD_MINIMUM = 1000;
/**
 * Compared with the sum over all food lines, quantities included, while the single dish minimum is
 * compared with a unit price.
 */
const FOOD_MINIMUM = 1500;

/**
 * Caps only the automatic choice, not the dishes that the page asks for by id.
 */
const UPSELL_COUNT = 6;

export const foodBank = {
  organization_name: 'Alder County Food Bank',
  organization_url: 'https://alderfoodbank.example',
};

/** The `cart_restaurants` of the cart page, the checkout and a reorder, with each line's stock state. */
export function cartRestaurantsOf(request: BackendRequest, cart: Cart): CartRestaurantRecord[] {
  const { backend, address } = request;
  const ordering = cartOrderingOf(request, cart);
  // The whole cart is reviewed before it is split by restaurant, because each review depends on
  // the lines before it. Reviewing a restaurant's lines alone would leave out what the other lines
  // take.
  const reviews = reviewLines(backend, cart.lines);
  // Restaurants come in the order in which they first appear in the cart, and the lines of each
  // keep their cart order.
  return restaurantsIn(cart.lines).map((restaurant) => ({
    restaurant_id: restaurant.id,
    brand_id: nameViewOf(restaurant).brand_id,
    restaurant_name_view: nameViewOf(restaurant),
    restaurant_brand_name: restaurant.name,
    large_hero_image_URL: dishImage(address, restaurant.dishes[0]),
    cuisine_name: restaurant.cuisine,
    cuisine_type: restaurant.cuisine,
    price_rating: restaurant.price,
    close_in_seconds: secondsUntilClosing(restaurant, ordering.now),
    restaurant_status: itemStatusOf(listingOf(restaurant, ordering)),
    convert_paused_to_available: false,
    cart_items: reviews
      .filter(({ line }) => line.restaurant.id === restaurant.id)
      .map((review) => cartItemRecordOf(backend, review, address)),
  }));
}

function meetsFoodMinimum({ lines }: Cart): boolean {
  const food = foodIn(lines);
  // One dish at 1000 is enough. Two at 700 make 1400 and fail; three at 500 make 1500 and pass.
  // The alcohol itself is left out of both tests.
  return food.some(({ unitPrice }) => unitPrice >= SINGLE_FOOD_MINIMUM) || subtotalOf(food) >= FOOD_MINIMUM;
}

/** The saved address to which the cart would be delivered. */
function deliveryAddressOf(request: BackendRequest, cart: Cart) {
  // This is the session's delivery address, not `request.address`, which the other functions here
  // pass on for images.
  const { address } = sessionOf(request);
  const isDelivery = cart.diningOption === DELIVERY && address !== null;
  // Undefined for a pickup, for a session without an address, and for an address that matches no
  // saved one. The callers turn that into a null `delivery_address_id`.
  return isDelivery ? savedAddressesOf(request).find((saved) => isSameAddress(saved, address)) : undefined;
}

/** What the cart page, the pre-checkout check and the checkout all say about a cart. */
export function cartDetailsOf(request: BackendRequest, cart: Cart) {
  const ordering = cartOrderingOf(request, cart);
  const { kitchen, organisation, now } = ordering;
  const { city, state } = cities[kitchen.city];
  // A cart has at least one line, so this can't fail. Where the page needs a single restaurant,
  // for the brand category and for scheduled orders, the first line's restaurant stands for the
  // whole cart.
  const [{ restaurant }] = cart.lines;
  const address = deliveryAddressOf(request, cart);
  // `fulfillment_options` keeps only what every restaurant in the cart offers: if one of two lacks
  // pickup, only delivery can remain. `allow_alcohol` is also true for a cart without alcohol, so
  // false means that alcohol is there and the food doesn't reach either minimum. The zip code is
  // asked for only when a saved address was found and has none.
  return {
    cart_id: cart.id,
    ...brandCategoryOf(restaurant),
    dining_option: cart.diningOption,
    hdr_info: {
      id: kitchen.id,
      name: kitchen.name,
      full_address: `${kitchen.street}, ${city}, ${state}`,
      ...deliveryZoneOf(ordering),
    },
    fulfillment_options: [DELIVERY, PICKUP].filter((option) =>
      restaurantsIn(cart.lines).every((one) => fulfilmentOptionsOf(one).includes(option)),
    ),
    has_donation: cart.hasDonation,
    donation_organization: foodBank,
    has_alcohol_item: hasAlcohol(cart.lines),
    allow_alcohol: !hasAlcohol(cart.lines) || meetsFoodMinimum(cart),
    alcohol_configuration: {
      single_food_item_min: toDollars(SINGLE_FOOD_MINIMUM),
      food_subtotal_min: toDollars(FOOD_MINIMUM),
    },
    eligible_membership_product: membershipOfferOf(request, cart),
    support_schedule_order: !isLocal(restaurant),
    service_time_type: serviceTimeAt(now),
    show_zip_code_input_hop_up: address !== undefined && !address.zip_code,
    delivery_address_id: address?.id ?? null,
    address_name: address?.address_name ?? null,
    tolvik_spot_ineligible: organisation?.isClosed !== undefined,
    restaurant_check: checkRestaurants(cart, ordering),
  } satisfies Partial<CartDataRecord>;
}

/** The dishes that the page shows already, or else the cheapest of the cart's first restaurant. */
function upsellDishesOf({ backend, query }: BackendRequest, { lines }: Cart): MenuDish[] {
  const [{ restaurant }] = lines;
  // A Local restaurant offers no upsells, which also makes any requested ids come to nothing.
  const offered = isLocal(restaurant) ? [] : dishesOf(restaurant).filter(({ id }) => !isOffline(backend, id));
  const shownIds = query.recommended_dish_ids?.split(',') ?? [];
  // Follows the order of the ids in the query and drops ids that aren't on offer.
  const shown = shownIds.flatMap((id) => offered.filter((item) => item.id === id));
  // The dishes already on the page skip the filters below. A dish that was just added to the cart
  // therefore stays in the list instead of being replaced by another.
  if (shown.length > 0) return shown;
  // Only a stock of exactly 0 rules a dish out. `toSorted` works on a copy, and the cut comes
  // after the sorting, so the cheapest dishes are the ones kept.
  return offered
    .filter((item) => item.dish.subType !== 'ALCOHOLIC_BEVERAGE' && stockOf(backend, item) !== 0)
    .filter(({ id }) => !lines.some(({ itemId }) => itemId === id))
    .toSorted((a, b) => a.dish.cents - b.dish.cents)
    .slice(0, UPSELL_COUNT);
}

function upsellItemOf({ backend, address }: BackendRequest, cart: Cart, item: MenuDish): UpsellItemRecord {
  const { id, dish, restaurant } = item;
  // One dish can be on several lines with different options, so the quantities are added up. The
  // dishes inside a bundle don't count, since that line's `itemId` is the bundle's.
  const lines = cart.lines.filter(({ itemId }) => itemId === id);
  return {
    ...commonFieldsOf(backend, item),
    menu_item_id: id,
    menu_item_name: dish.name,
    restaurant_id: restaurant.id,
    restaurant_name_view: nameViewOf(restaurant),
    price: toDollars(dish.cents),
    formatted_price: priceText(dish.cents),
    small_image_url: dishImage(address, dish),
    diets: dietsOf(dish),
    usage_quantity_in_cart: unitsIn(lines),
    upsell_usage_quantity_in_cart: sum(lines.map(({ upsellQuantity }) => upsellQuantity)),
  };
}

function balancesFor(request: BackendRequest): Extras {
  const { account } = sessionOf(request);
  // Without an account both balances stay undefined rather than 0.
  const balances = account && balancesOf(request.backend, account);
  return { creditBalance: balances?.credit.cents, giftCardBalance: balances?.giftCard.cents };
}

/**
 * Reports sold-out and low lines once, and corrects the cart at the same time.
 * The amounts are those of the corrected cart, which is gone when no line is left.
 */
export function loadCartPage(request: BackendRequest, cart: Cart): CartDataRecord {
  // Must come before `setLines`: these records show the quantities asked for, along with the stock
  // messages. After the correction a sold-out line would be gone without a word, and a reduced one
  // would look as if nothing had happened.
  const cart_restaurants = cartRestaurantsOf(request, cart);
  const reviews = reviewLines(request.backend, cart.lines);
  const corrected = reviews.flatMap(correctedLineOf);
  // Units can only fall in a correction, so an equal count means that nothing changed and
  // `updatedAt` is left alone. With 5 units asked for and 3 left, 3 < 5 and the cart is rewritten.
  // If no line remains, the cart is deleted, but this `cart` object keeps its old lines, which the
  // code below still reads.
  if (unitsIn(corrected) < unitsIn(cart.lines)) setLines(request, cart, corrected);

  const autoApply =
    request.query.need_auto_apply_promotion_code === 'true' && sessionOf(request).account !== null;
  // Comes after the correction, so that the subtotal is that of the remaining lines, and before
  // the amounts, which read the code in `cart.promotion`.
  const promotion = loadPromotion(request, cart, { subtotal: promotableOf(cart), autoApply });
  // Looks the cart up again because the correction may have deleted it. In that case the amounts
  // are those of an empty purchase, not of the old lines that `cart` still holds.
  const amounts = cartOf(request)
    ? cartAmountsOf(request, cart, balancesFor(request))
    : amountsOf({ lines: [], diningOption: cart.diningOption, isMember: false });
  return {
    ...cartDetailsOf(request, cart),
    cart_restaurants,
    promotion,
    price_summary: priceSummaryOf(amounts),
    membership_benefit_applied: memberSavingsOf(amounts) > 0,
    upsell_items: upsellDishesOf(request, cart).map((item) => upsellItemOf(request, cart, item)),
    cart_upsell_request_id: `upsell-${cart.id}`,
    need_utensils: cart.needsUtensils,
    showed_donation_tip: false,
  };
}

/** Whether the cart can be ordered now. Throws when its address is no longer served. */
export function checkoutCheckOf(request: BackendRequest, cart: Cart): CheckoutCheckRecord {
  const { method, card } = checkoutPaymentOf(request.backend, accountOf(request));
  const { organisation, now } = orderingOf(request, {
    dining_option: cart.diningOption,
    hdr_id: cart.kitchenId,
  });
  const {
    tolvik_spot_ineligible,
    show_zip_code_input_hop_up,
    delivery_address_id,
    address_name,
    restaurant_check,
  } = cartDetailsOf(request, cart);
  // Lines without a problem add nothing to the list. The reviews are only read here; the cart
  // isn't corrected.
  const problems = reviewLines(request.backend, cart.lines).flatMap(({ problem }) => problem ?? []);
  // Null without an organisation and also for a closed one, so neither leads to the notice about
  // tomorrow.
  const cutoff = organisation && !organisation.isClosed ? orderWindowOf(organisation, now).cutoff_time : null;
  // No balances are passed, as only the subtotal and the missing amount are used.
  const amounts = cartAmountsOf(request, cart);
  // A line that is off the menu is reported through `has_unavailable_item` and doesn't spoil
  // `is_inventory_valid`. With only `OFF_THE_MENU` both are true; with only `ITEM_LIMIT_QUANTITY`
  // both are false. `CHANGED` also makes the inventory invalid. The popup compares days of the
  // month: a cutoff on the 15th seen on the 14th sets it.
  return {
    tolvik_spot_tomorrow_order_popup: cutoff !== null && cutoff.getDate() !== now.getDate(),
    tolvik_spot_ineligible,
    address_not_exist: cart.diningOption === DELIVERY && !organisation && !delivery_address_id,
    show_zip_code_input_hop_up,
    delivery_address_id,
    address_name,
    restaurant_check,
    is_subtotal_valid: amounts.missing === 0,
    is_inventory_valid: problems.every((problem) => problem === 'OFF_THE_MENU'),
    has_unavailable_item: problems.includes('OFF_THE_MENU'),
    subtotal: toDollars(amounts.subtotal),
    payment_method: method,
    credit_card_id: card?.id,
  };
}
