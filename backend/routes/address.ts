import type {
  AddressListRecord,
  AddressRecord,
  AddressToSave,
  CheckOrChangeAddressRequest,
  CheckOrChangeAddressResponse,
  Coordinate,
} from '../../app/module/addressList/type';
import type { CorporateAddressRequest } from '../../app/service/api/AddressWebService';
import { ErrorCode } from '../../app/service/ErrorCode';
import { Refusal } from '../Refusal';
import type { BackendRequest, Routes } from '../routing';
import { sessionOf } from '../session';
import { findKitchen, type Kitchen } from '../world/kitchens';
import { addressOfOrganisation, type Organisation, organisations } from '../world/organisations';
import { isPlaceGone } from '../world/places';
import { findSavedAddress, isSameAddress, saveAddress, savedAddressesOf } from '../world/savedAddresses';
import { servingKitchen } from '../world/serviceArea';
import { addressOfSession, sessionAddressOf } from '../world/sessionAddress';

type AddressRequest = BackendRequest<CheckOrChangeAddressRequest>;

/** Shorter instructions don't lead a courier to a place without a house number. */
const SHORTEST_INSTRUCTIONS = 10;

function refuseClosed({ isClosed }: Organisation): void {
  if (isClosed === 'forTheDay') {
    throw new Refusal(ErrorCode.TOLVIK_SPOT_INELIGIBLE);
  }
}

/** The kitchen for an address that can be delivered to; every other address is refused. */
function kitchenOf(request: BackendRequest, address: AddressRecord): Kitchen {
  if (!address.address_name || !address.latitude || !address.longitude) {
    throw new Refusal(ErrorCode.VALIDATION_ERROR, 'An address needs a name and a position');
  }
  if (isPlaceGone(address.address_name)) {
    throw new Refusal(ErrorCode.PLACE_NOT_FOUND);
  }
  organisations.filter(({ id }) => id === address.corporate_client_id).forEach(refuseClosed);
  return servingKitchen(address, request.backend.clock.now());
}

const answerFor = ({ id, name }: Kitchen, addressId: string | null): CheckOrChangeAddressResponse => ({
  cart_restaurant_check: null,
  address_id: addressId,
  associated_hdr_info: { id, name },
  address_business_support: { serviceable_by_hdr: true },
});

function checkAddress(request: AddressRequest): CheckOrChangeAddressResponse {
  const { address } = request.body;
  if (!address) {
    throw new Refusal(ErrorCode.VALIDATION_ERROR, 'There is no address to check');
  }
  return answerFor(kitchenOf(request, address), address.id);
}

function checkDoor({ street_number, delivery_instructions, corporate_client_id }: AddressRecord): void {
  const instructions = delivery_instructions ?? '';
  if (!street_number && !corporate_client_id && instructions.length < SHORTEST_INSTRUCTIONS) {
    throw new Refusal(ErrorCode.INVALID_ADDRESS, 'Neither a house number nor instructions that lead there');
  }
}

const isSelected = (request: BackendRequest, address: AddressRecord): boolean =>
  isSameAddress(address, sessionOf(request).address ?? {});

/** A saved address can be edited without becoming the one to which the session orders. */
const isOnlyEdited = (request: BackendRequest, { id, selected }: AddressRecord): boolean =>
  id !== null && !selected && !isSelected(request, findSavedAddress(request, id));

function changeToAddress(
  request: BackendRequest,
  { save_into_user_address, ...address }: AddressToSave,
): CheckOrChangeAddressResponse {
  const kitchen = kitchenOf(request, address);
  if (!save_into_user_address) {
    sessionOf(request).address = sessionAddressOf(address);
    return answerFor(kitchen, address.id);
  }
  checkDoor(address);
  if (!isOnlyEdited(request, address)) {
    sessionOf(request).address = sessionAddressOf(address);
  }
  return answerFor(kitchen, saveAddress(request, address));
}

function changeToPickup({ backend }: BackendRequest, kitchenId: string): CheckOrChangeAddressResponse {
  const kitchen = findKitchen(kitchenId, backend.clock.now());
  if (!kitchen) {
    throw new Refusal(ErrorCode.INACTIVE_HDR);
  }
  return answerFor(kitchen, null);
}

function changeAddress(request: AddressRequest): CheckOrChangeAddressResponse {
  const { address, hdr_id } = request.body;
  if (address) {
    return changeToAddress(request, address);
  }
  return hdr_id ? changeToPickup(request, hdr_id) : {};
}

function changeToOrganisation(request: BackendRequest<CorporateAddressRequest>): void {
  const organisation = organisations.find(({ name }) => name === request.body.corporate_client_name);
  if (!organisation) {
    throw new Refusal(ErrorCode.TOLVIK_SPOT_NOT_EXISTS);
  }
  refuseClosed(organisation);
  const session = sessionOf(request);
  session.address = sessionAddressOf(addressOfOrganisation(organisation, session.account?.info.user_id));
}

function listAddresses(request: BackendRequest<{ current_location: Coordinate | null }>): AddressListRecord {
  const { address, account } = sessionOf(request);
  const saved = savedAddressesOf(request).map((one) => ({ ...one, selected: isSelected(request, one) }));
  const isKept = saved.some(({ selected }) => selected);
  return {
    addresses: saved,
    browser_location: address?.address_name && !isKept ? addressOfSession(address) : null,
    tolvik_spot_addresses: organisations.map((one) => addressOfOrganisation(one, account?.info.user_id)),
  };
}

function deleteAddress(request: BackendRequest): void {
  const address = findSavedAddress(request, request.params.id);
  if (isSelected(request, address)) {
    sessionOf(request).address = null;
  }
  const saved = savedAddressesOf(request);
  saved.splice(saved.indexOf(address), 1);
}

function updateZipCode(request: BackendRequest<{ zip_code: string }>): void {
  const address = findSavedAddress(request, request.params.id);
  const session = sessionOf(request);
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
