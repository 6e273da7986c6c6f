/*
 * Opens the sheet that explains a rounded-up donation and can offer to make it. The caller hands
 * over the recipient, the details for analytics and, if wanted, a callback that makes the
 * donation. The click is reported first, and then the sheet opens if there is a recipient.
 */
import { StyleSheet } from 'react-native';
import { TooltipEvent, type DonationTooltipSource } from '@/analytics/TooltipEvent';
import type { DonationOrganizationRecord } from '@/service/api/records/price';
import { Navigation } from '@/service/Navigation';
import { Color } from '@/shared/Color';
import { FontStyle } from '@/shared/FontStyle';
import type { Maybe } from '@/shared/format/Maybe';
import { FormatUtil } from '@/shared/FormatUtil';
import { openLink } from '@/shared/openLink';
import { scale } from '@/shared/scale';
import type { TolvikDiningOptionView } from '@/shared/vocabulary';
import { ActionSheet } from '../HopUp/ActionSheet';
import { Text } from '../Text/Text';

/**
 * Mixes two uses: `source`, `formatBrandCategory` and `diningOption` go only to analytics, while
 * the organization and the callback shape the sheet.
 */
interface DonationTip {
  source?: DonationTooltipSource;
  formatBrandCategory?: Maybe<string>;
  donation_organization?: Maybe<DonationOrganizationRecord>;
  diningOption?: Maybe<TolvikDiningOptionView>;
  /** Makes the donation. Given only when the sheet should offer to donate. */
  callback?: () => void;
}

/**
 * Returns bare text with a link inside, so it has to be rendered within a Text element. The link
 * shows a formatted address but opens the full one.
 */
const Explanation = ({ organization_name: name, organization_url: url }: DonationOrganizationRecord) => (
  <>
    If you choose to round up the cost of your purchase to the nearest whole dollar, we'll donate 100% of your
    round-up amount to {name}, a 501(c)(3) charity in your community working to fight food insecurity locally.
    To learn more about {name}, visit{' '}
    <Text role="link" style={styles.link} onPress={() => openLink(url)}>
      {FormatUtil.formatWebsiteUrl(url)}
    </Text>
    . Consult with your tax advisor regarding the deductibility of this contribution.
  </>
);

export const DonationUtil = {
  /** Says where a rounded-up amount goes. */
  showDonationTipHopUp(tip: DonationTip): void {
    const { donation_organization: organization, callback } = tip;
    TooltipEvent.donationTooltipClicked(tip.source, tip.formatBrandCategory, tip.diningOption);
    // Comes after the event, so a tap counts even when there is no recipient to explain.
    if (!organization) return;
    // The callback decides both the button's words and its action: without one the button says
    // "thanks" and has no handler of its own.
    Navigation.modalV2(ActionSheet, {
      littleTitle: 'SUPPORT YOUR LOCAL FOOD BANK ',
      littleTitleStyle: styles.littleTitle,
      title: 'Round up your order total to the nearest dollar',
      titleStyle: FontStyle.HeadingMedium,
      description: <Explanation {...organization} />,
      isHorizontallyCentered: true,
      primaryText: callback ? 'I want to donate!' : 'thanks',
      onPrimaryPress: callback,
    });
  },
};

const styles = StyleSheet.create({
  littleTitle: { ...FontStyle.EyebrowMediumAlt, marginTop: scale(7) },
  link: { ...FontStyle.ParagraphSmall, color: Color.Text.Interactive },
});
