/*
 * Draws the membership offer strip and handles a press on it. The exported component decides
 * whether there is anything to offer, and the inner one draws the strip and logs the view, so a
 * strip that is not shown logs nothing. A press is logged first and then leads to the plans for a
 * logged-in customer or to the login page for a guest.
 */
import { useEffect, useEffectEvent } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { MemberSmallLogo, testID, Text } from '@/component';
import { getRootState } from '@/framework';
import { Navigation } from '@/service/Navigation';
import { UserService } from '@/service/UserService';
import { Color } from '@/shared/Color';
import { FontStyle } from '@/shared/FontStyle';
import type { Maybe } from '@/shared/format/Maybe';
import { scale } from '@/shared/scale';
import { TolvikDiningOptionView } from '@/shared/vocabulary';
import { MembershipEvent } from '../MembershipEvent';
import { showPlans } from '../navigation';
import type { MembershipEventParams } from '../type';

export interface EntryPointProps {
  eventParams: MembershipEventParams;
  /**
   * Either this text or fast_pass is enough to show the strip. When both are there, the wording
   * uses the savings.
   */
  formatted_can_save_amount?: Maybe<string>;
  /**
   * Null counts as 0, and "for free" is added just for a value above 0.
   */
  trial_in_days?: Maybe<number>;
  fast_pass?: Maybe<boolean>;
  formatted_brand_category?: Maybe<string>;
  /**
   * Ends the test id of the strip: "cart" gives membership_upsell_banner_on_cart.
   */
  innerTestID: string;
}

/**
 * The click is logged before the login check, so presses by guests are counted too.
 */
function openOffer(eventParams: MembershipEventParams): void {
  MembershipEvent.logMembershipBannerClicked(eventParams);
  const { shopCart, cart } = getRootState().app;
  // The dining option comes from the shop cart's data when it is loaded and otherwise from the
  // cart's own info. It is read at the press, not at render, so it reflects the latest choice.
  const { dining_option } = shopCart.cartData ?? cart.cartInfo;
  if (UserService.isLogin) showPlans(eventParams, dining_option === TolvikDiningOptionView.PICKUP);
  else Navigation.switch('Login', { source: 'EntryPoint' });
}

function Offer({
  eventParams,
  formatted_can_save_amount: savings,
  trial_in_days,
  innerTestID,
}: EntryPointProps) {
  // Logs once per mount; a change of eventParams while the strip stays on screen does not log
  // another view.
  const logViewed = useEffectEvent(() => MembershipEvent.logMembershipBannerViewed(eventParams));
  useEffect(() => logViewed(), []);

  return (
    <Pressable
      {...testID(`membership_upsell_banner_on_${innerTestID}`)}
      role="button"
      style={styles.strip}
      onPress={() => openOffer(eventParams)}
    >
      <View style={styles.badge}>
        <MemberSmallLogo width={30} height={30} color="Icon.MembershipDark" />
      </View>
      <Text style={styles.text}>
        {savings ? `Save ${savings} on this order. ` : 'Get Fast Pass on all orders. '}
        <Text style={styles.link}>Try Tolvik+{(trial_in_days ?? 0) > 0 && ' for free'}.</Text>
      </Text>
    </Pressable>
  );
}

/** The strip that offers the membership above the main button of a cart or checkout. */
export const EntryPoint = (props: EntryPointProps) =>
  props.fast_pass || props.formatted_can_save_amount ? <Offer {...props} /> : null;

/**
 * Half of this size is used twice: as the radius, which makes the badge a circle, and as the
 * negative top offset. A badge of 36 is moved up by 18, so it straddles the upper edge of the
 * strip.
 */
const badgeSize = scale(36);

const styles = StyleSheet.create({
  strip: {
    width: '100%',
    alignItems: 'center',
    paddingTop: scale(16),
    paddingBottom: scale(10),
    paddingHorizontal: scale(12),
    backgroundColor: Color.Surface.Membership,
  },
  badge: {
    position: 'absolute',
    top: -badgeSize / 2,
    width: badgeSize,
    height: badgeSize,
    borderRadius: badgeSize / 2,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Color.Surface.Membership,
  },
  text: { ...FontStyle.ParagraphSmall, textAlign: 'center' },
  link: FontStyle.InteractiveSmallInline,
});
