/*
 * Maps icon names to functions that each require one PNG. Building the tables runs none of these
 * requires; an image is looked up when its loader is called, and the result can go straight into
 * the source of a React Native image. Paths have to be literal strings, because the Metro bundler
 * resolves them while bundling, and a path without a file breaks the bundle even if its loader is
 * never called. Several entries share a file, so replacing a PNG can change more than one icon.
 */
import { images } from './imageTable';

/**
 * The nested names remain part of the type, so a misspelt name is a compile error. An entry is a
 * function, so callers write icons.trash.large() with the parentheses.
 */
export const icons = images({
  sort: {
    // Names in this group are upper case and lookups are case-sensitive, so a key computed at run
    // time has to match exactly.
    RECOMMENDED: () => require('./icons/ic_sort_recommended.png'),
    DELIVERY_TIME: () => require('./icons/ic_sort_time.png'),
    PRICE_ASC: () => require('./icons/ic_sort_price.png'),
  },
  toast: {
    exclamation: () => require('./icons/toast_tip_exclamation.png'),
    success: () => require('./icons/toast_tip_success.png'),
  },
  checkBox: {
    tolvik: {
      // The same file serves checkbox.darkUnselected below. This group's name differs from that
      // one only by its capital B.
      checkBox: () => require('./icons/ic_tolvik_donation_checkbox.png'),
      selectedCheckBox: () => require('./icons/ic_tolvik_donation_selected_checkbox.png'),
    },
  },
  exclamation: {
    warning: () => require('./icons/icon_exclamation_warning.png'),
  },
  minus: {
    circle: () => require('./icons/icon_minus.png'),
  },
  add: {
    circle: () => require('./icons/icon_add_circle.png'),
    addItems: () => require('./icons/addItems.png'),
  },
  trash: {
    large: () => require('./icons/trash_large.png'),
    small: () => require('./icons/trashcan_16.png'),
  },
  edit: {
    small: () => require('./icons/ic_modify_small.png'),
  },
  select: {
    primary: () => require('./icons/primary_select.png'),
    selected: () => require('./icons/selected_16X16.png'),
  },
  back: {
    default: () => require('./icons/back.png'),
  },
  close: {
    // Shares its file with screenCommonIcons.close.default.
    default: () => require('./icons/close.png'),
    white: () => require('./icons/close_white.png'),
    dark_green: () => require('./icons/close_dark_green.png'),
  },
  warn: {
    default: () => require('./icons/warnIcon.png'),
    // Loads information.png, a separate file from the default's, so a new warning image has to be
    // replaced in both places.
    primary: () => require('./icons/information.png'),
  },
  chili: {
    mild: () => require('./icons/ic_spicy_mild.png'),
    medium: () => require('./icons/ic_spicy_medium.png'),
    hot: () => require('./icons/ic_spicy_hot.png'),
  },
  arrow: {
    default: () => require('./icons/icon_arrow.png'),
    primaryRight: () => require('./icons/primary_right_arrow.png'),
    primaryRightSmall: () => require('./icons/primary_right_arrow_small.png'),
    circleLeft: () => require('./icons/circle_left.png'),
    arrowRightGreen: () => require('./icons/arrow_right_green.png'),
    chevronRightSmall16: () => require('./icons/chevron_right_small_16.png'),
  },
  checkbox: {
    selected: () => require('./icons/checkbox_primary_selected.png'),
    unselected: () => require('./icons/checkbox_primary.png'),
    // The dark pair reuses the two files of checkBox.tolvik, so a change to either image shows in
    // both groups.
    darkSelected: () => require('./icons/ic_tolvik_donation_selected_checkbox.png'),
    darkUnselected: () => require('./icons/ic_tolvik_donation_checkbox.png'),
  },
  help: {
    default: () => require('./icons/icon_help.png'),
    green: () => require('./icons/icon_help_green.png'),
  },
  location: {
    checkoutMark: () => require('./icons/ic_check_mark.png'),
    checkoutPickupMark: () => require('./icons/ic_check_mark_pickup.png'),
  },
  order: {
    orderLocation: () => require('./icons/location_mark.png'),
    mpOrderLocation: () => require('./icons/mp_location_mark.png'),
    tolvik_tracking_banner: () => require('./icons/tolvik_tracking_banner.png'),
    // The pins are one without a number and three numbered 1 to 3. A key built from another number
    // finds no loader, and calling the result throws.
    hdr_pin: () => require('./icons/hdr_pin.png'),
    hdr_pin1: () => require('./icons/hdr_pin1.png'),
    hdr_pin2: () => require('./icons/hdr_pin2.png'),
    hdr_pin3: () => require('./icons/hdr_pin3.png'),
    car: () => require('./icons/car.png'),
    motor: () => require('./icons/motor.png'),
  },
  support: {
    phone: () => require('./icons/support_phone.png'),
    text: () => require('./icons/support_text.png'),
    email: () => require('./icons/support_email.png'),
  },
  check: {
    success: () => require('./icons/check.png'),
  },
  cart: {
    warning: () => require('./icons/ic_shopCart_warning.png'),
  },
  payment: {
    // Three entries for Apple Pay load three different files: this one, applePay2 and
    // applePayCard.
    applePay: () => require('./icons/applePay.png'),
    applePay2: () => require('./icons/icon_apple_pay.png'),
    payPal: () => require('./icons/payPal.png'),
    // Loads the black variant; icon_google_pay.png belongs to googlePayCard.
    googlePay: () => require('./icons/icon_black_google_pay.png'),
    add: () => require('./icons/add_payment.png'),
    noPayment: () => require('./icons/no_payment_icon.png'),
    visa: () => require('./icons/visa_payment_icon.png'),
    discover: () => require('./icons/discover_payment_icon.png'),
    amex: () => require('./icons/amex_payment_icon.png'),
    mastercard: () => require('./icons/mastercard_payment_icon.png'),
    applePayCard: () => require('./icons/apple_pay_payment_icon.png'),
    googlePayCard: () => require('./icons/icon_google_pay.png'),
  },
  tolvik: {
    tolvikSpot90: () => require('./icons/tolvik_spot90.png'),
  },
  preloadedImage: {
    // Group and entry have the same name, so the call reads icons.preloadedImage.preloadedImage().
    preloadedImage: () => require('./icons/preloaded-image.png'),
    preloadedIcon: () => require('./icons/icon_preloaded.png'),
  },
  fulfillmentOption: {
    // The tab entries have files of their own, separate from delivery and pickup below.
    tabDelivery: () => require('./icons/icon_tab_delivery.png'),
    tabPickup: () => require('./icons/icon_tab_pickup.png'),
    delivery: () => require('./icons/icon_delivery.png'),
    pickup: () => require('./icons/icon_pickup.png'),
    fastPickup: () => require('./icons/fast_pickup.png'),
  },
  rdp: {
    popular: () => require('./icons/ic_popular.png'),
    goTos: () => require('./icons/ic_gotos.png'),
  },
  meal: {
    allergenAlert: () => require('./icons/ic_allergen_alert.png'),
  },
  rlp: {
    clock: () => require('./icons/ic_rlp_clock.png'),
  },
  home: {
    newRestaurantBadge: () => require('./icons/new_restaurant_badge.png'),
  },
  hdr: {
    map: () => require('./icons/ic_map.png'),
    menuList: () => require('./icons/ic_menu_list.png'),
    // The other image table also has hdr.logo with a file called hdr_logo.png, but in the imgs
    // folder. The two can differ.
    logo: () => require('./icons/hdr_logo.png'),
  },
  membership: {
    savingAmount: () => require('./icons/membership_saving_amount.png'),
  },
  multi: {
    logo: () => require('./icons/multi_restaurant_logo.png'),
    notMro: () => require('./icons/not_mro.png'),
  },
  referral: {
    banner: () => require('./icons/referral_banner.png'),
    xs_coin: () => require('./icons/referral_coin_xs.png'),
  },
  dietary: {
    salt: () => require('./icons/dietary_salt.png'),
  },
  yk: {
    rdpFooterBg: () => require('./icons/yk_rdp_footer_bg.png'),
  },
  review: {
    googleIcon: () => require('./icons/google_icon.png'),
  },
});

/**
 * Has no groups: images accepts loaders at any depth, so the call is alcohol.tip().
 */
export const alcohol = images({
  tip: () => require('./icons/ic_alcohol_tip.png'),
});

/**
 * Repeats some names of icons with other contents: back.default loads icon_black_back.png here but
 * back.png there. Check which table a screen imports before swapping a file.
 */
export const screenCommonIcons = images({
  back: {
    default: () => require('./icons/icon_black_back.png'),
    white: () => require('./icons/ic_white_back.png'),
    // The same file as default, so both change together.
    black: () => require('./icons/icon_black_back.png'),
    green: () => require('./icons/icon_green_back.png'),
  },
  close: {
    default: () => require('./icons/close.png'),
    // Not the image of icons.close.dark_green, which has its own file.
    green: () => require('./icons/close_green.png'),
    white: () => require('./icons/close_white.png'),
  },
  ring: {
    default: () => require('./icons/ring_back.png'),
  },
});
