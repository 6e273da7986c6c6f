import { createIcon } from './createIcon';

const magnifier = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
  <path d="M19.04 10.82A8.22 8.22 0 0 1 17.08 16.16L21.21 20.29A0.65 0.65 0 0 1 21.21 21.21 0.65 0.65 0 0 1 20.29 21.21L16.17 17.08A8.23 8.23 0 0 1 2.73 9.32 8.22 8.22 0 0 1 11.57 2.61 8.22 8.22 0 0 1 19.04 10.82ZM15.63 15.82A0.65 0.65 0 0 1 15.82 15.63 6.92 6.92 0 0 0 17.74 10.82 6.92 6.92 0 0 0 10.18 3.9 6.92 6.92 0 0 0 4.01 12.08 6.92 6.92 0 0 0 15.63 15.82Z" fill="currentColor" stroke="currentColor" stroke-width="0.2" stroke-linecap="round"/>
</svg>`;

export const SearchIcon = createIcon(magnifier, { width: 24, height: 24 });
