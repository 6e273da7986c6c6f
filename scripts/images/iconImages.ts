/*
 * Draws the app's small icons as SVG markup held in plain objects of width, height and body. Small
 * builders set the canvas and its backdrop, and the glyph goes on top as a string, so whatever
 * comes later in a body covers what came before. The icons are grouped by use into objects and
 * merged at the end into one record. Its keys serve as file names, and images.ts turns them into
 * paths such as icons/close.png. Nothing is rendered here; rasterising happens in make.mts.
 */
import { hdrSvg } from '@/resources/icons/featureSvg';
import { bagMark, brandMark, ink, line, mark, type SvgImage } from './drawing';

/**
 * A square canvas. The body is placed as it is, so its coordinates must already fit a square of
 * this side.
 */
const sheet = (side: number, body: string): SvgImage => ({ width: side, height: side, body });

/**
 * Runs from 5.2,10.3 down to 8.4,13.4 and up to 14.8,6.5, which fits the 20-unit tick box and no
 * other size.
 */
const tickPath = 'M5.2 10.3l3.2 3.1 6.4-6.9';

/**
 * The outline is centred on the edge of the rectangle, so the inset of 1.25 less half the stroke,
 * 0.75, leaves 0.5 free on every side and nothing is cut off. The empty default for the tick gives
 * the unselected box the same geometry, so the box doesn't shift when it is selected.
 */
const tickBox = (fill: string, edge: string, tick = '') =>
  sheet(
    20,
    `<rect x="1.25" y="1.25" width="17.5" height="17.5" rx="4.25" fill="${fill}" stroke="${edge}" stroke-width="1.5"/>${tick}`,
  );

/**
 * Only the markup of the stroke, to be passed to tickBox as its last argument.
 */
const tick = (color: string) =>
  `<path d="${tickPath}" stroke="${color}" stroke-width="1.9" stroke-linecap="round" stroke-linejoin="round"/>`;

const close = (color: string) => sheet(24, line('x', { color, weight: 1.6 }));

/**
 * The glyph is larger than its canvas: 22 units from -3 reach to 19, which centres it on 8 and
 * lets the margin of its box fall outside the 16 units.
 */
const smallClose = (color: string) => sheet(16, line('x', { x: -3, y: -3, size: 22, color, weight: 1.5 }));

const back = (color: string) => sheet(24, line('chevron-left', { color, weight: 1.7 }));

/**
 * The circle touches all four edges of the canvas, so an outline added to it would be cut off. The
 * body is painted over it.
 */
const disc = (side: number, fill: string, body: string) =>
  sheet(side, `<circle cx="${side / 2}" cy="${side / 2}" r="${side / 2}" fill="${fill}"/>${body}`);

/**
 * Builds a plus from two strokes through x, y, or a minus when upright is false. For 12, 12 and a
 * reach of 5 the path is M7 12h10, then M12 7v10. The round caps add another 0.875 at both ends.
 */
const cross = (x: number, y: number, reach: number, upright = true) =>
  `<path d="M${x - reach} ${y}h${2 * reach}${upright ? `M${x} ${y - reach}v${2 * reach}` : ''}" stroke="${ink.green}" stroke-width="1.75" stroke-linecap="round"/>`;

/**
 * Made for a canvas of 24: radius 11 and half the stroke come to 11.875, just inside the edge at
 * 12.
 */
const ring = '<circle cx="12" cy="12" r="11" fill="#fff" stroke="#044123" stroke-width="1.75"/>';

/**
 * Filled from the gradient with the id chilli, which chillies defines, so it can't be used in an
 * image without those defs. The gradient is in user space and therefore moves with the
 * translation, which gives every pod the same shading wherever it stands.
 */
