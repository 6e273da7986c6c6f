/*
 * Shows a load error whose retry requests the location list again, scrolled to the top.
 */
import { LoadError } from '@/component/LoadError/LoadError';
import { actionsOf, dispatch } from '@/framework';

const searchAgain = () => dispatch(actionsOf('pickUpLocation').getHdrList({ scrollToTop: true }));

export const SearchError = () => <LoadError onRetry={searchAgain} />;
