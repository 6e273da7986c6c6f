/*
 * Draws a calendar icon from an SVG string that is put together once, when the module loads.
 */
import { CommonIcon, type CommonIconProps } from '@/component/icon/CommonIcon';

/**
 * Three rows of four days. Day 6 is in column 2 of row 1, so x is 20 and y is 22; days 1, 6 and 11
 * get the dark fill.
 */
const days = Array.from(
  { length: 12 },
  (_, day) =>
    `<rect x="${5 + (day % 4) * 7.5}" y="${15 + Math.floor(day / 4) * 7}" width="5" height="4.5" rx="1" fill="${day % 5 === 1 ? '#044123' : '#B5D6A0'}"/>`,
).join('');

const calendar = `<svg viewBox="0 0 41 38" xmlns="http://www.w3.org/2000/svg">
  <rect x="4" y="3" width="37" height="35" rx="3" fill="#E3D5BB"/>
  <rect y="3" width="37.5" height="35" rx="3" fill="#FFF6E3"/>
  <path d="M0 6a3 3 0 0 1 3-3h35a3 3 0 0 1 3 3v5H0z" fill="#044123"/>
  <path d="M10 1.5v5M28 1.5v5" stroke="#B5D6A0" stroke-width="2.5" stroke-linecap="round"/>
  ${days}
</svg>`;

/**
 * The caller's props come last and can override the default size.
 */
export const ScheduleIcon = (props: Omit<CommonIconProps, 'xml'>) => (
  <CommonIcon xml={calendar} width={41} height={38} {...props} />
);
