import type { MembershipSummaryRecord, UserInfoRecord } from '@/service/api/records/customer';
import type { Maybe } from '@/shared/format/Maybe';

export const AccountUtil = {
  /** A link without a flag is for everybody. */
  checkLoginFlagValid: (isLogin: boolean, flag?: boolean): boolean => flag === undefined || flag === isLogin,

  checkMembershipValid: (summary: Maybe<MembershipSummaryRecord>): boolean =>
    !!(summary?.show_membership_banner || summary?.is_member),

  /** Whether the customer gets the meal-kit tab. */
  checkYKTabValid: (
    userInfo: Maybe<UserInfoRecord>,
    cycleData: Maybe<{ cycles?: Maybe<readonly unknown[]> }>,
  ): boolean => !!(cycleData?.cycles?.length || userInfo?.has_active_yk_subscription),
};
