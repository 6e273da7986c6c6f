import { createIcon } from './createIcon';

const storefront = `<svg width="20" height="21" viewBox="0 0 20 21" fill="none" xmlns="http://www.w3.org/2000/svg">
  <path d="M1.75 7.5L4.1 2.9A1.5 1.5 0 0 1 5.4 2.1H14.6A1.5 1.5 0 0 1 15.9 2.9L18.25 7.5" stroke="currentColor" stroke-width="1.5" stroke-linecap="round" stroke-linejoin="round"/>
  <path d="M1.75 7.5H18.25" stroke="currentColor" stroke-width="1.5" stroke-linecap="round" stroke-linejoin="round"/>
  <path d="M1.75 7.5A2.75 2.75 0 0 0 7.25 7.5 2.75 2.75 0 0 0 12.75 7.5 2.75 2.75 0 0 0 18.25 7.5" stroke="currentColor" stroke-width="1.5" stroke-linecap="round" stroke-linejoin="round"/>
  <path d="M3.4 10.2V17.25A1.5 1.5 0 0 0 4.9 18.75H15.1A1.5 1.5 0 0 0 16.6 17.25V10.2" stroke="currentColor" stroke-width="1.5" stroke-linecap="round" stroke-linejoin="round"/>
  <path d="M7.75 18.75V15A1 1 0 0 1 8.75 14H11.25A1 1 0 0 1 12.25 15V18.75" stroke="currentColor" stroke-width="1.5" stroke-linecap="round" stroke-linejoin="round"/>
</svg>`;

export const StorefrontSmall = createIcon(storefront, { width: 20, height: 21 });
