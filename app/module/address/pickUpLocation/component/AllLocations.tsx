/*
 * Joins the map and the list of pickup locations in one view and keeps both mounted: the list is
 * an animated panel laid over the map. Mounting starts the module's loading, whose responses come
 * back through the store as list sections and map locations. A choice made in either view goes
 * through the same hook, so both act on the same selection. The parent can switch the view or blur
 * the search box through the ref.
 */
import { type Ref, useEffect, useEffectEvent, useImperativeHandle, useMemo, useRef } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { type InputV2Handle, testID } from '@/component';
import { actionsOf, dispatch, useModuleState } from '@/framework';
import { Color } from '@/shared/Color';
import type { AddressRouteParams } from '../../common/type';
import { usePickedLocation, usePickupList } from '../hooks';
import { locationsIn, sectionsOf } from '../listedLocations';
import { PickUpEvent } from '../PickUpEvent';
import { LocationList } from './LocationList';
import { PickUpStart } from './PickUpStart';
import { usePanel } from './usePanel';

export interface AllLocationsHandle {
  /**
   * Callers outside use the same function as the buttons inside, so the panel's state has a single
   * way to change.
   */
  setShowMapView: (show: boolean, animated?: boolean) => void;
  /** Takes the focus away from the search box. */
  blurSearch: () => void;
}

export interface AllLocationsProps {
  ref?: Ref<AllLocationsHandle>;
  /** The route params of the page that shows the locations. */
  params: AddressRouteParams;
  /** Called on every switch between map and list. */
  setIsShowMap?: (show: boolean) => void;
}

/** A search narrows down the list only. */
function useLocations() {
  const { allLocationData, searchResult } = useModuleState('pickUpLocation', [
    'allLocationData',
    'searchResult',
  ]);
  // Only null falls through to all locations. A search without hits still has a response, so the
  // list turns empty instead of showing everything.
  const listed = searchResult ?? allLocationData;
  const sections = useMemo(() => sectionsOf(listed), [listed]);
  // Built from the full response, so a search leaves the map's pins alone; the memo keeps the same
  // array until that response changes.
  const locations = useMemo(() => locationsIn(sectionsOf(allLocationData)), [allLocationData]);
  return { sections, locations };
}

/** The customer chooses where to collect the order, on a map or in a list. */
export function AllLocations({ ref, params, setIsShowMap }: AllLocationsProps) {
  const search = useRef<InputV2Handle>(null);
  const { sections, locations } = useLocations();
  const suggestedHDRs = usePickupList();
  const { isShowMap, panelStyle, setShowMapView } = usePanel(setIsShowMap);
  // The hook gets the full set of locations, not the searched ones. `pick` goes to the map's pins
  // alone, while the remaining actions are spread into both views.
  const { activeHDR, pick, ...choice } = usePickedLocation(params, { locations, suggestedHDRs });
  const actions = { ...choice, setShowMap: setShowMapView };

  useImperativeHandle(ref, () => ({ setShowMapView, blurSearch: () => search.current?.blur() }));

  // The argument true marks the page's entrance, for which the module waits 600 ms on Android
  // before it asks for the permission and searches.
  useEffect(() => {
    dispatch(actionsOf('pickUpLocation').loadPickupList(true));
    // Resets the query and the search result, so the next opening starts with all locations.
    // `void` keeps the cleanup from returning the dispatch's result.
    return () => void dispatch(actionsOf('pickUpLocation').destroy());
  }, []);

  // An effect event reads the newest sections without being a dependency; as one, it would make
  // each new response log another view.
  const reportList = useEffectEvent(() => PickUpEvent.logPickupListViewViewed(locationsIn(sections)));
  // Runs on mount and on each switch, but reports only when the list is the view in front.
  useEffect(() => {
    if (!isShowMap) reportList();
  }, [isShowMap]);

  return (
    <View {...testID(isShowMap ? 'HDR_LOCATION_PAGE' : 'HDR_LIST_PAGE')} style={styles.frame}>
      <View aria-hidden={!isShowMap} style={styles.frame}>
        <PickUpStart
          {...actions}
          locations={locations}
          suggestedHDRs={suggestedHDRs}
          activeHDR={activeHDR}
          touchPin={pick}
        />
      </View>
      <Animated.View style={[StyleSheet.absoluteFill, styles.panel, panelStyle]}>
        <LocationList {...actions} searchRef={search} sections={sections} params={params} />
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { flex: 1, overflow: 'hidden' },
  panel: { backgroundColor: Color.Background.Default },
});