const chilli = (x: number) =>
  `<g transform="translate(${x} 0)"><path d="M9.2 5.2c2 .3 3 1.9 2.7 4.3-.5 4-3.7 7.6-8.9 8.6-.8.1-1-.7-.4-1.1 2.6-1.6 3.3-4 3.4-7 .1-3 1.2-5 3.2-4.8Z" fill="url(#chilli)"/><path d="M10.3 7.2c.5 1.800-.2 3.800-1.500 5.600" stroke="#fff" stroke-opacity=".45" stroke-width=".9" stroke-linecap="round"/><path d="M6.300 5.900C7 4.600 8.300 4 9.600 4.200c1.300.2 2.200.9 2.500 2.100-.9.5-1.600.2-2.300-.4-.9.9-2.200 1-3.500 0Z" fill="#12934A"/><path d="M9.400 4.400c0-1 .4-1.800 1.300-2.400" stroke="#12934A" stroke-width="1.300" stroke-linecap="round"/></g>`;

/**
 * Pods stand 5.6 apart, so three of them start at 0, 5.6 and 11.2. Reversing the list paints the
 * rightmost first and leaves the leftmost on top. The width isn't worked out from the count: a pod
 * reaches to about 12.1, so three need at least 23.3, and the caller passes 25.
 */
const chillies = (count: number, width: number): SvgImage => ({
  width,
  height: 20,
  body: `<defs><linearGradient id="chilli" x1="10" y1="5" x2="4" y2="18" gradientUnits="userSpaceOnUse"><stop stop-color="#F14B1D"/><stop offset="1" stop-color="#C42747"/></linearGradient></defs>${Array.from(
    { length: count },
    (_, index) => chilli(index * 5.6),
  )
    .reverse()
    .join('')}`,
});

/**
 * Starting at .5 with a size of 35 by 22, a one-unit outline fills the 36 by 23 canvas exactly.
 * Without an edge, half a unit stays transparent all round.
 */
const card = (fill: string, body: string, edge = 'none'): SvgImage => ({
  width: 36,
  height: 23,
  body: `<rect x=".5" y=".5" width="35" height="22" rx="3" fill="${fill}" stroke="${edge}"/>${body}`,
});

/**
 * Outlines the white and paper-coloured cards, which would otherwise fade into a light background.
 */
const paleEdge = '#E3DAD2';

/**
 * The height is fixed and the width follows the brand mark.
 */
const button = (width: number, body: string): SvgImage => ({ width, height: 24, body });

/** A drop that stands on its tip, the hole of its body left for a mark. */
const pin = (width: number, height: number, fill: string, body: string): SvgImage => {
  // Two units are kept free at either side for the white outline. A width of 23 gives a middle of
  // 11.5 and a radius of 9.5.
  const [middle, radius] = [width / 2, width / 2 - 2];
  // The height of the head's centre, not of its upper edge. With a radius of 9.5 it is 11, so the
  // head begins at 1.5 and its outline at 0.75. A mark meant to sit in the middle of the head must
  // be centred on this height.
  const top = radius + 1.5;
  // The shadow comes first so that the drop covers it. The drop runs from the tip, two units above
  // the bottom, up the left side, over a half circle and back down the right. The body merely
  // refers to the filter blur-1, so the svg around it has to define that.
  return {
    width,
    height,
    body: `<ellipse cx="${middle}" cy="${height - 2.2}" rx="${radius * 0.45}" ry="1.500" fill="#231F20" fill-opacity=".28" filter="url(#blur-1)"/><path d="M${middle} ${height - 2}C${middle - 2} ${height - 5} ${middle - radius} ${top + radius * 0.95} ${middle - radius} ${top}a${radius} ${radius} 0 0 1 ${2 * radius} 0C${middle + radius} ${top + radius * 0.95} ${middle + 2} ${height - 5} ${middle} ${height - 2}Z" fill="${fill}" stroke="#fff" stroke-width="1.500"/>${body}`,
  };
};

/**
 * A glyph of 17 placed at 6.5 has its centre at 15, the middle of the disc.
 */
const support = (shape: 'phone' | 'message-circle-more' | 'mail') =>
  disc(30, ink.paper, line(shape, { x: 6.5, y: 6.5, size: 17 }));

/**
 * Shared by the delivery tab and the delivery icon, so a change here alters both. A width of 21 at
 * 1.5 leaves equal margins in a canvas of 24.
 */
