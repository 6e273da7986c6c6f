import { PageSources } from '@/analytics/PageSources';
import { dispatch, getRootState } from '@/framework';
import { loadingAction, setStateAction } from '@/framework/actions';
import { app } from '@/framework/app';
import { AddressUtil } from '@/module/address/common/AddressUtil';
import { CartClass } from '@/module/cart/CartClass';
import { PromoUtil } from '@/module/cart/promo/PromoUtil';
import { fastPassOffer } from '@/module/checkout/time/times';
import { YKRDPEvent } from '@/module/mealKit/menu/YKRDPEvent';
import { CustomKeyValueStore } from '@/platform/CustomKeyValueStore';
import { changeAppState, currentAppState } from '@/platform/native/appState.web';
import { openedLinks } from '@/platform/native/linkOpener.web';
import { startedActivities } from '@/platform/native/OrderLiveActivity';
import { setPermissionChoice } from '@/platform/native/permissions.web';
import { currentPosition, placePhone } from '@/platform/native/position.web';
import { shareSheetStandIn } from '@/platform/native/shareSheet.web';
import { storeReviewStandIn } from '@/platform/native/StoreReview';
import { shownAlerts } from '@/platform/native/systemAlert.web';
import { walletStandIn } from '@/platform/native/wallet.web';
import { removeAllStorage } from '@/platform/storage';
import { brazeStandIn } from '@/platform/vendor/Braze';
import { bugsnagStandIn } from '@/platform/vendor/Bugsnag';
import { experimentStandIn } from '@/platform/vendor/Experiment';
import { instabugStandIn } from '@/platform/vendor/Instabug';
import { mParticleStandIn } from '@/platform/vendor/mParticleStandIn';
import { Navigation } from '@/service/Navigation';
import { mealKitOrder, restaurantOrder } from '@/service/orderInDoubt';
import { SessionService } from '@/service/SessionService';
import { UserService } from '@/service/UserService';
import '@/shell/modules';

/** What keeps data outside the store, in fields or as a list. Add a new stand-in or class with static fields here. */
const holders: readonly object[] = [
  AddressUtil,
  CartClass,
  Navigation,
  PageSources,
  PromoUtil,
  SessionService,
  UserService,
  YKRDPEvent,
  brazeStandIn,
  bugsnagStandIn,
  experimentStandIn,
  fastPassOffer,
  instabugStandIn,
  mParticleStandIn,
  mealKitOrder,
  openedLinks,
  restaurantOrder,
  shareSheetStandIn,
  shownAlerts,
  startedActivities,
  storeReviewStandIn,
  walletStandIn,
];

function copy(value: unknown): unknown {
  if (Array.isArray(value)) return value.map(copy);
  if (typeof value !== 'object' || value?.constructor !== Object) return value;
  return Object.fromEntries(Object.entries(value).map(([key, field]) => [key, copy(field)]));
}

/** Returns a function that puts the holder back as it is now. */
function snapshot(holder: object): () => void {
  if (Array.isArray(holder)) return () => void holder.splice(0);
  const fields = copy(
    Object.fromEntries(Object.entries(holder).filter(([, it]) => typeof it !== 'function')),
  );
  return () => void Object.assign(holder, copy(fields));
}

const restorers = holders.map(snapshot);
// Operations can only be cancelled after a test when their module was there before it.
app.moduleFiles.forEach((load) => load());
const initialPlace = currentPosition().then(({ coords }) => coords);

function resetStore(): void {
  app.initialStates.forEach((state, name) => dispatch(setStateAction(name, state, '@@test/reset')));
  Object.entries(getRootState().loading).forEach(([identifier, count = 0]) => {
    for (let step = 0; step < Math.abs(count); step += 1) dispatch(loadingAction(count < 0, identifier));
  });
}

function resetPhone(): void {
  removeAllStorage();
  new CustomKeyValueStore('phone').clearAll();
  setPermissionChoice('granted');
  placePhone(initialPlace);
  if (currentAppState() !== 'active') changeAppState('active');
}

/** The app as just installed. */
export function resetApp(): void {
  SessionService.clearLocation();
  resetPhone();
  restorers.forEach((restore) => restore());
  resetStore();
}
