import { Camera, Images, MapView as VendorMap, MarkerView, ShapeSource, SymbolLayer } from '@rnmapbox/maps';
import { useMemo, type ReactElement, type ReactNode } from 'react';
import { View, type ImageRequireSource, type StyleProp, type ViewStyle } from 'react-native';
import type { Coordinate } from '@/shared/Coordinate';
import { appConfig } from '../appConfig';

export interface MapViewProps {
  center: Coordinate;
  zoom: number;
  /** How long the map takes to move to a new centre, in ms. */
  moveDuration?: number;
  /** The height at the top that doesn't count for the centre's place. */
  topInset?: number;
  /** No gesture moves the map. */
  isStill?: boolean;
  /** The images of its pins, by name. */
  images?: Readonly<Record<string, ImageRequireSource>>;
  style?: StyleProp<ViewStyle>;
  onLoaded?: () => void;
  /** Pins and markers. */
  children?: ReactNode;
}

type Position = [longitude: number, latitude: number];

const toPosition = ({ longitude, latitude }: Coordinate): Position => [longitude, latitude];

/** Below the map's visible part. */
const attributionPosition = { bottom: -100, left: 0 };

/** A map that can't be turned. */
export function MapView({
  center,
  zoom,
  moveDuration = 0,
  topInset = 0,
  isStill = false,
  images,
  style,
  onLoaded,
  children,
}: MapViewProps) {
  const { longitude, latitude } = center;
  // The camera returns to its centre whenever it gets another list or another padding.
  const position = useMemo(() => toPosition({ longitude, latitude }), [longitude, latitude]);
  const padding = useMemo(
    () => ({ paddingTop: topInset, paddingBottom: 0, paddingLeft: 0, paddingRight: 0 }),
    [topInset],
  );

  return (
    <VendorMap
      styleURL={appConfig.mapStyleUrl}
      scrollEnabled={!isStill}
      zoomEnabled={!isStill}
      pitchEnabled={!isStill}
      rotateEnabled={false}
      scaleBarEnabled={false}
      logoEnabled={false}
      attributionPosition={attributionPosition}
      surfaceView={false}
      style={style}
      onDidFinishLoadingMap={onLoaded}
    >
      <Camera
        defaultSettings={{ centerCoordinate: position, zoomLevel: zoom, padding }}
        centerCoordinate={position}
        zoomLevel={zoom}
        padding={padding}
        animationDuration={moveDuration}
      />
      {images && <Images images={images} />}
      {children}
    </VendorMap>
  );
}

export interface MapPinProps {
  id: string;
  coordinate: Coordinate;
  /** One of the map's images. */
  image: string;
  onPress?: () => void;
}

/** The map itself renders pins: a third of their image's size, with their foot at the place. */
export const MapPin = ({ id, coordinate, image, onPress }: MapPinProps) => (
  <ShapeSource id={id} shape={{ type: 'Point', coordinates: toPosition(coordinate) }} onPress={onPress}>
    <SymbolLayer
      id={`${id}symbol`}
      style={{
        iconImage: image,
        iconSize: 1 / 3,
        iconTranslate: [0, -20],
        iconOpacity: 1,
        iconAllowOverlap: true,
      }}
    />
  </ShapeSource>
);

export interface MapMarkerProps {
  id: string;
  coordinate: Coordinate;
  children: ReactElement;
}

/** A view that stands on a place and lets touches through. */
export const MapMarker = ({ id, coordinate, children }: MapMarkerProps) => (
  <MarkerView
    id={id}
    coordinate={toPosition(coordinate)}
    anchor={{ x: 0.5, y: 1 }}
    allowOverlap
    pointerEvents="none"
  >
    <View pointerEvents="none">{children}</View>
  </MarkerView>
);
