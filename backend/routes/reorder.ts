/*
 * Checks whether a past order can be placed again and turns it into a new cart. The check routes
 * only compare the order with the session's address or the chosen kitchen. The conversion sets the
 * session's address, drops restaurants and items that can't be ordered there, and fills the cart
 * with the rest. It reports what was lost or changed along the way. If nothing remains, the former
 * address is put back and the cart is not filled.
 */
import { randomUUID } from 'node:crypto';
import type { LocalReorderCheckRecord, ReorderCheckRecord, ReorderConvertRecord } from '@/module/cart/type';
import { TolvikDiningOptionView } from '@/shared/vocabulary/restaurant';
import type { BackendRequest, Routes } from '../routing';
import { sessionOf } from '../session';
import { findOrganisation } from '../world/address/organisations';
import { isSameAddress } from '../world/address/savedAddresses';
import { sessionAddressOf } from '../world/address/sessionAddress';
import { cities } from '../world/address/streets';
import { cartRestaurantsOf } from '../world/cart/cartPage';
import { fillCart, hasProblem, problemsOf } from '../world/cart/carts';
import { correctedLineOf, reviewLines } from '../world/cart/lineRecords';
import { restaurantsIn } from '../world/cart/lines';
import type { Order } from '../world/order/order';
import { requireOrder } from '../world/order/orders';
import { nameViewOf } from '../world/restaurant/cards';
import { orderingOf } from '../world/restaurant/ordering';
import { isLocal } from '../world/restaurant/restaurant';
import { serviceTimeAt } from '../world/restaurant/restaurantList';

type CheckRequest = BackendRequest<{ hdr_id: string | null }>;

type ConvertRequest = BackendRequest<{
  /**
   * The kitchen the customer has chosen now, used unless the order's previous one is asked for.
   */
  hdr_id: string | null;
  use_previous_address_or_hdr_location?: boolean;
  use_previous_address_or_location?: boolean;
}>;

/**
 * Used when the conversion stops before restaurants and items have been looked at, so there is
 * nothing to report about them.
 */
const NO_PROBLEMS = {
  any_restaurant_not_existed: false,
  any_restaurant_unavailable: false,
  any_item_changed: false,
  any_item_unavailable: false,
  restaurant_name_view: null,
};

const isPickup = ({ diningOption }: Order): boolean => diningOption === TolvikDiningOptionView.PICKUP;

/**
 * An address without an organisation, an unknown organisation and one without an isClosed value
 * all count as open.
 */
const isSpotClosed = (organisationId: string | null | undefined): boolean =>
  findOrganisation(organisationId)?.isClosed !== undefined;

/**
 * An order without an address never matches. A session without one is compared as an empty
 * address.
 */
const isAtSessionAddress = (request: BackendRequest, { address }: Order): boolean =>
  address !== null && isSameAddress(address, sessionOf(request).address ?? {});

function checkOrder(request: CheckRequest): ReorderCheckRecord {
  const order = requireOrder(request);
  const { kitchen, address } = order;
  const { hdr_id } = request.body;
  const { city, state } = cities[kitchen.city];
  // Pickup and delivery are judged by different things: a pickup order by the kitchen's id, a
  // delivery order by the session's address. The "not existed" flag says that the thing to compare
  // with is missing altogether.
  return {
    dining_option: order.diningOption,
    same_address_or_hdr_location: isPickup(order)
      ? hdr_id === kitchen.id
      : isAtSessionAddress(request, order),
    current_address_or_hdr_location_not_existed: !(isPickup(order) ? hdr_id : sessionOf(request).address),
    order_tolvik_spot_ineligible: isSpotClosed(address?.corporate_client_id),
    order_address: address,
    order_hdr_info: {
      id: kitchen.id,
      name: kitchen.name,
      ...kitchen.location,
      formatted_address: `${kitchen.street}, ${city}, ${state}`,
      logo_image_url: null,
      detail_image_key: null,
    },
  };
}

function checkLocalOrder(request: CheckRequest): LocalReorderCheckRecord {
  const order = requireOrder(request);
  return {
    dining_option: order.diningOption,
    same_address: isAtSessionAddress(request, order),
    order_address: order.address,
  };
}

