import { actionsOf, dispatch } from '@/framework';
import { storage } from '@/platform/storage';
import { StorageKey } from '@/platform/StorageKey';
import {
  SessionWebService,
  type SessionAddressRecord,
  type SessionAddressResponse,
} from './api/SessionWebService';

/** Takes only the address of a session answer, which also carries the session's token. */
const addressIn = (answer: SessionAddressResponse): SessionAddressRecord => ({
  latitude: answer.latitude || null,
  longitude: answer.longitude || null,
  state: answer.state || null,
  city: answer.city || null,
  address_name: answer.address_name || null,
  address_short_name: answer.address_short_name || null,
  zip_code: answer.zip_code || null,
  county: answer.county || null,
  street_number: answer.street_number || null,
  delivery_instructions: answer.delivery_instructions || null,
  unit_number_or_company: answer.unit_number_or_company || null,
  corporate_client_name: answer.corporate_client_name || null,
  corporate_client_id: answer.corporate_client_id || null,
  address_alias_name: answer.address_alias_name || null,
});

let current: SessionAddressRecord | null = null;

/** Requests for the address are numbered: an answer to an earlier one than was applied last is out of date. */
let lastRequest = 0;
let lastApplied = 0;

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

  static setSessionAddress(answer: SessionAddressResponse): void {
    current = addressIn(answer);
    const { addressLine, tolvikSpotName } = SessionAddress;
    dispatch(actionsOf('main').setCurrentLocation(addressLine, tolvikSpotName));
  }

  static saveSessionAddress(answer: SessionAddressResponse): void {
    storage.setObject(StorageKey.KEY_SESSION_ADDRESS, answer);
  }

  static getSessionAddress(): void {
    const stored = storage.getObject<SessionAddressResponse>(StorageKey.KEY_SESSION_ADDRESS);
    if (stored) SessionAddress.setSessionAddress(stored);
  }

  /** Applies an answer's address. Unless `silent`, the restaurant list follows the customer to another address. */
  static persistLocation(answer: SessionAddressResponse, silent = false): void {
    const previousName = current?.address_short_name;
    SessionAddress.setSessionAddress(answer);
    const name = answer.address_short_name;
    if (!name) {
      storage.delete(StorageKey.KEY_SESSION_ADDRESS);
    } else if (previousName && previousName !== name) {
      dispatch(actionsOf('rlp').loadBannerStatusFromStorage());
      if (!silent) dispatch(actionsOf('main').addressChanged());
    }
  }

  /** Called before a request whose answer carries the address; tells afterwards whether that is still news. */
  static awaitAddress(): () => boolean {
    lastRequest += 1;
    const request = lastRequest;
    return () => {
      const isNews = request > lastApplied;
      lastApplied = Math.max(lastApplied, request);
      return isNews;
    };
  }

  /** Reloads the address from the backend and gives its short name. */
  static async refreshAddress(silent = false): Promise<string | null> {
    const isNews = SessionAddress.awaitAddress();
    const answer = await SessionWebService.getAddress();
    if (isNews()) {
      SessionAddress.saveSessionAddress(answer);
      SessionAddress.persistLocation(answer, silent);
    }
    return answer.address_short_name || null;
  }

  static clearLocation(): void {
    lastApplied = lastRequest;
    SessionAddress.persistLocation({});
  }

  static async cleanSessionAddress(): Promise<void> {
    await SessionWebService.cleanSessionAddress();
    SessionAddress.clearLocation();
  }
}