const scooter = mark(hdrSvg.deliveryBlack, { x: 1.5, y: 2, width: 21, color: ink.green });

const sorts = {
  ic_sort_recommended: sheet(24, line('thumbs-up')),
  ic_sort_time: sheet(24, line('clock')),
  ic_sort_price: sheet(24, line('circle-dollar-sign')),
};

/**
 * Selected and unselected states are separate images and must keep the same canvas size, or the
 * control would jump when it changes. Plus and minus share the ring and differ in the upright
 * stroke alone. The volume glyphs are 14 units at 5, which centres them on 12.
 */
const controls = {
  ic_tolvik_donation_checkbox: tickBox('#fff', ink.tan),
  ic_tolvik_donation_selected_checkbox: tickBox(ink.green, ink.green, tick('#fff')),
  checkbox_primary: tickBox('#fff', ink.tan),
  checkbox_primary_selected: tickBox(ink.leaf, ink.leaf, tick('#fff')),
  icon_minus: sheet(24, ring + cross(12, 12, 5, false)),
  icon_add_circle: sheet(24, ring + cross(12, 12, 5)),
  addItems: sheet(24, ring + cross(12, 12, 5)),
  trash_large: sheet(24, line('trash-2')),
  trashcan_16: sheet(16, line('trash-2', { size: 16, weight: 1.3 })),
  ic_modify_small: sheet(16, line('pencil', { size: 16, weight: 1.3 })),
  primary_select: sheet(24, line('check', { weight: 2 })),
  selected_16X16: sheet(16, line('check', { x: -1, y: -1, size: 18, weight: 1.7 })),
  clear: disc(
    16,
    '#B8A495',
    `<path d="M5.400 5.400l5.200 5.200m0-5.200l-5.200 5.200" stroke="#fff" stroke-width="1.500" stroke-linecap="round"/>`,
  ),
  ablesee: sheet(24, line('eye', { color: ink.grey })),
  unablesee: sheet(24, line('eye-off', { color: ink.grey })),
  resend_code_icon: sheet(16, line('rotate-cw', { size: 16, weight: 1.4 })),
  icon_zoom_add: sheet(24, line('zoom-in')),
  icon_zoom_minus: sheet(24, line('zoom-out')),
  icon_mute: disc(
    24,
    'rgba(35,31,32,.55)',
    line('volume-x', { x: 5, y: 5, size: 14, color: '#fff', weight: 1.3 }),
  ),
  icon_volume: disc(
    24,
    'rgba(35,31,32,.55)',
    line('volume-2', { x: 5, y: 5, size: 14, color: '#fff', weight: 1.3 }),
  ),
};

/**
 * In ring_back the chevron is 22 units wide at 6, so its centre lies at 17, one unit left of the
 * ring's centre at 18, while its height is centred exactly. Note that close_white has a canvas of
 * 16 where the other close icons have 24, so swapping them changes the layout size.
 */
const arrows = {
  back: back(ink.black),
  icon_black_back: back(ink.black),
  ic_white_back: back('#fff'),
  back_white: back('#fff'),
  icon_green_back: back(ink.green),
  ring_back: {
    width: 36,
    height: 36,
    body: `<circle cx="18" cy="18" r="17.500" fill="#fff" stroke="${paleEdge}"/>${line('chevron-left', { x: 6, y: 7, size: 22, color: ink.black, weight: 1.7 })}`,
  },
  close: close(ink.black),
  close_dark: close(ink.black),
  close_white: smallClose('#fff'),
  close_green: close(ink.green),
  close_dark_green: close(ink.deepGreen),
  icon_arrow: {
    width: 16,
    height: 10,
    body: `<path d="M2.500 2.500L8 7.700l5.500-5.200" stroke="${ink.green}" stroke-width="1.600" stroke-linecap="round" stroke-linejoin="round"/>`,
  },
  primary_right_arrow: sheet(24, line('chevron-right', { weight: 1.7 })),
  primary_right_arrow_small: sheet(16, line('chevron-right', { x: -1, y: -1, size: 18, weight: 1.5 })),
  chevron_right_small_16: sheet(16, line('chevron-right', { x: -1, y: -1, size: 18, weight: 1.5 })),
  arrow_right_green: sheet(24, line('arrow-right', { weight: 1.7 })),
  circle_left: disc(30, '#fff', line('arrow-left', { x: 6, y: 6, size: 18, weight: 1.6 })),
};

