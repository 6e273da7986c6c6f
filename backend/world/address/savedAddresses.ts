/*
 * Keeps the saved addresses of accounts and guests in one map per backend, keyed by user id or
 * session token. Reading the list for a request also moves a guest's addresses to the account once
 * there is one, so the other functions go through that step instead of the map. The lists are
 * handed out live: saving an address changes the stored array in place.
 */
import { randomUUID } from 'node:crypto';
import type { AddressRecord } from '@/service/api/records/address';
import type { SessionAddressRecord } from '@/service/api/SessionWebService';
import { ErrorCode } from '@/service/ErrorCode';
import { MobileDropOffTypeView, Nickname } from '@/shared/vocabulary/address';
import { BackendError } from '../../BackendError';
import type { Backend } from '../../index';
import type { BackendRequest } from '../../routing';
import { sessionOf } from '../../session';
import { houseOf } from './houses';

/**
 * This one object is put into the list of every backend that is created, so it must not be
 * modified. `saveAddress` respects that by replacing entries with new objects.
 */
export const homeOfMaya = houseOf('harbor-street-portalder/12', {
  id: 'address-maya-home',
  unit_number_or_company: 'Apt 4B',
  nickname: Nickname.HOME,
  delivery_instructions: 'The bell says Lindqvist',
  drop_off_type: MobileDropOffTypeView.LEAVE_AT_DOOR,
});

/** By the account's id, or a guest's session token. */
const createAddresses = (): Map<string, AddressRecord[]> =>
  new Map([
    [
      'user-maya',
      [
        homeOfMaya,
        houseOf('ropewalk-street-portalder/118', { id: 'address-maya-work', nickname: Nickname.WORK }),
        houseOf('ferry-street-eastferry/215', { id: 'address-maya-parents', unit_number_or_company: '2' }),
      ],
    ],
    ['user-jonas', [houseOf('heron-street-westmere/45', { id: 'address-jonas', nickname: Nickname.HOME })]],
  ]);

/** Returns the stored list itself, so the caller may change it. */
export function addressesOwnedBy(owner: string, backend: Backend): AddressRecord[] {
  // The map is changed below, so this relies on `backend.data` handing out the same map for the
  // same factory on later calls.
  const all = backend.data(createAddresses);
  const own = all.get(owner) ?? [];
  // An empty new list is stored too. Otherwise an address that the caller pushes to it would be
  // lost.
  all.set(owner, own);
  return own;
}

/** What a guest has saved becomes the account's when the guest logs in. */
export function savedAddressesOf(request: BackendRequest): AddressRecord[] {
  const { account, token } = sessionOf(request);
  const ofGuest = addressesOwnedBy(token, request.backend);
  if (!account) {
    return ofGuest;
  }
  const ofAccount = addressesOwnedBy(account.info.user_id, request.backend);
  // `splice(0)` empties the guest's list while returning its entries, so each address moves once
  // and the next request with this token finds nothing left to move.
  ofAccount.push(...ofGuest.splice(0));
  return ofAccount;
}

/**
 * All fields are optional, so that records without a unit or an organisation can be compared. A
 * missing one counts the same as null.
 */
type Door = Partial<
  Pick<SessionAddressRecord, 'address_name' | 'city' | 'unit_number_or_company' | 'corporate_client_id'>
>;

/** Another unit in the same house counts as a different address. */
export const isSameAddress = (a: Door, b: Door): boolean =>
  a.address_name === b.address_name &&
  a.city === b.city &&
  (a.unit_number_or_company ?? null) === (b.unit_number_or_company ?? null) &&
  (a.corporate_client_id ?? null) === (b.corporate_client_id ?? null);

/**
 * Looks in the list of the request's own account or guest, so an id that belongs to somebody else
 * is reported as not existing.
 */
export function findSavedAddress(request: BackendRequest, id: string | undefined): AddressRecord {
  const address = savedAddressesOf(request).find((saved) => saved.id === id);
  if (!address) {
    throw new BackendError(ErrorCode.ADDRESS_NOT_EXISTS);
  }
  return address;
}

/** Saves an address without creating a duplicate, and returns its id. */
export function saveAddress(request: BackendRequest, address: AddressRecord): string {
  const saved = savedAddressesOf(request);
  // An address with an id is an edit and must already be in the list, or this throws. One without
  // an id is compared by door, and a match is overwritten under its old id.
  const known = address.id
    ? findSavedAddress(request, address.id)
    : saved.find((other) => isSameAddress(other, address));
  const id = known?.id ?? randomUUID();
  // `id` and `selected` come after the spread so that they win over what the caller sent.
  const kept = { ...address, id, selected: null };
  // Replaces a known address at its index, which keeps the order of the list, or appends a new one
  // by deleting nothing at the end. `indexOf` compares by identity, which works because `known`
  // was taken from this same list.
  saved.splice(known ? saved.indexOf(known) : saved.length, known ? 1 : 0, kept);
  return id;
}
