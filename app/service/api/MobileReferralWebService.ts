import type { ReferralBannerRecord } from '@/module/account/user/type';
import type { ReferralEarningRecord } from '@/module/shareTolvik/type';
import type { MobileGetReferralBannerRequest$UserVariant } from '@/shared/vocabulary';
import { NetworkService } from '../NetworkService';

export class MobileReferralWebService {
  static getReferralBanner(request: {
    user_variant: MobileGetReferralBannerRequest$UserVariant;
  }): Promise<ReferralBannerRecord> {
    return NetworkService.ajax('GET', '/referral-banner', {}, request);
  }

  static getReferralEarning(): Promise<ReferralEarningRecord> {
    return NetworkService.ajax('GET', '/referral-earning', {}, null);
  }
}
