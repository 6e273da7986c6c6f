import { createIcon } from './createIcon';

const clock = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
  <path d="M1.3 5.22A7.26 7.26 0 0 1 15.12 6.58 7.26 7.26 0 0 1 2.87 13.13 7.25 7.25 0 0 1 1.3 5.22ZM13.32 10.2A5.75 5.75 0 0 0 4.81 3.21 5.75 5.75 0 0 0 8 13.75 5.75 5.75 0 0 0 13.32 10.2ZM10.8 8.86A0.75 0.75 0 0 1 11.04 9.9 0.75 0.75 0 0 1 10 10.14L7.6 8.64A0.75 0.75 0 0 1 7.25 8V4.25A0.75 0.75 0 0 1 8 3.5 0.75 0.75 0 0 1 8.75 4.25V7.58L10.8 8.86Z" fill="#231F20" fill-rule="evenodd" clip-rule="evenodd"/>
</svg>`;

const clockWithSpeedLines = `<svg width="15" height="12" viewBox="0 0 15 12" fill="none" xmlns="http://www.w3.org/2000/svg">
  <path d="M7.49 0.3A5.9 5.9 0 0 1 14.81 7.03 5.9 5.9 0 0 1 5.62 10.83 0.65 0.65 0 0 1 5.46 9.93 0.65 0.65 0 0 1 6.36 9.77 4.6 4.6 0 0 0 13.6 6 4.6 4.6 0 0 0 6.36 2.23 0.65 0.65 0 0 1 5.46 2.07 0.65 0.65 0 0 1 5.62 1.17 5.85 5.85 0 0 1 7.49 0.3Z" fill="currentColor"/>
  <path d="M9.65 5.66L11.27 6.76A0.65 0.65 0 0 1 11.44 7.67 0.65 0.65 0 0 1 10.53 7.84L8.63 6.54A0.65 0.65 0 0 1 8.35 6V3.1A0.65 0.65 0 0 1 9 2.45 0.65 0.65 0 0 1 9.65 3.1V5.66Z" fill="currentColor"/>
  <rect x="0.9" y="2.9" width="4.6" height="1" rx="0.5" fill="currentColor"/>
  <rect x="0" y="5.5" width="3.9" height="1" rx="0.5" fill="currentColor"/>
  <rect x="2" y="8.1" width="2.5" height="1" rx="0.5" fill="currentColor"/>
</svg>`;

export const Clock = createIcon(clock, { width: 16, height: 16 });

export const FastDeliveryTime = createIcon(clockWithSpeedLines, { width: 14, height: 11.3 });
