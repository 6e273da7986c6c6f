/*
 * Picks the subscriber's page or the one-time menu from the stored customer, and switches when
 * that customer's subscription changes.
 */
import { useModuleState } from '@/framework';
import { YKRDPUtil } from '../../common/YKRDPUtil';
import { YKUnSubscriptionRDP } from '../oneTime/component/YKUnSubscriptionRDP';
import { YKSSRDP } from '../subscriber/component/YKSSRDP';

/** The meal-kit tab. */
export function YKRDP() {
  const { userInfo } = useModuleState('user', ['userInfo']);
  return YKRDPUtil.checkUserHasSubscription(userInfo) ? <YKSSRDP /> : <YKUnSubscriptionRDP />;
}
