import { useEffect, useEffectEvent, useState } from 'react';
import { Animated, Easing, Image, StyleSheet, View } from 'react-native';
import { testID } from '@/component';
import { isIos } from '@/platform/os';
import { AnimationPlayer } from '@/platform/view/AnimationPlayer';
import { MapMarker } from '@/platform/view/MapView';
import { Resources } from '@/resources';
import type { Coordinate } from '@/shared/Coordinate';
import { GetOrderRouteResponse$VehicleType } from '@/shared/vocabulary';
import { between, headingOf } from '../mapFrame';

interface CourierMarkerProps {
  location: Coordinate;
  destination: Coordinate;
  vehicle: GetOrderRouteResponse$VehicleType;
}

/** The time between two polls, so that the courier never seems to stop. */
const GLIDE_TIME = 5000;

/** Glides to each newly reported location, facing the way it goes. */
function useGlide({ latitude, longitude }: Coordinate, destination: Coordinate) {
  const [position, setPosition] = useState(() => ({
    place: { latitude, longitude },
    heading: headingOf({ latitude, longitude }, destination),
  }));

  const glideTo = useEffectEvent((goal: Coordinate) => {
    const { place } = position;
    if (goal.latitude === place.latitude && goal.longitude === place.longitude) return undefined;
    const heading = headingOf(place, goal);
    const share = new Animated.Value(0);
    share.addListener(({ value }) => setPosition({ place: between(place, goal, value), heading }));
    const glide = Animated.timing(share, {
      toValue: 1,
      duration: GLIDE_TIME,
      easing: Easing.linear,
      useNativeDriver: false,
      isInteraction: false,
    });
    glide.start();
    return () => glide.stop();
  });
  useEffect(() => glideTo({ latitude, longitude }), [latitude, longitude]);

  return position;
}

export function CourierMarker({ location, destination, vehicle }: CourierMarkerProps) {
  const { place, heading } = useGlide(location, destination);
  const name = vehicle === GetOrderRouteResponse$VehicleType.CAR ? 'car' : 'motor';

  return (
    <MapMarker id="courier" coordinate={place}>
      <View {...testID('courier_on_order_status_page')} style={styles.box}>
        <View style={[styles.vehicle, { transform: [{ rotate: `${heading}deg` }] }]}>
          {isIos ? (
            <AnimationPlayer
              autoPlay
              loop
              document={Resources.animations.map[name]}
              style={styles.animation}
            />
          ) : (
            <Image source={Resources.icons.order[name]} style={styles[name]} />
          )}
        </View>
      </View>
    </MapMarker>
  );
}

const SIZE = 84;

const styles = StyleSheet.create({
  // A marker stands on its place with its lower edge; the vehicle's middle belongs there.
  box: { width: SIZE, height: SIZE, transform: [{ translateY: SIZE / 2 }] },
  vehicle: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  animation: { width: 60, height: 60 },
  car: { width: 79.5, height: 79.5 },
  motor: { width: 82.5, height: 78.75 },
});
