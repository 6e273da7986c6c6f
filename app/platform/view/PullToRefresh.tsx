import { RefreshControl, type RefreshControlProps } from 'react-native';
import { isAndroid } from '../os';

export interface PullToRefreshProps extends Omit<RefreshControlProps, 'progressViewOffset'> {
  /** The height of what covers the top of the list; the indicator appears below it. */
  coveredHeight?: number;
}

/** For a list's `refreshControl`. An iPhone's indicator moves with the list, so it starts half as low. */
export const PullToRefresh = ({ coveredHeight = 0, ...rest }: PullToRefreshProps) => (
  <RefreshControl {...rest} progressViewOffset={isAndroid ? coveredHeight : coveredHeight / 2} />
);
