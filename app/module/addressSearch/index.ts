import { actionsOf } from '../../framework/modules';

export { alludePickUpModal, showSorryModal } from '../addressList';
export { showOnboardingWaitList } from './searchSheets';

export const addressSearchActions = actionsOf('addressSearch');
