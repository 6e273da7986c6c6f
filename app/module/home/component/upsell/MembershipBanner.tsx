/*
 * Advertises the membership product held in the store: an offer title, a row for each benefit, a
 * button and optional small print. Nothing is rendered until there is a product, so no viewed
 * event is mounted before then either. The button reports the click, sets two shared page sources
 * and opens the membership page for people who have not joined.
 */
import { StyleSheet, View } from 'react-native';
import { HomePageViewed$PageSource, MembershipLandingPageSource, PageSources } from '@/analytics/PageSources';
import { Button, testID, Text } from '@/component';
import { CommonIcon } from '@/component/icon/CommonIcon';
import { useModuleState } from '@/framework';
import { benefitRows, MembershipUtil } from '@/module/membership';
import { membershipIcon } from '@/resources/icons/featureSvg';
import { homeSvg } from '@/resources/icons/homeSvg';
import { Navigation } from '@/service/Navigation';
import { Color } from '@/shared/Color';
import { FontStyle } from '@/shared/FontStyle';
import { PromptConfig } from '@/shared/PromptConfig';
import { scale } from '@/shared/scale';
import { sendClick, SINGLE_ASSET } from '../../sectionEvents';
import { HomeModuleName } from '../../type';
import { ModuleViewedEventComponent } from '../ModuleViewedEventComponent';
import { sectionStyles } from '../Section';

/**
 * Handed to benefitRows, which pairs icons with the benefit texts. The discount entry is not a
 * finished element like the others but the sizes of its three parts, so that the icon can be put
 * together there.
 */
const benefitIcons = {
  discount: {
    star: { width: 40, height: 41 },
    percent: { width: 10, height: 11 },
    off: { width: 34, height: 15 },
  },
  fees: <CommonIcon xml={membershipIcon.largeFee} width={43} height={39} />,
  fastPass: <CommonIcon xml={membershipIcon.carIcon} width={60} height={35} />,
  promotion: <CommonIcon xml={membershipIcon.key} width={41} height={47} />,
};

/**
 * Both sources are set before the switch: one for the landing page about to open, the other for
 * the next view of the home page.
 */
function openMembership(): void {
  sendClick(HomeModuleName.MEMBERSHIP, SINGLE_ASSET);
  PageSources.homePageViewedPageSource = HomePageViewed$PageSource.MEMBERSHIP;
  PageSources.landingPageSource = MembershipLandingPageSource.HOME_PAGE;
  Navigation.switch('NonMembership');
}

export function MembershipBanner() {
  const { product } = useModuleState('membership', ['product']);
  if (!product) return null;
  // Optional twice over: the product may have no benefit record, and the record no text. The !!
  // further down turns an empty string into false, since React Native does not accept a bare
  // string directly inside a View.
  const smallPrint = product.membership_benefit?.asterisk_text;
  // trial_in_days decides both the button's wording and its text transform, so the two checks must
  // stay in step. With 14 days the trial text appears exactly as written; with 0 or no value the
  // button says "LEARN MORE". Benefit rows are keyed by their text, which therefore has to be
  // unique within a product, and each row after the first carries the separating line.
  return (
    <View
      {...testID('membership_banner_on_home_page')}
      style={[sectionStyles.card, sectionStyles.inset, styles.card]}
    >
      <View style={styles.header}>
        <CommonIcon xml={homeSvg.membershipLogo} width={116} height={36} />
        <Text style={styles.title}>{MembershipUtil.formatOfferTitle(product)}</Text>
      </View>
      <View style={styles.benefits}>
        {benefitRows(product.membership_benefit, benefitIcons).map(({ text, icon }, index) => (
          <View key={text} style={[sectionStyles.line, styles.benefit, index > 0 && styles.separated]}>
            <View style={styles.icon}>{icon}</View>
            <Text style={[FontStyle.ParagraphSmall, sectionStyles.grow]}>{text}</Text>
          </View>
        ))}
      </View>
      <Button
        type="primary"
        textTransform={product.trial_in_days ? 'none' : 'capitalize'}
        style={styles.button}
        onPress={openMembership}
      >
        {product.trial_in_days ? PromptConfig.TRY_MEMBERSHIP_FOR_FREE : 'LEARN MORE'}
      </Button>
      {!!smallPrint && <Text style={styles.smallPrint}>{smallPrint}</Text>}
      <ModuleViewedEventComponent moduleName={HomeModuleName.MEMBERSHIP} attributes={SINGLE_ASSET} />
    </View>
  );
}

/**
 * The card drops its padding so that the header's background reaches the edges, which is why the
 * header rounds its own upper corners and the parts below it bring their own side spacing.
 * paddingBottom still applies, as the more specific property wins over padding.
 */
const styles = StyleSheet.create({
  card: { marginVertical: scale(24), padding: 0, paddingBottom: scale(20) },
  header: {
    alignItems: 'center',
    gap: scale(12),
    padding: scale(20),
    borderTopLeftRadius: scale(4),
    borderTopRightRadius: scale(4),
    backgroundColor: Color.Surface.Membership,
  },
  title: { ...FontStyle.HeadingXSmall, textAlign: 'center' },
  benefits: { paddingHorizontal: scale(20), paddingBottom: scale(16) },
  benefit: { paddingVertical: scale(14) },
  separated: { borderTopWidth: 1, borderColor: Color.Border.Default },
  icon: { width: scale(68), alignItems: 'center' },
  button: { width: scale(276), alignSelf: 'center' },
  smallPrint: {
    ...FontStyle.ParagraphXXSmall,
    marginTop: scale(12),
    marginHorizontal: scale(20),
    color: Color.Text.Subtle,
    textAlign: 'center',
  },
});
