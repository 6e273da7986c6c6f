import ablesee from '../../app/resources/icons/ablesee.png';
import unablesee from '../../app/resources/icons/unablesee.png';
import backWhite from '../../app/resources/icons/back_white.png';
import closeDark from '../../app/resources/icons/close_dark.png';
import chefsIcon from '../../app/resources/icons/chefs_icon.png';
import tableware from '../../app/resources/icons/tableware.png';
import clear from '../../app/resources/icons/clear.png';
import icAboutRestaurantNotifySuccess from '../../app/resources/icons/ic_about_restaurant_notify_success.png';
import icWaitlistSuccess from '../../app/resources/icons/ic_waitlist_success.png';
import iconMute from '../../app/resources/icons/icon_mute.png';
import iconVolume from '../../app/resources/icons/icon_volume.png';
import iconOrderCancelReceipt from '../../app/resources/icons/icon_order_cancel_receipt.png';
import iconPayment from '../../app/resources/icons/icon_payment.png';
import iconZoomAdd from '../../app/resources/icons/icon_zoom_add.png';
import iconZoomMinus from '../../app/resources/icons/icon_zoom_minus.png';
import preloadedImageLocal from '../../app/resources/icons/preloaded-image-local.png';
import resendCodeIcon from '../../app/resources/icons/resend_code_icon.png';
import update from '../../app/resources/icons/update.png';
import warning from '../../app/resources/icons/warning.png';
import tolvik from '../../app/resources/icons/tolvik.png';
import ykMenuPreferencesSettingHeaderImage from '../../app/resources/imgs/yk_menu_preferences_setting_header_image.png';
import ykProteinPreferencesSettingHeaderImage from '../../app/resources/imgs/yk_protein_preferences_setting_header_image.png';
import wellnessMarbleVarietyPrepared from '../../app/resources/imgs/wellness-marble-variety-prepared.jpg';
import ykRdpCalendar from '../../app/resources/imgs/yk_rdp_calendar.png';

/** The shipped pictures that screens take by their files. */
export const lonePictures = {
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
