import { createIcon } from './createIcon';

const card = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
  <rect x="2.75" y="5.25" width="18.5" height="13.5" rx="2" stroke="currentColor" stroke-width="1.5"/>
  <path d="M2.75 10H21.25M6.5 15H10" stroke="currentColor" stroke-width="1.5" stroke-linecap="round"/>
</svg>`;

export const Payment24 = createIcon(card, { width: 24, height: 24 });
