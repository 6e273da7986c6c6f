/*
 * Manages the weeks of a meal kit subscription: listing, previewing, updating, skipping and paying
 * for them. A preview is built up through several calls that check the address, dates, time slots
 * and promotion, and the caller passes the chosen values along, since nothing is kept here.
 * updatePeriod is the call that stores the outcome.
 */
import type { ApplyPromotionResponse } from '@/module/cart/type';
import type {
  DateOnly,
  YKDeliveryDateRecord,
  YKDeliveryTimeSlotRecord,
  YKPeriodItemRecord,
  YKPeriodListRecord,
} from '@/module/mealKit/common/type';
import type {
  YKPeriodPaymentRequest,
  YKPeriodPreviewRecord,
  YKPeriodPreviewRequest,
  YKPeriodSkipRequest,
  YKPeriodUpdateRequest,
} from '@/module/mealKit/subscription/type';
import { NetworkService } from '../NetworkService';
import type { AddressRecord } from './records/address';

/**
 * Base of the preview requests that depend on the week; time_zone goes along with the cycle id so
 * that the day can be worked out for the customer's zone.
 */
export interface YKWeekRequest {
  cycle_id: string;
  time_zone: string;
}

export interface YKPreviewAddressRequest extends YKWeekRequest {
  address: AddressRecord;
}

export interface YKPreviewDeliveryDatesRequest extends YKWeekRequest {
  zip_code: string;
}

/**
 * Adds one date to the listing request, so the object used to list dates can be spread and
 * completed with the chosen delivery_date.
 */
export interface YKPreviewDeliveryDateRequest extends YKPreviewDeliveryDatesRequest {
  delivery_date: DateOnly;
}

/**
 * available_delivery_date is required whatever available says, so when the chosen date is refused
 * there is still a date to offer.
 */
export interface YKPreviewDeliveryDateResponse {
  available: boolean;
  available_delivery_date: DateOnly;
}

/**
 * Has no time_zone and so doesn't extend YKWeekRequest, though it shares the cycle id and zip code
 * with the date requests.
 */
export interface YKPreviewTimeSlotsRequest {
  delivery_date: DateOnly;
  cycle_id: string;
  zip_code: string;
}

export interface YKPreviewPromotionRequest {
  promotion_code: string;
  address: AddressRecord;
  items: YKPeriodItemRecord[];
}

export class TolvikYarrowbySubscriptionPeriodWebService {
  /**
   * Look at the returned flag even on success: exist_preserved_delivery_date is part of the normal
   * result, not an error.
   */
  static updatePeriod(request: YKPeriodUpdateRequest): Promise<{ exist_preserved_delivery_date: boolean }> {
    return NetworkService.ajax('PUT', '/yarrowby/subscription/period', {}, request);
  }

  static getPeriodPreView(request: YKPeriodPreviewRequest): Promise<YKPeriodPreviewRecord> {
    return NetworkService.ajax('PUT', '/yarrowby/subscription/period/preview', {}, request);
  }

  /**
   * Resolves to nothing, so an address that can't be used shows up as a rejection, unlike
   * checkPreviewDeliveryDate, which reports refusal in its result.
   */
  static checkPreviewAddress(request: YKPreviewAddressRequest): Promise<void> {
    return NetworkService.ajax('PUT', '/yarrowby/subscription/period/preview/address-check', {}, request);
  }

  static checkPreviewDeliveryDate(
    request: YKPreviewDeliveryDateRequest,
  ): Promise<YKPreviewDeliveryDateResponse> {
    return NetworkService.ajax(
      'PUT',
      '/yarrowby/subscription/period/preview/delivery-date-check',
      {},
      request,
    );
  }

  static listPeriodPreViewDeliveryDate(
    request: YKPreviewDeliveryDatesRequest,
  ): Promise<{ delivery_dates?: YKDeliveryDateRecord[] | null }> {
    return NetworkService.ajax(
      'GET',
      '/yarrowby/subscription/period/preview/delivery-date/list',
      {},
      request,
    );
  }

  static listPeriodPreViewDeliveryTimeSlot(
    request: YKPreviewTimeSlotsRequest,
  ): Promise<{ delivery_time_slots?: YKDeliveryTimeSlotRecord[] | null }> {
    return NetworkService.ajax(
      'GET',
      '/yarrowby/subscription/period/preview/delivery-time-slot/list',
      {},
      request,
    );
  }

  static checkPreviewPromotion(request: YKPreviewPromotionRequest): Promise<ApplyPromotionResponse> {
    return NetworkService.ajax(
      'PUT',
      '/yarrowby/subscription/period/preview/promotion-eligible-check',
      {},
      request,
    );
  }

  /**
   * Changes the payment for the one period named by period_id; the subscription as a whole has its
   * own updatePaymentMethod elsewhere.
   */
  static updatePeriodPaymentMethod(request: {
    payment: YKPeriodPaymentRequest;
    period_id: string;
  }): Promise<void> {
    return NetworkService.ajax('PUT', '/yarrowby/subscription/period/update-payment-method', {}, request);
  }

  /**
   * cycle_id may be null but must be passed, so a caller without a particular cycle says so
   * explicitly.
   */
  static listPeriodV2(request: { cycle_id: string | null; time_zone: string }): Promise<YKPeriodListRecord> {
    return NetworkService.ajax('GET', '/v2/yarrowby/subscription/period', {}, request);
  }

  static skipPeriodV2(request: YKPeriodSkipRequest): Promise<void> {
    return NetworkService.ajax('PUT', '/v2/yarrowby/subscription/period/skip', {}, request);
  }
}
