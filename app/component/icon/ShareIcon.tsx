import { memo } from 'react';
import { createIcon } from './createIcon';

const arrowOutOfSquare = `<svg width="25" height="24" viewBox="0 0 25 24" fill="none" xmlns="http://www.w3.org/2000/svg">
  <path d="M22.25 19A2.75 2.75 0 0 1 19.5 21.75H5.5A2.75 2.75 0 0 1 2.75 19V5A2.75 2.75 0 0 1 5.5 2.25H11.5A0.75 0.75 0 0 1 12.25 3 0.75 0.75 0 0 1 11.5 3.75H5.5A1.25 1.25 0 0 0 4.25 5V19A1.25 1.25 0 0 0 5.5 20.25H19.5A1.25 1.25 0 0 0 20.75 19V13A0.75 0.75 0 0 1 21.5 12.25 0.75 0.75 0 0 1 22.25 13V19ZM22.25 3V9A0.75 0.75 0 0 1 21.5 9.75 0.75 0.75 0 0 1 20.75 9V4.81L13.03 12.53A0.75 0.75 0 0 1 11.97 12.53 0.75 0.75 0 0 1 11.97 11.47L19.69 3.75H15.5A0.75 0.75 0 0 1 14.75 3 0.75 0.75 0 0 1 15.5 2.25H21.5A0.75 0.75 0 0 1 22.25 3Z" fill="currentColor"/>
</svg>`;

export const ShareIcon = memo(createIcon(arrowOutOfSquare, { width: 24, height: 24, color: 'Icon.Dietary' }));
