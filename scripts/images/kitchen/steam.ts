export interface Steam {
  width: number;
  height: number;
  frames: number;
  /** Where it rises, as parts of the image's width and height. */
  source: readonly [x: number, y: number];
  /** How wide the cloud is, as a part of the image's width. */
  spread: number;
  /** Into how many equal stretches of its way a round divides the image: more is slower. */
  slowness: number;
}

const hash = (x: number, y: number, seed: number) => {
  const mixed = Math.sin(x * 127.1 + y * 311.7 + seed * 74.7) * 43_758.5453;
  return mixed - Math.floor(mixed);
};

const smooth = (part: number) => part * part * (3 - 2 * part);

const mix = (low: number, high: number, part: number) => low + (high - low) * part;

/** Soft random values that repeat after `period` steps down. */
function cloud(x: number, y: number, period: number, seed: number): number {
  const [left, top] = [Math.floor(x), Math.floor(y)];
  const [across, down] = [smooth(x - left), smooth(y - top)];
  const row = (at: number) => {
    const wrapped = ((at % period) + period) % period;
    return mix(hash(left, wrapped, seed), hash(left + 1, wrapped, seed), across);
  };
  return mix(row(top), row(top + 1), down);
}

const billows = (x: number, y: number, period: number, seed: number) =>
  [1, 2, 4, 8].reduce(
    (sum, octave) => sum + cloud(x * octave, y * octave, period * octave, seed + octave) / (2 * octave),
    0,
  );

const between = (low: number, high: number, value: number) =>
  smooth(Math.min(1, Math.max(0, (value - low) / (high - low))));

/** Frames of one byte for each pixel: how thick the steam is. The last one leads back to the first. */
export function steam({
  width,
  height,
  frames,
  source: [sourceX, sourceY],
  spread,
  slowness,
}: Steam): Buffer {
  const pixels = Buffer.alloc(width * height * frames);
  for (let frame = 0; frame < frames; frame += 1) {
    const time = frame / frames;
    for (let row = 0; row < height; row += 1) {
      const down = row / height;
      const risen = sourceY - down;
      const rising = between(-0.06, 0.1, risen) * (1 - between(0.12, 0.52, risen));
      if (rising === 0) continue;
      const sway = 0.05 * Math.sin(2 * Math.PI * (down * 2 + time));
      for (let column = 0; column < width; column += 1) {
        const across = column / width;
        const aside = (across - sourceX - sway * (0.4 + risen * 2)) / (spread * (0.75 + risen));
        const thickness =
          0.62 * billows(across * 4 + sway * 6, (down + time / slowness) * slowness * 2, 2, 3) +
          0.48 * billows(across * 6 - sway * 5, (down + (2 * time) / slowness) * slowness * 2, 2, 11);
        const value = between(0.42, 0.74, thickness) * rising * Math.exp(-aside * aside);
        pixels[(frame * height + row) * width + column] = Math.round(255 * value);
      }
    }
  }
  return pixels;
}
