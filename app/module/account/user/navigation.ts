import { MembershipLandingPageSource, PageSources } from '@/analytics/PageSources';
import { UpdateZipCode } from '@/component/UpdateZipCode/UpdateZipCode';
import { actionsOf, dispatch } from '@/framework';
import { leaveLogin, pageBelowLogin } from '@/module/login';
import type { MembershipSummaryRecord } from '@/service/api/records/customer';
import { Navigation } from '@/service/Navigation';
import { SessionService } from '@/service/SessionService';
import { UserService } from '@/service/UserService';

/** Opens the page for members, also former ones, or else the offer. */
export function openMembership(
  summary: MembershipSummaryRecord | null,
  landingPageSource: MembershipLandingPageSource,
): void {
  const page = summary?.has_been_subscribed ? 'MembershipLanding' : 'NonMembership';
  Navigation.switch(page, { landingPageSource, eventParams: summary });
}

/** After a login that began on the non-member page, the next page replaces that page or the login page. */
export function openMembershipFromLink(summary: MembershipSummaryRecord): void {
  const landingPageSource = MembershipLandingPageSource.Deeplink;
  PageSources.landingPageSource = landingPageSource;
  if (pageBelowLogin() !== 'NonMembership') {
    if (UserService.isLogin) leaveLogin();
    openMembership(summary, landingPageSource);
  } else if (summary.has_been_subscribed) {
    Navigation.replace('MembershipLanding', { landingPageSource, eventParams: summary }, 'NonMembership');
  } else {
    Navigation.replace('MembershipPurchase', undefined, 'Login');
  }
}

/** Continues where a guest had pressed the membership banner. The plans depend on the zip code. */
export function showMembershipOffer(summary: MembershipSummaryRecord): void {
  const { address } = SessionService;
  if (summary.is_member) {
    Navigation.quibMessage({ text: 'Great news: you’re already a Tolvik+ Member', type: 'SUCCESS' });
  } else if (!address || address.zip_code) {
    dispatch(actionsOf('membership').showChooseAPlanHopup(summary));
  } else {
    Navigation.modalV2(UpdateZipCode, {
      addressID: '',
      addressName: address.address_name,
      type: 'EntryPoint',
      membershipEventParams: summary,
    });
  }
}
