import addPayment from './icons/add_payment.png';
import addItems from './icons/addItems.png';
import amexPaymentIcon from './icons/amex_payment_icon.png';
import applePayPaymentIcon from './icons/apple_pay_payment_icon.png';
import applePay from './icons/applePay.png';
import arrowRightGreen from './icons/arrow_right_green.png';
import back from './icons/back.png';
import car from './icons/car.png';
import check from './icons/check.png';
import checkboxPrimary from './icons/checkbox_primary.png';
import checkboxPrimarySelected from './icons/checkbox_primary_selected.png';
import chevronRightSmall16 from './icons/chevron_right_small_16.png';
import circleLeft from './icons/circle_left.png';
import close from './icons/close.png';
import closeDarkGreen from './icons/close_dark_green.png';
import closeGreen from './icons/close_green.png';
import closeWhite from './icons/close_white.png';
import dietarySalt from './icons/dietary_salt.png';
import discoverPaymentIcon from './icons/discover_payment_icon.png';
import fastPickup from './icons/fast_pickup.png';
import googleIcon from './icons/google_icon.png';
import hdrLogo from './icons/hdr_logo.png';
import hdrPin from './icons/hdr_pin.png';
import hdrPin1 from './icons/hdr_pin1.png';
import hdrPin2 from './icons/hdr_pin2.png';
import hdrPin3 from './icons/hdr_pin3.png';
import icAlcoholTip from './icons/ic_alcohol_tip.png';
import icAllergenAlert from './icons/ic_allergen_alert.png';
import icCheckMark from './icons/ic_check_mark.png';
import icCheckMarkPickup from './icons/ic_check_mark_pickup.png';
import icGotos from './icons/ic_gotos.png';
import icMap from './icons/ic_map.png';
import icMenuList from './icons/ic_menu_list.png';
import icModifySmall from './icons/ic_modify_small.png';
import icPopular from './icons/ic_popular.png';
import icRlpClock from './icons/ic_rlp_clock.png';
import icShopCartWarning from './icons/ic_shopCart_warning.png';
import icSortPrice from './icons/ic_sort_price.png';
import icSortRecommended from './icons/ic_sort_recommended.png';
import icSortTime from './icons/ic_sort_time.png';
import icSpicyHot from './icons/ic_spicy_hot.png';
import icSpicyMedium from './icons/ic_spicy_medium.png';
import icSpicyMild from './icons/ic_spicy_mild.png';
import icTolvikDonationCheckbox from './icons/ic_tolvik_donation_checkbox.png';
import icTolvikDonationSelectedCheckbox from './icons/ic_tolvik_donation_selected_checkbox.png';
import icWhiteBack from './icons/ic_white_back.png';
import iconAddCircle from './icons/icon_add_circle.png';
import iconApplePay from './icons/icon_apple_pay.png';
import iconArrow from './icons/icon_arrow.png';
import iconBlackBack from './icons/icon_black_back.png';
import iconBlackGooglePay from './icons/icon_black_google_pay.png';
import iconDelivery from './icons/icon_delivery.png';
import iconExclamationWarning from './icons/icon_exclamation_warning.png';
import iconGooglePay from './icons/icon_google_pay.png';
import iconGreenBack from './icons/icon_green_back.png';
import iconHelp from './icons/icon_help.png';
import iconHelpGreen from './icons/icon_help_green.png';
import iconMinus from './icons/icon_minus.png';
import iconPickup from './icons/icon_pickup.png';
import iconPreloaded from './icons/icon_preloaded.png';
import iconTabDelivery from './icons/icon_tab_delivery.png';
import iconTabPickup from './icons/icon_tab_pickup.png';
import information from './icons/information.png';
import locationMark from './icons/location_mark.png';
import mastercardPaymentIcon from './icons/mastercard_payment_icon.png';
import membershipSavingAmount from './icons/membership_saving_amount.png';
import motor from './icons/motor.png';
import mpLocationMark from './icons/mp_location_mark.png';
import multiRestaurantLogo from './icons/multi_restaurant_logo.png';
import newRestaurantBadge from './icons/new_restaurant_badge.png';
import noPaymentIcon from './icons/no_payment_icon.png';
import notMro from './icons/not_mro.png';
import payPal from './icons/payPal.png';
import preloadedImage from './icons/preloaded-image.png';
import primaryRightArrow from './icons/primary_right_arrow.png';
import primaryRightArrowSmall from './icons/primary_right_arrow_small.png';
import primarySelect from './icons/primary_select.png';
import referralBanner from './icons/referral_banner.png';
import referralCoinXs from './icons/referral_coin_xs.png';
import ringBack from './icons/ring_back.png';
import selected16X16 from './icons/selected_16X16.png';
import supportEmail from './icons/support_email.png';
import supportPhone from './icons/support_phone.png';
import supportText from './icons/support_text.png';
import toastTipExclamation from './icons/toast_tip_exclamation.png';
import toastTipSuccess from './icons/toast_tip_success.png';
import tolvikSpot90 from './icons/tolvik_spot90.png';
import tolvikTrackingBanner from './icons/tolvik_tracking_banner.png';
import trashLarge from './icons/trash_large.png';
import trashcan16 from './icons/trashcan_16.png';
import visaPaymentIcon from './icons/visa_payment_icon.png';
import warnIcon from './icons/warnIcon.png';
import ykRdpFooterBg from './icons/yk_rdp_footer_bg.png';

