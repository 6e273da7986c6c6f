/*
 * Greets the customer by first name, or with "Welcome" for a guest or an empty name. Under the
 * greeting stands at most one of two things: a member's savings, or the banner with the membership
 * offer. Which one depends on both the user record and the membership summary, and neither shows
 * while the summary is null.
 */
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { MembershipLandingPageSource, PageSources } from '@/analytics/PageSources';
import { Chevron16, MemberSmallLogo, Text } from '@/component';
import { MembershipEvent } from '@/module/membership';
import type { MembershipSummaryRecord, UserInfoRecord } from '@/service/api/records/customer';
import { Color } from '@/shared/Color';
import { CommonStyles } from '@/shared/CommonStyles';
import { FontStyle } from '@/shared/FontStyle';
import { scale } from '@/shared/scale';
import { openMembership } from '../user/navigation';

function Savings({ membership }: { membership: MembershipSummaryRecord }) {
  // Without an amount, null or empty, the member is welcomed in place of being told of savings.
  const savings = membership.formatted_total_savings;
  return (
    <View style={styles.savings}>
      {savings ? (
        <Text style={FontStyle.ParagraphSmall}>
          You’ve saved <Text style={styles.amount}>{savings}</Text> with Tolvik+
        </Text>
      ) : (
        <Text style={FontStyle.ParagraphSmall}>Welcome, you’re now a Tolvik+ Member</Text>
      )}
    </View>
  );
}

function AccountMembershipBanner({ membership }: { membership: MembershipSummaryRecord }) {
  const amount = membership.formatted_can_save_amount;
  const open = () => {
    MembershipEvent.logMembershipBannerClicked(membership, membership.membership_subscription_status);
    // `PageSources.landingPageSource` is shared, so it is set before the membership page opens and
    // can be read from there. It names the banner, whereas the source passed to `openMembership`
    // names the Account page.
    PageSources.landingPageSource = MembershipLandingPageSource.ACCOUNT_MEMBERSHIP_BANNER;
    openMembership(membership, MembershipLandingPageSource.ACCOUNT);
  };

  return (
    <TouchableOpacity accessibilityRole="button" style={styles.banner} onPress={open}>
      <MemberSmallLogo color="Icon.MembershipDark" />
      {amount ? (
        <Text style={styles.offer}>
          Save up to <Text style={styles.amount}>{amount}</Text> on each order with Tolvik+
        </Text>
      ) : (
        <Text style={styles.offer}>Get Fast Pass expedited delivery with Tolvik+</Text>
      )}
      <Chevron16 />
    </TouchableOpacity>
  );
}

interface AccountUserNameProps {
  userInfo: UserInfoRecord | null;
  membership: MembershipSummaryRecord | null;
}

/** The greeting, and under it what a member has saved or the offer to become one. */
export function AccountUserName({ userInfo, membership }: AccountUserNameProps) {
  // Both records have to agree. If the summary says member but `userInfo` does not, the logo still
  // stands by the name, the savings stay away, and the banner shows if the summary asks for it.
  const isMember = !!(membership?.is_member && userInfo?.is_member);
  return (
    <View style={styles.block}>
      <View style={styles.greeting}>
        {membership?.is_member && <MemberSmallLogo color="Icon.MembershipDark" />}
        <Text role="heading" numberOfLines={1} style={styles.name}>
          {userInfo?.first_name || 'Welcome'}
        </Text>
      </View>
      {membership && isMember && <Savings membership={membership} />}
      {membership?.show_membership_banner && !isMember && <AccountMembershipBanner membership={membership} />}
    </View>
  );
}

const styles = StyleSheet.create({
  block: { paddingHorizontal: CommonStyles.padding },
  greeting: { flexDirection: 'row', alignItems: 'center', gap: scale(10), marginBottom: scale(8) },
  name: { ...FontStyle.HeadingMedium, flexShrink: 1 },
  savings: { paddingBottom: scale(20), borderBottomWidth: 1, borderColor: Color.Border.Default },
  amount: { fontFamily: CommonStyles.fontBold },
  banner: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: scale(12),
    marginVertical: scale(8),
    padding: scale(14),
    borderRadius: scale(8),
    backgroundColor: Color.Surface.Membership,
  },
  offer: { ...FontStyle.ParagraphXSmall, flex: 1 },
});
