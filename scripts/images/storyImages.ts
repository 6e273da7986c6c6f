/*
 * Composes the illustrations of the app from dishes, things and scenery, and exports them as
 * records of finished SVG images. Everything is rendered once, when the module loads. Coordinates
 * count in units of each image's own width and height, and the arguments of scene run from back to
 * front, so moving one changes what covers what. Ready-made logo and icon markup is no shape, so
 * it is laid over a finished scene with withMarkup.
 */
import { curry, pizza, ramen, salad } from '@/resources/animations/dishes';
import { blend, box, circle, filled, group, lined, path, type Shape } from '@/resources/animations/lottie';
import { bag, home, scooter, shadow, shop } from '@/resources/animations/things';
import { tones } from '@/resources/animations/tones';
import { TolvikSpotLogo50, tolvikLogSVG } from '@/resources/icons/featureSvg';
import { line, mark } from './drawing';
import { basil, lemon, tomatoSlice } from './larder';
import { hill, scene, wall, withMarkup } from './scene';
import {
  brand,
  calendar,
  clipboard,
  coin,
  gift,
  giftCard,
  heart,
  phone,
  sparkle,
  star,
  tickBadge,
  tree,
} from './things';

/**
 * The point x, y is where the feet touch the ground, as things are drawn with their feet at 0, 0.
 * The shadow sits in the same group and is scaled with the thing, so shade has to suit the thing
 * at size 1.
 */
const standing = (x: number, y: number, size: number, shade: number, thing: Shape) =>
  group({ at: [x, y], size }, shadow(shade), thing);

/**
 * The box gives the circles a flat base: it reaches from -29, the left edge of the first circle
 * (-16 - 13), to 32, the right edge of the last (20 + 12), and ends at y 13 like the lowest
 * circles. One fill for all of them leaves no seams.
 */
const cloud = (x: number, y: number, size: number) =>
  group(
    { at: [x, y], size },
    filled(tones.white, circle(-16, 0, 26), circle(2, -7, 34), circle(20, 1, 24), box(-29, 0, 61, 13, 6.5)),
  );

/**
 * Centred on x 60, the middle of the images 120 wide that use it. The outer two are smaller and 9
 * lower, which makes an arch.
 */
const stars = (y: number) => [star(28, y + 9, 0.8), star(60, y, 1.05), star(92, y + 9, 0.8)];

/**
 * All three buildings end at y 0, so the group can be placed by its foot. The nested lists cross
 * columns with rows: 2 by 3 windows on the left, 2 by 2 on the right. The middle building has
 * none; in hotspot_rlp the white disc of spot covers much of it.
 */
const offices = group(
  {},
  filled('#E9D9BF', box(-50, -34, 26, 34, 2), box(26, -30, 24, 30, 2)),
  filled('#D8C3A2', box(-26, -42, 54, 42, 2)),
  filled(tones.butter, ...[-44, -34].flatMap((x) => [-28, -20, -12].map((y) => box(x, y, 5, 4, 1)))),
  filled(tones.butter, ...[32, 41].flatMap((x) => [-24, -16].map((y) => box(x, y, 5, 4, 1)))),
);

/**
 * The surroundings come first, so the disc covers whatever reaches into the middle. Disc and logo
 * share the centre x 52.5, half the width: the logo runs from 33 to 33 + 39 = 72. A change of
 * width has to move both.
 */
const spot = (...surroundings: readonly Shape[]) =>
  withMarkup(
    scene(105, 50, ...surroundings, filled(tones.white, circle(52.5, 25.5, 28))),
    mark(TolvikSpotLogo50, { x: 33, y: 6, width: 39 }),
  );

