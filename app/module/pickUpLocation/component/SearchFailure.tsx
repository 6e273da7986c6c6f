import { LoadFailure } from '../../../component/LoadFailure/LoadFailure';
import { actionsOf, dispatch } from '../../../framework/modules';

const searchAgain = () => dispatch(actionsOf('pickUpLocation').getHdrList({ scrollToTop: true }));

export const SearchFailure = () => <LoadFailure onRetry={searchAgain} />;
