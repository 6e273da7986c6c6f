import { type ComponentType, type ReactElement, useRef, useState } from 'react';
import type { ImageSourcePropType } from 'react-native';
import { Resources } from '@/resources';
import { PreventDoublePress } from '@/shared/PreventDoublePress';
import type { AllLocationsHandle, AllLocationsProps } from '../../pickUpLocation/component/AllLocations';
import { PickUpEvent } from '../../pickUpLocation/PickUpEvent';
import type { AddressRouteParams } from '../type';

interface PickupTab {
  /** Renders the pickup locations, on a map or in a list. */
  render: () => ReactElement;
  /** The header's icon, which leads from the map to the list and back. */
  icon: { rightIconUrl: ImageSourcePropType; label: string; testId?: string; onPress: () => void };
}

/** Loads when the tab is first shown. */
const loadLocations = (): ComponentType<AllLocationsProps> =>
  sync(import('../../pickUpLocation/component/AllLocations')).AllLocations;

/** The pickup side of the pages on which an address is chosen. */
export function usePickupTab(params: AddressRouteParams): PickupTab {
  const locations = useRef<AllLocationsHandle>(null);
  const [isShowMap, setIsShowMap] = useState(true);

  const showList = () => {
    PickUpEvent.logPickupListViewClicked();
    locations.current?.setShowMapView(false);
  };
  const showMap = () => {
    locations.current?.setShowMapView(true);
    locations.current?.blurSearch();
  };
  const { map, menuList } = Resources.icons.hdr;

  return {
    render() {
      const AllLocations = loadLocations();
      return <AllLocations ref={locations} params={params} setIsShowMap={setIsShowMap} />;
    },
    icon: isShowMap
      ? {
          rightIconUrl: menuList,
          label: 'Show list',
          testId: 'all_locations_button',
          onPress: () => PreventDoublePress.onPress(showList),
        }
      : { rightIconUrl: map, label: 'Show map', onPress: () => PreventDoublePress.onPress(showMap) },
  };
}
