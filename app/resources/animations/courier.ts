import type { AnimationDocument } from '@/platform/view/AnimationPlayer';
import { carImage, motorImage } from './courierImages';
import { path } from './lottie';

interface Vehicle {
  name: string;
  layer: string;
  image: string;
  /** The middle of the image. */
  at: readonly [x: number, y: number];
}

const frames = 300;
const [imageWidth, imageHeight] = [33, 19];

const still = <Value>(value: Value) => ({ a: 0, k: value });

const placedAt = (position: readonly number[], anchor: readonly number[]) => ({
  o: still(100),
  r: still(0),
  p: still([...position, 0]),
  a: still([...anchor, 0]),
  s: still([100, 100, 100]),
});

/** Two stops of a colour, then how opaque the light is at the lamps, halfway and at its end. */
const light = (green: number, blue: number, atLamps: number, halfway: number) =>
  [
    [0, 1, green, blue],
    [0.5, 1, green, blue],
    [1, 1, 1, 1],
    [0, atLamps],
    [0.5, halfway],
    [1, 0],
  ].flat();

const glow = { i: { x: 0.5, y: 1 }, o: { x: 0.5, y: 0 } };

const shimmering = {
  a: 1,
  k: [
    { t: 0, s: light(0.9, 0.55, 0.85, 0.4), ...glow },
    { t: 100, s: light(0.95, 0.72, 0.6, 0.24), ...glow },
    { t: 200, s: light(0.86, 0.48, 0.95, 0.5), ...glow },
    { t: frames, s: light(0.9, 0.55, 0.85, 0.4) },
  ],
};

const beam = {
  ty: 'gr',
  nm: 'Rectangle 473',
  it: [
    ...path('M0 -4L17 -10L17 10L0 4Z'),
    { ty: 'gf', t: 1, r: 1, o: still(100), s: still([0, 0]), e: still([17, 0]), g: { p: 3, k: shimmering } },
    { ty: 'tr', p: still([0, 0]), a: still([0, 0]), s: still([100, 100]), r: still(0), o: still(100) },
  ],
};

/** A vehicle seen from above whose headlights shimmer. */
const courier = ({ name, layer, image, at: [x, y] }: Vehicle) => {
  const shared = { ddd: 0, sr: 1, ao: 0, ip: 0, op: frames, st: 0, bm: 0 };
  return {
    v: '4.8.0',
    meta: { g: 'LottieFiles AE 3.5.7', a: '', k: '', d: '', tc: '' },
    fr: 60,
    ip: 0,
    op: frames,
    w: 50,
    h: 50,
    nm: name,
    ddd: 0,
    assets: [{ id: 'image_0', w: imageWidth, h: imageHeight, u: '', p: image, e: 1 }],
    layers: [
      {
        ...shared,
        ind: 1,
        ty: 2,
        nm: layer,
        refId: 'image_0',
        ks: placedAt([x, y], [imageWidth / 2, imageHeight / 2]),
      },
      {
        ...shared,
        ind: 2,
        ty: 4,
        nm: 'Rectangle 473',
        ks: placedAt([x + imageWidth / 2 - 1.5, y], [0, 0]),
        shapes: [beam],
      },
    ],
    markers: [],
  } satisfies AnimationDocument & Record<string, unknown>;
};

export const car = courier({
  name: 'Headlight Animation (Car)',
  layer: 'car',
  image: carImage,
  at: [17, 25],
});

export const motor = courier({
  name: 'Headlight Animation (Motor)',
  layer: 'motor',
  image: motorImage,
  at: [20, 25.5],
});
