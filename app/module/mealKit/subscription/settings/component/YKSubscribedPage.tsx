/*
 * Shows a subscriber's plan as a scrolling list: a header with the name and the savings, one row
 * for each group of settings, and the way to cancel. The plan arrives through props from the
 * landing page, so a saved change appears when the module's state changes. The page itself keeps
 * only whether it is scrolled to the top, which decides about the badge.
 */
import { useEffect, useState } from 'react';
import { Image, Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { PreviewImage, Text } from '@/component';
import { dispatch, useModuleState } from '@/framework';
import { Resources } from '@/resources';
import { Navigation } from '@/service/Navigation';
import { Color } from '@/shared/Color';
import { CommonStyles } from '@/shared/CommonStyles';
import { FontStyle } from '@/shared/FontStyle';
import { scale } from '@/shared/scale';
import { YKLandingPageActions } from '../../../common/actions';
import { CaptureFailedBanner } from '../../../common/component/warnings';
import { pageStyles } from '../../component/pageStyles';
import { SubscriptionScreen } from '../../component/SubscriptionScreen';
import {
  DeliveryAddressRow,
  DeliveryDate,
  MenuPreferencesRow,
  PaymentRow,
  type PlanProps,
  ProteinPreferencesRow,
} from './rows';

/** The badge goes when the page has scrolled further than this. */
const BADGE_RANGE = 20;

/**
 * First name and the initial of the last: "Ann" and "Lee" give "Ann L.", a missing last name gives
 * "Ann", and with neither the result is empty, so the header leaves the line out. The `profile`
 * module's record goes before that of `user`.
 */
function useSubscriberName(): string {
  const profile = useModuleState('profile', ['userInfo']);
  const user = useModuleState('user', ['userInfo']);
  const customer = profile.userInfo ?? user.userInfo;
  // Destructuring a text takes its first character, and yields undefined for an empty one, which
  // the filter below then drops.
  const [initial] = customer?.last_name ?? '';
  return [customer?.first_name, initial && `${initial}.`].filter(Boolean).join(' ');
}

function SubscriptionHeader({ plan, discount }: PlanProps & { discount: number }) {
  const name = useSubscriberName();
  // A text already formatted for display. While there is none, as for a plan that hasn't saved
  // anything, the header names the discount instead, and the words around it change with it.
  const saving = plan.formatted_total_saving;
  // The dividing line is left out when the payment banner closes the header.
  return (
    <View style={!plan.payment_method_update_needed && pageStyles.rule}>
      <View style={styles.header}>
        <Image source={Resources.imgs.yk.ykLandingPageHeaderBg} style={styles.background} />
        {!!name && <Text style={pageStyles.eyebrow}>{name}</Text>}
        <Text role="heading" style={styles.savings}>
          {saving ? 'You saved ' : 'You’re getting\n'}
          <Text style={[styles.savings, styles.highlight]}>{saving || `${discount}% off every order`}</Text>
          {saving ? ' as a \nYarrowby subscriber' : '\nas a subscriber'}
        </Text>
      </View>
      {plan.payment_method_update_needed && <CaptureFailedBanner />}
    </View>
  );
}

/**
 * Asks for the cancel reasons as soon as the row mounts, so that they are likely to be there when
 * `YKCancelPlan` opens.
 */
function CancelPlan() {
  useEffect(() => {
    dispatch(YKLandingPageActions.listCancelReason());
  }, []);
  return (
    <Pressable role="button" style={styles.cancel} onPress={() => Navigation.switch('YKCancelPlan')}>
      <Text style={styles.cancelText}>Cancel plan</Text>
    </Pressable>
  );
}

export function YKSubscribedPage({
  plan,
  discount,
  badgeUrl,
}: PlanProps & { discount: number; badgeUrl: string }) {
  // The badge lies over the scroll view and doesn't move with it, so it has to be hidden once the
  // content slides beneath. An offset of 20 still shows it, 21 doesn't. Scroll events that don't
  // cross the limit set the same value again, which changes nothing on the page.
  const [isAtTop, setAtTop] = useState(true);
  return (
    <SubscriptionScreen leftIconConfig={{ alwaysShow: true }}>
      <ScrollView
        showsVerticalScrollIndicator={false}
        scrollEventThrottle={16}
        onScroll={({ nativeEvent }) => setAtTop(nativeEvent.contentOffset.y <= BADGE_RANGE)}
      >
        <SubscriptionHeader plan={plan} discount={discount} />
        <MenuPreferencesRow plan={plan} discount={discount} />
        <ProteinPreferencesRow plan={plan} />
        <DeliveryAddressRow plan={plan} />
        <DeliveryDate plan={plan} />
        <PaymentRow plan={plan} />
        <CancelPlan />
      </ScrollView>
      {isAtTop && !!badgeUrl && (
        <View pointerEvents="none" style={styles.badge}>
          <PreviewImage source={{ uri: badgeUrl }} size="50x62" resizeMode="contain" />
        </View>
      )}
    </SubscriptionScreen>
  );
}

/**
 * `badge` and `background` are positioned absolutely, so neither takes up room: the header's
 * height comes from its texts and padding, and the picture stretches to fit it.
 */
const styles = StyleSheet.create({
  badge: { position: 'absolute', zIndex: 2, top: CommonStyles.headerHeight - scale(40), alignSelf: 'center' },
  header: {
    alignItems: 'center',
    gap: scale(8),
    paddingTop: scale(36),
    paddingBottom: scale(40),
    paddingHorizontal: scale(16),
    backgroundColor: Color.Surface.Yarrowby,
  },
  background: { position: 'absolute', top: 0, left: 0, width: scale(375), height: '100%' },
  savings: { ...FontStyle.HeadingXSmall, textAlign: 'center' },
  highlight: { color: Color.Surface.YKBlueLine },
  cancel: { alignSelf: 'center', padding: scale(12), marginTop: scale(16), marginBottom: scale(40) },
  cancelText: { ...FontStyle.ParagraphSmallMed, color: Color.Text.Warning },
});
