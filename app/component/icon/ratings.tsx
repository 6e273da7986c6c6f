/*
 * Builds the thumb and star icons for ratings by handing SVG text and a display size to
 * `createIcon`. Three drawings are written out here, while `Star` takes its own from the shared
 * feature set. The thumb draws with `currentColor` and so follows the text colour it is given,
 * whereas the two large stars carry fixed colours.
 */
import { RLPIcon } from '@/resources/icons/featureSvg';
import { createIcon } from './createIcon';

/**
 * All strokes use `currentColor`; a fixed colour in one path would leave that part behind when the
 * icon is recoloured.
 */
const raisedThumb = `<svg width="26" height="24" viewBox="0 0 26 24" fill="none" xmlns="http://www.w3.org/2000/svg">
  <path d="M16.24 5.57L15.19 9.9H21.31A2.1 2.1 0 0 1 23.33 12.59L20.88 20.99A2.1 2.1 0 0 1 18.86 22.5H4.69A2.1 2.1 0 0 1 2.59 20.4V12A2.1 2.1 0 0 1 4.69 9.9H7.59A2.1 2.1 0 0 0 9.47 8.73L13.09 1.5A3.29 3.29 0 0 1 16.24 5.57" stroke="currentColor" stroke-width="2" stroke-linejoin="round"/>
  <path d="M7.84 9.9V22.5" stroke="currentColor" stroke-width="2" stroke-linecap="round" stroke-linejoin="round"/>
  <path d="M19.39 14.1H22.85" stroke="currentColor" stroke-width="2" stroke-linecap="round" stroke-linejoin="round"/>
  <path d="M18.34 18.3H21.7" stroke="currentColor" stroke-width="2" stroke-linecap="round" stroke-linejoin="round"/>
</svg>`;

const emptyStar = `<svg width="35" height="33" viewBox="0 0 35 33" fill="none" xmlns="http://www.w3.org/2000/svg">
  <path d="M31.67 12.2A1.18 1.18 0 0 1 32.32 14.2L25.76 20.6 27.32 29.62A1.18 1.18 0 0 1 25.61 30.86L17.5 26.6 9.39 30.86A1.18 1.18 0 0 1 7.68 29.62L9.24 20.6 2.68 14.2A1.18 1.18 0 0 1 3.33 12.2L12.39 10.88 16.44 2.66A1.18 1.18 0 0 1 18.56 2.66L22.61 10.88 31.67 12.2Z" stroke="#34A101" stroke-width="2" stroke-linecap="round" stroke-linejoin="round" stroke-opacity="0.2"/>
</svg>`;

/**
 * The second path covers only the left half, up to x = 16.5 of 33, and must stay after the first,
 * because later shapes paint over earlier ones. The id in `url(#yk-star-fill)` has to match the
 * `clipPath` below.
 */
const filledStar = `<svg width="33" height="31" viewBox="0 0 33 31" fill="none" xmlns="http://www.w3.org/2000/svg">
  <g clip-path="url(#yk-star-fill)">
    <path d="M31.65 10.9A1.26 1.26 0 0 1 32.34 13.04L25.33 19.88 26.99 29.52A1.26 1.26 0 0 1 25.17 30.86L16.5 26.3 7.83 30.86A1.26 1.26 0 0 1 6.01 29.52L7.67 19.88 0.66 13.04A1.26 1.26 0 0 1 1.35 10.9L11.03 9.49 15.37 0.71A1.26 1.26 0 0 1 17.63 0.71L21.97 9.49 31.65 10.9Z" fill="#FAAB20"/>
    <path d="M16.5 0V26.3L7.83 30.86A1.26 1.26 0 0 1 6.01 29.52L7.67 19.88 0.66 13.04A1.26 1.26 0 0 1 1.35 10.9L11.03 9.49 15.37 0.71A1.26 1.26 0 0 1 16.5 0Z" fill="#FFCF93"/>
  </g>
  <defs>
    <clipPath id="yk-star-fill">
      <rect width="33" height="31" fill="white"/>
    </clipPath>
  </defs>
</svg>`;

/** Thumbs-up; an override that turns it by 180 degrees makes the thumbs-down. */
export const Thumb = createIcon(raisedThumb, { width: 26, height: 24 });

export const Star = createIcon(RLPIcon.star, { width: 10, height: 10 });

/**
 * Shares the width 32 with `YKStarFill`, though their view boxes are 35 and 33 wide, so swapping
 * one for the other keeps a row's width.
 */
export const YKStar = createIcon(emptyStar, { width: 32, height: 30.32 });

export const YKStarFill = createIcon(filledStar, { width: 32, height: 30.4 });
