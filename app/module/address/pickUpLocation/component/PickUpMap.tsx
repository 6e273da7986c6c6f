/*
 * Draws the locations as pins on a map centred on the active one, and offers a button that leads
 * to the list. The map goes through two stages: it is mounted only after a delay, and then stays
 * transparent until it reports that it has loaded. Pins and button hand their presses to the
 * optional callbacks, so the same component also serves as a plain display.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { SearchIcon, testID, Text } from '@/component';
import { MapView } from '@/platform/view/MapView';
import { Resources } from '@/resources';
import type { HdrItemRecord } from '@/service/api/records/address';
import { Color } from '@/shared/Color';
import { CommonStyles } from '@/shared/CommonStyles';
import { FontStyle } from '@/shared/FontStyle';
import { guarded } from '@/shared/PreventDoublePress';
import { scale } from '@/shared/scale';
import { HDRIcon } from './HDRIcon';

export interface PickUpMapProps {
  /** The map is centred on this location and marks it. */
  activeHDR: HdrItemRecord | null;
  /**
   * The ids must be unique, since they are the React keys and decide which pin is selected.
   */
  list: readonly HdrItemRecord[];
  /** A map that only shows where an order's kitchen is. */
  type?: 'support';
  /**
   * Passed to each pin; without it the pins have no press handler.
   */
  touchPin?: (location: HdrItemRecord) => void;
  /**
   * The button appears only when this is given and a location is active; it calls this with false,
   * meaning the list.
   */
  setShowMap?: (show: boolean) => void;
}

const ZOOM = 12;
const MOVE_TIME = 500;
/** The page slides in first. */
const START_TIME = 1_000;

/**
 * Serves as the centre while no location is active; the zoom stays the same in both cases.
 */
const defaultCenter = { longitude: -99.72304405644536, latitude: 35.14994235239616 };

const { hdr_pin1, hdr_pin2, hdr_pin3 } = Resources.icons.order;
/**
 * The keys are the names that HDRIcon returns for its pins, so a renamed or added image has to
 * change in both places.
 */
const images = { hdr_pin1, hdr_pin2, hdr_pin3 };

/**
 * Turns true once, START_TIME after mounting, and never goes back, so later renders do not delay
 * the map again.
 */
function useHasStarted(): boolean {
  const [hasStarted, setHasStarted] = useState(false);
  useEffect(() => {
    const start = setTimeout(() => setHasStarted(true), START_TIME);
    // Leaving the page within that second cancels the timer, so no state is set after unmounting.
    return () => clearTimeout(start);
  }, []);
  return hasStarted;
}

/** The pickup locations on a map. What lies beneath shows until the map has loaded. */
export function PickUpMap({ activeHDR, list, type, touchPin, setShowMap }: PickUpMapProps) {
  const hasStarted = useHasStarted();
  // Hides the map through its opacity instead of leaving it out, because only a mounted map can
  // load and call onLoaded.
  const [isLoaded, setIsLoaded] = useState(false);

  return (
    <View style={styles.frame}>
      {hasStarted && (
        <View style={[styles.frame, !isLoaded && styles.loading]}>
          <MapView
            center={activeHDR?.location ?? defaultCenter}
            zoom={ZOOM}
            moveDuration={MOVE_TIME}
            isStill={type === 'support'}
            images={images}
            style={styles.frame}
            onLoaded={() => setIsLoaded(true)}
          >
            {list.map((location) => (
              <HDRIcon
                key={location.id}
                hdrData={location}
                isSelected={location.id === activeHDR?.id}
                type={type}
                touchPin={touchPin}
              />
            ))}
          </MapView>
        </View>
      )}
      {activeHDR && setShowMap && (
        <TouchableOpacity
          {...testID('all_locations_on_pickup_location_page')}
          accessibilityRole="button"
          activeOpacity={0.7}
          style={styles.all}
          // A location's card takes its place.
          onPress={guarded(() => setShowMap(false))}
        >
          <SearchIcon width={18} height={18} />
          <Text style={styles.label}>All locations</Text>
        </TouchableOpacity>
      )}
    </View>
  );
}

/**
 * `all` is positioned absolutely, so the button floats over the map and takes no space from it.
 * Its radius of scale(20) is half its height, which rounds the ends fully.
 */
const styles = StyleSheet.create({
  frame: { flex: 1 },
  loading: { opacity: 0 },
  all: {
    position: 'absolute',
    right: scale(16),
    bottom: scale(32),
    height: scale(40),
    paddingHorizontal: scale(14),
    flexDirection: 'row',
    alignItems: 'center',
    gap: scale(6),
    borderRadius: scale(20),
    backgroundColor: Color.Background.Default,
    ...CommonStyles.shadowBlack10,
  },
  label: FontStyle.InteractiveXSmall,
});