export const icons = {
  sort: {
    RECOMMENDED: () => icSortRecommended,
    DELIVERY_TIME: () => icSortTime,
    PRICE_ASC: () => icSortPrice,
  },
  toast: {
    exclamation: () => toastTipExclamation,
    success: () => toastTipSuccess,
  },
  checkBox: {
    tolvik: {
      checkBox: () => icTolvikDonationCheckbox,
      selectedCheckBox: () => icTolvikDonationSelectedCheckbox,
    },
  },
  exclamation: {
    warning: () => iconExclamationWarning,
  },
  minus: {
    circle: () => iconMinus,
  },
  add: {
    circle: () => iconAddCircle,
    addItems: () => addItems,
  },
  trash: {
    large: () => trashLarge,
    small: () => trashcan16,
  },
  edit: {
    small: () => icModifySmall,
  },
  select: {
    primary: () => primarySelect,
    selected: () => selected16X16,
  },
  back: {
    default: () => back,
  },
  close: {
    default: () => close,
    white: () => closeWhite,
    dark_green: () => closeDarkGreen,
  },
  warn: {
    default: () => warnIcon,
    primary: () => information,
  },
  chili: {
    mild: () => icSpicyMild,
    medium: () => icSpicyMedium,
    hot: () => icSpicyHot,
  },
  arrow: {
    default: () => iconArrow,
    primaryRight: () => primaryRightArrow,
    primaryRightSmall: () => primaryRightArrowSmall,
    circleLeft: () => circleLeft,
    arrowRightGreen: () => arrowRightGreen,
    chevronRightSmall16: () => chevronRightSmall16,
  },
  checkbox: {
    selected: () => checkboxPrimarySelected,
    unselected: () => checkboxPrimary,
    darkSelected: () => icTolvikDonationSelectedCheckbox,
    darkUnselected: () => icTolvikDonationCheckbox,
  },
  help: {
    default: () => iconHelp,
    green: () => iconHelpGreen,
  },
  location: {
    checkoutMark: () => icCheckMark,
    checkoutPickupMark: () => icCheckMarkPickup,
  },
  order: {
    orderLocation: () => locationMark,
    mpOrderLocation: () => mpLocationMark,
    tolvik_tracking_banner: () => tolvikTrackingBanner,
    hdr_pin: () => hdrPin,
    hdr_pin1: () => hdrPin1,
    hdr_pin2: () => hdrPin2,
    hdr_pin3: () => hdrPin3,
    car: () => car,
    motor: () => motor,
  },
  support: {
    phone: () => supportPhone,
    text: () => supportText,
    email: () => supportEmail,
  },
  check: {
    success: () => check,
  },
  cart: {
    warning: () => icShopCartWarning,
  },
  payment: {
    applePay: () => applePay,
    applePay2: () => iconApplePay,
    payPal: () => payPal,
    googlePay: () => iconBlackGooglePay,
    add: () => addPayment,
    noPayment: () => noPaymentIcon,
    visa: () => visaPaymentIcon,
    discover: () => discoverPaymentIcon,
    amex: () => amexPaymentIcon,
    mastercard: () => mastercardPaymentIcon,
    applePayCard: () => applePayPaymentIcon,
    googlePayCard: () => iconGooglePay,
  },
  tolvik: {
    tolvikSpot90: () => tolvikSpot90,
  },
  preloadedImage: {
    preloadedImage: () => preloadedImage,
    preloadedIcon: () => iconPreloaded,
  },
  fulfillmentOption: {
    tabDelivery: () => iconTabDelivery,
    tabPickup: () => iconTabPickup,
    delivery: () => iconDelivery,
    pickup: () => iconPickup,
    fastPickup: () => fastPickup,
  },
  rdp: {
    popular: () => icPopular,
    goTos: () => icGotos,
  },
  meal: {
    allergenAlert: () => icAllergenAlert,
  },
  rlp: {
    clock: () => icRlpClock,
  },
  home: {
    newRestaurantBadge: () => newRestaurantBadge,
  },
  hdr: {
    map: () => icMap,
    menuList: () => icMenuList,
    logo: () => hdrLogo,
  },
  membership: {
    savingAmount: () => membershipSavingAmount,
  },
  multi: {
    logo: () => multiRestaurantLogo,
    notMro: () => notMro,
  },
  referral: {
    banner: () => referralBanner,
    xs_coin: () => referralCoinXs,
  },
  dietary: {
    salt: () => dietarySalt,
  },
  yk: {
    rdpFooterBg: () => ykRdpFooterBg,
  },
  review: {
    googleIcon: () => googleIcon,
  },
};

export const alcohol = {
  tip: () => icAlcoholTip,
};

export const screenCommonIcons = {
  back: {
    default: () => iconBlackBack,
    white: () => icWhiteBack,
    black: () => iconBlackBack,
    green: () => iconGreenBack,
  },
  close: {
    default: () => close,
    green: () => closeGreen,
    white: () => closeWhite,
  },
  ring: {
    default: () => ringBack,
  },
};
