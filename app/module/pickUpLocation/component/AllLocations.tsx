import { type Ref, useImperativeHandle } from 'react';
import { View } from 'react-native';

import { testID } from '../../../component';
import type { AddressRouteParams } from '../../addressList/type';

export interface AllLocationsHandle {
  setShowMapView: (show: boolean, animated?: boolean) => void;
  /** Takes the focus away from the search box. */
  blurSearch: () => void;
}

export interface AllLocationsProps {
  ref?: Ref<AllLocationsHandle>;
  /** Of the page that holds the locations. */
  params: AddressRouteParams;
  /** Told of every switch between map and list. */
  setIsShowMap?: (show: boolean) => void;
}

export function AllLocations({ ref, setIsShowMap }: AllLocationsProps) {
  useImperativeHandle(ref, () => ({
    setShowMapView: (show) => setIsShowMap?.(show),
    blurSearch: () => undefined,
  }));
  return <View {...testID('HDR_LOCATION_PAGE')} />;
}
