import type { PhoneData } from '@/module/login/type';
import { ErrorCode } from '@/service/ErrorCode';
import { findByPhone } from '../accounts';
import { BackendError } from '../BackendError';
import type { BackendRequest, Routes } from '../routing';
import { checkPhone, sendPhoneCode } from '../world/phoneCodes';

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
