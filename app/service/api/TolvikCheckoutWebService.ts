import type { CheckoutCheckRecord } from '@/module/cart/shopCart/type';
import type {
  CheckoutResponse,
  PlaceOrderCheckRecord,
  PlaceOrderCheckRequest,
  PlaceOrderRequest,
  PlaceOrderResponse,
  ScheduleTimeSlotSelection,
  ScheduleTimeSlotsResponse,
  UpdateTipRequest,
} from '@/module/checkout/type';
import type { CreateCardRequest } from '@/module/payment/type';
import { NetworkService } from '../NetworkService';
import type { ChosenPaymentRequest } from './records/payment';

export class TolvikCheckoutWebService {
  static updateFastPass(request: { fast_pass: boolean }): Promise<void> {
    return NetworkService.ajax('PUT', '/checkout/fast-pass', {}, request);
  }

  static updatePayment(request: ChosenPaymentRequest): Promise<void> {
    return NetworkService.ajax('PUT', '/checkout/payment', {}, request);
  }

  static updateScheduleTimeSlot(request: ScheduleTimeSlotSelection): Promise<void> {
    return NetworkService.ajax('PUT', '/checkout/schedule-time-slot', {}, request);
  }

  static listScheduleTimeSlot(): Promise<ScheduleTimeSlotsResponse> {
    return NetworkService.ajax('GET', '/checkout/schedule-time-slots', {}, null);
  }

  static addCreditCardPaymentV2(request: CreateCardRequest): Promise<void> {
    return NetworkService.ajax('POST', '/v2/checkout/credit-card-payment', {}, request);
  }

  static placeOrderV3(request: PlaceOrderRequest): Promise<PlaceOrderResponse> {
    return NetworkService.ajax('POST', '/v3/checkout/order', {}, request);
  }

  static updateTipV3(request: UpdateTipRequest): Promise<void> {
    return NetworkService.ajax('PUT', '/v3/checkout/tip', {}, request);
  }

  static getV4(request: { need_auto_apply_promotion_code: boolean }): Promise<CheckoutResponse> {
    return NetworkService.ajax('GET', '/v4/checkout', {}, request);
  }

  /** Returns only the fields that have changed. */
  static refreshV4(): Promise<Partial<CheckoutResponse>> {
    return NetworkService.ajax('GET', '/v4/checkout/refresh', {}, null);
  }

  static checkV8(): Promise<CheckoutCheckRecord> {
    return NetworkService.ajax('PUT', '/v8/checkout/check', {}, null);
  }

  static checkPlaceOrderV8(request: PlaceOrderCheckRequest): Promise<PlaceOrderCheckRecord> {
    return NetworkService.ajax('PUT', '/v8/checkout/order/check', {}, request);
  }
}
