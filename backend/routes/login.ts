import type { PhoneData } from '@/module/login/type';
import { ErrorCode } from '@/service/ErrorCode';
import { BackendError } from '../BackendError';
import type { BackendRequest, Routes } from '../routing';
import { findByPhone } from '../world/account/accounts';
import { checkPhone, sendPhoneCode } from '../world/account/phoneCodes';

function sendCode({ body, backend }: BackendRequest<PhoneData>): void {
  checkPhone(body);
  if (!findByPhone(backend, body)) {
    throw new BackendError(ErrorCode.USER_NOT_EXISTS);
  }
  sendPhoneCode(backend, body);
}

export const loginRoutes = {
  'POST /user/login/sms-verification-code': sendCode,
} satisfies Routes;
