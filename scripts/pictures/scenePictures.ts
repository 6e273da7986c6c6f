/*
 * Composes the app's larger illustrations, badges, map pins and backgrounds as SVG markup. Small
 * helpers wrap the shared drawing functions, and three tables call them with sizes and positions
 * in design units. The tables are built once, when the module loads, and hold only strings and
 * numbers. SVG paints in document order, so in each body the ground or shadow comes first and the
 * figure on top of it last.
 */
import { hdrSvg, TolvikSpotLogo50, tolvikLogSVG } from '../../app/resources/icons/featureSvg';
import { yarrowbyWordmark } from '../../app/resources/icons/yarrowbyWordmark';
import { biscuit, figure, groundShadow, ink, line, mark, plate, type Picture } from './drawing';

/**
 * The size also becomes the viewBox, so the body has to be laid out in these same units; whatever
 * reaches beyond them is cut off.
 */
const scene = (width: number, height: number, body: string): Picture => ({ width, height, body });

/**
 * The disc touches all four edges: a side of 32 gives a circle of radius 16 around (16, 16). The
 * body follows the circle in the markup and so lies on top of it, with its coordinates counted
 * from the square's corner, not from the middle.
 */
const round = (side: number, fill: string, body: string) =>
  scene(side, side, `<circle cx="${side / 2}" cy="${side / 2}" r="${side / 2}" fill="${fill}"/>${body}`);

/**
 * The logo's place scales with the disc and is centred across it: for a side of 80 it starts at x
 * 12 and is 56 wide, which leaves 12 on the right as well. `y` is its top edge, here 28.
 */
const brandDisc = (side: number, fill: string, color: string) =>
  round(side, fill, mark(tolvikLogSVG, { x: side * 0.15, y: side * 0.35, width: side * 0.7, color }));

/**
 * Fills the whole picture with a gradient from `from` at the top to `to` at the bottom. The
 * gradient's id is fixed, so a picture can hold only one ground; a second would repeat the id and
 * the fills could no longer be told apart.
 */
const ground = (width: number, height: number, from: string, to: string) =>
  `<defs><linearGradient id="ground" x1="0" y1="0" x2="0" y2="1"><stop stop-color="${from}"/><stop offset="1" stop-color="${to}"/></linearGradient></defs><rect width="${width}" height="${height}" fill="url(#ground)"/>`;

/**
 * Fixes the recolouring in one place, so that the scooter looks the same in `motor` and in
 * `order_by_delivery_courier`. The `car` picture repeats the same hue and saturation; change them
 * together to keep the two vehicles matched.
 */
const scooter = (x: number, y: number, size: number) =>
  figure('1f6f5', { x, y, size, hue: 132, saturation: 0.8 });
const bags = (x: number, y: number, size: number) => figure('1f6cd-fe0f', { x, y, size });
const box = (x: number, y: number, size: number) => figure('1f4e6', { x, y, size });

/**
 * The head of the pin is a half circle of radius 48 around (63, 57), and its tip is at (63, 146),
 * just over the blurred shadow. The body must be placed in these units: an icon of size 56 at (35,
 * 28) has its middle at (63, 56), which is almost the centre of the head.
 */
const mapPin = (fill: string, body: string): Picture =>
  scene(
    126,
    156,
    `<ellipse cx="63" cy="145" rx="22" ry="6" fill="#231F20" fill-opacity=".28" filter="url(#blur-4)"/><path d="M63 146C55 131 15 100 15 57a48 48 0 0 1 96 0c0 43-40 74-48 89Z" fill="${fill}" stroke="#fff" stroke-width="6"/>${body}`,
  );

/**
 * Each key becomes a file name below `icons`, so renaming one renames the picture that the app
 * loads. These entries are spread after `iconPictures`, and a key found in both would take its
 * drawing from here. `hdr_logo` also stands in `large` with other colours; the two do not clash,
 * because that table goes to another folder.
 */
