/*
 * Composes the pictures of the Yarrowby line from the ingredients in larder.ts and from shared
 * scenery. Most are scenes: a canvas size followed by shapes, painted from back to front. Three
 * exports separate icons, images and photos, because images.ts gives them different folders and
 * file types. Their keys become file names, so renaming one changes the file that is written.
 */
import { box, circle, filled, group, lined, path, type Shape } from '@/resources/animations/lottie';
import { shadow } from '@/resources/animations/things';
import { tones } from '@/resources/animations/tones';
import { yarrowbyWordmark } from '@/resources/icons/yarrowbyWordmark';
import { mark } from './drawing';
import {
  avocado,
  basil,
  broccoli,
  carrot,
  chilli,
  eggHalf,
  lemon,
  mushroom,
  onion,
  salmon,
  salmonTray,
  shrimp,
  shrimpTray,
  steak,
  steakTray,
  tomatoSlice,
} from './larder';
import { hill, scene, sprig, wall, withMarkup } from './scene';
import { bloom, calendar, clipboard, mealKitBox, sparkle, yarrowbyBlue } from './things';

/**
 * From lightest to darkest. The first two form the background gradient, and the third draws the
 * sprigs in front of it.
 */
const [paleBlue, softBlue, lineBlue] = ['#EFF5FF', '#DCE8FD', '#C9DAFA'];

/**
 * Position in the units of the scene, then scale and turn in degrees, which may be left out.
 */
type Scattered = readonly [thing: Shape, x: number, y: number, size?: number, turn?: number];

/**
 * Moves each thing from its own centre at 0, 0 to its place. For example, [lemon, 178, 40, 1]
 * keeps its size and stays upright, as the turn defaults to 0. The order of the list is the order
 * of painting, so a later thing covers an earlier one where they meet.
 */
const scattered = (...things: readonly Scattered[]) =>
  things.map(([thing, x, y, size = 1, turn = 0]) => group({ at: [x, y], size, turn }, thing));

/**
 * Used both for the small date icon, at 0.285, and for the larger calendar picture, at 0.56, so
 * its details have to stay readable at both sizes.
 */
const calendarPage = calendar(yarrowbyBlue, '#F59A1E');

/** Its sky begins with the colour of the header above it. */
const garden = (width: number, height: number, headerColor = paleBlue) => [
  wall(width, height, headerColor, softBlue),
  hill(width * 0.18, height, width * 0.8, height * 0.52, '#D3E2FC'),
  hill(width * 0.86, height, width * 0.84, height * 0.66, '#D8E5FD'),
  sprig(width * 0.06, height + 4, -10, 1.1, lineBlue),
  sprig(width * 0.15, height + 10, 14, 0.8, '#BFD3F8'),
  sprig(width * 0.95, height + 4, 8, 1.2, lineBlue),
  sprig(width * 0.86, height + 10, -16, 0.8, '#BFD3F8'),
];

/** Images of the Yarrowby line that lie among the icons. */
export const mealKitIcons = {
  yk_rdp_footer_bg: scene(
    387,
    126,
    filled('#DFEAFD', ...path('M0 62C60 22 128 84 205 52C272 24 330 10 387 40L387 126L0 126Z')),
    sprig(30, 128, -12, 1, lineBlue),
    sprig(66, 132, 16, 0.7, '#BFD3F8'),
    sprig(356, 128, 10, 1.1, lineBlue),
    sprig(318, 132, -18, 0.7, '#BFD3F8'),
  ),
};

/**
 * Sizes are fixed for each picture, and the coordinates inside are chosen to match, so a new
 * canvas size means placing the contents again. In the two settings headers some ingredients run
 * past the edge on purpose of the layout: a tomato slice 42 wide at 368 reaches 389 on a canvas of
 * 375 and is cut off there.
 */
