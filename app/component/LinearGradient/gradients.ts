/*
 * Holds the app's fixed gradients as functions from a box's size to SVG text, and maps each type
 * to its function. All of them go through `gradientMarkup`; the cross-sell ones share a tint and
 * differ in where it ends.
 */
import { scale } from '@/shared/scale';
import { gradientMarkup, type GradientStop } from './gradientMarkup';

export const GradientType = {
  Ratings: 'Ratings',
  Onboarding: 'Onboarding',
  RLPHotspot: 'RLPHotspot',
  RestaurantCrossSellXLarge: 'RestaurantCrossSellXLarge',
  RestaurantCrossSellLarge: 'RestaurantCrossSellLarge',
  RestaurantCrossSellSmall: 'RestaurantCrossSellSmall',
  GlobalItemsCrossSell: 'GlobalItemsCrossSell',
} as const;
export type GradientType = (typeof GradientType)[keyof typeof GradientType];

/**
 * Without angle brackets, because `gradientMarkup` adds them along with the fill.
 */
const fullSize = (width: number, height: number): string => `rect width="${width}" height="${height}"`;

/** White on the left, clear on the right: texts disappear under it at the left edge of their strip. */
export const getRatingsSVG = (width: number, height: number): string =>
  gradientMarkup({
    width,
    height,
    shape: `rect x="${width}" y="${height}" width="${width}" height="${height}" transform="rotate(-180 ${width} ${height})"`,
    from: [scale(98.8), scale(132)],
    to: [scale(74.8), scale(132)],
    stops: [{ color: 'white' }, { color: 'white', offset: 1, opacity: 0 }],
  });

/**
 * Both ends share the same x, so the colour changes only from top to bottom.
 */
export const getOnboardingSVG = (width: number, height: number): string =>
  gradientMarkup({
    width,
    height,
    shape: fullSize(width, height),
    from: [scale(187.5), 0],
    to: [scale(187.5), height],
    stops: [{ color: '#01391E' }, { color: '#001D13', offset: 1 }],
  });

/**
 * Ignores the measured size: the shape is drawn in a fixed view box of 315 by 100, and the SVG
 * scales it.
 */
export const getRLPHotspotSvg = (): string =>
  gradientMarkup({
    width: scale(315),
    height: scale(100),
    viewBox: '0 0 315 100',
    shape: `rect width="315" height="100" rx="${scale(4)}"`,
    from: [315, 88],
    to: [1.85855e-5, 10],
    stops: [{ color: '#001B0E' }, { color: '#00271A', offset: 1 }],
  });

/**
 * An SVG gradient keeps its first colour up to the first offset. With an end at 290 the tint is
 * even down to about 95 (290 × 0.328125), then fades out.
 */
const greenTint: readonly [GradientStop, GradientStop] = [
  { color: '#34A101', offset: 0.328125 },
  { color: '#34A101', offset: 1, opacity: 0 },
];

/**
 * `end` is the depth at which the tint is clear; a lower box cuts the fade off earlier. The fill
 * opacity multiplies that of the stops, so the tint never exceeds 15%.
 */
const crossSellMarkup = (width: number, height: number, [x, end]: readonly [number, number]): string =>
  gradientMarkup({
    width,
    height,
    shape: `${fullSize(width, height)} fill-opacity="0.15"`,
    from: [x, 0],
    to: [x, end],
    stops: greenTint,
  });

export const getRestaurantCrossSellXLargeSVG = (width: number, height: number): string =>
  crossSellMarkup(width, height, [scale(187.5), scale(290)]);

export const getRestaurantCrossSellLargeSVG = (width: number, height: number): string =>
  crossSellMarkup(width, height, [scale(187.5), scale(201)]);

export const getRestaurantCrossSellSmallSVG = (width: number, height: number): string =>
  crossSellMarkup(width, height, [scale(187.5), scale(140)]);

export const getGlobalItemsCrossSellSVG = (width: number, height: number): string =>
  crossSellMarkup(width, height, [187.5, 95]);

/**
 * The `Record` type makes a new gradient type without a builder a compile error.
 */
export const gradientBuilders: Readonly<Record<GradientType, (width: number, height: number) => string>> = {
  Ratings: getRatingsSVG,
  Onboarding: getOnboardingSVG,
  RLPHotspot: getRLPHotspotSvg,
  RestaurantCrossSellXLarge: getRestaurantCrossSellXLargeSVG,
  RestaurantCrossSellLarge: getRestaurantCrossSellLargeSVG,
  RestaurantCrossSellSmall: getRestaurantCrossSellSmallSVG,
  GlobalItemsCrossSell: getGlobalItemsCrossSellSVG,
};
