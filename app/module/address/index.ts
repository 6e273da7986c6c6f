import { actionsOf, async } from '@/framework';
import type { PickUpMapProps } from './pickUpLocation/component/PickUpMap';

export { AddressEvent, NewAddressType } from './common/AddressEvent';
export { AddressHopUp } from './common/AddressHopUp';
export { pointLine } from './common/addressTexts';
export { AddressUtil } from './common/AddressUtil';
export { askForPreciseLocation } from './common/askForPreciseLocation';
export { AddressDiningOption } from './common/component/AddressDiningOption';
export { AddressRow } from './common/component/AddressRow';
export { KeptPages } from './common/component/KeptPages';
export { UpdateZipCode } from './common/component/UpdateZipCode';
export { UpdateZipCodeModal } from './common/component/UpdateZipCodeModal';
export { usePickupTab } from './common/component/usePickupTab';
export { leaveLostCart } from './common/leaveLostCart';
export { chooseDiningOption } from './common/marketplaceCart';
export { offerComingSoonKitchen } from './common/offerComingSoonKitchen';
export { refreshSession } from './common/refreshSession';
export { initEditAddressData, nickNameFormat, TolvikSpotListPageSource } from './common/type';
export { alludePickUpModal, showSorryModal } from './common/unservedSheets';
export {
  returnToFirstAddressPage,
  showFirstRestaurants,
  showHomePage,
  showRestaurants,
} from './common/waysOn';
export { AddressDropOff } from './edit/component/AddressDropOff';
export { AddressInfo } from './edit/component/AddressInfo';
export { AddressInstructions } from './edit/component/AddressInstructions';
export { AddressNickName } from './edit/component/AddressNickName';
export { AddressUnit } from './edit/component/AddressUnit';
export { fieldStyles } from './edit/component/fieldStyles';
export { PickUpEvent } from './pickUpLocation/PickUpEvent';
export { chooseTolvikSpot } from './tolvikSpot/chooseTolvikSpot';
export { TolvikSpotConfirmHopUp } from './tolvikSpot/component/TolvikSpotConfirmHopUp';
export { TolvikSpotItem } from './tolvikSpot/component/TolvikSpotItem';
export { followOrganisationLink } from './tolvikSpot/followOrganisationLink';
export { openTolvikSpots } from './tolvikSpot/openTolvikSpots';

export const addressEditAction = actionsOf('addressEdit');
export const deliveryAddressListActions = actionsOf('deliveryAddressList');
export const addressSearchActions = actionsOf('addressSearch');
export const pickUpLocationActions = actionsOf('pickUpLocation');
export const PickUpMap = async<PickUpMapProps>(
  () => require('./pickUpLocation/component/PickUpMap').PickUpMap,
);
