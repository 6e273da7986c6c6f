/*
 * Single entry to the address pages for other modules: it re-exports components, sheets and
 * helpers, and offers the actions of four modules, which are looked up by module name.
 */
import { actionsOf, async } from '@/framework';
import type { PickUpMapProps } from './pickUpLocation/component/PickUpMap';

export { NewAddressType } from './common/AddressEvent';
export { AddressUtil } from './common/AddressUtil';
export { AddressDiningOption } from './common/component/AddressDiningOption';
export { KeptPages } from './common/component/KeptPages';
export { showHouseNumberSheet, showSorryModal, showSpotIneligibleSheet } from './common/sheets';
export { initEditAddressData, nickNameFormat, TolvikSpotListPageSource } from './common/type';
export { atPlace, lacksHouseNumber } from './edit/addressForm';
export { AddressDropOff } from './edit/component/AddressDropOff';
export { AddressInfo } from './edit/component/AddressInfo';
export { AddressInstructions } from './edit/component/AddressInstructions';
export { AddressNickName } from './edit/component/AddressNickName';
export { AddressUnit } from './edit/component/AddressUnit';

/**
 * The string has to match the name that a module registers under, as `deliveryAddressList` does in
 * DeliveryAddressListModule; no module class is imported here for it.
 */
export const addressEditAction = actionsOf('addressEdit');
export const deliveryAddressListActions = actionsOf('deliveryAddressList');
export const addressSearchActions = actionsOf('addressSearch');
export const pickUpLocationActions = actionsOf('pickUpLocation');
export const PickUpMap = async<PickUpMapProps>(
  () => sync(import('./pickUpLocation/component/PickUpMap')).PickUpMap,
);
