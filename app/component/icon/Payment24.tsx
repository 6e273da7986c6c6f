import { createIcon } from './createIcon';

const card = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
  <rect x="4" y="6" width="16" height="12" rx="2" stroke="currentColor" stroke-width="2"/>
  <path d="M4 10H20" stroke="currentColor" stroke-width="2"/>
</svg>`;

export const Payment24 = createIcon(card, { width: 24, height: 24 });
