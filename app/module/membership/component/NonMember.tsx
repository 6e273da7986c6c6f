/*
 * Presents the membership offer to people who have not joined: benefits, price, questions and a
 * sign-up button. The module's lifecycle is attached to the page, which shows a loading screen
 * until the product is in the module state. Product data then decides the wording of the button,
 * the logged event and the sections shown. Pressing the button logs first, then leads to the
 * purchase or to Login.
 */
import { useRef, useState } from 'react';
import { Image, ScrollView, StyleSheet, View } from 'react-native';
import { Button, MemberLogo, Text } from '@/component';
import { FAQ } from '@/component/FAQ/FAQ';
import { CommonIcon } from '@/component/icon/CommonIcon';
import { dispatch, useModuleState } from '@/framework';
import { Resources } from '@/resources';
import { membershipIcon } from '@/resources/icons/featureSvg';
import { Navigation } from '@/service/Navigation';
import { UserService } from '@/service/UserService';
import { Color } from '@/shared/Color';
import { FontStyle } from '@/shared/FontStyle';
import { PromptConfig } from '@/shared/PromptConfig';
import { scale } from '@/shared/scale';
import { membershipAction } from '../actions';
import { MembershipEvent } from '../MembershipEvent';
import { membershipModule } from '../MembershipModule';
import { MembershipUtil } from '../MembershipUtil';
import { openPurchase } from '../navigation';
import { LandingPageCTAType, type MembershipProductRecord } from '../type';
import { benefitRows } from './benefitRows';
import { LoadingScreen, MembershipScreen } from './MembershipScreen';
import { membershipStyles as common } from './styles';

/**
 * The discount entry holds only the sizes of its parts, while the others are finished elements.
 * benefitRows receives the whole set and pairs icons with texts.
 */
const benefitIcons = {
  discount: {
    star: { width: 45, height: 46 },
    percent: { width: 14, height: 15 },
    off: { width: 39, height: 15 },
  },
  fees: <CommonIcon xml={membershipIcon.largeFee} width={58} height={52} />,
  fastPass: <CommonIcon xml={membershipIcon.carIcon} width={68} height={40} />,
  promotion: <CommonIcon xml={membershipIcon.promotion} width={54} height={52.3} />,
};

/**
 * The event is logged before the login check, so presses by people who are not logged in are
 * counted too. A product with a 30-day trial logs FREE_TRIAL_CTA; one with 0 or no trial days logs
 * STANDARD_CTA.
 */
function signUp({ trial_in_days }: MembershipProductRecord): void {
  MembershipEvent.clickLandingCTA(
    trial_in_days ? LandingPageCTAType.FREE_TRIAL_CTA : LandingPageCTAType.STANDARD_CTA,
  );
  if (UserService.isLogin) openPurchase();
  else Navigation.switch('Login', { source: 'Membership' });
}

/**
 * Rows are separated by a rule, except that the last has none and takes extra bottom padding: of
 * four benefits, rows 0 to 2 are ruled and row 3 is not. The benefit text doubles as the React
 * key, so it has to be unique within the list.
 */
function Offer({ product }: { product: MembershipProductRecord }) {
  const { membership_price: price } = product;
  const benefits = benefitRows(product.membership_benefit, benefitIcons);
  return (
    <>
      <View style={[common.inset, styles.header]}>
        <MemberLogo />
        <Text role="heading" style={[FontStyle.HeadingSmall, common.centered]}>
          {MembershipUtil.formatOfferTitle(product)}
        </Text>
      </View>
      <Image source={Resources.membership.homepage.img} style={styles.image} />
      <View style={[common.inset, styles.benefits]}>
        {benefits.map(({ text, icon }, index) => (
          <View
            key={text}
            style={[
              common.row,
              styles.benefit,
              index < benefits.length - 1 ? common.ruled : styles.lastBenefit,
            ]}
          >
            <View style={styles.icon}>{icon}</View>
            <Text style={[FontStyle.ParagraphSmall, common.grow]}>{text}</Text>
          </View>
        ))}
      </View>
      <View style={[common.inset, styles.price]}>
        <Text style={[FontStyle.HeadingSmall, common.centered]}>
          Just {price?.formatted_discounted_price}/{price?.interval?.toLowerCase()}
        </Text>
        <Text style={[FontStyle.ParagraphSmall, common.centered]}>
          Tolvik+ pays for itself in just <Text style={common.medium}>2 orders per month.</Text>
        </Text>
      </View>
    </>
  );
}

function NonMemberPage() {
  const { product, faqArticles, areArticlesMissing } = useModuleState('membership', [
    'product',
    'faqArticles',
    'areArticlesMissing',
  ]);
  // Height of the offer above the questions. It starts at 0 and is set by onLayout, again whenever
  // the offer's height changes. FAQ receives it because it sits below the offer in the same scroll
  // view and asks the page to scroll through its onScroll callback.
  const [topHeight, setTopHeight] = useState(0);
  const page = useRef<ScrollView>(null);
  // The hooks above must stay ahead of this return, as React needs the same hooks in the same
  // order on every render. Retrying dispatches the module's onFocus action.
  if (!product) return <LoadingScreen load="product" onRetry={() => dispatch(membershipAction.onFocus())} />;
  // Optional, and rendered apart from the questions, so it still appears when the articles are
  // missing or the product lists none.
  const footnote = product.membership_benefit?.asterisk_text;

  return (
    <MembershipScreen
      pageTestID="TOLVIK_MEMBERSHIP_PAGE"
      footer={
        <Button
          type="primary"
          textTransform={product.trial_in_days ? 'none' : 'capitalize'}
          onPress={() => signUp(product)}
        >
          {product.trial_in_days ? PromptConfig.TRY_MEMBERSHIP_FOR_FREE : 'CHOOSE YOUR PLAN'}
        </Button>
      }
    >
      <ScrollView ref={page} showsVerticalScrollIndicator={false}>
        <View onLayout={({ nativeEvent }) => setTopHeight(nativeEvent.layout.height)}>
          <Offer product={product} />
        </View>
        <View style={[common.inset, styles.questions]}>
          {!!product.faq_article_ids?.length && !areArticlesMissing && (
            <FAQ
              header="FAQs"
              articles={faqArticles}
              topHeight={topHeight}
              faqHeaderStyle={styles.faqHeader}
              faqTitleStyle={FontStyle.ParagraphSmall}
              onScroll={(y) => page.current?.scrollTo({ y })}
            />
          )}
          {!!footnote && <Text style={[common.footnote, styles.footnote]}>{footnote}</Text>}
        </View>
      </ScrollView>
    </MembershipScreen>
  );
}

/**
 * Pages should render this wrapped component; using NonMemberPage directly would leave out the
 * lifecycle that the module attaches.
 */
export const NonMember = membershipModule.attachLifecycle(NonMemberPage);

const styles = StyleSheet.create({
  header: { alignItems: 'center', gap: scale(8), paddingTop: scale(16), paddingBottom: scale(24) },
  image: { width: '100%', height: scale(253) },
  benefits: { paddingTop: scale(14) },
  benefit: { paddingVertical: scale(16) },
  lastBenefit: { paddingBottom: scale(30) },
  icon: { width: scale(68), alignItems: 'center' },
  price: { gap: scale(8), paddingVertical: scale(32), backgroundColor: Color.Surface.Subdued },
  questions: { paddingBottom: scale(32) },
  faqHeader: { ...FontStyle.HeadingSmall, marginTop: scale(36), marginBottom: scale(8) },
  footnote: { marginTop: scale(24) },
});