/** The images that tell what the restaurant line does. */
export const storyIcons = {
  update: scene(
    200,
    180,
    filled(blend([100, 4], [100, 170], '#E6F1DD', '#F7F3E4'), circle(100, 88, 170)),
    standing(100, 168, 1.14, 100, phone(brand(0, -6, 38))),
    filled(tones.white, circle(140, 130, 48)),
    filled(tones.leaf, circle(140, 130, 42)),
    lined(tones.white, 3.6, ...path('M140 120L140 139M132 132L140 140L148 132')),
    sparkle(38, 50, 1.1),
    sparkle(164, 44, 1.4),
    sparkle(28, 112, 0.8),
  ),
  ic_waitlist_success: scene(
    148,
    148,
    group({ opacity: 0.14 }, filled(tones.white, circle(74, 74, 148))),
    standing(
      72,
      126,
      0.98,
      90,
      clipboard(
        brand(0, -78, 20),
        ...[-58, -45, -32, -19].map((y, index) =>
          lined('#E3DACE', 4, ...path(`M-21 ${y}L${[18, 8, 15, 0][index]} ${y}`)),
        ),
      ),
    ),
    tickBadge(104, 112, 0.95),
    sparkle(24, 46, 1.1),
    sparkle(122, 40, 1.3),
    sparkle(30, 104, 0.7),
  ),
  referral_banner: scene(78, 76, standing(40, 71, 0.68, 90, gift), heart(12, 24, 0.55), heart(68, 16, 0.4)),
};

/**
 * Within a scene, hills, trees and standing things share a ground height, such as 206 in
 * wait_list_img, and have to move together. The ground boxes of the two widest scenes start one
 * unit above the feet of the hills (221 for 222, 207 for 208), so no gap shows between them. Where
 * rows of numbers are destructured, the defaults only satisfy the type checker, as each row is
 * complete.
 */
export const storyImages = {
  wait_list_img: scene(
    269,
    259,
    filled(blend([134, 10], [134, 250], '#E6F1DD', '#FBF6E8'), circle(134.5, 126, 246)),
    hill(90, 206, 130, 62, '#D3E5C6'),
    hill(176, 206, 150, 84, '#DDEBD1'),
    cloud(66, 86, 1),
    cloud(210, 58, 0.75),
    cloud(150, 40, 0.5),
    tree(236, 206, 0.9),
    tree(122, 206, 0.62),
    filled('#CDBFAC', box(10, 206, 249, 3, 1)),
    standing(186, 206, 0.76, 120, home),
    standing(76, 206, 0.58, 170, scooter),
    ...[226, 236].flatMap((y, row) =>
      [30, 84, 138, 192].map((x) =>
        lined('#DCD0BF', 3, ...path(`M${x + row * 20} ${y}L${x + row * 20 + 22} ${y}`)),
      ),
    ),
    group({ at: [186, 94] }, heart(0, 0, 1.1)),
  ),
  tolvik_wordmark: { width: 147, height: 65, body: mark(tolvikLogSVG, { width: 147 }) },
  order_by_delivery_courier: scene(80, 80, standing(43, 71, 0.4, 170, scooter)),
  order_by_pickup: scene(80, 80, standing(34, 70, 0.43, 130, shop), standing(63, 73, 0.33, 80, bag)),
  order_rating_by_pickup: scene(120, 100, standing(60, 94, 0.62, 100, bag), ...stars(14)),
  mp_order_rating_by_pickup: scene(120, 100, standing(60, 94, 0.5, 140, shop), ...stars(14)),
  program_mro: scene(
    64,
    84,
    group({ at: [20, 25], size: 0.34 }, pizza),
    group({ at: [42, 22], size: 0.34 }, ramen),
    standing(33, 80, 0.58, 90, bag),
  ),
  schedule_rdp_hopup: withMarkup(
    scene(
      59,
      53,
      standing(25, 50, 0.52, 90, calendar('#12683F', '#F59A1E')),
      filled(tones.white, circle(45, 38, 24)),
      filled(tones.green, circle(45, 38, 20.5)),
    ),
    line('clock', { x: 38, y: 31, size: 14, color: tones.white, weight: 1.4 }),
  ),
  rlp_upsell: spot(standing(19, 47, 0.23, 130, shop), standing(86, 47, 0.23, 130, shop)),
  hotspot_rlp: spot(group({ at: [52.5, 49], size: 0.98 }, offices)),
  referral_landing: scene(
    375,
    276,
    wall(375, 276, '#FFF4E1', '#FFE7C2'),
    group({ opacity: 0.6 }, filled('#FFF9EC', circle(187.5, 128, 230))),
    hill(40, 222, 220, 74, '#CFE3C0'),
    hill(330, 222, 260, 90, '#DDEBD1'),
    hill(190, 222, 260, 46, '#E6F1DD'),
    filled(blend([0, 222], [0, 276], '#BBD6A6', '#CFE3C0'), box(0, 221, 375, 55)),
    tree(24, 222, 0.9),
    tree(352, 224, 1.1),
    standing(80, 226, 0.74, 120, home),
    standing(296, 226, 0.74, 120, home),
    standing(187, 246, 1.08, 96, gift),
    ...[
      [122, 106, 0.9],
      [150, 74, 0.7],
      [254, 104, 0.9],
      [224, 72, 0.7],
    ].map(([x = 0, y = 0, size = 1]) => heart(x, y, size)),
    group({ at: [187, 52], size: 1.1 }, coin),
    sparkle(160, 40, 0.9),
    sparkle(214, 44, 1.1),
  ),
  membership_homepage: scene(
    375,
    253,
    wall(375, 253, '#FFE495', '#FFEDB8'),
    group({ opacity: 0.55 }, filled('#FFF6DA', circle(187.5, 118, 216))),
    hill(300, 208, 340, 100, '#FFDD82'),
    hill(70, 208, 320, 74, '#FFD873'),
    filled('#F9CF66', box(0, 207, 375, 46)),
    ...[18, 96, 174, 252, 330].map((x) => lined('#FFEDB8', 4, ...path(`M${x} 231L${x + 36} 231`))),
    ...[
      [36, 122, 44],
      [24, 146, 30],
      [44, 170, 22],
    ].map(([x = 0, y = 0, length = 0]) => lined('#F0B23A', 4, ...path(`M${x} ${y}L${x + length} ${y}`))),
    standing(186, 208, 1.08, 176, scooter),
    group({ at: [304, 76], size: 1.3 }, coin),
    group({ at: [330, 122], size: 0.8 }, coin),
    sparkle(272, 50, 1.2, '#FFFFFF'),
    sparkle(92, 58, 1.5, '#FFFFFF'),
    sparkle(346, 60, 0.9, '#FFFFFF'),
  ),
};

