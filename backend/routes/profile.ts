/*
 * Lets signed-in customers read and change their profile, e-mail, password and allergens, and
 * delete their account. Changes are checked before they are written, and a failed check throws,
 * which leaves the stored value as it was. A new phone number takes two requests: one sends a
 * code, the other brings it back with the profile update. The deletion check serves both as a
 * route of its own and as the guard in front of the deletion.
 */
import type { UpdateProfileRequest } from '@/module/account/profile/type';
import type { DeleteAccountCheckRecord } from '@/module/account/settings/type';
import type { PhoneData } from '@/service/api/records/customer';
import { ErrorCode } from '@/service/ErrorCode';
import { BackendError } from '../BackendError';
import type { BackendRequest, Routes } from '../routing';
import { accountOf } from '../session';
import { findByEmail, findByPhone } from '../world/account/accounts';
import { avoidAllergens, avoidedAllergensOf, visibleAllergens } from '../world/account/allergens';
import { balancesOf } from '../world/account/balances';
import { checkNotDeleted, checkPassword, deleteAccount } from '../world/account/logins';
import { checkPhoneCode, fullNumberOf, sendPhoneCode } from '../world/account/phoneCodes';
import { ordersOf } from '../world/order/orders';
import { isActive } from '../world/order/progress';

/**
 * Used before sending a code and again before saving, since someone else could take the number in
 * between.
 */
function checkPhoneIsFree(request: BackendRequest, phone: PhoneData): void {
  checkNotDeleted(request.backend, fullNumberOf(phone));
  const account = accountOf(request);
  // No owner counts as the account itself, so a free number and the customer's own number both
  // pass.
  if ((findByPhone(request.backend, phone) ?? account) !== account) {
    throw new BackendError('DUPLICATED_PHONE_NUMBER');
  }
}

function sendCode(request: BackendRequest<PhoneData>): void {
  // Runs first so that no code goes out for a number that can't be used.
  checkPhoneIsFree(request, request.body);
  sendPhoneCode(request.backend, request.body);
}

function updateProfile(request: BackendRequest<UpdateProfileRequest>): void {
  const { first_name, last_name, birthday_month, birthday_day, phone, country_calling_code } = request.body;
  const { info } = accountOf(request);
  // The number changes only when both parts are given. This block comes before the other fields
  // because its checks can throw, and a wrong code must not leave the names already changed.
  if (phone && country_calling_code) {
    const phoneData = { phone, country_calling_code };
    checkPhoneIsFree(request, phoneData);
    checkPhoneCode(request.backend, phoneData, request.body.sms_code);
    Object.assign(info, phoneData);
  }
  // A last name is saved only along with a first name.
  if (first_name) Object.assign(info, { first_name, last_name });
  // Month and day are written as a pair and turned into numbers, so "7" is stored as 7.
  if (birthday_month) {
    Object.assign(info, { birthday_month: Number(birthday_month), birthday_day: Number(birthday_day) });
  }
}

function updateEmail(request: BackendRequest<{ email: string }>): void {
  const { body, backend } = request;
  const account = accountOf(request);
  // Keeping one's own address is allowed, as with the phone number.
  if ((findByEmail(backend, body.email) ?? account) !== account) throw new BackendError('DUPLICATED_EMAIL');
  account.info.email = body.email.toLowerCase();
}

function changePassword(request: BackendRequest<{ old_password: string; new_password: string }>): void {
  const { body, backend } = request;
  const account = accountOf(request);
  // The old password is checked first, so a caller who doesn't know it never learns whether the
  // new one equals the current one.
  checkPassword(backend, account, body.old_password, ErrorCode.INVALID_PASSWORD);
  if (body.new_password === account.password) throw new BackendError('DUPLICATED_PASSWORD');
  account.password = body.new_password;
}

function checkDeletion(request: BackendRequest): DeleteAccountCheckRecord {
  // Credit is held in cents: 1250 is reported as "12.50".
  const { cents } = balancesOf(request.backend, accountOf(request)).credit;
  return {
    has_order_in_progress: ordersOf(request).some((order) => isActive(order, request.backend.clock.now())),
    has_credit_available: cents > 0,
    total_credit: (cents / 100).toFixed(2),
  };
}

export const profileRoutes = {
  'GET /account/profile': (request: BackendRequest) => accountOf(request).info,
  'PUT /v2/account/profile': updateProfile,
  'PUT /account/update-email': updateEmail,
  'POST /user/change-phone/sms-verification-code': sendCode,
  'PUT /user/change-password': changePassword,

  'GET /allergen/visible': () => ({ allergens: visibleAllergens }),
  'GET /account/allergen': (request: BackendRequest) => {
    // The result is dropped. The call is here only to require an account before the allergens are
    // read.
    accountOf(request);
    return { allergens: avoidedAllergensOf(request) };
  },
  'PUT /allergen': (request: BackendRequest<{ allergen_names: string[] }>) =>
    avoidAllergens(request, request.body.allergen_names),

  'GET /check/delete-account': checkDeletion,
  'DELETE /account': (request: BackendRequest) => {
    // Asked again on deletion, so the rule holds even when the app skipped the check. Remaining
    // credit is reported there but doesn't stop the deletion.
    if (checkDeletion(request).has_order_in_progress) {
      throw new BackendError(ErrorCode.ACCOUNT_HAS_ORDER_IN_PROGRESS);
    }
    deleteAccount(request);
  },
} satisfies Routes;
