import { outlines } from '@/resources/animations/outlines';
import { ink, type SvgImage } from './drawing';

/** The courier's vehicles seen from above, driving to the right. */

const paint = (id: string, from: string, to: string) =>
  `<linearGradient id="${id}" x1="0" y1="0" x2="0" y2="1"><stop stop-color="${from}"/><stop offset="1" stop-color="${to}"/></linearGradient>`;

export const car: SvgImage = {
  width: 33,
  height: 19,
  body: `<defs>${paint('car', '#1F8A57', '#07502F')}${paint('roof', '#2FA36B', '#12683F')}</defs>
    <rect x="5" y="1" width="5.500" height="17" rx="1.500" fill="#231F20"/><rect x="22" y="1" width="5.500" height="17" rx="1.500" fill="#231F20"/>
    <path d="M20 1.200l2.200-1 .6 1.800zM20 17.800l2.200 1 .6-1.800z" fill="#07502F"/>
    <path d="M4.500 2h21C30 2 32.500 4.800 32.500 9.500S30 17 25.500 17h-21C2 17 .8 15 .8 9.500S2 2 4.500 2Z" fill="url(#car)"/>
    <path d="M22.300 3.700c2 1.400 2.700 3.400 2.700 5.800s-.7 4.400-2.700 5.800l-3.300-1.300V5Z" fill="#1E2B2E"/>
    <path d="M5 3.800c-1 1.600-1.400 3.500-1.400 5.700S4 13.600 5 15.200L8 14V5Z" fill="#1E2B2E"/>
    <rect x="8" y="4" width="11" height="11" rx="2" fill="url(#roof)"/>
    <path transform="translate(13.5 9.5) scale(0.200)" d="${outlines.biscuit}" fill="#fff"/>
    <path d="M30.300 3.900c1 .9 1.600 1.900 1.800 3.100l-1.900-.5zM30.300 15.100c1-.9 1.600-1.900 1.800-3.100l-1.900.5z" fill="#FFE9A8"/>
    <path d="M1.200 5.500h1.200v2H1zM1.200 13.500h1.200v-2H1z" fill="#E4572E"/>`,
};

export const motor: SvgImage = {
  width: 33,
  height: 19,
  body: `<defs>${paint('box', '#1F8A57', '#07502F')}${paint('jacket', '#FFB548', '#E98718')}</defs>
    <rect x="25" y="7.800" width="7.500" height="3.400" rx="1.700" fill="#231F20"/><rect x="1" y="7.800" width="6" height="3.400" rx="1.700" fill="#231F20"/>
    <path d="M11 6.500h11c4 0 6.500 1 7.500 3-1 2-3.500 3-7.500 3H11Z" fill="#0F6B42"/>
    <path d="M25.400 2.600c.9 4.600.9 9.200 0 13.800" stroke="#231F20" stroke-width="1.600" stroke-linecap="round"/>
    <path d="M16 4.200c3-1.400 6-1.700 9-1.300M16 14.800c3 1.400 6 1.700 9 1.300" stroke="#E08317" stroke-width="2.800" stroke-linecap="round"/>
    <ellipse cx="15.500" cy="9.500" rx="3.800" ry="7" fill="url(#jacket)"/>
    <circle cx="18" cy="9.500" r="3.700" fill="${ink.green}"/><path d="M20 6.900a3.700 3.700 0 0 1 0 5.200" stroke="#BFE0D0" stroke-width="1.100" stroke-linecap="round"/>
    <rect x="2" y="4" width="10" height="11" rx="2" fill="url(#box)"/><path transform="translate(7 9.5) scale(0.188)" d="${outlines.biscuit}" fill="#fff"/>
    <circle cx="30.300" cy="9.500" r="1" fill="#FFE9A8"/>`,
};