/**
 * The table without the logo, which storyPhotos adds. The curved lines alternate between two tones
 * like the joints of boards. The green card comes last and so lies over the yellow one. Its print
 * uses the card's own coordinates: the ribbon spans the full height from -47 to 47, and the bow is
 * centred on 44.5, the middle of a ribbon 9 wide that starts at 40.
 */
const giftTable = scene(
  375,
  302,
  wall(375, 302, '#F3D9B8', '#E9C79E'),
  ...[38, 92, 150, 204, 262].map((y, index) =>
    lined(index % 2 ? '#E2BD92' : '#EDD0AC', 1.5, ...path(`M0 ${y}C90 ${y - 6} 260 ${y + 8} 375 ${y - 2}`)),
  ),
  group({ at: [44, 52], size: 1.36 }, ramen),
  group({ at: [338, 40], size: 1.22 }, salad),
  group({ at: [350, 258], size: 1.4 }, pizza),
  group({ at: [30, 262], size: 1.2 }, curry),
  group({ at: [196, 34], size: 0.9 }, lemon),
  group({ at: [160, 276], size: 0.86 }, tomatoSlice),
  group({ at: [236, 268], size: 0.9, turn: 30 }, basil),
  group({ at: [206, 142], turn: 9, size: 1.18 }, giftCard('#FFC24D', '#EE8F1B')),
  group(
    { at: [180, 156], turn: -7, size: 1.26 },
    giftCard(
      '#167A4A',
      tones.green,
      filled(tones.yellow, box(40, -47, 9, 94)),
      filled(
        '#F4B43C',
        ...path('M44.500 0C34 -18 18 -14 22 -4C25 2 36 1 44.500 0Z'),
        ...path('M44.500 0C55 -18 71 -14 67 -4C64 2 53 1 44.500 0Z'),
      ),
      filled('#FFE08A', circle(44.5, 0, 10, 9)),
    ),
  ),
);

/**
 * The logo is markup and can't be put inside the card's group, so the transform repeats the
 * position, turn and size of the green card in giftTable; change both together. In card units the
 * logo runs from x -62 to 20, clear of the ribbon at 40.
 */
export const storyPhotos = {
  gift_card: withMarkup(
    giftTable,
    `<g transform="translate(180 156) rotate(-7) scale(1.260)">${mark(tolvikLogSVG, { x: -62, y: -17, width: 82, color: tones.white })}</g>`,
  ),
};
