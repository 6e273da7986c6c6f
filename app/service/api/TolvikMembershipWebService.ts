import type {
  MembershipCancelReasonRecord,
  MembershipCheckoutRecord,
  MembershipJoinRequest,
  MembershipPaymentRequest,
  MembershipProductRecord,
} from '@/module/membership/type';
import type { WithMaybe } from '@/shared/format/Maybe';
import type { TolvikCancelMembershipReasonCodeView } from '@/shared/vocabulary';
import { NetworkService } from '../NetworkService';

export interface CancelMembershipReasonRequest {
  subscription_id: string;
  cancel_reason: {
    codes: TolvikCancelMembershipReasonCodeView[];
    other_code_detail: string | null;
  };
}

export interface MembershipPaymentMethodRequest {
  subscription_id: string;
  payment: MembershipPaymentRequest;
}

export class TolvikMembershipWebService {
  static cancel(request: {
    subscription_id: string;
  }): Promise<{ cancel_reasons?: MembershipCancelReasonRecord[] | null }> {
    return NetworkService.ajax('PUT', '/tolvik-membership/cancel', {}, request);
  }

  static saveCancelReason(request: CancelMembershipReasonRequest): Promise<void> {
    return NetworkService.ajax('PUT', '/tolvik-membership/cancel-reason', {}, request);
  }

  static checkout(request: {
    hdr_id: string | null;
  }): Promise<WithMaybe<MembershipCheckoutRecord, 'membership_prices'>> {
    return NetworkService.ajax('GET', '/tolvik-membership/checkout', {}, request);
  }

  static join(request: MembershipJoinRequest): Promise<{ client_secret?: string | null }> {
    return NetworkService.ajax('POST', '/tolvik-membership/join', {}, request);
  }

  static updatePaymentMethod(request: MembershipPaymentMethodRequest): Promise<void> {
    return NetworkService.ajax('PUT', '/tolvik-membership/payment-method', {}, request);
  }

  static product(request: { hdr_id: string | null }): Promise<MembershipProductRecord> {
    return NetworkService.ajax('GET', '/tolvik-membership/product', {}, request);
  }
}
