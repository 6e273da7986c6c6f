/*
 * Answers the routes that check, choose, list, edit and delete addresses. Checking and changing
 * share one path: deliveryTo validates the address and finds its kitchen, and addressResponse
 * compares the cart with the resulting ordering. Only the changing handlers then write to the
 * session, the saved addresses or the cart. A cart that doesn't fit is usually reported in the
 * response and left alone, so that the app can ask first.
 */
import type {
  AddressListRecord,
  AddressToSave,
  CheckOrChangeAddressRequest,
  CheckOrChangeAddressResponse,
} from '@/module/address/common/type';
import type { CorporateAddressRequest } from '@/service/api/AddressWebService';
import type { AddressRecord } from '@/service/api/records/address';
import { ErrorCode } from '@/service/ErrorCode';
import type { Coordinate } from '@/shared/Coordinate';
import { TolvikDiningOptionView } from '@/shared/vocabulary/restaurant';
import { BackendError } from '../BackendError';
import type { BackendRequest, Routes } from '../routing';
import { sessionOf } from '../session';
import {
  addressOfOrganisation,
  findOrganisation,
  organisations,
  checkOrganisationOpen,
} from '../world/address/organisations';
import { isPlaceGone } from '../world/address/places';
import {
  findSavedAddress,
  isSameAddress,
  saveAddress,
  savedAddressesOf,
} from '../world/address/savedAddresses';
import { servingKitchen } from '../world/address/serviceArea';
import { addressOfSession, sessionAddressOf } from '../world/address/sessionAddress';
import { rejectUnfitCart } from '../world/cart/adding';
import { cartOf, cartOrderingOf, checkCartExists, checkRestaurants, switchCart } from '../world/cart/carts';
import { restaurantsIn } from '../world/cart/lines';
import { browsingOf, type Ordering, orderingFrom, orderingOf } from '../world/restaurant/ordering';

type AddressRequest = BackendRequest<CheckOrChangeAddressRequest>;

/** An address without a house number needs delivery instructions of at least this length. */
const SHORTEST_INSTRUCTIONS = 10;

/** Returns the ordering for a delivery to this address; throws when it can't be delivered to. */
function deliveryTo(request: BackendRequest, address: AddressRecord): Ordering {
  // An address can arrive incomplete from the client, and the steps below need its name and
  // position.
  if (!address.address_name || !address.latitude || !address.longitude) {
    throw new BackendError(ErrorCode.VALIDATION_ERROR, 'An address needs a name and a position');
  }
  // The result is dropped: the call only makes sure that the id belongs to a saved address.
  if (address.id) {
    findSavedAddress(request, address.id);
  }
  if (isPlaceGone(address.address_name)) {
    throw new BackendError(ErrorCode.PLACE_NOT_FOUND);
  }
  const organisation = findOrganisation(address.corporate_client_id);
  checkOrganisationOpen(organisation);
  // The kitchen depends on the backend's clock as well as the position, so the same address can be
  // refused today and served once a kitchen opens.
  return orderingFrom(request, {
    diningOption: TolvikDiningOptionView.DELIVERY,
    kitchen: servingKitchen(address, request.backend.clock.now()),
    place: address,
    organisation,
  });
}

function addressResponse(
  request: BackendRequest,
  ordering: Ordering,
  addressId: string | null,
): CheckOrChangeAddressResponse {
  // Without a cart the check is null. Callers read an empty check as no objection to switching.
  const cart = cartOf(request);
  return {
    cart_restaurant_check: cart ? checkRestaurants(cart, ordering) : null,
    address_id: addressId,
    associated_hdr_info: { id: ordering.kitchen.id, name: ordering.kitchen.name },
    address_business_support: { serviceable_by_hdr: true },
  };
}

function checkAddress(request: AddressRequest): CheckOrChangeAddressResponse {
  const { address, request_source } = request.body;
  if (!address) {
    throw new BackendError(ErrorCode.VALIDATION_ERROR, 'There is no address to check');
  }
  // Comes before the address is examined, so a missing cart is the error reported when both are
  // wrong.
  checkCartExists(request, request_source);
  return addressResponse(request, deliveryTo(request, address), address.id);
}

/**
 * A house number or an organisation is enough by itself. Otherwise the instructions must have at
 * least 10 characters: "Blue door" has 9 and is refused. Missing instructions count as empty.
 */
function checkDoor({ street_number, delivery_instructions, corporate_client_id }: AddressRecord): void {
  const instructions = delivery_instructions ?? '';
  if (!street_number && !corporate_client_id && instructions.length < SHORTEST_INSTRUCTIONS) {
    throw new BackendError(
      ErrorCode.INVALID_ADDRESS,
      'Neither a house number nor instructions that lead there',
    );
  }
}

/**
 * A session without an address is compared as an empty one, so the comparison needs no special
 * case.
 */
const isSelected = (request: BackendRequest, address: AddressRecord): boolean =>
  isSameAddress(address, sessionOf(request).address ?? {});

/** A saved address can be edited without becoming the one to which the session orders. */
const isOnlyEdited = (request: BackendRequest, { id, selected }: AddressRecord): boolean =>
  id !== null && !selected && !isSelected(request, findSavedAddress(request, id));

function changeToAddress(
  request: BackendRequest,
  { save_into_user_address, ...address }: AddressToSave,
): CheckOrChangeAddressResponse {
  // Throws for an address that can't be delivered to, before the session or the saved addresses
  // are touched.
  const ordering = deliveryTo(request, address);
  // An address that isn't to be saved goes into the session only. It skips the door check, and the
  // response repeats the id that came with it.
  if (!save_into_user_address) {
    sessionOf(request).address = sessionAddressOf(address);
    return addressResponse(request, ordering, address.id);
  }
  // Stands before the writes, so a refused address leaves the session as it was.
  checkDoor(address);
  // Must run before saveAddress, because it compares the stored address with the session's, and
  // the edits could already be in it afterwards.
  if (!isOnlyEdited(request, address)) {
    sessionOf(request).address = sessionAddressOf(address);
  }
  return addressResponse(request, ordering, saveAddress(request, address));
}

