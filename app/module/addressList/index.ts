import { actionsOf } from '../../framework/modules';

export { AddressEvent, NewAddressType } from './AddressEvent';
export { AddressUtil } from './AddressUtil';
export { followOrganisationLink } from './followOrganisationLink';
export { offerComingSoonKitchen } from './offerComingSoonKitchen';
export { AddressHopUp } from './AddressHopUp';
export {
  initEditAddressData,
  nickNameFormat,
  TolvikSpotListClickSource,
  TolvikSpotListPageSource,
} from './type';
export { alludePickUpModal, showSorryModal } from './unservedSheets';

export const deliveryAddressListActions = actionsOf('deliveryAddressList');
