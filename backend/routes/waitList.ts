/*
 * Lets a customer without a kitchen nearby register for the wait list, change the address they
 * wait for, and leave the list once it is served. Joining takes a phone code first, then creates
 * an account without a password and logs the session in with it. From then on the account's info
 * record holds the waiting state, and the handlers change that record in place. Nothing ends the
 * wait on a timer: it ends when the customer is shown or the address is updated, whichever request
 * first finds the address served.
 */
import type { JoinWaitListRequest, WaitListStatusRecord } from '@/module/waitList/type';
import type { PhoneData, UserInfoRecord, WaitListAddressRecord } from '@/service/api/records/customer';
import { ErrorCode } from '@/service/ErrorCode';
import { BackendError } from '../BackendError';
import type { BackendRequest, Routes } from '../routing';
import { accountOf, sessionOf } from '../session';
import { addAccount, findByEmail, findByPhone } from '../world/account/accounts';
import { checkPhone, checkPhoneCode, sendPhoneCode } from '../world/account/phoneCodes';
import { checkOnOurMap, isServed } from '../world/address/serviceArea';

/**
 * The phone is looked up before the email, so a customer whose phone and email are both taken gets
 * PHONE_ALREADY_EXISTS.
 */
function checkExistence({ body, backend }: BackendRequest<PhoneData & { email: string }>): void {
  checkPhone(body);
  if (findByPhone(backend, body)) {
    throw new BackendError(ErrorCode.PHONE_ALREADY_EXISTS);
  }
  if (findByEmail(backend, body.email)) {
    throw new BackendError(ErrorCode.EMAIL_ALREADY_EXISTS);
  }
}

function sendCode({ body, backend }: BackendRequest<PhoneData>): void {
  if (findByPhone(backend, body)) {
    throw new BackendError(ErrorCode.USER_ALREADY_EXISTED);
  }
  sendPhoneCode(backend, body);
}

/**
 * A missing position becomes 0/0 here, which updateAddress would refuse as no position.
 */
const addressIn = (request: JoinWaitListRequest): WaitListAddressRecord => ({
  latitude: request.latitude ?? 0,
  longitude: request.longitude ?? 0,
  address_name: request.address_name ?? '',
  address_short_name: request.address_short_name ?? null,
  state: request.state ?? null,
  city: request.city ?? null,
  city_value_from_neighborhood: request.city_value_from_neighborhood ?? null,
  county: request.county ?? null,
  zip_code: request.zip_code ?? null,
  street_number: request.street_number ?? null,
  address_alias_name: request.address_alias_name ?? null,
});

function join(request: BackendRequest<JoinWaitListRequest>): UserInfoRecord {
  const { body, backend } = request;
  // Must come before addAccount: a code that is refused by throwing then leaves no account behind.
  checkPhoneCode(backend, body, body.code);
  const account = addAccount(backend, body);
  Object.assign(account.info, {
    is_wait_list_user: true,
    wait_list_address: addressIn(body),
    show_preview_restaurants: true,
  });
  // Logs the customer in under the token they already have, so the next request passes accountOf
  // without a new session.
  sessionOf(request).account = account;
  return account.info;
}

/** The wait-list address becomes the session's delivery address. */
function endWait(request: BackendRequest, address: WaitListAddressRecord): void {
  Object.assign(accountOf(request).info, { is_wait_list_user: false, show_serviceable_hop_up: true });
  sessionOf(request).address = address;
}

/** Also notices that a kitchen has opened for the customer's address. */
function showUser(request: BackendRequest): UserInfoRecord {
  const { info } = accountOf(request);
  const { is_wait_list_user, wait_list_address: address } = info;
  // Once endWait has cleared the flag, later calls skip this branch, so the hop-up flag isn't
  // raised again after the customer has dismissed it.
  if (is_wait_list_user && address && isServed(address, request.backend.clock.now())) {
    endWait(request, address);
  }
  return info;
}

function updateAddress(request: BackendRequest<WaitListAddressRecord>): WaitListStatusRecord {
  const { body: address, backend } = request;
  const now = backend.clock.now();
  if (!address.latitude || !address.longitude) {
    throw new BackendError(ErrorCode.VALIDATION_ERROR, 'An address needs a position');
  }
  checkOnOurMap(address, now);
  const { info } = accountOf(request);
  // Stored even if no kitchen serves it yet, so that showUser can test this address again later.
  info.wait_list_address = address;
  if (isServed(address, now)) {
    endWait(request, address);
  }
  // Read after endWait, which changes the same info object, so a served address already answers
  // with is_wait_list_user false.
  return {
    is_wait_list_user: info.is_wait_list_user ?? false,
    show_preview_restaurants: info.show_preview_restaurants ?? false,
  };
}

export const waitListRoutes = {
  'PUT /wait-list-user/existence': checkExistence,
  'POST /wait-list-user/join/sms-verification-code': sendCode,
  'POST /wait-list-user/join': join,
  'GET /wait-list-user': showUser,
  'PUT /wait-list-user/address': updateAddress,
  'GET /wait-list-user/serviceable-hop-up-showed': (request: BackendRequest): void => {
    accountOf(request).info.show_serviceable_hop_up = false;
  },
} satisfies Routes;
