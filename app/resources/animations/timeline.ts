import { animation, circle, drawn, eased, filled, group, lined, path, springy, steady } from './lottie';
import { outlines } from './outlines';
import { tones } from './tones';

interface Station {
  outline: string;
  /** The animation's progress, in percent, at which the station shows as reached. */
  reached: number;
  /** The scooter's outline is a surface, the others are lines. */
  isSurface?: boolean;
}

const [width, middle] = [375, 25];

const symbol = ({ outline, isSurface }: Station, color: string) =>
  isSurface ? filled(color, ...path(outline)) : lined(color, 2, ...path(outline));

/** A road from station to station; the owner moves it to the progress at which a station is reached. */
const timeline = (...stations: readonly Station[]) => {
  const gap = width / stations.length;
  const xOf = (index: number) => gap * (index + 0.5);

  const road = stations.slice(1).flatMap((station, index) => {
    const [from, to] = [xOf(index) + 22, xOf(index + 1) - 22];
    const stretch = path(`M${from} ${middle}L${to} ${middle}`);
    const start = stations[index]?.reached ?? 0;
    return [
      lined(tones.sand, 3, ...stretch),
      drawn(tones.leaf, 3, { to: eased([start, 0], [station.reached - 5, 1]) }, ...stretch),
    ];
  });

  const stops = stations.map((station, index) => {
    const [from, to] = [station.reached - 9, station.reached - 1];
    return group(
      { at: [xOf(index), middle] },
      filled(tones.sand, circle(0, 0, 34)),
      group({ size: 0.8 }, symbol(station, tones.copper)),
      group(
        { size: springy([from, 0], [to, 1]), opacity: steady([from, 0], [from + 1, 1]) },
        filled(tones.green, circle(0, 0, 36)),
        group({ size: 0.8 }, symbol(station, tones.white)),
      ),
    );
  });

  return animation({ width, height: 50, frames: 100 }, ...road, ...stops);
};

const received = { outline: outlines.receipt, reached: 20 };

export const orderTimeline = timeline(
  received,
  { outline: outlines.pot, reached: 40 },
  { outline: outlines.scooter, reached: 60, isSurface: true },
  { outline: outlines.house, reached: 83 },
);

export const shortOrderTimeline = timeline(
  { ...received, reached: 18 },
  { outline: outlines.pot, reached: 40 },
  { outline: outlines.bag, reached: 56 },
);
