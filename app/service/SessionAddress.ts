import { actionsOf, dispatch, dispatchSilently, Visits } from '@/framework';
import type { CheckOrChangeAddressRequest, CheckOrChangeAddressResponse } from '@/module/address/common/type';
import { storage } from '@/platform/storage';
import { StorageKey } from '@/platform/StorageKey';
import { AddressWebService, type CorporateAddressRequest } from './api/AddressWebService';
import {
  SessionWebService,
  type SessionAddressRecord,
  type SessionAddressResponse,
} from './api/SessionWebService';
import { Navigation } from './Navigation';
import { askInTime, sendChange } from './unknownOutcome';

/** Takes only the address of a session response, which also carries the session's token. */
const addressIn = (response: SessionAddressResponse): SessionAddressRecord => ({
  latitude: response.latitude || null,
  longitude: response.longitude || null,
  state: response.state || null,
  city: response.city || null,
  address_name: response.address_name || null,
  address_short_name: response.address_short_name || null,
  zip_code: response.zip_code || null,
  county: response.county || null,
  street_number: response.street_number || null,
  delivery_instructions: response.delivery_instructions || null,
  unit_number_or_company: response.unit_number_or_company || null,
  corporate_client_name: response.corporate_client_name || null,
  corporate_client_id: response.corporate_client_id || null,
  address_alias_name: response.address_alias_name || null,
});

let current: SessionAddressRecord | null = null;

const visits = new Visits();

/** An order would go to the address that the backend has. What isn't open ignores its reload. */
async function reloadAddress(): Promise<void> {
  await askInTime(() => SessionAddress.refreshAddress());
  if (Navigation.isInStack('AddressList'))
    dispatchSilently(actionsOf('deliveryAddressList').loadAddressList(false));
  dispatchSilently(actionsOf('shopCart').getCartData());
  dispatchSilently(actionsOf('checkout').getCheckoutData({ hideLoading: true }));
  dispatchSilently(actionsOf('ykCheckout').getCheckoutData({ hideLoading: true }));
}

/** The session's current delivery address. Features reach it through `SessionService`. */
export class SessionAddress {
  static get address(): SessionAddressRecord | null {
    return current;
  }

  static get addressLine(): string | null {
    return current?.address_alias_name ?? current?.address_short_name ?? null;
  }

  static get tolvikSpotName(): string | null {
    return current?.corporate_client_name ?? null;
  }

  static get tolvikSpotId(): string | null {
    return current?.corporate_client_id ?? null;
  }

  /** As analytics knows the address; a missing part is the word null. */
  static get eventAddress(): string {
    const { address, addressLine } = SessionAddress;
    return [addressLine, address?.city, address?.state, address?.zip_code]
      .map((part) => part ?? 'null')
      .join();
  }

  static setSessionAddress(response: SessionAddressResponse): void {
    current = addressIn(response);
    const { addressLine, tolvikSpotName } = SessionAddress;
    dispatch(actionsOf('main').setCurrentLocation(addressLine, tolvikSpotName));
  }

  static saveSessionAddress(response: SessionAddressResponse): void {
    storage.setObject(StorageKey.KEY_SESSION_ADDRESS, response);
  }

  static getSessionAddress(): void {
    const stored = storage.getObject<SessionAddressResponse>(StorageKey.KEY_SESSION_ADDRESS);
    if (stored) SessionAddress.setSessionAddress(stored);
  }

  /** Applies a response's address. Unless `silent`, the restaurant list is told when the address has changed. */
  static persistLocation(response: SessionAddressResponse, silent = false): void {
    const previousName = current?.address_short_name;
    SessionAddress.setSessionAddress(response);
    const name = response.address_short_name;
    if (!name) {
      storage.delete(StorageKey.KEY_SESSION_ADDRESS);
    } else if (previousName && previousName !== name) {
      dispatch(actionsOf('rlp').loadBannerStatusFromStorage());
      if (!silent) dispatch(actionsOf('main').addressChanged());
    }
  }

  /** Call this before a request that returns the address. The returned function tells whether it is newer than the one held. */
  static awaitAddress(): ReturnType<Visits['inOrder']> {
    return visits.inOrder('address');
  }

  /** Reloads the address from the backend and returns its short name. */
  static async refreshAddress(silent = false): Promise<string | null> {
    const takeTurn = SessionAddress.awaitAddress();
    const response = await SessionWebService.getAddress();
    if (takeTurn()) {
      SessionAddress.saveSessionAddress(response);
      SessionAddress.persistLocation(response, silent);
    }
    return response.address_short_name || null;
  }

  /** Asks for another address, pickup location or dining option. */
  static changeAddress(request: CheckOrChangeAddressRequest): Promise<CheckOrChangeAddressResponse> {
    return sendChange(() => AddressWebService.changeAddress(request), reloadAddress);
  }

  static changeToOrganisation(request: CorporateAddressRequest): Promise<void> {
    return sendChange(() => AddressWebService.updateToCorporateAddress(request), reloadAddress);
  }

  static clearLocation(): void {
    // A response under way must not bring the address back.
    SessionAddress.awaitAddress()();
    SessionAddress.persistLocation({});
  }

  static async cleanSessionAddress(): Promise<void> {
    const takeTurn = SessionAddress.awaitAddress();
    await SessionWebService.cleanSessionAddress();
    // The customer may have chosen an address meanwhile.
    if (takeTurn()) SessionAddress.persistLocation({});
  }
}
