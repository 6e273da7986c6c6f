import dinnerRushOverlay from './imgs/dinner_rush_overlay.png';
import giftCard from './imgs/gift_card.jpg';
import hdrLogo from './imgs/hdr_logo.png';
import hotspotRlp from './imgs/hotspot_rlp.png';
import membershipHomepage from './imgs/membership_homepage.png';
import mpOrderRatingByPickup from './imgs/mp_order_rating_by_pickup.png';
import orderByDeliveryCourier from './imgs/order_by_delivery_courier.png';
import orderByPickup from './imgs/order_by_pickup.png';
import orderByYarrowby from './imgs/order_by_yarrowby.png';
import orderRatingByPickup from './imgs/order_rating_by_pickup.png';
import programMro from './imgs/program_mro.png';
import referralLanding from './imgs/referral_landing.png';
import restaurantCardOverlay from './imgs/restaurant_card_overlay.png';
import rlpUpsell from './imgs/rlp_upsell.png';
import scheduleRdpHopup from './imgs/schedule_rdp_hopup.png';
import shadowBg from './imgs/shadow_bg.png';
import tolvikWordmark from './imgs/tolvik_wordmark.png';
import waitListImg from './imgs/wait_list_img.png';
import ykHowItWorkDate from './imgs/yk_how_it_work_date.png';
import ykHowItWorkDiscount from './imgs/yk_how_it_work_discount.png';
import ykHowItWorkSkip from './imgs/yk_how_it_work_skip.png';
import ykLandingPageHeaderBg from './imgs/yk_landing_page_header_bg.png';
import ykOrderHeaderBg from './imgs/yk_order_header_bg.png';
import ykPageHeaderIcon from './imgs/yk_page_header_icon.png';
import ykSubscribeFeatureImage from './imgs/yk_subscribe_feature_image.jpg';
import ykUpdatePreferencesImage from './imgs/yk_update_preferences_image.png';

export const imgs = {
  tolvik: {
    waitList: () => waitListImg,
    wordmark: () => tolvikWordmark,
    shadow: () => shadowBg,
  },
  giftCard: {
    homePage: () => giftCard,
  },
  hotspot: {
    rlp: () => hotspotRlp,
  },
  welcome: {
    orderByDeliveryCourier: () => orderByDeliveryCourier,
    orderByPickup: () => orderByPickup,
    orderRatingByPickup: () => orderRatingByPickup,
    mpOrderRatingByPickup: () => mpOrderRatingByPickup,
    orderByYarrowby: () => orderByYarrowby,
  },
  referral: {
    landing: () => referralLanding,
  },
  home: {
    programUpsell: {
      mro: () => programMro,
    },
  },
  hdr: {
    logo: () => hdrLogo,
  },
  schedule: {
    rdpHopUp: () => scheduleRdpHopup,
  },
  rlp: {
    upsell: () => rlpUpsell,
  },
  yk: {
    orderConfirmBg: () => ykOrderHeaderBg,
    ykLandingPageHeaderBg: () => ykLandingPageHeaderBg,
    subscribeConfirmHopupImage: () => ykSubscribeFeatureImage,
    updatePreferencesImage: () => ykUpdatePreferencesImage,
    howItWorks1: () => ykHowItWorkDiscount,
    howItWorks2: () => ykHowItWorkDate,
    howItWorks3: () => ykHowItWorkSkip,
    pageHeader: () => ykPageHeaderIcon,
  },
};

export const overlay = {
  restaurantCard: {
    dinnerRush: () => dinnerRushOverlay,
    closeForTonight: () => restaurantCardOverlay,
  },
};

export const membership = {
  homepage: {
    img: () => membershipHomepage,
  },
};
