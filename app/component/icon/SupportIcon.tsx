import { createIcon } from './createIcon';

const questionInBubble = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
  <path d="M4.32 16.61A2.19 2.19 0 0 1 4.25 17.46L3.25 20.54A0.2 0.2 0 0 0 3.5 20.74L6.73 19.8A2.61 2.61 0 0 1 8.3 19.93 8.75 8.75 0 0 0 19.36 7.27 8.75 8.75 0 0 0 3.25 12.08 8.73 8.73 0 0 0 4.12 15.8 2.27 2.27 0 0 1 4.32 16.61ZM2.04 14.42A10.25 10.25 0 0 1 19.2 4.71 10.25 10.25 0 0 1 9.7 21.99 10.22 10.22 0 0 1 7.69 21.3 1.12 1.12 0 0 0 7.11 21.25L3.9 22.19A1.7 1.7 0 0 1 1.81 20.13L2.81 17.04A1.15 1.15 0 0 0 2.75 16.42 10.22 10.22 0 0 1 2.04 14.42Z" fill="currentColor"/>
  <g clip-path="url(#support-mark)">
    <path d="M9.06 8.56A3.35 3.35 0 0 1 14.47 7.28 3.35 3.35 0 0 1 13.63 12.77 2.6 2.6 0 0 0 12.85 13.3 0.4 0.4 0 0 0 12.75 13.6 0.75 0.75 0 0 1 12 14.35 0.75 0.75 0 0 1 11.25 13.6 1.89 1.89 0 0 1 11.7 12.33 3.89 3.89 0 0 1 12.96 11.43 1.85 1.85 0 0 0 13.22 8.2 1.85 1.85 0 0 0 10.35 9.71 0.75 0.75 0 0 1 9.59 10.45 0.75 0.75 0 0 1 8.85 9.69 3.33 3.33 0 0 1 9.06 8.56Z" fill="currentColor"/>
    <circle cx="12" cy="16.4" r="1" fill="currentColor"/>
  </g>
  <defs>
    <clipPath id="support-mark">
      <rect x="8" y="6" width="8" height="12" fill="white"/>
    </clipPath>
  </defs>
</svg>`;

export const SupportIcon = createIcon(questionInBubble, { width: 24, height: 24 });
