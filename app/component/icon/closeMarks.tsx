import { createIcon, type IconProps } from './createIcon';

const cross = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
  <path d="M8 9.41L1.71 15.71A1 1 0 0 1 0.29 15.71 1 1 0 0 1 0.29 14.29L6.59 8 0.29 1.71A1 1 0 0 1 0.29 0.29 1 1 0 0 1 1.71 0.29L8 6.59 14.29 0.29A1 1 0 0 1 15.71 0.29 1 1 0 0 1 15.71 1.71L9.41 8 15.71 14.29A1 1 0 0 1 15.71 15.71 1 1 0 0 1 14.29 15.71L8 9.41Z" fill="currentColor"/>
</svg>`;

const ringedCross = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
  <g clip-path="url(#x16-ring)">
    <path d="M8 16A8 8 0 0 1 2.34 2.34 8 8 0 0 1 16 8 8 8 0 0 1 8 16ZM8 14.5A6.5 6.5 0 0 0 12.6 3.4 6.5 6.5 0 0 0 1.5 8 6.5 6.5 0 0 0 8 14.5Z" fill="currentColor"/>
    <path d="M8 9.06L6.03 11.03A0.75 0.75 0 0 1 4.97 11.03 0.75 0.75 0 0 1 4.97 9.97L6.94 8 4.97 6.03A0.75 0.75 0 0 1 4.97 4.97 0.75 0.75 0 0 1 6.03 4.97L8 6.94 9.97 4.97A0.75 0.75 0 0 1 11.03 4.97 0.75 0.75 0 0 1 11.03 6.03L9.06 8 11.03 9.97A0.75 0.75 0 0 1 11.03 11.03 0.75 0.75 0 0 1 9.97 11.03L8 9.06Z" fill="currentColor"/>
  </g>
  <defs>
    <clipPath id="x16-ring">
      <rect width="16" height="16" fill="white"/>
    </clipPath>
  </defs>
</svg>`;

const smallCross = `<svg width="12" height="12" viewBox="0 0 12 12" fill="none" xmlns="http://www.w3.org/2000/svg">
  <path d="M6 7.41L1.71 11.71A1 1 0 0 1 0.29 11.71 1 1 0 0 1 0.29 10.29L4.59 6 0.29 1.71A1 1 0 0 1 0.29 0.29 1 1 0 0 1 1.71 0.29L6 4.59 10.29 0.29A1 1 0 0 1 11.71 0.29 1 1 0 0 1 11.71 1.71L7.41 6 11.71 10.29A1 1 0 0 1 11.71 11.71 1 1 0 0 1 10.29 11.71L6 7.41Z" fill="currentColor"/>
</svg>`;

const crossOnDisc = `<svg width="44" height="44" viewBox="0 0 44 44" fill="none" xmlns="http://www.w3.org/2000/svg">
  <circle cx="22" cy="22" r="22" fill="url(#x-disc-shadow)"/>
  <circle cx="22" cy="18" r="18" fill="white"/>
  <path d="M23.41 18L29.71 24.29A1 1 0 0 1 29.71 25.71 1 1 0 0 1 28.29 25.71L22 19.41 15.71 25.71A1 1 0 0 1 14.29 25.71 1 1 0 0 1 14.29 24.29L20.59 18 14.29 11.71A1 1 0 0 1 14.29 10.29 1 1 0 0 1 15.71 10.29L22 16.59 28.29 10.29A1 1 0 0 1 29.71 10.29 1 1 0 0 1 29.71 11.71L23.41 18Z" fill="currentColor"/>
  <defs>
    <radialGradient id="x-disc-shadow" cx="22" cy="22" r="24" gradientUnits="userSpaceOnUse">
      <stop offset="0.5" stop-color="black" stop-opacity="0.250"/>
      <stop offset="0.583" stop-color="black" stop-opacity="0.244"/>
      <stop offset="0.625" stop-color="black" stop-opacity="0.233"/>
      <stop offset="0.667" stop-color="black" stop-opacity="0.210"/>
      <stop offset="0.708" stop-color="black" stop-opacity="0.173"/>
      <stop offset="0.75" stop-color="black" stop-opacity="0.125"/>
      <stop offset="0.792" stop-color="black" stop-opacity="0.077"/>
      <stop offset="0.833" stop-color="black" stop-opacity="0.040"/>
      <stop offset="0.875" stop-color="black" stop-opacity="0.017"/>
      <stop offset="0.917" stop-color="black" stop-opacity="0.006"/>
      <stop offset="1" stop-color="black" stop-opacity="0.000"/>
    </radialGradient>
  </defs>
</svg>`;

const Cross = createIcon(cross, { width: 16, height: 16 });

const RingedCross = createIcon(ringedCross, { width: 16, height: 16 });

interface X16Props extends IconProps {
  /** Renders a ring around a smaller cross, as text fields have it to clear them. */
  isCycle?: boolean;
}

export const X16 = ({ isCycle, ...rest }: X16Props) =>
  isCycle ? <RingedCross {...rest} /> : <Cross {...rest} />;

export const X12 = createIcon(smallCross, { width: 12, height: 12 });

export const XCircleFill = createIcon(crossOnDisc, { width: 44, height: 44 });