const small = {
  update: scene(
    200,
    180,
    `${groundShadow(100, 164, 66, 9)}<circle cx="100" cy="88" r="78" fill="${ink.butter}"/>${figure('1f4f2', { x: 36, y: 30, size: 128, hue: 240 })}`,
  ),
  ic_about_restaurant_notify_success: round(
    32,
    ink.leaf,
    `<path d="M9.500 16.700l4.600 4.400 8.600-9.400" stroke="#fff" stroke-width="2.600" stroke-linecap="round" stroke-linejoin="round"/>`,
  ),
  ic_waitlist_success: scene(
    148,
    148,
    `<path d="${biscuit(74, 74, 72)}" fill="#fff" fill-opacity=".12"/>${figure('1f389', { x: 26, y: 26, size: 96 })}`,
  ),
  tolvik: scene(98, 43, mark(tolvikLogSVG, { width: 98, color: '#fff' })),
  chefs_icon: scene(40, 40, figure('1f9d1-1f3fd-200d-1f373', { size: 40 })),
  tableware: scene(40, 40, figure('1f37d-fe0f', { size: 40 })),
  tolvik_tracking_banner: brandDisc(80, ink.green, '#fff'),
  hdr_pin: scene(
    42,
    52,
    `<ellipse cx="21" cy="48" rx="7" ry="2" fill="#231F20" fill-opacity=".3" filter="url(#blur-1)"/><path d="M21 49C18 43.500 4 33.500 4 19.500a17 17 0 0 1 34 0C38 33.500 24 43.500 21 49Z" fill="${ink.green}" stroke="#fff" stroke-width="2"/>${mark(TolvikSpotLogo50, { x: 9, y: 7.5, width: 24, color: '#fff' })}`,
  ),
  hdr_pin1: mapPin(ink.green, line('shopping-bag', { x: 35, y: 28, size: 56, color: '#fff', weight: 4.5 })),
  hdr_pin2: mapPin('#fff', line('shopping-bag', { x: 35, y: 28, size: 56, weight: 4.5 })),
  hdr_pin3: mapPin(ink.tan, line('clock', { x: 35, y: 28, size: 56, color: '#fff', weight: 4.5 })),
  car: scene(
    80,
    80,
    `${groundShadow(40, 62, 30, 5)}${figure('1f697', { x: 6, y: 4, size: 68, hue: 132, saturation: 0.8 })}`,
  ),
  motor: scene(83, 79, `${groundShadow(41, 62, 30, 5)}${scooter(6, 2, 70)}`),
  tolvik_spot90: scene(90, 90, mark(TolvikSpotLogo50, { width: 90 })),
  icon_preloaded: scene(
    171,
    150,
    `${plate(85, 112, 150)}${figure('1f6ce-fe0f', { x: 35, y: 14, size: 100 })}`,
  ),
  ic_popular: scene(24, 24, figure('1f525', { size: 24 })),
  ic_gotos: scene(24, 24, figure('2764-fe0f', { size: 24 })),
  new_restaurant_badge: scene(
    78,
    78,
    `<path d="${biscuit(39, 39, 37)}" fill="${ink.yellow}"/><text x="39" y="46" text-anchor="middle" font-family="Fraunces" font-style="italic" font-weight="600" font-size="22" fill="${ink.green}">New</text>`,
  ),
  hdr_logo: brandDisc(80, ink.paper, ink.green),
  membership_saving_amount: scene(64, 64, figure('1f4b0', { size: 64 })),
  multi_restaurant_logo: round(
    50,
    ink.paper,
    `${figure('1f35c', { x: 3, y: 13, size: 25 })}${figure('1f355', { x: 22, y: 13, size: 24 })}`,
  ),
  not_mro: round(50, ink.sand, line('store', { x: 12, y: 12, size: 26 })),
  referral_banner: scene(78, 76, figure('1f381', { x: 6, y: 6, size: 68, hue: 132 })),
  referral_coin_xs: scene(16, 16, figure('1fa99', { size: 16 })),
  yk_rdp_footer_bg: scene(
    387,
    126,
    `<path d="M0 74C64 20 128 96 205 58S330 4 387 42v84H0Z" fill="#DCE8FD"/>`,
  ),
  google_icon: scene(
    48,
    48,
    `<path d="M44.500 20H24v8.500h11.800C34.700 33.900 30.100 37 24 37a13 13 0 1 1 0-26c3.100 0 5.900 1.100 8.100 2.900l6.400-6.400A22 22 0 1 0 24 46c11 0 21-8 21-22 0-1.300-.2-2.700-.5-4Z" fill="#4285F4"/>`,
  ),
  'preloaded-image': scene(
    375,
    250,
    `<rect width="375" height="250" fill="${ink.paper}"/>${mark(TolvikSpotLogo50, { x: 152, y: 90, width: 70, color: '#E9DFD0' })}`,
  ),
  'preloaded-image-local': scene(
    375,
    250,
    `<rect width="375" height="250" fill="#E6F1DD"/>${mark(TolvikSpotLogo50, { x: 152, y: 90, width: 70, color: '#C9DDBB' })}`,
  ),
};

/**
 * Darkens towards the bottom: `opacity` is the strength at the lower edge, and the upper edge gets
 * 60 percent of it. `shade(0.4)` therefore runs from 0.24 to 0.4. Values from 0 to 1 make sense.
 * The rest stays transparent, which needs a file type that keeps transparency.
 */
