/*
 * Draws the referral card from the offer in the `user` state and opens the `ShareTolvik` page when
 * it is pressed. It loads nothing itself: while there is no offer it takes no room, and it appears
 * as soon as one is stored. The source goes along to the page, which reports it with its page
 * view.
 */
import type { ReactNode } from 'react';
import { Image, Pressable, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { HomePageViewed$PageSource, PageSources } from '@/analytics/PageSources';
import { testID, Text } from '@/component';
import { actionsOf, dispatch, useModuleState } from '@/framework';
import { Resources } from '@/resources';
import { Navigation } from '@/service/Navigation';
import { Color } from '@/shared/Color';
import { CommonStyles } from '@/shared/CommonStyles';
import { FontStyle } from '@/shared/FontStyle';
import { PreventDoublePress } from '@/shared/PreventDoublePress';
import { scale } from '@/shared/scale';
import { ReferralPageSource } from '../type';

interface RLPReferralBannerProps {
  /**
   * Left out, it means the restaurant list; a card that stands elsewhere has to name its place, or
   * its visits are counted there.
   */
  source?: ReferralPageSource;
  /**
   * Applied after the card's own style, so it can override margins or height.
   */
  style?: StyleProp<ViewStyle>;
  innerTestID?: string;
  /**
   * Drawn under the link and inside the pressable, so a press on plain content here opens the page
   * too.
   */
  children?: ReactNode;
}

/** As the Home tab names the card. */
const click = { moduleName: 'Referral', isClick: true, attributes: { Module_Asset_Count: 1 } };

/** The card that offers credit for a friend's first order. */
export function RLPReferralBanner({
  source = ReferralPageSource.RLP,
  style,
  innerTestID = '',
  children,
}: RLPReferralBannerProps) {
  const { referralDetail: offer } = useModuleState('user', ['referralDetail']);
  if (!offer) return null;

  const onPress = () => {
    dispatch(actionsOf('home').sendModuleEvent(click));
    // Set before the navigation, and only for the card on Home; from other places the value stays
    // as it was.
    if (source === ReferralPageSource.HOME_PAGE) {
      PageSources.homePageViewedPageSource = HomePageViewed$PageSource.REFERRAL;
    }
    PreventDoublePress.onPress(() => Navigation.switch('ShareTolvik', { source }));
  };

  return (
    <Pressable {...testID(innerTestID)} role="button" style={[styles.card, style]} onPress={onPress}>
      <Image source={Resources.icons.referral.banner} style={styles.image} />
      <Text style={FontStyle.HeadingXXSmall}>
        Give your friend {offer.formatted_total_referral_promotion_amount} to try{'\n'}
        Tolvik, get {offer.formatted_referral_reward_credit}
      </Text>
      <Text style={styles.link}>Refer a friend</Text>
      {children}
    </Pressable>
  );
}

/**
 * The picture is taken out of the layout and pinned to the lower right corner, so it does not push
 * the text. It comes first in the card, which lets the text lie over it.
 */
const styles = StyleSheet.create({
  card: {
    height: scale(101),
    justifyContent: 'center',
    marginHorizontal: CommonStyles.padding,
    paddingHorizontal: scale(16),
    overflow: 'hidden',
    borderRadius: scale(4),
    backgroundColor: Color.Surface.Subtle,
  },
  image: { position: 'absolute', right: 0, bottom: 0, width: scale(78), height: scale(76) },
  link: { ...FontStyle.InteractiveXSmallInline, marginTop: scale(6) },
});
