import { pizza, ramen } from '@/resources/animations/dishes';
import { blend, box, circle, filled, group, lined, path } from '@/resources/animations/lottie';
import { outlines } from '@/resources/animations/outlines';
import { cloche, shadow } from '@/resources/animations/things';
import { tones } from '@/resources/animations/tones';
import { TolvikSpotLogo50, tolvikLogSVG } from '@/resources/icons/featureSvg';
import { bagMark, brandMark, ink, line, mark, type SvgImage } from './drawing';
import { disc, scene, withMarkup } from './scene';
import { brand, coin, coins, heart, sparkle } from './things';

const wordmarkDisc = (color: string, print: string) =>
  withMarkup(scene(80, 80, disc(80, color)), mark(tolvikLogSVG, { x: 11, y: 28, width: 58, color: print }));

/** Drawn on maps at a third of its size. */
const mapPin = (color: string, edge: string, symbol: string) => {
  const drop = path('M63 146C55 131 15 100 15 57C15 30 36 9 63 9C90 9 111 30 111 57C111 100 71 131 63 146Z');
  const pin = scene(
    126,
    156,
    group({ opacity: 0.22 }, filled(tones.ink, circle(63, 146, 44, 12))),
    filled(color, ...drop),
    lined(edge, 7, ...drop),
  );
  return withMarkup(pin, symbol);
};

const pinDrop = path(
  'M21 49C18 43.5 4 33.5 4 19.5C4 10 11.600 2.500 21 2.500C30.400 2.500 38 10 38 19.5C38 33.5 24 43.5 21 49Z',
);

const flame = group(
  { at: [12, 22.5] },
  filled(
    blend([0, 0], [0, -20], '#F59A1E', '#E4572E'),
    ...path(
      'M0 0C-9 0 -10 -9 -6 -13C-5 -11 -4 -10 -3 -10C-4 -15 -1 -19 3 -21C2 -16 9 -14 9 -7C9 -3 5 0 0 0Z',
    ),
  ),
  filled(
    '#FFD76A',
    ...path('M0 0C-5 0 -5 -5 -2 -8C-1 -6 0 -6 1 -6C1 -8 2 -9 3 -10C3 -7 5 -6 5 -4C5 -1 3 0 0 0Z'),
  ),
);

const placeholder = (ground: string, plate: string, rim: string, print: string) =>
  scene(
    375,
    250,
    filled(ground, box(0, 0, 375, 250)),
    filled(rim, circle(187.5, 128, 150)),
    filled(plate, circle(187.5, 125, 150)),
    lined(rim, 1.5, circle(187.5, 125, 112)),
    brand(187.5, 125, 62, print, plate),
  );

const googleColors = {
  '#EA4335': '0,0 24,0 24,7 12,12 3,7',
  '#FBBC05': '0,5 12,12 3,18 0,19',
  '#34A853': '0,24 3,16.500 12,12 20,20.500 20,24',
  '#4285F4': '12,9.500 24,9.500 24,24 19.700,20.500 12,13',
};

const googleLetter: SvgImage = {
  width: 48,
  height: 48,
  body: Object.entries(googleColors)
    .map(
      ([color, area], index) =>
        `<clipPath id="area-${index}"><polygon points="${area}"/></clipPath><g transform="translate(3 3) scale(1.750)"><g clip-path="url(#area-${index})">${brandMark('google', { color })}</g></g>`,
    )
    .join(''),
};

/** Logos, pins, badges and the small coloured marks. */
export const brandImages = {
  tolvik: { width: 98, height: 43, body: mark(tolvikLogSVG, { width: 98, color: '#fff' }) },
  hdr_logo: scene(80, 80, disc(80, ink.paper), brand(40, 40, 56)),
  tolvik_tracking_banner: scene(80, 80, disc(80, tones.green), brand(40, 40, 54, tones.paper, tones.green)),
  tolvik_spot90: { width: 90, height: 90, body: mark(TolvikSpotLogo50, { width: 90 }) },
  hdr_pin: scene(
    42,
    52,
    group({ opacity: 0.25 }, filled(tones.ink, circle(21, 48.5, 14, 4))),
    filled(tones.green, ...pinDrop),
    lined(tones.white, 2, ...pinDrop),
    brand(21, 19.5, 25, tones.white, tones.green),
  ),
  hdr_pin1: mapPin(tones.green, tones.white, bagMark({ x: 32, y: 24, size: 62, color: tones.white })),
  hdr_pin2: mapPin(tones.white, tones.green, bagMark({ x: 32, y: 24, size: 62 })),
  hdr_pin3: mapPin(
    ink.tan,
    tones.white,
    line('clock', { x: 36, y: 29, size: 54, color: tones.white, weight: 4.8 }),
  ),
  'preloaded-image': placeholder('#FAF3E6', '#FFFCF5', '#EADFCD', '#E3D6C2'),
  'preloaded-image-local': placeholder('#E6F1DD', '#F6FAF1', '#CFE0C1', '#BFD6AE'),
  icon_preloaded: scene(
    171,
    150,
    group({ at: [85.5, 134] }, shadow(150)),
    filled('#C9B9A2', circle(85.5, 130, 158, 24)),
    filled('#F6EFE3', circle(85.5, 126, 158, 24)),
    group({ at: [85.5, 126], size: 1.16 }, cloche),
    sparkle(30, 44, 1.2),
    sparkle(144, 36, 1.5),
    sparkle(124, 14, 0.9),
    sparkle(50, 18, 0.8),
  ),
  ic_popular: scene(24, 24, flame),
  ic_gotos: scene(24, 24, heart(12, 12.5, 0.9)),
  new_restaurant_badge: withMarkup(
    scene(78, 78, group({ at: [39, 39], size: 2.25 }, filled(tones.yellow, ...path(outlines.biscuit)))),
    `<text x="39" y="46.500" text-anchor="middle" font-family="Fraunces" font-style="italic" font-weight="600" font-size="24" fill="${tones.green}" transform="rotate(-8 39 39)">New</text>`,
  ),
  membership_saving_amount: scene(
    76,
    64,
    group({ at: [38, 58] }, shadow(70)),
    group({ at: [19, 58], size: 0.72 }, coins(3)),
    group({ at: [57, 58], size: 0.72 }, coins(4)),
    group({ at: [38, 61], size: 0.8 }, coins(5)),
    sparkle(14, 20, 0.7),
    sparkle(62, 12, 0.9),
  ),
  referral_coin_xs: scene(16, 16, group({ at: [8, 7.8], size: 0.38 }, coin)),
  multi_restaurant_logo: scene(
    50,
    50,
    disc(50, tones.butter),
    group({ at: [18, 21], size: 0.3 }, ramen),
    group({ at: [31.5, 30], size: 0.3 }, pizza),
  ),
  not_mro: withMarkup(scene(50, 50, disc(50, tones.butter)), line('store', { x: 12, y: 12, size: 26 })),
  google_icon: googleLetter,
  ic_about_restaurant_notify_success: scene(
    32,
    32,
    disc(32, tones.leaf),
    lined(tones.white, 2.6, ...path('M9.500 16.700L14.100 21.100L22.700 11.700')),
  ),
  chefs_icon: withMarkup(scene(40, 40, disc(40, tones.butter)), line('chef-hat', { x: 8, y: 8 })),
  tableware: withMarkup(scene(40, 40, disc(40, tones.butter)), line('utensils', { x: 8, y: 8 })),
} satisfies Record<string, SvgImage>;

export const kitchenLogo = wordmarkDisc(tones.green, tones.white);