export const mealKitImages = {
  order_by_yarrowby: scene(80, 80, group({ at: [40, 73], size: 0.54 }, shadow(120), mealKitBox)),
  yk_order_header_bg: scene(375, 160, ...garden(375, 160)),
  yk_landing_page_header_bg: scene(
    375,
    180,
    ...garden(375, 180, '#F4F8FE'),
    bloom(40, 40, 18, lineBlue, paleBlue),
    bloom(334, 32, 24, lineBlue, paleBlue),
    bloom(298, 66, 13, '#D3E2FC', paleBlue),
    bloom(78, 70, 12, '#D3E2FC', paleBlue),
  ),
  yk_update_preferences_image: scene(
    75,
    81,
    group(
      { at: [33, 78], size: 0.69 },
      shadow(92),
      clipboard(
        ...[-74, -52, -30].flatMap((y, index) => {
          // How far along its track each slider stands: 10, -12 and 4 for the rows from top to
          // bottom. The fallback of 0 would put a further row's knob in the middle.
          const knob = [10, -12, 4][index] ?? 0;
          // The pale track spans -21 to 21, and the blue part covers it from the left end up to
          // the knob. The knob follows last, as a blue disc of 11 on a white one of 15, which
          // leaves a white ring 2 wide between it and the track.
          return [
            lined(softBlue, 5, ...path(`M-21 ${y}L21 ${y}`)),
            lined(yarrowbyBlue, 5, ...path(`M-21 ${y}L${knob} ${y}`)),
            filled(tones.white, circle(knob, y, 15)),
            filled(yarrowbyBlue, circle(knob, y, 11)),
          ];
        }),
      ),
    ),
    ...scattered([carrot, 60, 56, 0.62, 16]),
  ),
  yk_how_it_work_discount: scene(
    40,
    40,
    filled(
      '#BFD3F8',
      ...path(
        'M5 21L21 5.500L35 5.500L37 8L37 21L21.500 37C20 38.300 18.500 38.300 17 37L5 25C3.700 23.500 3.700 22.300 5 21Z',
      ),
    ),
    filled(
      yarrowbyBlue,
      ...path(
        'M4 19.500L20 3.500C20.800 2.700 21.700 2.500 22.500 2.500L33 2.500C35 2.500 36.500 4 36.500 6L36.500 17C36.500 18 36 19 35.400 19.600L20 35C18.600 36.400 17 36.400 15.600 35L4 23.700C2.800 22.400 2.800 20.800 4 19.500Z',
      ),
    ),
    filled(tones.white, circle(29.5, 9.5, 5)),
    lined(tones.white, 2.2, ...path('M13 25L23 16')),
    lined(tones.white, 2, circle(13.5, 18.5, 4.2), circle(22, 22.5, 4.2)),
  ),
  yk_how_it_work_date: scene(29, 29, group({ at: [14, 27.8], size: 0.285 }, calendarPage)),
  yk_how_it_work_skip: scene(
    33,
    33,
    filled('#BFD3F8', circle(16.5, 17.5, 31)),
    filled(yarrowbyBlue, circle(16.5, 16, 31)),
    filled(
      tones.white,
      ...path('M9.500 10.500L17 16L9.500 21.500Z'),
      ...path('M16.500 10.500L24 16L16.500 21.500Z'),
    ),
    lined(tones.white, 2.2, ...path('M24.500 10.800L24.500 21.200')),
  ),
  yk_page_header_icon: {
    width: 79,
    height: 32,
    body: mark(yarrowbyWordmark, { y: 5, width: 79, color: yarrowbyBlue }),
  },
  yk_rdp_calendar: scene(65, 59, group({ at: [31.5, 55], size: 0.56 }, shadow(100), calendarPage)),
  yk_menu_preferences_setting_header_image: scene(
    375,
    140,
    wall(375, 140, paleBlue, softBlue),
    ...scattered(
      [carrot, 26, 62, 1.2, -24],
      [tomatoSlice, 76, 104, 1.05],
      [basil, 78, 44, 1.1, 20],
      [avocado, 128, 72, 1.15, 16],
      [mushroom, 176, 108, 1, -14],
      [lemon, 178, 40, 1],
      [broccoli, 230, 74, 1.25, 8],
      [onion, 284, 106, 0.95],
      [chilli, 280, 44, 1.05, 40],
      [carrot, 330, 68, 1.1, 32],
      [tomatoSlice, 368, 108, 1],
      [basil, 366, 30, 0.9, -30],
    ),
  ),
  yk_protein_preferences_setting_header_image: scene(
    375,
    140,
    wall(375, 140, paleBlue, softBlue),
    ...scattered(
      [salmon, 52, 54, 1.2, -16],
      [basil, 104, 104, 0.9, 10],
      [lemon, 28, 112, 0.85],
      [steak, 150, 64, 1.22, 14],
      [eggHalf, 206, 102, 1.15, 20],
      [eggHalf, 182, 116, 1, -30],
      [shrimp, 232, 50, 1.15],
      [shrimp, 274, 88, 1.1, 80],
      [mushroom, 306, 36, 0.85, 20],
      [salmon, 340, 92, 1.05, 24],
      [chilli, 368, 34, 0.9, 30],
    ),
  ),
};

