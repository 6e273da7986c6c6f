import { createIcon } from './createIcon';

const tick = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
  <path d="M5.95 11.88L14.2 2.99A0.75 0.75 0 0 1 15.26 2.95 0.75 0.75 0 0 1 15.3 4.01L6.52 13.46A0.75 0.75 0 0 1 5.45 13.49L0.73 8.9A0.75 0.75 0 0 1 0.71 7.84 0.75 0.75 0 0 1 1.77 7.82L5.95 11.88Z" fill="#044123"/>
</svg>`;

const discWithTick = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
  <g clip-path="url(#tick-disc)">
    <path d="M8 16A8 8 0 0 1 2.34 2.34 8 8 0 0 1 16 8 8 8 0 0 1 8 16ZM10.95 5.09L6.92 9.43 5.02 7.58A0.75 0.75 0 0 0 3.96 7.6 0.75 0.75 0 0 0 3.98 8.66L6.43 11.04A0.75 0.75 0 0 0 7.5 11.01L12.05 6.11A0.75 0.75 0 0 0 12.01 5.05 0.75 0.75 0 0 0 10.95 5.09Z" fill="currentColor" fill-rule="evenodd" clip-rule="evenodd"/>
  </g>
  <defs>
    <clipPath id="tick-disc">
      <rect width="16" height="16" fill="white"/>
    </clipPath>
  </defs>
</svg>`;

export const Check16 = createIcon(tick, { width: 16, height: 16 });

export const CheckCircleFill = createIcon(discWithTick, { width: 16, height: 16 });
