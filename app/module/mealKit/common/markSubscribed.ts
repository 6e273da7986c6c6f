import { actionsOf, dispatch, getRootState } from '@/framework';

/** The tab follows the user record, to which the profile passes the flag only once it has been loaded. */
export function markSubscribed(isSubscribed: boolean): void {
  const { profile, user } = getRootState().app;
  if (!user.userInfo) return;
  dispatch(
    profile.userInfo
      ? actionsOf('profile').updateSubscribeFlag(isSubscribed)
      : actionsOf('user').setUserInfo({ has_active_yk_subscription: isSubscribed }, false),
  );
}
