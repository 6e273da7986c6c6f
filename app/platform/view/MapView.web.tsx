/*
 * Draws a map on a canvas and lays pins and markers over it as ordinary views. The camera, which
 * gestures can change, and the measured size of the box together give the shown part. `Land` draws
 * that part, and `Standing` takes it from a context to turn a coordinate into a spot on the
 * screen, so both follow the same camera. A second context brings the images to the pins.
 */
import {
  createContext,
  use,
  useEffect,
  useEffectEvent,
  useLayoutEffect,
  useMemo,
  useRef,
  useState,
} from 'react';
import { Image, Pressable, StyleSheet, View } from 'react-native';
import { shownPart, type MapPart } from '../browser/map/camera';
import { renderMap } from '../browser/map/renderMap';
import { useMapCamera } from '../browser/map/useMapCamera';
import { useMapGestures } from '../browser/map/useMapGestures';
import { pixelRatio, type WindowSize } from '../window';
import type { MapMarkerProps, MapPinProps, MapViewProps } from './MapView';

const ShownPart = createContext<MapPart | undefined>(undefined);
const Images = createContext<MapViewProps['images']>(undefined);

/** Renders a built-in map, so that a browser needs no map service. */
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
  const box = useRef<HTMLDivElement>(null);
  const [size, setSize] = useState<WindowSize>();
  const { camera, changeCamera } = useMapCamera({ center, zoom, topInset, moveDuration });
  const gestures = useMapGestures({ box, isStill, changeCamera });
  // Before the first layout there is no part: no canvas is rendered, and pins have no position
  // yet.
  const part = useMemo(() => size && shownPart(camera, size), [camera, size]);

  const reportLoaded = useEffectEvent(() => onLoaded?.());
  // Loading is reported once for each mount, from a timer and not during the effect itself; an
  // unmount before that cancels it.
  useEffect(() => {
    const loading = setTimeout(() => reportLoaded(), 0);
    return () => clearTimeout(loading);
  }, []);

  return (
    <View
      style={[styles.map, style]}
      onLayout={({ nativeEvent: { layout } }) => setSize({ width: layout.width, height: layout.height })}
    >
      <div ref={box} {...gestures} style={isStill ? fill : { ...fill, touchAction: 'none' }}>
        {part && size && <Land part={part} size={size} />}
        <Images value={images}>
          <ShownPart value={part}>{children}</ShownPart>
        </Images>
      </div>
    </View>
  );
}

/**
 * A map that can move adds `touchAction: 'none'`, or the browser would scroll or zoom the page
 * with the same touches.
 */
const fill = { position: 'absolute', inset: 0 } as const;

function Land({ part, size: { width, height } }: { part: MapPart; size: WindowSize }) {
  const canvas = useRef<HTMLCanvasElement>(null);
  const ratio = pixelRatio();

  // A change of width or height empties a canvas. A new size also makes a new part, so this draws
  // again, and does so before the browser paints.
  useLayoutEffect(() => {
    // Tests have no DOM.
    const context = canvas.current?.getContext('2d');
    if (context) renderMap(context, part, ratio);
  }, [part, ratio]);

  // At a ratio of 2, a box of 300 by 200 gets 600 by 400 pixels, shown at 300 by 200.
  return <canvas ref={canvas} width={width * ratio} height={height * ratio} style={{ width, height }} />;
}

/** Places its child with the bottom centre on a coordinate. */
function Standing({ coordinate, children }: Pick<MapMarkerProps, 'children' | 'coordinate'>) {
  const spot = use(ShownPart)?.toScreen(coordinate);
  return (
    <View pointerEvents="box-none" style={[styles.place, spot && { left: spot.x, top: spot.y }]}>
      {children}
    </View>
  );
}

export const MapPin = ({ id, coordinate, image, onPress }: MapPinProps) => (
  <Standing coordinate={coordinate}>
    <Pressable testID={id} disabled={!onPress} onPress={onPress} style={styles.pin}>
      <Image source={use(Images)?.[image]} />
    </Pressable>
  </Standing>
);

export const MapMarker = ({ coordinate, children }: MapMarkerProps) => (
  <Standing coordinate={coordinate}>
    <View pointerEvents="none">{children}</View>
  </Standing>
);

/**
 * The box `place` has no height and its middle on the spot: for a spot at 150, 114 it reaches from
 * 0 to 300 across, and `flex-end` makes the child grow upwards from 114.
 */
const styles = StyleSheet.create({
  map: { overflow: 'hidden' },
  place: {
    position: 'absolute',
    width: 300,
    height: 0,
    marginLeft: -150,
    alignItems: 'center',
    justifyContent: 'flex-end',
  },
  // Its image's shadow lies below the place.
  pin: { transform: [{ scale: 1 / 3 }, { translateY: 18 }], transformOrigin: 'bottom' },
});
