import type { PhoneData } from '../../app/module/login/type';
import { ErrorCode } from '../../app/service/ErrorCode';
import { findByPhone } from '../accounts';
import { Refusal } from '../Refusal';
import type { BackendRequest, Routes } from '../routing';
import { checkPhone, sendPhoneCode } from '../world/phoneCodes';

function sendCode({ body, backend }: BackendRequest<PhoneData>): void {
  checkPhone(body);
  if (!findByPhone(backend, body)) {
    throw new Refusal(ErrorCode.USER_NOT_EXISTS);
  }
  sendPhoneCode(backend, body);
}

export const loginRoutes = {
  'POST /user/login/sms-verification-code': sendCode,
} satisfies Routes;
