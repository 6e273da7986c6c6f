/*
 * Shows a map with a marker image over its middle and lets the whole be tapped. The map is mounted
 * from the start but transparent, because it has to load before it can report that it has. That
 * report starts a short timer, after which the map becomes visible and the marker takes the place
 * of the loading sign. The map's wrapper lets no touches through to it, so they go to the
 * surrounding touchable.
 */
import { memo, useEffect, useRef, useState } from 'react';
import {
  Image,
  StyleSheet,
  TouchableWithoutFeedback,
  View,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import { MapView } from '@/platform/view/MapView';
import { Resources } from '@/resources';
import { CommonStyles } from '@/shared/CommonStyles';
import type { Coordinate } from '@/shared/Coordinate';
import { guarded } from '@/shared/PreventDoublePress';
import { scale } from '@/shared/scale';
import { LoadingSign } from '../LoadingSign';

export interface CheckoutMapViewProps {
  currentCoordinate: Coordinate;
  isPickup?: boolean;
  /** The map of a marketplace order can't be tapped. */
  isMPOrder?: boolean;
  /**
   * Without it the touchable is disabled and has no button role.
   */
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
}

const { forestGreen, mapLoadingMask } = CommonStyles.color;

const ZOOM = 14;

/** Brings the place under the marker's foot, which stands lower than the marker's middle. */
const MARKER_FOOT = scale(28);

/** Time in ms between the map's load event and its being fully rendered. */
const RENDER_TIME = 250;

/** Most maps are there by then. */
const SIGN_DELAY = 700;

/** A still map around a delivery or pickup point. */
export const CheckoutMapView = memo(function CheckoutMapView({
  currentCoordinate,
  isPickup = false,
  isMPOrder = false,
  onPress,
  style,
}: CheckoutMapViewProps) {
  // A ref, so that storing the timer causes no render and the cleanup on unmounting finds the
  // current one.
  const renderTimer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const [isLoaded, setLoaded] = useState(false);
  useEffect(() => () => clearTimeout(renderTimer.current), []);

  // The pickup mark needs both flags: a pickup that is not a marketplace order still gets
  // checkoutMark.
  const { checkoutMark, checkoutPickupMark } = Resources.icons.location;
  // This one value decides the handler, the role and the disabled state together. The guard keeps
  // a quick second tap from calling onPress again.
  const press = onPress && !isMPOrder ? guarded(onPress) : undefined;

  const showLoaded = () => {
    renderTimer.current = setTimeout(() => setLoaded(true), RENDER_TIME);
  };

  return (
    <TouchableWithoutFeedback
      accessibilityRole={press && 'button'}
      accessibilityLabel="Map"
      disabled={!press}
      onPress={press}
    >
      <View style={[styles.box, style]}>
        <View pointerEvents="none" style={!isLoaded && styles.hidden}>
          <MapView
            isStill
            center={currentCoordinate}
            zoom={ZOOM}
            topInset={MARKER_FOOT}
            style={styles.map}
            onLoaded={showLoaded}
          />
        </View>
        {isLoaded ? (
          <View pointerEvents="none" style={styles.markerLayer}>
            <Image source={isMPOrder && isPickup ? checkoutPickupMark : checkoutMark} style={styles.marker} />
          </View>
        ) : (
          <LoadingSign color={forestGreen} style={[styles.map, styles.loading]} delay={SIGN_DELAY} />
        )}
      </View>
    </TouchableWithoutFeedback>
  );
});

/**
 * Map and sign share one size, so nothing moves when the sign goes. A caller's style reaches the
 * box alone; a smaller box cuts the map off instead of shrinking it.
 */
const styles = StyleSheet.create({
  box: {
    width: scale(315),
    height: scale(135),
    overflow: 'hidden',
    backgroundColor: mapLoadingMask,
  },
  map: { width: scale(315), height: scale(135) },
  hidden: { opacity: 0 },
  loading: { position: 'absolute', backgroundColor: mapLoadingMask },
  markerLayer: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  marker: { width: scale(23), height: scale(32) },
});
