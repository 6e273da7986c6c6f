/*
 * Shows a receipt that slides up, gets its lines written one by one and is then confirmed by a
 * tick. The steps are tied together only by frame numbers: the sheet rests from 30, the writing
 * ends at 86 and the tick starts at 92.
 */
import { animation, box, circle, drawn, eased, filled, group, path, springy } from './lottie';
import { backdrop, passing, stage } from './orderStage';
import { outlines } from './outlines';
import { tones } from './tones';

/**
 * The disc springs up within 20 frames, while the check mark is traced from 8 to 26 frames after
 * the start.
 */
const tick = (frame: number) =>
  group(
    { size: springy([frame, 0], [frame + 20, 1]) },
    filled(tones.leaf, circle(0, 0, 46)),
    drawn(tones.white, 5, { to: eased([frame + 8, 0], [frame + 26, 1]) }, ...path('M-10 1L-3 8L11 -7')),
  );

const written = [-82, -68, -54, -40, -22].map((y, index) =>
  drawn(
    index === 4 ? tones.green : '#D9CDBF',
    index === 4 ? 5 : 4,
    { to: eased([30 + index * 9, 0], [50 + index * 9, 1]) },
    ...path(`M-32 ${y}L${index === 4 ? 2 : [30, 20, 30, 12][index]} ${y}`),
  ),
);

/**
 * The tick sits outside the sheet's group, so its place near the lower right corner fits only the
 * sheet's resting position.
 */
export const orderReceived = animation(
  { ...stage, frames: 200 },
  backdrop,
  passing(
    200,
    group(
      { at: eased([0, [187, 226]], [30, [187, 196]], [200, [187, 196]]) },
      group({ at: [4, 6], opacity: 0.12 }, filled(tones.ink, box(-48, -128, 96, 128, 6))),
      filled(
        tones.white,
        ...path(
          'M-48 -124C-48 -127 -46 -129 -43 -129L43 -129C46 -129 48 -127 48 -124L48 0L36 -8L24 0L12 -8L0 0L-12 -8L-24 0L-36 -8L-48 0Z',
        ),
      ),
      group(
        { at: [0, -106], size: 0.72 },
        filled(tones.green, ...path(outlines.biscuit)),
        filled(tones.white, ...path(outlines.letter)),
      ),
      ...written,
    ),
    group({ at: [236, 178] }, tick(92)),
  ),
);