/**
 * Many 16-unit icons draw a glyph of 18 at -1, which keeps it centred on 8 but slightly larger
 * than its canvas. The tick in toast_tip_success and check is the same path in different colours.
 * For the chillies the second number is the canvas width and has to grow with the count.
 */
const notices = {
  toast_tip_exclamation: sheet(
    16,
    line('circle-alert', { x: -1, y: -1, size: 18, color: '#FFB533', weight: 1.5 }),
  ),
  toast_tip_success: disc(
    16,
    '#CEFE46',
    `<path d="M4.700 8.300l2.300 2.200 4.400-4.800" stroke="${ink.deepGreen}" stroke-width="1.600" stroke-linecap="round" stroke-linejoin="round"/>`,
  ),
  icon_exclamation_warning: disc(
    16,
    '#fff',
    `<path d="M8 4v4.700" stroke="${ink.red}" stroke-width="1.800" stroke-linecap="round"/><circle cx="8" cy="11.600" r="1.050" fill="${ink.red}"/>`,
  ),
  check: disc(
    16,
    '#fff',
    `<path d="M4.700 8.300l2.300 2.200 4.400-4.800" stroke="#4F7A00" stroke-width="1.700" stroke-linecap="round" stroke-linejoin="round"/>`,
  ),
  warnIcon: sheet(16, line('info', { x: -1, y: -1, size: 18, color: ink.grey, weight: 1.3 })),
  information: sheet(16, line('info', { x: -1, y: -1, size: 18, weight: 1.4 })),
  warning: sheet(16, line('triangle-alert', { size: 16, color: ink.red, weight: 1.4 })),
  ic_shopCart_warning: sheet(
    16,
    line('circle-alert', { x: -1, y: -1, size: 18, color: ink.red, weight: 1.4 }),
  ),
  ic_allergen_alert: sheet(16, line('triangle-alert', { size: 16, color: ink.red, weight: 1.4 })),
  ic_alcohol_tip: sheet(24, line('wine', { color: ink.red })),
  icon_help: sheet(36, line('circle-question-mark', { x: 6, y: 6, color: ink.black })),
  icon_help_green: sheet(36, line('circle-question-mark', { x: 6, y: 6 })),
  ic_rlp_clock: sheet(24, line('clock')),
  dietary_salt: disc(
    24,
    '#F6E7D6',
    `<path d="M8.300 9.700h7.400l.9 7.500c.1 1-.6 1.800-1.600 1.800H9c-1 0-1.700-.8-1.600-1.800Z" fill="#fff" stroke="${ink.copper}" stroke-width="1.300" stroke-linejoin="round"/><path d="M8.300 9.700C8.300 7 9.700 5.200 12 5.200s3.700 1.800 3.700 4.500Z" fill="${ink.copper}" stroke="${ink.copper}" stroke-width="1.300" stroke-linejoin="round"/><g fill="#fff"><circle cx="10.600" cy="7.900" r=".65"/><circle cx="13.400" cy="7.900" r=".65"/><circle cx="12" cy="6.600" r=".65"/></g><path d="M10.200 13.600h3.600" stroke="${ink.copper}" stroke-width="1.300" stroke-linecap="round"/>`,
  ),
  ic_spicy_mild: chillies(1, 14),
  ic_spicy_medium: chillies(2, 19),
  ic_spicy_hot: chillies(3, 25),
};

/**
 * Marks inside the pins are centred on the head: for a pin 36 wide that point is 18, 17.5, and a
 * glyph of 18 at 9, 8.5 meets it. A pin of another width needs new offsets.
 */
