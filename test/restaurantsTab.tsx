/*
 * Brings the app to the restaurants tab as a customer who is signed in and has an address.
 * `beginAtHomeOfMaya` comes first: it resets storage and state, begins the session and sets the
 * address. `openRestaurantsTab` then renders the app on the same store and switches to the tab,
 * and `openLoadedTab` also waits for its data.
 */
import { configure, render, waitFor } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import type { Backend } from '../backend';
import { homeOfMaya } from '../backend/world/savedAddresses';
import { AmplitudeService } from '../app/analytics/AmplitudeService';
import { setStateAction } from '../app/framework/actions';
import { app } from '../app/framework/app';
import { actionsOf, dispatch } from '../app/framework/modules';
import type { AddressRecord } from '../app/module/addressList/type';
import { storage } from '../app/platform/storage';
import { StorageKey } from '../app/platform/StorageKey';
import { AddressWebService } from '../app/service/api/AddressWebService';
import { Navigation } from '../app/service/Navigation';
import { SessionService } from '../app/service/SessionService';
import { UserService } from '../app/service/UserService';
import '../app/shell/modules';
import { RootRouter } from '../app/shell/stack/RootRouter';
import { beginSession } from './connectApp';

const { main, rlp, restaurant, pickUp } = app.store.getState().app;
/**
 * Taken while this module loads, before a test can change them; `beginAtHomeOfMaya` puts these
 * four back.
 */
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
  // Has to follow the change, so that the session picks up the new address.
  await SessionService.refreshAddress();
}

/** Maya's phone, on which the app has run before and has been closed since. */
export async function beginAtHomeOfMaya(backend: Backend): Promise<void> {
  // The screens load when they are first opened, and answers come over real HTTP.
  configure({ asyncUtilTimeout: 10_000 });
  // With the flag off, React doesn't warn about updates outside of `act`.
  Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: false });
  storage.clearAll();
  storage.set(StorageKey.RLP_DID_SHOW_TOGGLE_INTRODUCE, true);
  UserService.router = 'HomePage';
  AmplitudeService.init();
  Object.entries(firstState).forEach(([name, state]) => dispatch(setStateAction(name, state, 'test')));
  await beginSession(backend, 'maya@tolvik.example');
  dispatch(actionsOf('user').init());
  await orderTo(homeOfMaya);
  // Emptied last and in place, so the same array starts with what arrives after the set-up.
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
  // A `timeStamp` that isn't null counts as loaded; `waitFor` retries for up to the 10 seconds
  // configured above.
  await waitFor(() => expect(app.store.getState().app.restaurant.timeStamp).not.toBeNull());
}
