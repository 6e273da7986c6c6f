import { Camera, Images, MapView as VendorMap, MarkerView, ShapeSource, SymbolLayer } from '@rnmapbox/maps';
import {
  useImperativeHandle,
  useMemo,
  useRef,
  type ComponentRef,
  type ReactElement,
  type ReactNode,
  type Ref,
} from 'react';
import { View, type ImageRequireSource, type StyleProp, type ViewStyle } from 'react-native';
import type { Coordinate } from '@/shared/Coordinate';
import { appConfig } from '../appConfig';

export interface MapBounds {
  northEast: Coordinate;
  southWest: Coordinate;
}

export interface MapStop {
  center: Coordinate;
  /** What the map shows around the centre. */
  bounds: MapBounds;
  /** The height at the top that doesn't count for the centre's place. */
  topInset: number;
}

export interface MapViewHandle {
  /** Nothing before the map has been laid out. */
  getVisibleBounds(): Promise<MapBounds | undefined>;
  getCenter(): Promise<Coordinate>;
  /** Moves the map at once. A stop at which it already stands isn't reported as a move. */
  setCamera(stop: MapStop): void;
}

export interface MapViewProps {
  center: Coordinate;
  zoom: number;
  /** How long the map takes to move to a new centre, in ms. */
  moveDuration?: number;
  /** No gesture moves the map. */
  isStill?: boolean;
  /** The images of its pins, by name. */
  images?: Readonly<Record<string, ImageRequireSource>>;
  style?: StyleProp<ViewStyle>;
  onLoaded?: () => void;
  /** The map has come to rest. */
  onIdle?: () => void;
  /** Pins and markers. */
  children?: ReactNode;
  ref?: Ref<MapViewHandle>;
}

type Position = [longitude: number, latitude: number];

const toPosition = ({ longitude, latitude }: Coordinate): Position => [longitude, latitude];

const toCoordinate = ([longitude = 0, latitude = 0]: readonly number[]): Coordinate => ({
  longitude,
  latitude,
});

/** Below the map's visible part. */
const attributionPosition = { bottom: -100, left: 0 };

/** A map that can't be turned. */
export function MapView({
  center,
  zoom,
  moveDuration = 0,
  isStill = false,
  images,
  style,
  onLoaded,
  onIdle,
  children,
  ref,
}: MapViewProps) {
  const map = useRef<VendorMap>(null);
  const camera = useRef<ComponentRef<typeof Camera>>(null);
  const { longitude, latitude } = center;
  // The camera returns to its centre whenever it gets another list.
  const position = useMemo(() => toPosition({ longitude, latitude }), [longitude, latitude]);

  useImperativeHandle(ref, () => ({
    async getVisibleBounds() {
      const [northEast, southWest] = (await map.current?.getVisibleBounds()) ?? [];
      return northEast && southWest
        ? { northEast: toCoordinate(northEast), southWest: toCoordinate(southWest) }
        : undefined;
    },
    async getCenter() {
      const position = await map.current?.getCenter();
      return position ? toCoordinate(position) : center;
    },
    setCamera: (stop) =>
      camera.current?.setCamera({
        centerCoordinate: toPosition(stop.center),
        bounds: { ne: toPosition(stop.bounds.northEast), sw: toPosition(stop.bounds.southWest) },
        padding: { paddingTop: stop.topInset, paddingBottom: 0, paddingLeft: 0, paddingRight: 0 },
        animationDuration: 0,
      }),
  }));

  return (
    <VendorMap
      ref={map}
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
      onMapIdle={onIdle}
    >
      <Camera
        ref={camera}
        defaultSettings={{ centerCoordinate: position, zoomLevel: zoom }}
        centerCoordinate={position}
        zoomLevel={zoom}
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
  <MarkerView id={id} coordinate={toPosition(coordinate)} anchor={{ x: 0.5, y: 1 }} pointerEvents="none">
    <View pointerEvents="none">{children}</View>
  </MarkerView>
);
