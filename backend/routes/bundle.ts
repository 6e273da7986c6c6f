/*
 * Handles the routes that show a bundle, put one into the cart and edit it there. Both views end
 * in the same detail builder and differ in their sources: the browsing view takes ordering and
 * picks from the request body, the cart view from the stored line. Both writes price the picks
 * first, because the restaurant and stock checks need the priced item, and store the line last. A
 * check that throws therefore leaves the cart lines as they were.
 */
import type {
  BundleChoiceSelection,
  BundleInventoryRequest,
  BundleNutritionRecord,
  CartBundleItemRequest,
  CartBundleItemUpdateRequest,
} from '@/module/bundle_detail/type';
import type { AddToCartResponse } from '@/service/api/records/cart';
import type { BundleRecord } from '@/service/api/TolvikBundleItemWebService';
import { ErrorCode } from '@/service/ErrorCode';
import type { BackendRequest, Routes } from '../routing';
import {
  addLines,
  orderingForAdd,
  rejectClosedRestaurant,
  replaceLine,
  requireLine,
} from '../world/cart/adding';
import { bundleLineOf, picksIn } from '../world/cart/bundleLines';
import { cartOrderingOf, cartSummaryOf, cartUsageOf, requireCart } from '../world/cart/carts';
import { bundleStockOf, findBundle } from '../world/menu/bundle';
import { checkBundleStock, priceBundle } from '../world/menu/bundleLine';
import { bundleDetailOf, bundleNutritionOf } from '../world/menu/bundleRecords';
import { isCustomized } from '../world/menu/dishLine';
import { browsingOf } from '../world/restaurant/ordering';

/**
 * Flattens the choices in order and drops which choice a value came from: choices with two values
 * and one value give a list of three.
 */
const valuesIn = (choices: readonly BundleChoiceSelection[]) => choices.flatMap(({ values }) => values);

function showBundle(request: BackendRequest<BundleInventoryRequest>): BundleRecord {
  const { backend, body, params } = request;
  // A null cart_item_id becomes undefined, so a bundle that is not being edited gets the same
  // usage lookup as one being added.
  return bundleDetailOf(findBundle(backend, params.id ?? ''), {
    backend,
    ordering: browsingOf(request, body),
    used: cartUsageOf(request, body.cart_item_id ?? undefined),
    picks: valuesIn(body.choices),
  });
}

function showBundleLine(request: BackendRequest): BundleRecord {
  const { backend } = request;
  const cart = requireCart(request, ErrorCode.NOT_FOUND);
  const line = requireLine(request, cart);
  return bundleDetailOf(findBundle(backend, line.itemId), {
    backend,
    ordering: cartOrderingOf(request, cart),
    used: cartUsageOf(request, line.id),
    picks: picksIn(line.choices),
  });
}

/**
 * The line does not exist yet, so usage is read without a line id, unlike in changeBundleLine.
 */
function addBundle(request: BackendRequest<CartBundleItemRequest>): AddToCartResponse {
  const { backend, body } = request;
  const item = priceBundle(backend, body.bundle_item_id, picksIn(body.choices));
  const ordering = orderingForAdd(request, item.restaurant, body);
  checkBundleStock(backend, item, cartUsageOf(request));
  const cart = addLines(request, ordering, [bundleLineOf(item)]);
  // One customized pick is enough to mark the whole bundle, and a bundle without picks counts as
  // not customized.
  const is_item_customized = item.picks.some(({ priced }) => isCustomized(priced));
  return {
    is_item_customized,
    added_item: {
      menu_item_id: item.id,
      menu_item_name: item.bundle.name,
      menu_item_type: 'MENU_ITEM',
      brand_item_id: `brand-${item.id}`,
      is_byo_menu_item: false,
      has_preset_customizations: false,
      is_item_customized,
      inventory_available_quantity: bundleStockOf(backend, item),
    },
    cart_summary: { ...cartSummaryOf(request, cart).cart_summary, cart_id: cart.id },
  };
}

/**
 * The bundle id comes from the stored line and not from the body, so an edit can change the picks
 * but never turn the line into another bundle.
 */
function changeBundleLine(request: BackendRequest<CartBundleItemUpdateRequest>): void {
  const { backend, body } = request;
  const cart = requireCart(request, ErrorCode.NOT_FOUND);
  const line = requireLine(request, cart);
  const item = priceBundle(backend, line.itemId, valuesIn(body.choices));
  rejectClosedRestaurant(item.restaurant, cartOrderingOf(request, cart));
  checkBundleStock(backend, item, cartUsageOf(request, line.id));
  replaceLine(request, cart, line, bundleLineOf(item));
}

export const bundleRoutes = {
  'PUT /bundle-item/:id/with-inventory': showBundle,
  'GET /bundle-item/:id/nutrition': ({ backend, params, address }: BackendRequest): BundleNutritionRecord =>
    bundleNutritionOf(backend, findBundle(backend, params.id ?? ''), address),
  'POST /v3/cart/bundle-item': addBundle,
  'GET /v3/cart/bundle-item/:itemId': showBundleLine,
  'PUT /v3/cart/bundle-item/:itemId': changeBundleLine,
} satisfies Routes;
