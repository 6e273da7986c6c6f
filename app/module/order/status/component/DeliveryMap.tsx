import { useState } from 'react';
import { Image, type ImageSourcePropType, StyleSheet, View } from 'react-native';
import { MPPickupIcon } from '@/component';
import { useModuleState } from '@/framework';
import { AnimationPlayer } from '@/platform/view/AnimationPlayer';
import { MapMarker, MapView } from '@/platform/view/MapView';
import { Resources } from '@/resources';
import { CommonStyles } from '@/shared/CommonStyles';
import type { Coordinate } from '@/shared/Coordinate';
import { GlobalUtil } from '@/shared/GlobalUtil';
import { scale } from '@/shared/scale';
import { frameOf } from '../mapFrame';
import { OrderStatusUtil } from '../OrderStatusUtil';
import type { OrderStatusRecord } from '../type';
import { CourierMarker } from './CourierMarker';

interface DeliveryMapProps {
  order: OrderStatusRecord;
  destination: Coordinate;
  height: number;
}

/** Keeps the pins off the map's edges. */
const MARGIN = 52;

const Pin = ({ source }: { source: ImageSourcePropType }) => (
  <Image source={source} resizeMode="contain" style={styles.pin} />
);

/** Shows the kitchen, the destination and the courier between them. */
export function DeliveryMap({ order, destination, height }: DeliveryMapProps) {
  const { courier } = useModuleState('orderStatus', ['courier']);
  const [isLoaded, setLoaded] = useState(false);
  const isUnderWay = OrderStatusUtil.isUnderWay(order);
  const kitchen = isUnderWay ? order.pickup_place : null;
  const location = isUnderWay ? courier?.location : null;
  const places = [destination, kitchen, location].filter((place) => !!place);
  const frame = frameOf(places, { width: CommonStyles.width - 2 * MARGIN, height: height - 2 * MARGIN });
  const { hdr_pin, orderLocation } = Resources.icons.order;

  return (
    <View style={{ height }}>
      <MapView isStill {...frame} moveDuration={800} style={styles.map} onLoaded={() => setLoaded(true)}>
        {kitchen && (
          <MapMarker id="kitchen" coordinate={kitchen}>
            {GlobalUtil.checkIsMP(order.brand_category) ? <MPPickupIcon /> : <Pin source={hdr_pin} />}
          </MapMarker>
        )}
        <MapMarker id="destination" coordinate={destination}>
          <Pin source={orderLocation} />
        </MapMarker>
        {courier && location && (
          <CourierMarker location={location} destination={destination} vehicle={courier.vehicle_type} />
        )}
      </MapView>
      {!isLoaded && (
        <View style={styles.loading}>
          <AnimationPlayer
            autoPlay
            loop
            document={Resources.animations.map.tolvikLoading}
            style={styles.spinner}
          />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  map: { flex: 1 },
  pin: { width: 32, height: 42 },
  loading: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: CommonStyles.color.mapLoadingMask,
  },
  spinner: { width: scale(30), height: scale(30) },
});
