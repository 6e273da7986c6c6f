/*
 * Forms the single entrance through which other modules reach the address list's sheets,
 * components, helpers and ways on. The address search takes its refusal sheets and AddressUtil
 * from here, and the address form takes followOrganisationLink and passes showSorryModal on. The
 * record types are imported straight from the type module, since only a few values of it are
 * exported here.
 */
import { actionsOf } from '../../framework/modules';

export { AddressEvent, NewAddressType } from './AddressEvent';
export { AddressHopUp } from './AddressHopUp';
export { pointLine } from './addressTexts';
export { AddressUtil } from './AddressUtil';
export { askForPreciseLocation } from './askForPreciseLocation';
export { chooseTolvikSpot } from './chooseTolvikSpot';
export { AddressDiningOption } from './component/AddressDiningOption';
export { AddressRow } from './component/AddressRow';
export { KeptPages } from './component/KeptPages';
export { TolvikSpotConfirmHopUp } from './component/TolvikSpotConfirmHopUp';
export { TolvikSpotItem } from './component/TolvikSpotItem';
export { UpdateZipCode } from './component/UpdateZipCode';
export { UpdateZipCodeModal } from './component/UpdateZipCodeModal';
export { usePickupTab } from './component/usePickupTab';
export { followOrganisationLink } from './followOrganisationLink';
export { leaveLostCart } from './leaveLostCart';
export { chooseDiningOption } from './marketplaceCart';
export { offerComingSoonKitchen } from './offerComingSoonKitchen';
export { openTolvikSpots } from './openTolvikSpots';
export { refreshSession } from './refreshSession';
export { initEditAddressData, nickNameFormat, TolvikSpotListPageSource } from './type';
export { alludePickUpModal, showSorryModal } from './unservedSheets';
export { returnToFirstAddressPage, showFirstRestaurants, showHomePage, showRestaurants } from './waysOn';

/**
 * Bound once to the module name for callers elsewhere; within the folder, code calls actionsOf
 * itself.
 */
export const deliveryAddressListActions = actionsOf('deliveryAddressList');
