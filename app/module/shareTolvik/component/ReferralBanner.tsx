/*
 * Draws a one-line strip on the tracking page that leads to the referral page. It reads the offer
 * from the `user` state and renders nothing without one, so the page around it needs no check of
 * the offer.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { Text } from '@/component';
import { useModuleState } from '@/framework';
import { Navigation } from '@/service/Navigation';
import { Color } from '@/shared/Color';
import { CommonStyles } from '@/shared/CommonStyles';
import { FontStyle } from '@/shared/FontStyle';
import { guarded } from '@/shared/PreventDoublePress';
import { scale } from '@/shared/scale';
import { ReferralPageSource } from '../type';

/**
 * The source reaches the page view's event as its page source.
 */
const openReferral = () =>
  Navigation.switch('ShareTolvik', { source: ReferralPageSource.POST_PURCHASE_PAGE });

/** The strip under the tracking page's header. */
export function ReferralBanner() {
  const { referralDetail: offer } = useModuleState('user', ['referralDetail']);
  if (!offer) return null;
  return (
    <View style={styles.frame}>
      <Pressable role="button" style={styles.strip} onPress={guarded(openReferral)}>
        <Text numberOfLines={1} style={FontStyle.ParagraphXSmall}>
          <Text style={FontStyle.InteractiveXSmallInline}>Refer a friend</Text> and get{' '}
          {offer.formatted_referral_reward_credit} off your next order
        </Text>
      </Pressable>
    </View>
  );
}

/**
 * The negative top margin pulls the strip up towards the header, by 8 units on a phone with a
 * notch and 17 on others, and `zIndex` keeps it above what it then overlaps.
 */
const styles = StyleSheet.create({
  frame: {
    zIndex: 1,
    // The lower header of a phone with a notch has its buttons nearer to the edge.
    marginTop: -scale(CommonStyles.IS_BANGSSCREEN ? 8 : 17),
    paddingBottom: scale(16),
    backgroundColor: Color.Surface.Subdued,
  },
  strip: {
    height: scale(40),
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Color.Surface.Banner,
  },
});
