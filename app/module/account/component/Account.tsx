/*
 * Draws the Account tab from the `user` module's state: the greeting and the links get both
 * records, the footer only whether somebody is signed in. Each focus logs the membership banner if
 * there is one to log, then dispatches two `user` actions. What these change in `userInfo` or
 * `membership` comes back through `useModuleState`.
 */
import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { testID } from '@/component';
import { ScreenStatusBar } from '@/component/Screen/ScreenStatusBar';
import { useScreenFocus } from '@/component/useScreenFocus';
import { useTopInset } from '@/component/useTopInset';
import { dispatch, getRootState, useModuleState } from '@/framework';
import { MembershipEvent } from '@/module/membership';
import { Color } from '@/shared/Color';
import { CommonStyles } from '@/shared/CommonStyles';
import { scale } from '@/shared/scale';
import { userActions } from '../index';
import { AccountFooter } from './AccountFooter';
import { AccountLinks } from './AccountLinks';
import { AccountUserName } from './AccountUserName';

function handleFocus(): void {
  // Reads the state at the moment of focus, before the dispatches below. While no membership is
  // loaded yet, nothing is logged.
  const { membership } = getRootState().app.user;
  if (membership?.show_membership_banner || (membership?.is_member && membership.subscription_time)) {
    MembershipEvent.logMembershipBannerViewed(membership, membership.membership_subscription_status);
  }
  dispatch(userActions.getAccountMembership({ source: 'default' }));
  dispatch(userActions.getUserReferralVariant());
}

export function Account() {
  const { userInfo, membership } = useModuleState('user', ['userInfo', 'membership']);
  const hasFocus = useScreenFocus();
  const paddingTop = useTopInset() + scale(28);
  // The empty dependency list keeps the callback the same between renders. A new one each time
  // would make `useFocusEffect` run again after every render, and with it the log and both
  // dispatches.
  useFocusEffect(useCallback(() => handleFocus(), []));

  return (
    <View {...testID('ACCOUNT_PAGE')} style={[styles.page, { paddingTop }]}>
      {hasFocus && <ScreenStatusBar />}
      <AccountUserName userInfo={userInfo} membership={membership} />
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.content}>
        <AccountLinks userInfo={userInfo} membership={membership} />
        <AccountFooter isLogin={!!userInfo} />
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Color.Background.Default },
  // The cart bar may lie over the end of the list.
  content: { paddingHorizontal: CommonStyles.padding, paddingBottom: scale(88) },
});