/**
 * Lays veins over a plain gradient: thin ones with a slight blur, then broad, faint ones with a
 * strong blur that soften them. Width and height change the background alone. The veins have fixed
 * coordinates from -10 to 390 across and down to 270, which suits 375 by 250 and lets them run off
 * the edges; a larger table would have bare areas.
 */
const marble = (width: number, height: number) =>
  withMarkup(
    scene(width, height, wall(width, height, '#FBFAF8', '#EFEDEA')),
    `<g stroke="#B9B4AE" fill="none" filter="url(#blur-1)"><path d="M-10 60C60 40 90 96 160 70S290 20 390 52" stroke-width="2.200" stroke-opacity=".45"/><path d="M40 -10C66 60 40 110 92 160S130 240 120 260" stroke-width="1.600" stroke-opacity=".35"/><path d="M390 150C320 138 300 196 236 188S120 214 60 260" stroke-width="2.400" stroke-opacity=".4"/><path d="M250 -10C262 40 330 60 340 120S300 220 330 260" stroke-width="1.300" stroke-opacity=".35"/></g><g stroke="#CFCAC4" fill="none" filter="url(#blur-4)"><path d="M-10 70C70 46 100 110 170 80S300 30 390 66" stroke-width="12" stroke-opacity=".35"/><path d="M390 164C320 150 300 210 236 200S120 226 60 270" stroke-width="12" stroke-opacity=".3"/></g>`,
  );

/**
 * Two layers of equal size, so that the meals land on the table without any shift. The second has
 * no backdrop of its own and would hide nothing but what lies under the food. A tray is 124 wide,
 * so at 1.16 the first one spans about 144 units around x 84, from 12 to 156 before its slight
 * turn.
 */
const [marbleTable, meals] = [
  marble(375, 250),
  scene(
    375,
    250,
    ...scattered(
      [salmonTray, 84, 70, 1.16, -5],
      [shrimpTray, 246, 62, 1.1, 6],
      [steakTray, 118, 188, 1.1, 4],
      [salmonTray, 284, 184, 1.18, -7],
      [lemon, 168, 122, 0.82],
      [basil, 196, 134, 0.8, 40],
      [tomatoSlice, 344, 112, 0.9],
      [eggHalf, 12, 138, 1],
      [chilli, 356, 30, 0.9, 30],
      [basil, 22, 234, 0.9, -20],
    ),
  ),
];

/**
 * Saved as JPEG, which holds no transparency, so both pictures begin with a background that covers
 * the whole canvas. In the first, only the body of the meals is added and the table decides the
 * size. In the second, the counter is painted before the box and the ingredients so that they
 * stand in front of it, and the sparkles come last.
 */
export const mealKitPhotos = {
  'wellness-marble-variety-prepared': withMarkup(marbleTable, meals.body),
  yk_subscribe_feature_image: scene(
    375,
    200,
    wall(375, 200, '#DDE9FE', '#F4F8FE'),
    group({ opacity: 0.55 }, filled(tones.white, circle(187.5, 94, 210))),
    filled('#C6D8F6', box(0, 166, 375, 34)),
    filled('#D5E3FB', box(0, 164, 375, 5)),
    group({ at: [187.5, 178], size: 1.18 }, shadow(130), mealKitBox),
    ...scattered(
      [broccoli, 92, 150, 1.15],
      [lemon, 54, 156, 1],
      [avocado, 122, 158, 0.9, 14],
      [mushroom, 262, 158, 1],
      [onion, 300, 154, 1],
      [carrot, 340, 158, 1, 78],
      [tomatoSlice, 20, 158, 0.85],
    ),
    sparkle(96, 62, 1.3, '#FFFFFF'),
    sparkle(284, 48, 1.6, '#FFFFFF'),
    sparkle(318, 90, 0.9, '#FFFFFF'),
  ),
};
