import { marketPlaceSvg } from '@/resources/icons/marketPlaceSvg';
import { createIcon, type IconProps } from './createIcon';

const pinWithStorefront = `<svg width="27" height="37" viewBox="0 0 27 37" fill="none" xmlns="http://www.w3.org/2000/svg">
  <path d="M7.97 30.61A47.35 47.35 0 0 1 4.51 25.75 29.5 29.5 0 0 1 1.74 20.01 19.52 19.52 0 0 1 0.6 13.6 12.9 12.9 0 0 1 13.5 0.7 12.9 12.9 0 0 1 26.4 13.6 19.52 19.52 0 0 1 25.26 20.01 29.5 29.5 0 0 1 22.49 25.75 47.35 47.35 0 0 1 19.03 30.61 169.99 169.99 0 0 1 14.62 35.73 13.47 13.47 0 0 0 13.83 36.73 0.4 0.4 0 0 1 13.17 36.73 30.51 30.51 0 0 0 11.18 34.36 98.79 98.79 0 0 1 7.97 30.61ZM13.5 23A9.5 9.5 0 0 0 20.22 6.78 9.5 9.5 0 0 0 4 13.5 9.5 9.5 0 0 0 13.5 23Z" fill="#5C9890" fill-rule="evenodd" clip-rule="evenodd"/>
  <ellipse cx="13.5" cy="13.5" rx="9.75" ry="9.9" fill="white"/>
  <path d="M8.05 11.57L9.6 8.53A0.99 0.99 0 0 1 10.46 8H16.54A0.99 0.99 0 0 1 17.4 8.53L18.95 11.57" stroke="#5C9890" stroke-width="1" stroke-linecap="round" stroke-linejoin="round"/>
  <path d="M8.05 11.57H18.95" stroke="#5C9890" stroke-width="1" stroke-linecap="round" stroke-linejoin="round"/>
  <path d="M8.05 11.57A1.82 1.82 0 0 0 11.68 11.57 1.82 1.82 0 0 0 15.32 11.57 1.82 1.82 0 0 0 18.95 11.57" stroke="#5C9890" stroke-width="1" stroke-linecap="round" stroke-linejoin="round"/>
  <path d="M9.14 13.35V18.01A0.99 0.99 0 0 0 10.13 19H16.87A0.99 0.99 0 0 0 17.86 18.01V13.35" stroke="#5C9890" stroke-width="1" stroke-linecap="round" stroke-linejoin="round"/>
  <path d="M12.01 19V16.52A0.66 0.66 0 0 1 12.67 15.86H14.33A0.66 0.66 0 0 1 14.99 16.52V19" stroke="#5C9890" stroke-width="1" stroke-linecap="round" stroke-linejoin="round"/>
</svg>`;

const ringOnStem = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
  <path d="M8 10.5A4.75 4.75 0 0 1 4.64 2.39 4.75 4.75 0 0 1 12.75 5.75 4.75 4.75 0 0 1 8 10.5ZM8 8.5A2.75 2.75 0 0 0 9.94 3.81 2.75 2.75 0 0 0 5.25 5.75 2.75 2.75 0 0 0 8 8.5Z" fill="currentColor" fill-rule="evenodd" clip-rule="evenodd"/>
  <path d="M8 10.25V16" stroke="currentColor" stroke-width="2"/>
</svg>`;

const pin = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
  <path d="M14.15 6.65A6.87 6.87 0 0 1 13.48 9.47 12.86 12.86 0 0 1 11.97 11.94 22.26 22.26 0 0 1 8.86 15.21 1.42 1.42 0 0 1 7.1 15.18 22.44 22.44 0 0 1 4.03 11.94 12.86 12.86 0 0 1 2.52 9.47 6.87 6.87 0 0 1 1.85 6.65 6.15 6.15 0 0 1 8 0.5 6.15 6.15 0 0 1 14.15 6.65ZM12.65 6.65A4.65 4.65 0 0 0 8 2 4.65 4.65 0 0 0 3.35 6.65 5.4 5.4 0 0 0 3.89 8.86 11.38 11.38 0 0 0 5.22 11.04 20.93 20.93 0 0 0 8 13.97 20.93 20.93 0 0 0 10.78 11.04 11.38 11.38 0 0 0 12.11 8.86 5.4 5.4 0 0 0 12.65 6.65Z" fill="currentColor" fill-rule="evenodd" clip-rule="evenodd"/>
  <path d="M5.12 5.46A3.1 3.1 0 0 1 8.58 3.55 3.1 3.1 0 0 1 11.1 6.6 0.75 0.75 0 0 1 10.35 7.35 0.75 0.75 0 0 1 9.6 6.6 1.6 1.6 0 0 0 8 5 1.6 1.6 0 0 0 6.4 6.6 0.75 0.75 0 0 1 5.65 7.35 0.75 0.75 0 0 1 4.9 6.6 3.07 3.07 0 0 1 5.12 5.46Z" fill="currentColor" fill-rule="evenodd" clip-rule="evenodd"/>
</svg>`;

const navigationArrow = `<svg width="17" height="17" viewBox="0 0 17 17" fill="none" xmlns="http://www.w3.org/2000/svg">
  <path d="M6.43 10.57A1.37 1.37 0 0 0 5.92 10.24L1.86 8.76A1.46 1.46 0 0 1 1.9 6.09L13.99 1.11A1.46 1.46 0 0 1 15.9 3.01L10.92 15.1A1.46 1.46 0 0 1 8.2 15.04L6.75 11.07A1.37 1.37 0 0 0 6.43 10.57ZM8.16 10.56L9.57 14.43 14.47 2.53 2.58 7.43 6.43 8.83A2.88 2.88 0 0 1 8.16 10.56Z" fill="currentColor" fill-rule="evenodd" clip-rule="evenodd"/>
</svg>`;

export const MPPickupIcon = createIcon(pinWithStorefront, { width: 27, height: 37 });

const Spot = createIcon(ringOnStem, { width: 16, height: 16 });

/** The mark of the delivery points; it keeps its colour, whatever the caller asks for. */
export const TolvikSpot = (props: IconProps) => <Spot {...props} color="Icon.Default" />;

export const MapPin = createIcon(pin, { width: 16, height: 16 });

export const CurrentLocation = createIcon(navigationArrow, { width: 16, height: 16 });

export const PickupTip = createIcon(marketPlaceSvg.pickupInstruction, { width: 16, height: 20 });
