/*
 * Changes a meal kit subscription's address, delivery day, payment and preferences, and cancels
 * it. Updates name the subscription in the path, while lookups that need no subscription take
 * their input from the request. Most updates resolve to nothing, so screens must reload or apply
 * the change themselves. A delivery day is best checked first, as the check and the update accept
 * the same request type.
 */
import type {
  YKMenuPreferencesRequest,
  YKPreferencesConfirmRecord,
  YKProteinPreferencesRecord,
  YKReasonCodeRecord,
} from '@/module/mealKit/subscription/type';
import type {
  DayOfWeekView,
  ListTolvikYarrowbySubscriptionPeriodSkipOrCancelReasonRequest$Type,
  YKSubscriptionPaymentMethodView,
} from '@/shared/vocabulary';
import { NetworkService } from '../NetworkService';
import type { AddressRecord } from './records/address';

/**
 * Both ids are nullable and the type doesn't tie them to payment_method, so the compiler won't
 * notice an id that belongs to another method.
 */
export interface YKPaymentMethodRequest {
  credit_card_id: string | null;
  stripe_payment_method_id: string | null;
  payment_method: YKSubscriptionPaymentMethodView;
}

export interface YKDeliveryDayRequest {
  delivery_day: DayOfWeekView;
  zip_code: string;
}

/**
 * The earliest day is present even when the asked day is available. If Monday is refused and
 * Wednesday comes back as the earliest, the caller can offer Wednesday without another call.
 */
export interface YKDeliveryDayCheckResponse {
  delivery_day_available: boolean;
  earliest_available_delivery_day: DayOfWeekView;
}

/**
 * Reason codes are strings despite the word numbers in the key, and they form an array, so one
 * reason still needs wrapping.
 */
export interface YKCancelSubscriptionRequest {
  cancel_reason_code_numbers: string[];
  other_reason_detail: string | null;
}

type ReasonType = ListTolvikYarrowbySubscriptionPeriodSkipOrCancelReasonRequest$Type;

export class TolvikYarrowbySubscriptionWebService {
  static preferencesConfirm(
    id: string,
    request: YKMenuPreferencesRequest,
  ): Promise<YKPreferencesConfirmRecord> {
    return NetworkService.ajax('PUT', '/yarrowby/subscription/:id/preferences-confirm', { id }, request);
  }

  static updateDeliveryAddress(id: string, request: { delivery_address: AddressRecord }): Promise<void> {
    return NetworkService.ajax('PUT', '/yarrowby/subscription/:id/update-delivery-address', { id }, request);
  }

  /**
   * The result says whether a preserved delivery date exists, so don't discard it as with the
   * updates that resolve to nothing.
   */
  static updateDeliveryDay(
    id: string,
    request: YKDeliveryDayRequest,
  ): Promise<{ exist_preserved_delivery_date: boolean }> {
    return NetworkService.ajax('PUT', '/yarrowby/subscription/:id/update-delivery-day', { id }, request);
  }

  static updatePaymentMethod(id: string, request: { payment_method: YKPaymentMethodRequest }): Promise<void> {
    return NetworkService.ajax('PUT', '/yarrowby/subscription/:id/update-payment-method', { id }, request);
  }

  /**
   * payment_method must be the literal null: the key can't be left out and no method can be
   * passed. Payment changes go through updatePaymentMethod.
   */
  static updatePreferences(
    id: string,
    request: YKMenuPreferencesRequest & { payment_method: null },
  ): Promise<void> {
    return NetworkService.ajax('PUT', '/yarrowby/subscription/:id/update-preferences', { id }, request);
  }

  /**
   * Sends both kinds of preferences in one request, which avoids ending up with just one saved if
   * the second of two calls fails. Null is accepted for the protein part here, but not in
   * updateProteinPreferences.
   */
  static updatePreferencesAndProteinPreferences(
    id: string,
    request: YKMenuPreferencesRequest & { protein_preferences: YKProteinPreferencesRecord | null },
  ): Promise<void> {
    return NetworkService.ajax(
      'PUT',
      '/yarrowby/subscription/:id/update-preferences-and-protein-preferences',
      { id },
      request,
    );
  }

  static updateProteinPreferences(
    id: string,
    request: { protein_preferences: YKProteinPreferencesRecord },
  ): Promise<void> {
    return NetworkService.ajax(
      'PUT',
      '/yarrowby/subscription/:id/update-protein-preferences',
      { id },
      request,
    );
  }

  static listAvailableDeliveryDays(request: {
    zip_code: string;
  }): Promise<{ day_of_weeks?: DayOfWeekView[] | null }> {
    return NetworkService.ajax('PUT', '/yarrowby/subscription/available-delivery-days', {}, request);
  }

  /**
   * Takes the same YKDeliveryDayRequest as updateDeliveryDay, but without a subscription id, so it
   * checks a day and zip code and not a particular subscription.
   */
  static checkDeliveryDay(request: YKDeliveryDayRequest): Promise<YKDeliveryDayCheckResponse> {
    return NetworkService.ajax('PUT', '/yarrowby/subscription/check-delivery-day', {}, request);
  }

  /**
   * No subscription id is passed in the path or the request, unlike the updates above, so the
   * caller can't choose which subscription is cancelled.
   */
  static cancelSubscriptionV2(request: YKCancelSubscriptionRequest): Promise<void> {
    return NetworkService.ajax('PUT', '/v2/yarrowby/subscription/cancel', {}, request);
  }

  /**
   * One call serves both skipping and cancelling; type picks the list, and the result may be
   * missing or null.
   */
  static listSkipOrCancelReasonV2(request: {
    type: ReasonType;
  }): Promise<{ reason_codes?: YKReasonCodeRecord[] | null }> {
    return NetworkService.ajax('PUT', '/v2/yarrowby/subscription/skip-or-cancel-reason', {}, request);
  }
}
