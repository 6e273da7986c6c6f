import { actionsOf } from '../../framework/modules';

export { AddressEvent, NewAddressType } from './AddressEvent';
export { AddressUtil } from './AddressUtil';
export {
  initEditAddressData,
  nickNameFormat,
  TolvikSpotListClickSource,
  TolvikSpotListPageSource,
} from './type';

export const deliveryAddressListActions = actionsOf('deliveryAddressList');
