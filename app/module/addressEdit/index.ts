/*
 * Gathers the address form's components, styles and actions for other modules, and passes on
 * showSorryModal from addressList.
 */
import { actionsOf } from '../../framework/modules';

export { showSorryModal } from '../addressList';
export { AddressDropOff } from './component/AddressDropOff';
export { AddressInfo } from './component/AddressInfo';
export { AddressInstructions } from './component/AddressInstructions';
export { AddressNickName } from './component/AddressNickName';
export { AddressUnit } from './component/AddressUnit';
export { fieldStyles } from './component/fieldStyles';

/**
 * Bound to the module name, so callers needn't repeat it.
 */
export const addressEditAction = actionsOf('addressEdit');