/** What can still be ordered of a past order takes the place of the session's cart. */
function convertToCart(request: ConvertRequest): ReorderConvertRecord {
  const order = requireOrder(request);
  const session = sessionOf(request);
  const { hdr_id, use_previous_address_or_hdr_location, use_previous_address_or_location } = request.body;
  // The two conversion routes name this flag differently. The first one given counts, even when it
  // is false.
  const usesPrevious = use_previous_address_or_hdr_location ?? use_previous_address_or_location;
  // A previous address is used only if the order has one; otherwise the session's address stays.
  const address = usesPrevious && order.address ? sessionAddressOf(order.address) : session.address;
  // Returns before the session is changed, so nothing has to be undone. Pickup orders skip this,
  // as they go to no address.
  if (!isPickup(order) && isSpotClosed(address?.corporate_client_id)) {
    return { ...NO_PROBLEMS, can_reorder: false, order_tolvik_spot_ineligible: true };
  }
  const formerAddress = session.address;
  // The address is not an argument of orderingOf, so it has to be on the session before the
  // ordering is worked out. The former one is kept for the case that nothing can be ordered.
  session.address = address;
  const { diningOption } = order;
  const ordering = orderingOf(request, {
    dining_option: diningOption,
    hdr_id: usesPrevious ? order.kitchen.id : hdr_id,
  });

  // The first unfit restaurant is taken apart from the rest because the answer names a restaurant
  // only when exactly one is unfit. With two of them, restaurant_name_view is null.
  const [unfit, ...alsoUnfit] = restaurantsIn(order.lines).filter((one) => hasProblem(one, ordering));
  const problems = unfit ? [unfit, ...alsoUnfit].map((one) => problemsOf(one, ordering)) : [];
  // Lines of unfit restaurants leave here, so they count towards the restaurant flags and never
  // towards the item flags.
  const offered = order.lines.filter(({ restaurant }) => !hasProblem(restaurant, ordering));
  const reviews = reviewLines(request.backend, offered);
  // Each review yields a corrected line or none at all. The lines get new ids so that the cart
  // doesn't share them with the past order.
  const [first, ...others] = reviews.flatMap(correctedLineOf).map((line) => ({ ...line, id: randomUUID() }));
  // A line with a problem that could still be corrected counts as changed, and a review without a
  // line counts as unavailable. Of three lines, one corrected and one lost set both flags, and two
  // go into the cart.
  const outcome = {
    any_restaurant_not_existed: problems.some(({ isOutOfReach }) => isOutOfReach),
    any_restaurant_unavailable: problems.some(({ isOutOfReach }) => !isOutOfReach),
    any_item_changed: reviews.some((review) => review.problem && correctedLineOf(review).length > 0),
    any_item_unavailable: reviews.some((review) => correctedLineOf(review).length === 0),
    restaurant_name_view: unfit && alsoUnfit.length === 0 ? nameViewOf(unfit) : null,
  };
  // Even a failed conversion reports the problems found, so the customer can be told why.
  if (!first) {
    session.address = formerAddress;
    return { ...outcome, can_reorder: false };
  }
  // Reached only with at least one line, which is why the first is passed separately from the
  // others.
  const cart = fillCart(request, session, {
    kitchenId: ordering.kitchen.id,
    diningOption,
    lines: [first, ...others],
  });
  // Whether an order can be scheduled is read from the first line's restaurant and applied to all
  // the cards.
  return {
    ...outcome,
    can_reorder: true,
    cart_id: cart.id,
    service_time_type: serviceTimeAt(ordering.now),
    cart_restaurants: cartRestaurantsOf(request, cart).map((restaurant) => ({
      ...restaurant,
      status: restaurant.restaurant_status,
      support_schedule_order: !isLocal(first.restaurant),
    })),
  };
}

/**
 * Both conversion paths share one handler. Only the checks differ, the local one having no kitchen
 * to describe.
 */
export const reorderRoutes = {
  'PUT /order/:orderId/reorder/check-dining-option': checkOrder,
  'PUT /order/:orderId/reorder/convert-to-cart': convertToCart,
  'PUT /order/:orderId/tolvik-local/reorder/check': checkLocalOrder,
  'PUT /order/:orderId/tolvik-local/reorder/convert-to-cart': convertToCart,
} satisfies Routes;
