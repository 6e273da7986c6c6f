import ablesee from '@/resources/icons/ablesee.png';
import backWhite from '@/resources/icons/back_white.png';
import chefsIcon from '@/resources/icons/chefs_icon.png';
import clear from '@/resources/icons/clear.png';
import closeDark from '@/resources/icons/close_dark.png';
import icAboutRestaurantNotifySuccess from '@/resources/icons/ic_about_restaurant_notify_success.png';
import icWaitlistSuccess from '@/resources/icons/ic_waitlist_success.png';
import iconMute from '@/resources/icons/icon_mute.png';
import iconOrderCancelReceipt from '@/resources/icons/icon_order_cancel_receipt.png';
import iconPayment from '@/resources/icons/icon_payment.png';
import iconVolume from '@/resources/icons/icon_volume.png';
import iconZoomAdd from '@/resources/icons/icon_zoom_add.png';
import iconZoomMinus from '@/resources/icons/icon_zoom_minus.png';
import preloadedImageLocal from '@/resources/icons/preloaded-image-local.png';
import resendCodeIcon from '@/resources/icons/resend_code_icon.png';
import tableware from '@/resources/icons/tableware.png';
import tolvik from '@/resources/icons/tolvik.png';
import unablesee from '@/resources/icons/unablesee.png';
import update from '@/resources/icons/update.png';
import warning from '@/resources/icons/warning.png';
import wellnessMarbleVarietyPrepared from '@/resources/imgs/wellness-marble-variety-prepared.jpg';
import ykMenuPreferencesSettingHeaderImage from '@/resources/imgs/yk_menu_preferences_setting_header_image.png';
import ykProteinPreferencesSettingHeaderImage from '@/resources/imgs/yk_protein_preferences_setting_header_image.png';
import ykRdpCalendar from '@/resources/imgs/yk_rdp_calendar.png';

/** The shipped images that screens take by their files. */
export const loneImages = {
  ablesee,
  unablesee,
  backWhite,
  closeDark,
  chefsIcon,
  tableware,
  clear,
  icAboutRestaurantNotifySuccess,
  icWaitlistSuccess,
  iconMute,
  iconVolume,
  iconOrderCancelReceipt,
  iconPayment,
  iconZoomAdd,
  iconZoomMinus,
  preloadedImageLocal,
  resendCodeIcon,
  update,
  warning,
  tolvik,
  ykMenuPreferencesSettingHeaderImage,
  ykProteinPreferencesSettingHeaderImage,
  wellnessMarbleVarietyPrepared,
  ykRdpCalendar,
};
