import type { UpdateProfileRequest } from '@/module/account/profile/type';
import type { DeleteAccountCheckRecord, NotificationSettingsRecord } from '@/module/account/settings/type';
import type { CreditHistoryPageRecord, TotalCreditRecord } from '@/module/credit/type';
import type { GiftCardBalanceRecord, GiftCardHistoryPageRecord } from '@/module/giftCard/redeem/type';
import type { YKActiveSubscriptionRecord } from '@/module/mealKit/subscription/type';
import type { MembershipAccountRecord, MembershipBillingPageRecord } from '@/module/membership/type';
import type { WithMaybe } from '@/shared/format/Maybe';
import type { SearchCreditHistoryRequest$CreditCategory } from '@/shared/vocabulary';
import { NetworkService } from '../NetworkService';
import type { MembershipSummaryRecord, UserInfoRecord } from './records/customer';
import type { ItemAllergen } from './records/dish';

export interface CreditHistoryRequest {
  page_index: number;
  page_size: number;
  credit_category: SearchCreditHistoryRequest$CreditCategory;
}

export interface MembershipBillingRequest {
  page_index: number;
  page_size: number;
  subscription_id: string;
}

export class AccountWebService {
  static delete(): Promise<void> {
    return NetworkService.ajax('DELETE', '/account', {}, null);
  }

  static getActiveSubscription(): Promise<YKActiveSubscriptionRecord> {
    return NetworkService.ajax('GET', '/account/active-subscription', {}, null);
  }

  static listAccountAllergen(): Promise<{ allergens?: ItemAllergen[] | null }> {
    return NetworkService.ajax('GET', '/account/allergen', {}, null);
  }

  static completeUser(request: { password: string }): Promise<void> {
    return NetworkService.ajax('PUT', '/account/complete', {}, request);
  }

  static searchCreditHistory(request: CreditHistoryRequest): Promise<CreditHistoryPageRecord> {
    return NetworkService.ajax('GET', '/account/credit-history', {}, request);
  }

  static getGiftCardBalance(): Promise<GiftCardBalanceRecord> {
    return NetworkService.ajax('GET', '/account/gift-card-balance', {}, null);
  }

  static searchGiftCardHistory(request: {
    page_index: number;
    page_size: number;
  }): Promise<GiftCardHistoryPageRecord> {
    return NetworkService.ajax('PUT', '/account/gift-card-history', {}, request);
  }

  static accountMembership(request: { hdr_id: string | null }): Promise<MembershipAccountRecord> {
    return NetworkService.ajax('GET', '/account/membership', {}, request);
  }

  static searchMembershipBilling(
    request: MembershipBillingRequest,
  ): Promise<WithMaybe<MembershipBillingPageRecord, 'membership_billings'>> {
    return NetworkService.ajax('PUT', '/account/membership-billing', {}, request);
  }

  static accountMembershipSummary(request: { hdr_id: string | null }): Promise<MembershipSummaryRecord> {
    return NetworkService.ajax('GET', '/account/membership-summary', {}, request);
  }

  static getProfile(): Promise<UserInfoRecord> {
    return NetworkService.ajax('GET', '/account/profile', {}, null);
  }

  static settings(): Promise<Partial<NotificationSettingsRecord>> {
    return NetworkService.ajax('GET', '/account/settings', {}, null);
  }

  static updateSettings(request: NotificationSettingsRecord): Promise<void> {
    return NetworkService.ajax('PUT', '/account/settings', {}, request);
  }

  static updateMarketingText(request: { marketing_text_message: boolean }): Promise<void> {
    return NetworkService.ajax('PUT', '/account/settings/marketing-text', {}, request);
  }

  static markSurveyReferralShowed(): Promise<void> {
    return NetworkService.ajax('PUT', '/account/survey-referral-showed', {}, null);
  }

  static getTotalCredit(): Promise<TotalCreditRecord> {
    return NetworkService.ajax('GET', '/account/total-credit', {}, null);
  }

  static updateEmail(request: { email: string }): Promise<void> {
    return NetworkService.ajax('PUT', '/account/update-email', {}, request);
  }

  static checkDeleteAccount(): Promise<DeleteAccountCheckRecord> {
    return NetworkService.ajax('GET', '/check/delete-account', {}, null);
  }

  static updateProfileV2(request: UpdateProfileRequest): Promise<void> {
    return NetworkService.ajax('PUT', '/v2/account/profile', {}, request);
  }
}
