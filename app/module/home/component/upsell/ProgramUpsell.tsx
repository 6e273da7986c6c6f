/*
 * Picks at most one program banner for the home page from the type kept in the store, and renders
 * nothing for a type it doesn't know.
 */
import { StyleSheet } from 'react-native';
import { useModuleState } from '@/framework';
import { ReferralPageSource, RLPReferralBanner } from '@/module/shareTolvik';
import { scale } from '@/shared/scale';
import { SINGLE_ASSET } from '../../sectionEvents';
import { HomeModuleName, UpsellType } from '../../type';
import { ModuleViewedEventComponent } from '../ModuleViewedEventComponent';
import { MembershipBanner } from './MembershipBanner';
import { MROBanner } from './MROBanner';

/** The one program that is advertised today. */
export function ProgramUpsell() {
  const { data, programUpsellType } = useModuleState('home', ['data', 'programUpsellType']);
  // While data is missing, the switch receives that empty value instead of the type and ends in
  // the default branch, so no banner appears before the home data has arrived.
  switch (data && programUpsellType) {
    case UpsellType.MRO:
      return <MROBanner />;
    case UpsellType.MEMBERSHIP:
      return <MembershipBanner />;
    case UpsellType.REFERRAL:
      // The other two banners contain their viewed event; this one comes from another module, so
      // the event is passed in as a child.
      return (
        <RLPReferralBanner
          source={ReferralPageSource.HOME_PAGE}
          innerTestID="referral_banner_on_home_page"
          style={styles.referral}
        >
          <ModuleViewedEventComponent moduleName={HomeModuleName.REFERRAL} attributes={SINGLE_ASSET} />
        </RLPReferralBanner>
      );
    default:
      return null;
  }
}

const styles = StyleSheet.create({ referral: { marginVertical: scale(24) } });
