import { useBackButton } from '@/component/useBackButton';
import { logger } from '@/framework';
import { DeviceEvents } from '@/platform/DeviceEvents';
import { Navigation } from '@/service/Navigation';
import { EventKeysConfig } from '@/shared/EventKeysConfig';
import { CartClass } from './CartClass';

/** Home and Restaurants, the first two tabs, have the floating cart bar. */
function showsFloatingBar(): boolean {
  const top = Navigation.routes.at(-1);
  return top?.name === 'HomePage' && (top.state?.index ?? 0) <= 1;
}

function leavePage(backAction?: () => void): true {
  const { isCartShown } = CartClass;
  const navigationArr = Navigation.routes.map(({ name }) => name);
  const infoObject = JSON.stringify({ isCartShown, navigationArr, navigationIndex: showsFloatingBar() });
  logger.info({ action: 'RDP_BACK_ACTION', elapsedTime: 0, info: { infoObject } });
  if (backAction) {
    backAction();
  } else {
    Navigation.goBack();
    if (isCartShown && showsFloatingBar()) DeviceEvents.emit(EventKeysConfig.START_CART_ANIMATION);
  }
  return true;
}

/** Going back from a restaurant page, by its header or the back key: the cart bar shrinks to the floating one. */
export function useCheckCartHooks(backAction?: () => void): { goBack: () => true } {
  const goBack = () => leavePage(backAction);
  useBackButton(goBack);
  return { goBack };
}
