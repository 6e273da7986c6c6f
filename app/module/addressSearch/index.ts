/*
 * Derives the address search module's actions and re-exports showSorryModal.
 */
import { actionsOf } from '../../framework/modules';

export { showSorryModal } from '../addressList';

export const addressSearchActions = actionsOf('addressSearch');