/** Changes the pickup location or the cart's dining option. */
function changeOrdering(request: AddressRequest): CheckOrChangeAddressResponse {
  const { dining_option, hdr_id, force_update_dining_option, request_source } = request.body;
  const cart = cartOf(request);
  // The kitchen asked for comes first, then the one the cart is with. Null leaves the choice to
  // orderingOf.
  const kitchenId = hdr_id ?? (cart ? cartOrderingOf(request, cart).kitchen.id : null);
  const ordering = orderingOf(request, { dining_option, hdr_id: kitchenId });
  const response = addressResponse(request, ordering, null);
  // Elsewhere than at the checkout, the cart follows only when the request forces it. Even then it
  // stays as it is if the check has found something, and the response tells the app why.
  const cartFollows = force_update_dining_option || request_source === 'CHECKOUT';
  if (cart && cartFollows && !response.cart_restaurant_check) {
    switchCart(cart, ordering);
  }
  return response;
}

/** The cart's own switch. It also comes from an item page, before there is a cart. */
function changeCartOption(request: AddressRequest): CheckOrChangeAddressResponse {
  const { dining_option } = request.body;
  const cart = cartOf(request);
  // There is nothing to switch yet, so the answer only describes the ordering for browsing.
  if (!cart) return addressResponse(request, browsingOf(request, { dining_option }), null);
  // The dining option changes but the cart stays with its kitchen.
  const ordering = orderingOf(request, { dining_option, hdr_id: cartOrderingOf(request, cart).kitchen.id });
  // With several restaurants the switch is made, and the cart page offers to drop the lines that don't fit.
  if (restaurantsIn(cart.lines).length === 1) rejectUnfitCart(cart, ordering);
  switchCart(cart, ordering);
  return addressResponse(request, ordering, null);
}

function changeAddress(request: AddressRequest): CheckOrChangeAddressResponse {
  const { address, hdr_id, request_source } = request.body;
  // Must come before the check for a cart, since this request is also valid without one. An
  // address or a kitchen in the body makes it one of the changes below.
  if (request_source === 'CART_PAGE' && !address && !hdr_id) return changeCartOption(request);
  checkCartExists(request, request_source);
  // A request without an address is about the pickup kitchen or the dining option.
  if (!address) return changeOrdering(request);
  const response = changeToAddress(request, address);
  // An address that is chosen in the cart or at the checkout of a pickup makes it a delivery.
  const cart = request_source === 'CHECKOUT' || request_source === 'CART_PAGE' ? cartOf(request) : undefined;
  // The ordering is worked out again because the response doesn't carry it. For other sources the
  // cart is undefined here, so it can stay with another address than the session's.
  if (cart && !response.cart_restaurant_check) switchCart(cart, deliveryTo(request, address));
  return response;
}

function changeToOrganisation(request: BackendRequest<CorporateAddressRequest>): void {
  // The name must match exactly, including case.
  const organisation = organisations.find(({ name }) => name === request.body.corporate_client_name);
  if (!organisation) {
    throw new BackendError(ErrorCode.TOLVIK_SPOT_NOT_EXISTS);
  }
  checkOrganisationOpen(organisation);
  const session = sessionOf(request);
  // Goes into the session but not among the saved addresses. A session without an account passes
  // no user id.
  session.address = sessionAddressOf(addressOfOrganisation(organisation, session.account?.info.user_id));
}

function listAddresses(request: BackendRequest<{ current_location: Coordinate | null }>): AddressListRecord {
  const { address, account } = sessionOf(request);
  // The selection is worked out from the session for each answer and put on copies, so the saved
  // records don't need updating when it moves.
  const saved = savedAddressesOf(request).map((one) => ({ ...one, selected: isSelected(request, one) }));
  // Tells whether the session's address is already in the list. If not, it is returned separately,
  // so the app can still show where the order goes.
  const isKept = saved.some(({ selected }) => selected);
  return {
    addresses: saved,
    browser_location: address?.address_name && !isKept ? addressOfSession(address) : null,
    tolvik_spot_addresses: organisations.map((one) => addressOfOrganisation(one, account?.info.user_id)),
  };
}

function deleteAddress(request: BackendRequest): void {
  const address = findSavedAddress(request, request.params.id);
  // Deleting the address in use also clears it from the session, which would otherwise still order
  // to it.
  if (isSelected(request, address)) {
    sessionOf(request).address = null;
  }
  const saved = savedAddressesOf(request);
  // This relies on findSavedAddress returning the very object in the list. For a copy, indexOf
  // would give -1 and splice would remove the last address instead.
  saved.splice(saved.indexOf(address), 1);
}

function updateZipCode(request: BackendRequest<{ zip_code: string }>): void {
  const address = findSavedAddress(request, request.params.id);
  const session = sessionOf(request);
  // Compared before the saved record changes, so the new zip code can't affect the match. The
  // session holds its own address object, which is why both are updated.
  if (isSelected(request, address)) {
    session.address = { ...session.address, zip_code: request.body.zip_code };
  }
  address.zip_code = request.body.zip_code;
}

export const addressRoutes = {
  'PUT /address-check': checkAddress,
  'PUT /address-change': changeAddress,
  'PUT /session-address/change-to-corporate-address': changeToOrganisation,
  'PUT /v4/address': listAddresses,
  'DELETE /address/:id': deleteAddress,
  'PUT /address/:id/zip-code': updateZipCode,
} satisfies Routes;
