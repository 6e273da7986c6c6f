/*
 * Shows three maps: one with kitchens to choose from, one that is still and zoomed in closer, and
 * one centred far away from the kitchens. In the first, a single chosen kitchen drives the centre,
 * the pin images and the name label, so pressing a pin updates all three together.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text } from '@/component';
import { MapMarker, MapPin, MapView } from '@/platform/view/MapView';
import { Resources } from '@/resources';
import { Color } from '@/shared/Color';
import { FontStyle } from '@/shared/FontStyle';
import { scale } from '@/shared/scale';
import { Sample } from './Sample';

/**
 * The images are handed to the map under these very names, and the pins refer to them by string,
 * so renaming one means changing both places.
 */
const { hdr_pin1, hdr_pin2, hdr_pin3 } = Resources.icons.order;

/**
 * Each entry carries its own latitude and longitude, so the whole object can serve as centre and
 * coordinate.
 */
const kitchens = [
  { id: 'harborside', name: 'Port Alder Harborside', latitude: 40.7454, longitude: -74.0321 },
  { id: 'mill-pond', name: 'Westmere Mill Pond', latitude: 40.7506, longitude: -74.0788 },
  { id: 'lantern-square', name: 'Lantern Square', latitude: 40.7394, longitude: -73.9894 },
  { id: 'old-brewery', name: 'Old Brewery', latitude: 40.7121, longitude: -74.0614 },
] as const;

function KitchenMap() {
  // The type argument is needed because `as const` gives every kitchen its own literal type;
  // inferred from `kitchens[0]`, the state would accept Harborside alone. It holds the array's own
  // object, never a copy, since the pins compare with `===` to find the chosen one.
  const [chosen, choose] = useState<(typeof kitchens)[number]>(kitchens[0]);
  return (
    <MapView
      center={chosen}
      zoom={12}
      moveDuration={500}
      images={{ hdr_pin1, hdr_pin2, hdr_pin3 }}
      style={styles.map}
    >
      {kitchens.map((kitchen) => (
        <MapPin
          key={kitchen.id}
          id={kitchen.id}
          coordinate={kitchen}
          image={kitchen === chosen ? 'hdr_pin1' : 'hdr_pin2'}
          onPress={() => choose(kitchen)}
        />
      ))}
      <MapMarker id="name" coordinate={chosen}>
        <View style={styles.marker}>
          <Text numberOfLines={1} style={styles.name}>
            {chosen.name}
          </Text>
        </View>
      </MapMarker>
    </MapView>
  );
}

export const Maps = () => (
  <>
    <Sample name="Kitchens: pan, zoom, press a pin">
      <KitchenMap />
    </Sample>
    <Sample name="Still, and close by">
      <MapView isStill center={kitchens[0]} zoom={15} style={styles.map} />
    </Sample>
    <Sample name="Where nothing is rendered">
      <MapView center={{ latitude: 35.15, longitude: -99.72 }} zoom={12} style={styles.map} />
    </Sample>
  </>
);

const styles = StyleSheet.create({
  map: { height: scale(360) },
  marker: { height: scale(22) + 40 },
  name: {
    ...FontStyle.ParagraphXXSmallMed,
    paddingHorizontal: scale(6),
    borderRadius: scale(4),
    backgroundColor: Color.Surface.Default,
  },
});
