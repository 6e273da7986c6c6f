/*
 * Keeps the camera as state with two writers: an animation towards the centre in the props, and
 * callers through changeCamera. A caller's update first cancels the pending frame, or the
 * animation would overwrite it.
 */
import { useCallback, useEffect, useEffectEvent, useRef, useState } from 'react';
import type { Coordinate } from '@/shared/Coordinate';
import { between, isSamePlace, type MapCamera } from './camera';

interface CameraOptions extends MapCamera {
  /** In ms. */
  moveDuration: number;
}

export type ChangeCamera = (next: (camera: MapCamera) => MapCamera) => void;

const easeInOut = (time: number): number => (time < 0.5 ? 2 * time ** 2 : 1 - 2 * (1 - time) ** 2);

/** Follows the centre given in the props, animating to each new one, until a gesture moves it. */
export function useMapCamera({ center, zoom, topInset, moveDuration }: CameraOptions) {
  const [camera, setCamera] = useState<MapCamera>({ center, zoom, topInset });
  const frame = useRef(0);

  const stop = useCallback(() => cancelAnimationFrame(frame.current), []);
  const changeCamera: ChangeCamera = useCallback(
    (next) => {
      stop();
      setCamera(next);
    },
    [stop],
  );

  const glideTo = useEffectEvent((place: Coordinate) => {
    if (isSamePlace(place, camera.center)) return;
    const start = Date.now();
    const step = () => {
      // A duration of 0 jumps at once instead of dividing by it.
      const time = moveDuration === 0 ? 1 : Math.min(1, (Date.now() - start) / moveDuration);
      // Here camera is still the one from when the glide began, so each frame measures from the
      // same start.
      setCamera({ ...between(camera, place, easeInOut(time)), zoom });
      if (time < 1) frame.current = requestAnimationFrame(step);
    };
    step();
  });

  // The effect depends on the two numbers, so a new object with equal values starts no new glide.
  const { latitude, longitude } = center;
  useEffect(() => {
    glideTo({ latitude, longitude });
    return stop;
  }, [latitude, longitude, stop]);

  return { camera, changeCamera };
}
