import { MembershipLandingPageSource, PageSources } from '@/analytics/PageSources';
import { getLandingPageEntrySource } from '@/service/landingPageEntrySource';
import { Navigation } from '@/service/Navigation';
import type { Maybe } from '@/shared/format/Maybe';
import { MPMemberStatusView } from '@/shared/vocabulary';

/** Leads from a sheet about a marketplace order's fee to the page that suits the customer. */
export function openMembershipFromTooltip(memberStatus: Maybe<MPMemberStatusView>): void {
  const landingPageSource = MembershipLandingPageSource.TOOLTIP;
  PageSources.landingPageSource = landingPageSource;
  Navigation.switch(memberStatus === MPMemberStatusView.NON_MEMBER ? 'NonMembership' : 'MembershipLanding', {
    landingPageSource,
    isMKP: true,
    entrySource: getLandingPageEntrySource(),
  });
}