const places = {
  icon_tab_delivery: sheet(24, scooter),
  icon_tab_pickup: sheet(24, bagMark()),
  icon_delivery: sheet(24, scooter),
  icon_pickup: sheet(24, bagMark()),
  fast_pickup: sheet(24, line('zap', { color: '#fff', fill: '#fff', size: 20, x: 2, y: 2, weight: 1.3 })),
  ic_map: sheet(36, line('map', { x: 7, y: 7, size: 22 })),
  ic_menu_list: sheet(36, line('list', { x: 7, y: 7, size: 22 })),
  support_phone: support('phone'),
  support_text: support('message-circle-more'),
  support_email: support('mail'),
  ic_check_mark: pin(23, 32, ink.green, '<circle cx="11.500" cy="11" r="3.700" fill="#fff"/>'),
  ic_check_mark_pickup: pin(23, 32, '#4F9C8F', bagMark({ x: 4.5, y: 3.9, size: 14, color: '#fff' })),
  location_mark: pin(36, 46, ink.green, line('house', { x: 9, y: 8.5, size: 18, color: '#fff' })),
  mp_location_mark: pin(36, 46, '#4F9C8F', line('store', { x: 9, y: 8.5, size: 18, color: '#fff' })),
};

/**
 * Brand marks are square and often larger than their canvas, hence the negative offsets: a size of
 * 59 at -17.5 is centred on 12, half a button's height. Discover's orange area repeats the card's
 * corner radius of 3 so as not to stick out. Mastercard's overlap is a third shape computed from
 * its circles: centres 7.6 apart with radius 6.8 meet 5.64 above and below 11.5, at 5.86 and
 * 17.14.
 */
const payments = {
  applePay: button(46, brandMark('applepay', { x: -7.6, y: -17.5, size: 59 })),
  icon_apple_pay: button(46, brandMark('applepay', { x: -7.6, y: -17.5, size: 59, color: '#fff' })),
  payPal: button(24, brandMark('paypal', { color: '#002991' })),
  icon_black_google_pay: button(50, brandMark('googlepay', { size: 50, y: -13 })),
  add_payment: sheet(24, line('plus', { weight: 1.7 })),
  no_payment_icon: card(
    ink.paper,
    line('credit-card', { x: 10, y: 3.5, size: 16, color: ink.tan, weight: 1.3 }),
    paleEdge,
  ),
  visa_payment_icon: card('#fff', brandMark('visa', { x: 5, y: -1.5, size: 26, color: '#1A1F71' }), paleEdge),
  discover_payment_icon: card(
    '#fff',
    `<path d="M12 22.500C22 21 31 17 35.500 12v7.500a3 3 0 0 1-3 3Z" fill="#F58220"/>${brandMark('discover', { x: 3, y: -4.5, size: 30, color: '#231F20' })}`,
    paleEdge,
  ),
  amex_payment_icon: card('#1F72CD', brandMark('americanexpress', { x: 8, y: 1.5, size: 20, color: '#fff' })),
  mastercard_payment_icon: card(
    '#fff',
    '<circle cx="14.200" cy="11.500" r="6.800" fill="#EB001B"/><circle cx="21.800" cy="11.500" r="6.800" fill="#F79E1B"/><path d="M18 5.860a6.800 6.800 0 0 1 0 11.280 6.800 6.800 0 0 1 0-11.280Z" fill="#FF5F00"/>',
    paleEdge,
  ),
  apple_pay_payment_icon: card('#fff', brandMark('applepay', { x: -2.4, y: -8.3, size: 39.5 }), paleEdge),
  icon_google_pay: card(
    '#fff',
    brandMark('googlepay', { x: 4, y: -2.5, size: 28, color: '#3C4043' }),
    paleEdge,
  ),
  icon_payment: sheet(24, line('credit-card')),
  icon_order_cancel_receipt: sheet(24, line('receipt-text')),
};

/**
 * A key that occurs in two groups would silently take its image from the later one. The satisfies
 * clause checks every value while keeping the exact keys in the type.
 */
export const iconImages = {
  ...sorts,
  ...controls,
  ...arrows,
  ...notices,
  ...places,
  ...payments,
} satisfies Record<string, SvgImage>;