const shade = (opacity: number) =>
  scene(
    345,
    200,
    `<defs><linearGradient id="shade" x1="0" y1="0" x2="0" y2="1"><stop stop-color="#231F20" stop-opacity="${opacity * 0.6}"/><stop offset="1" stop-color="#231F20" stop-opacity="${opacity}"/></linearGradient></defs><rect width="345" height="200" fill="url(#shade)"/>`,
  );

/**
 * Keys become PNG names below `imgs`. Marks without a `color` keep the colours of their own file,
 * as in `tolvik_wordmark`, while those with one are repainted. `shadow_bg` is built from two parts
 * that must meet: a fade 20 high, then white from 20 down to 120.
 */
const large = {
  wait_list_img: scene(269, 259, `${plate(134, 190, 240)}${figure('1f35c', { x: 60, y: 40, size: 150 })}`),
  tolvik_wordmark: scene(147, 65, mark(tolvikLogSVG, { width: 147 })),
  shadow_bg: scene(
    375,
    120,
    `<defs><linearGradient id="lift" x1="0" y1="0" x2="0" y2="1"><stop stop-color="#8A7A6C" stop-opacity="0"/><stop offset="1" stop-color="#8A7A6C" stop-opacity=".22"/></linearGradient></defs><rect width="375" height="20" fill="url(#lift)"/><rect y="20" width="375" height="100" fill="#fff"/>`,
  ),
  hotspot_rlp: scene(105, 50, mark(TolvikSpotLogo50, { x: 28, width: 50 })),
  order_by_delivery_courier: scene(80, 80, scooter(8, 10, 64)),
  order_by_pickup: scene(80, 80, bags(10, 8, 62)),
  order_rating_by_pickup: scene(120, 100, bags(20, 8, 84)),
  mp_order_rating_by_pickup: scene(120, 100, figure('1f3ea', { x: 20, y: 8, size: 84 })),
  order_by_yarrowby: scene(80, 80, box(10, 10, 60)),
  referral_landing: scene(
    375,
    276,
    `${ground(375, 276, '#FFF2DF', '#FFEECD')}${figure('1f381', { x: 120, y: 70, size: 140 })}`,
  ),
  program_mro: scene(64, 84, bags(0, 12, 64)),
  hdr_logo: brandDisc(80, ink.green, '#fff'),
  schedule_rdp_hopup: scene(59, 53, figure('1f4c5', { x: 3, size: 53, hue: 240 })),
  rlp_upsell: scene(105, 50, mark(hdrSvg.hdrHouseIcon, { x: 32, width: 40 })),
  yk_order_header_bg: scene(375, 160, ground(375, 160, '#EFF5FF', '#DCE8FD')),
  yk_landing_page_header_bg: scene(375, 180, ground(375, 180, '#EFF5FF', '#DCE8FD')),
  yk_update_preferences_image: scene(75, 81, box(4, 8, 66)),
  yk_how_it_work_discount: scene(40, 40, figure('1f3f7-fe0f', { size: 40 })),
  yk_how_it_work_date: scene(29, 29, figure('1f4c5', { size: 29 })),
  yk_how_it_work_skip: scene(33, 33, line('rotate-cw', { size: 33, color: ink.blue })),
  yk_page_header_icon: scene(79, 32, mark(yarrowbyWordmark, { y: 4, width: 79, color: ink.blue })),
  membership_homepage: scene(375, 300, ground(375, 300, '#FFE495', '#FFF2DF')),
  yk_menu_preferences_setting_header_image: scene(375, 140, ground(375, 140, '#EFF5FF', '#DCE8FD')),
  yk_protein_preferences_setting_header_image: scene(375, 140, ground(375, 140, '#EFF5FF', '#DCE8FD')),
  yk_rdp_calendar: scene(65, 59, figure('1f4c5', { x: 3, size: 59 })),
  dinner_rush_overlay: shade(0.6),
  restaurant_card_overlay: shade(0.4),
};

/**
 * These become JPEG files, which have no transparency, so each one starts with a ground that
 * covers its full size. Give a new entry the same width and height in `scene` and in `ground`, or
 * the uncovered strip loses its transparency in the file.
 */
const photos = {
  gift_card: scene(375, 302, ground(375, 302, '#FFF2DF', '#FFEECD')),
  yk_subscribe_feature_image: scene(375, 200, ground(375, 200, '#EFF5FF', '#DCE8FD')),
  'wellness-marble-variety-prepared': scene(375, 250, ground(375, 250, '#EFF5FF', '#DCE8FD')),
};

/**
 * Kept as three groups because folder and file type are chosen for a whole group, not for a single
 * picture.
 */
export const scenePictures = { small, large, photos };
