import { configure, render, waitFor } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { AmplitudeService } from '@/analytics/AmplitudeService';
import { actionsOf, dispatch } from '@/framework';
import { setStateAction } from '@/framework/actions';
import { app } from '@/framework/app';
import type { AddressRecord } from '@/module/address/common/type';
import { storage } from '@/platform/storage';
import { StorageKey } from '@/platform/StorageKey';
import { AddressWebService } from '@/service/api/AddressWebService';
import { Navigation } from '@/service/Navigation';
import { SessionService } from '@/service/SessionService';
import { UserService } from '@/service/UserService';
import { RootRouter } from '@/shell/stack/RootRouter';
import type { Backend } from '@backend/index';
import '@/shell/modules';
import { homeOfMaya } from '@backend/world/address/savedAddresses';
import { beginSession } from './connectApp';

const { main, rlp, restaurant, pickUp } = app.store.getState().app;
const firstState = { main, rlp, restaurant, pickUp };

export async function orderTo(address: AddressRecord): Promise<void> {
  await AddressWebService.changeAddress({
    request_source: 'NORMAL',
    change_type: 'ADDRESS',
    force_update_dining_option: null,
    dining_option: 'DELIVERY',
    hdr_id: null,
    address: { ...address, save_into_user_address: false },
  });
  await SessionService.refreshAddress();
}

/** Maya's phone, on which the app has run before and has been closed since. */
export async function beginAtHomeOfMaya(backend: Backend): Promise<void> {
  // The screens load when they are first opened, and answers come over real HTTP.
  configure({ asyncUtilTimeout: 10_000 });
  Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: false });
  storage.clearAll();
  storage.set(StorageKey.RLP_DID_SHOW_TOGGLE_INTRODUCE, true);
  UserService.router = 'HomePage';
  AmplitudeService.init();
  Object.entries(firstState).forEach(([name, state]) => dispatch(setStateAction(name, state, 'test')));
  await beginSession(backend, 'maya@tolvik.example');
  dispatch(actionsOf('user').init());
  await orderTo(homeOfMaya);
  backend.requests.length = 0;
}

export function openRestaurantsTab(): void {
  render(
    <Provider store={app.store}>
      <RootRouter />
    </Provider>,
  );
  Navigation.switchToHomepage({ routeName: 'Restaurants' });
}

export async function openLoadedTab(): Promise<void> {
  openRestaurantsTab();
  await waitFor(() => expect(app.store.getState().app.restaurant.timeStamp).not.toBeNull());
}
