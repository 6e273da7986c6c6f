/*
 * Gathers the drawings of the other modules into one record from file path to image, which
 * make.mts walks through to write the files. Icons and larger images go to separate folders, and
 * photos get the type jpg, which later selects the encoder. Later entries replace earlier ones
 * with the same path.
 */
import { brandImages, kitchenLogo } from './brandImages';
import { car, motor } from './couriers';
import type { SvgImage } from './drawing';
import { iconImages } from './iconImages';
import { mealKitIcons, mealKitPhotos, mealKitImages } from './mealKitImages';
import { storyIcons, storyPhotos, storyImages } from './storyImages';

/** Enlarged, and turned by the map to the courier's heading. */
const marker = (vehicle: SvgImage, width: number, height: number): SvgImage => ({
  width,
  height,
  body: `<ellipse cx="${width / 2}" cy="${height / 2 + 3}" rx="28" ry="13" fill="#231F20" fill-opacity=".25" filter="url(#blur-2)"/><g transform="translate(${width / 2 - 29.7} ${height / 2 - 17.1}) scale(1.800)">${vehicle.body}</g>`,
});

/**
 * Darkens from top to bottom, with the top at 70 percent of the given opacity: 0.6 runs from 0.42
 * to 0.6.
 */
const shade = (opacity: number): SvgImage => ({
  width: 345,
  height: 200,
  body: `<linearGradient id="shade" x1="0" y1="0" x2="0" y2="1"><stop stop-color="#231F20" stop-opacity="${opacity * 0.7}"/><stop offset="1" stop-color="#231F20" stop-opacity="${opacity}"/></linearGradient><rect width="345" height="200" fill="url(#shade)"/>`,
});

/**
 * The first 20 units are a shadow that fades upwards into transparency; the white bar fills the
 * remaining 100.
 */
const liftedBar: SvgImage = {
  width: 375,
  height: 120,
  body: '<linearGradient id="lift" x1="0" y1="0" x2="0" y2="1"><stop stop-color="#8A7A6C" stop-opacity="0"/><stop offset="1" stop-color="#8A7A6C" stop-opacity=".220"/></linearGradient><rect width="375" height="20" fill="url(#lift)"/><rect y="20" width="375" height="100" fill="#fff"/>',
};

/**
 * Turns the key close in the folder icons into icons/close.png. The type is just part of the path
 * here; no encoding happens yet.
 */
const filesOf = (folder: string, sources: Record<string, SvgImage>, type = 'png') =>
  Object.fromEntries(Object.entries(sources).map(([name, image]) => [`${folder}/${name}.${type}`, image]));

/** Every raster image that the app ships, by its file below app/resources. */
export const images: Record<string, SvgImage> = {
  ...filesOf('icons', iconImages),
  ...filesOf('icons', brandImages),
  ...filesOf('icons', storyIcons),
  ...filesOf('icons', mealKitIcons),
  ...filesOf('icons', { car: marker(car, 80, 80), motor: marker(motor, 83, 79) }),
  ...filesOf('imgs', storyImages),
  ...filesOf('imgs', mealKitImages),
  ...filesOf('imgs', {
    hdr_logo: kitchenLogo,
    shadow_bg: liftedBar,
    dinner_rush_overlay: shade(0.6),
    restaurant_card_overlay: shade(0.4),
  }),
  ...filesOf('imgs', { ...storyPhotos, ...mealKitPhotos }, 'jpg'),
};
