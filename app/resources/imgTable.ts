/*
 * Maps names to loaders for larger pictures such as banners, page headers and overlays, in the
 * same form as the icon tables. Nothing is required until a loader is called, and each path must
 * stay a literal string for the bundler.
 */
import { images } from './imageTable';

export const imgs = images({
  tolvik: {
    waitList: () => require('./imgs/wait_list_img.png'),
    wordmark: () => require('./imgs/tolvik_wordmark.png'),
    shadow: () => require('./imgs/shadow_bg.png'),
  },
  giftCard: {
    // The extension is part of the path, so turning a JPG into a PNG means editing its entry.
    homePage: () => require('./imgs/gift_card.jpg'),
  },
  hotspot: {
    rlp: () => require('./imgs/hotspot_rlp.png'),
  },
  welcome: {
    orderByDeliveryCourier: () => require('./imgs/order_by_delivery_courier.png'),
    orderByPickup: () => require('./imgs/order_by_pickup.png'),
    orderRatingByPickup: () => require('./imgs/order_rating_by_pickup.png'),
    mpOrderRatingByPickup: () => require('./imgs/mp_order_rating_by_pickup.png'),
    orderByYarrowby: () => require('./imgs/order_by_yarrowby.png'),
  },
  referral: {
    landing: () => require('./imgs/referral_landing.png'),
  },
  home: {
    programUpsell: {
      // One level deeper than its neighbours: imgs.home.programUpsell.mro().
      mro: () => require('./imgs/program_mro.png'),
    },
  },
  hdr: {
    logo: () => require('./imgs/hdr_logo.png'),
  },
  schedule: {
    rdpHopUp: () => require('./imgs/schedule_rdp_hopup.png'),
  },
  rlp: {
    upsell: () => require('./imgs/rlp_upsell.png'),
  },
  yk: {
    orderConfirmBg: () => require('./imgs/yk_order_header_bg.png'),
    ykLandingPageHeaderBg: () => require('./imgs/yk_landing_page_header_bg.png'),
    subscribeConfirmHopupImage: () => require('./imgs/yk_subscribe_feature_image.jpg'),
    updatePreferencesImage: () => require('./imgs/yk_update_preferences_image.png'),
    // The steps load discount, date and skip images in that order; the number is only in the key,
    // not in the file name.
    howItWorks1: () => require('./imgs/yk_how_it_work_discount.png'),
    howItWorks2: () => require('./imgs/yk_how_it_work_date.png'),
    howItWorks3: () => require('./imgs/yk_how_it_work_skip.png'),
    pageHeader: () => require('./imgs/yk_page_header_icon.png'),
    // Key and file name differ here: this loads the menu preferences header, and preparedHeader
    // the protein one.
    mealKitsHeader: () => require('./imgs/yk_menu_preferences_setting_header_image.png'),
    preparedHeader: () => require('./imgs/yk_protein_preferences_setting_header_image.png'),
    mealVariety: () => require('./imgs/wellness-marble-variety-prepared.jpg'),
  },
});

/**
 * A table of its own, so these are reached as overlay.restaurantCard, not through imgs.
 */
export const overlay = images({
  restaurantCard: {
    dinnerRush: () => require('./imgs/dinner_rush_overlay.png'),
    closeForTonight: () => require('./imgs/restaurant_card_overlay.png'),
  },
});

export const membership = images({
  homepage: {
    img: () => require('./imgs/membership_homepage.png'),
  },
});
