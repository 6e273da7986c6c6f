import { LoadFailure } from '../../../component/LoadFailure/LoadFailure';
import { actionsOf, dispatch } from '../../../framework/modules';

const reload = () => dispatch(actionsOf('deliveryAddressList').loadAddressList(true));

/** Stands where the addresses would, when they could not be loaded. */
export const ListFailure = () => <LoadFailure onRetry={reload} />;
