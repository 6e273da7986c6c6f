/*
 * Lays out the referral page for a customer who has an offer: the terms in short, the earnings,
 * and the buttons to copy and to share the code. It holds no state. Offer, earnings and the state
 * of the link come in as props, and sharing goes back through `onShare`, while copying, the terms
 * and the credit history are handled here.
 */
import type { ReactNode } from 'react';
import { Image, ScrollView, StyleSheet, View } from 'react-native';
import { SvgXml } from 'react-native-svg';
import { Button, Screen, Text } from '@/component';
import { TermsLink } from '@/component/HopUp/TermsSheet';
import type { ReferralBannerRecord } from '@/module/account/user/type';
import { Resources } from '@/resources';
import { copySvg } from '@/resources/icons/featureSvg';
import { Navigation } from '@/service/Navigation';
import { Color } from '@/shared/Color';
import { CommonStyles } from '@/shared/CommonStyles';
import { FontStyle } from '@/shared/FontStyle';
import { scale } from '@/shared/scale';
import { ReferralEvent } from '../ReferralEvent';
import { copyCode, discountedOrders } from '../sharing';
import type { ReferralEarningRecord } from '../type';
import { ToolTipHopUp } from './ToolTipHopUp';

interface VariantReferralProps {
  offer: ReferralBannerRecord;
  /**
   * May be the cached earnings of an earlier visit, or the empty ones with `$0.00`, until fresh
   * ones arrive.
   */
  earning: ReferralEarningRecord;
  /**
   * True while a link is still expected. After a failure it has to be false, or the customer could
   * not press for another try.
   */
  isLinkPending: boolean;
  onShare: () => void;
}

/**
 * The frame is shared by all states of the page, so the title and the page's test id stay the same
 * while it loads, after a failure and without a customer.
 */
export const ReferralScreen = ({ children }: { children?: ReactNode }) => (
  <Screen pageTestID="REFER_AND_EARN_PAGE" titleConfig={{ title: 'Refer and earn' }}>
    {children}
  </Screen>
);

/**
 * The heading names the total a friend can get, the text below it the amount that belongs to the
 * number of orders. They differ when the discount covers more than one order: $10 off each of 2
 * orders makes $20.
 */
function Offer({ offer }: { offer: ReferralBannerRecord }) {
  const reward = offer.formatted_referral_reward_credit;
  // Logged when the terms are opened, before the sheet is shown. The sheet gets the raw number of
  // days but an amount that is already formatted.
  const showTerms = () => {
    ReferralEvent.logReferralTermsViewed();
    Navigation.modal(ToolTipHopUp, {
      expirationDays: offer.referral_reward_credit_expiration_days,
      minOrderValue: offer.formatted_referral_promotion_min_order_value,
    });
  };
  return (
    <>
      <Text style={styles.title}>
        Give {offer.formatted_total_referral_promotion_amount}, Get {reward}
      </Text>
      <Text style={styles.text}>
        Share your code with friends to give them {offer.formatted_referral_promotion_amount}
        {'\n'}off their first {discountedOrders(offer)}. Get {reward} after they place
        {'\n'}their first order. <TermsLink style={FontStyle.InteractiveXSmallInline} onPress={showTerms} />{' '}
        apply.
      </Text>
    </>
  );
}

export function VariantReferral({ offer, earning, isLinkPending, onShare }: VariantReferralProps) {
  // The code can be empty until the first earnings have come; the copy button is then disabled, so
  // that no empty text is copied. The button shows the code in capitals, but `copyCode` gets it as
  // the backend wrote it.
  const code = earning.referral_code ?? '';
  return (
    <ReferralScreen>
      <ScrollView contentContainerStyle={styles.content} showsVerticalScrollIndicator={false}>
        <Offer offer={offer} />
        <Image source={Resources.imgs.referral.landing} style={styles.image} />
        <Text style={FontStyle.EyebrowMediumAlt}>TOTAL REFERRAL EARNINGS</Text>
        <Text style={styles.earned}>{earning.formatted_total_referral_earning}</Text>
        {earning.show_referral_history && (
          <TermsLink onPress={() => Navigation.switch('Credit')}>View Referral History</TermsLink>
        )}
        <View style={styles.buttons}>
          <Button
            type="outlined"
            textTransform="none"
            icon={<SvgXml xml={copySvg} style={styles.copyIcon} />}
            innerTestID="copy_code_button_on_share_tolvik_page"
            disabled={!code}
            onPress={() => copyCode(code)}
          >
            {code.toLocaleUpperCase()}
          </Button>
          <Button
            type="primary"
            innerTestID="refer_friend_button_on_share_tolvik_page"
            loading={isLinkPending}
            onPress={onShare}
          >
            SHARE YOUR CODE
          </Button>
        </View>
      </ScrollView>
    </ReferralScreen>
  );
}

/**
 * The content is centred, which would shrink the buttons to their labels; `alignSelf` stretches
 * their container to the full width again.
 */
const styles = StyleSheet.create({
  content: { alignItems: 'center', paddingTop: scale(8), paddingBottom: scale(40) },
  title: { ...FontStyle.HeadingSmall, marginBottom: scale(8), textAlign: 'center' },
  text: { ...FontStyle.ParagraphXSmall, color: Color.Text.Subdued, textAlign: 'center' },
  image: { width: '100%', height: scale(276), marginVertical: scale(16) },
  earned: { ...FontStyle.HeadingMedium, marginVertical: scale(4) },
  buttons: {
    alignSelf: 'stretch',
    gap: scale(12),
    marginTop: scale(16),
    paddingHorizontal: CommonStyles.padding,
  },
  copyIcon: { marginRight: scale(8) },
});
