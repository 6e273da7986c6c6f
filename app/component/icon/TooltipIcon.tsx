import { CommonIcon } from './CommonIcon';
import type { IconProps } from './createIcon';

const information = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
  <path d="M8 16A8 8 0 0 1 2.34 2.34 8 8 0 0 1 16 8 8 8 0 0 1 8 16ZM8 14.5A6.5 6.5 0 0 0 12.6 3.4 6.5 6.5 0 0 0 1.5 8 6.5 6.5 0 0 0 8 14.5Z" fill="currentColor"/>
  <path d="M8.75 7.75V11.5A0.75 0.75 0 0 1 8 12.25 0.75 0.75 0 0 1 7.25 11.5V7.75A0.75 0.75 0 0 1 8 7 0.75 0.75 0 0 1 8.75 7.75Z" fill="currentColor"/>
  <circle cx="8" cy="4.9" r="0.95" fill="currentColor"/>
</svg>`;

const markupByType = {
  help: `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
    <path d="M8 16A8 8 0 0 1 2.34 2.34 8 8 0 0 1 16 8 8 8 0 0 1 8 16ZM8 14A6 6 0 0 0 12.24 3.76 6 6 0 0 0 2 8 6 6 0 0 0 8 14Z" fill="currentColor"/>
    <path d="M5.57 5.7A2.55 2.55 0 0 1 9.73 4.43 2.55 2.55 0 0 1 8.94 8.71 0.49 0.49 0 0 0 8.71 8.85 0.44 0.44 0 0 0 8.7 8.97 0.7 0.7 0 0 1 8 9.66 0.7 0.7 0 0 1 7.3 8.97 1.48 1.48 0 0 1 7.96 7.66 2.33 2.33 0 0 1 8.43 7.41 1.15 1.15 0 0 0 8.64 5.36 1.15 1.15 0 0 0 6.9 6.46 0.7 0.7 0 0 1 6.28 7.23 0.7 0.7 0 0 1 5.5 6.61 2.52 2.52 0 0 1 5.57 5.7Z" fill="currentColor"/>
    <circle cx="8" cy="11.3" r="0.9" fill="currentColor"/>
  </svg>`,
  caution: `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
    <path d="M8 16A8 8 0 0 1 2.34 2.34 8 8 0 0 1 16 8 8 8 0 0 1 8 16ZM9 4.25A1 1 0 0 0 8 3.25 1 1 0 0 0 7 4.25V8.25A1 1 0 0 0 8 9.25 1 1 0 0 0 9 8.25V4.25ZM7 11.5A1 1 0 0 0 8.71 12.21 1 1 0 0 0 8 10.5 1 1 0 0 0 7 11.5Z" fill="currentColor" fill-rule="evenodd" clip-rule="evenodd"/>
  </svg>`,
  alert: `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
    <path d="M6.91 1.24A2.09 2.09 0 0 1 9.79 1.95L15.47 11.43A2.09 2.09 0 0 1 13.67 14.56H2.32A2.09 2.09 0 0 1 0.54 11.42L6.21 1.94A2.06 2.06 0 0 1 6.91 1.24ZM7.5 2.72L1.82 12.19A0.59 0.59 0 0 0 2.33 13.06H13.67A0.59 0.59 0 0 0 14.17 12.18L8.5 2.72A0.59 0.59 0 0 0 7.5 2.72Z" fill="currentColor" fill-rule="evenodd" clip-rule="evenodd"/>
    <path d="M8.75 6V9A0.75 0.75 0 0 1 8 9.75 0.75 0.75 0 0 1 7.25 9V6A0.75 0.75 0 0 1 8 5.25 0.75 0.75 0 0 1 8.75 6Z" fill="currentColor"/>
    <circle cx="8" cy="11.4" r="0.9" fill="currentColor"/>
  </svg>`,
};

interface TooltipIconProps extends IconProps {
  /** Without a known type the icon is the information mark. */
  type?: keyof typeof markupByType;
}

export const TooltipIcon = ({ type, width = 16, height = 16, ...rest }: TooltipIconProps) => (
  <CommonIcon {...rest} xml={(type && markupByType[type]) ?? information} width={width} height={height} />
);
