import { EventCollectService } from '@/analytics/EventCollectService';
import { harmless } from '@/analytics/harmless';
import type { MembershipOfferContext } from '@/module/cart/type';
import type { Maybe } from '@/shared/format/Maybe';
import { MembershipUtil } from './MembershipUtil';

const bannerEvent = (name: string) =>
  harmless(name, (eventParams: Maybe<MembershipOfferContext>, status?: Maybe<string>) =>
    EventCollectService.logCustomAction(name, {
      Source: MembershipUtil.returnMembershipSource(),
      Member_Status: MembershipUtil.formatMembershipStatus(status),
      ...MembershipUtil.getMembershipAddressEventParams(eventParams),
    }),
  );

export class MembershipEvent {
  static readonly logMembershipBannerViewed = bannerEvent('Membership_Banner_Viewed');
  static readonly logMembershipBannerClicked = bannerEvent('Membership_Banner_Clicked');
}
