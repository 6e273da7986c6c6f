import { actionsOf, call, delay, Module, type Operation, put, register } from '@/framework';
import { AddressUtil } from '../common/AddressUtil';

declare module '@/framework/modules' {
  interface ModuleTypes {
    addressList: AddressListModule;
  }
}

/** Refreshes the current location when the app returns to the foreground on the address page. */
class AddressListModule extends Module<'addressList', object> {
  override *onAppActive(): Operation {
    yield delay(50);
    const isGranted = yield* call(AddressUtil.checkAndRequestLocationPermissions);
    yield put(actionsOf('deliveryAddressList').getCurrentLocation(isGranted));
  }
}

export const addressListModule = register(new AddressListModule('addressList', {}));
