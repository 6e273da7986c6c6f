export { AllergenSelections } from './AllergenSelections/AllergenSelections';
export { Bullet } from './Bullet/Bullet';
export { Button } from './Button/Button';
export { Carousel } from './Carousel/Carousel';
export { CheckBox } from './CheckBox/CheckBox';
export { CheckoutMapView } from './CheckoutMapView/CheckoutMapView';
export { ClosingHours } from './ClosingHours/ClosingHours';
export { Collapse } from './Collapse/Collapse';
export { CommonCartBanner } from './CommonCartBanner/CommonCartBanner';
export { AnimationCount } from './Count/AnimationCount';
export { CircleCount } from './Count/CircleCount';
export { DatePicker, type DatePickerHandle } from './DatePicker/DatePicker';
export { DietarySaltIcon } from './DietarySaltIcon/DietarySaltIcon';
export { DietIcons } from './DietIcons/DietIcons';
export { getDiets } from './DietIcons/getDiets';
export { DonationView } from './DonationView/DonationView';
export { GFTipsBanner } from './GFTipsBanner/GFTipsBanner';
export { ActionSheet } from './HopUp/ActionSheet';
export { ActionSheetV2 } from './HopUp/ActionSheetV2';
export { CenterModal } from './HopUp/CenterModal';
export { CommonErrorModal } from './HopUp/CommonErrorModal';
export { HopUpHeader } from './HopUp/HopUpHeader';
export { SmallOrderModal } from './HopUp/SmallOrderModal';
export { TipModal } from './HopUp/TipModal';
export {
  AllergensIcon,
  allergensSvg,
  BottomTabIcon,
  CaretSmall,
  Check16,
  CheckboxActive,
  CheckboxIcon,
  CheckCircleFill,
  Chevron16,
  ChevronSmallIcon,
  Clock,
  ColorUtil,
  CurrentLocation,
  DIET_SVG,
  DietIcon,
  FastDeliveryTime,
  MapPin,
  MemberLogo,
  MemberSmallLogo,
  Menu24,
  MPPickupIcon,
  Payment24,
  Phone24,
  PickupTip,
  QuantityIcon,
  SearchIcon,
  SettingsIcon,
  ShareIcon,
  Star,
  StorefrontSmall,
  SupportIcon,
  Thumb,
  TolvikLogo,
  TolvikSmallLogo,
  TolvikSpot,
  TooltipIcon,
  X12,
  X16,
  XCircleFill,
  YKSmallLogo,
  YKStar,
  YKStarFill,
} from './icon/IconSet';
export { ImageZoomSlider } from './ImageZoomSlider/ImageZoomSlider';
export { InlineLoadingMask as LoadingMask } from './InlineLoadingMask/InlineLoadingMask';
export { InputV2, type InputV2Handle } from './InputV2/InputV2';
export { InView } from './InView/InView';
export { LargeImageZoomSlider } from './LargeImageZoomSlider/LargeImageZoomSlider';
export { LinearGradientOverlay } from './LinearGradient/LinearGradientOverlay';
export { LinearGradientSVG } from './LinearGradient/LinearGradientSVG';
export { styles, discountStyle } from './OrderAmount/amountStyles';
export { AmountType } from './OrderAmount/AmountType';
export { checkAmount } from './OrderAmount/checkAmount';
export { OrderAmount } from './OrderAmount/OrderAmount';
export { OrderAmountContext } from './OrderAmount/OrderAmountContext';
export { OrderAmountItem } from './OrderAmount/OrderAmountItem';
export { OrderAmountUtil } from './OrderAmount/OrderAmountUtil';
export { SmallOrderAmountItem } from './OrderAmount/SmallOrderAmountItem';
export { YKAmountView } from './OrderAmount/YKAmountView';
export { YKOrderAmount } from './OrderAmount/YKOrderAmount';
export { PaymentIcon } from './PaymentIcon/PaymentIcon';
export { DirectionOption } from './Popover/DirectionOption';
export { Popover } from './Popover/Popover';
export { PopoverV2 } from './Popover/PopoverV2';
export { PopoverView } from './Popover/PopoverView';
export { ImageLegacy } from './PreviewImage/ImageLegacy';
export { PreviewImage } from './PreviewImage/PreviewImage';
export { QuibToast } from './QuibToast/QuibToast';
export { Rating } from './Rating/Rating';
export { RatingScore } from './Rating/RatingScore';
export { RatingsView } from './RatingsView/RatingsView';
export { PausedForOrdersBanner } from './RestaurantStatusBanner/PausedForOrdersBanner';
export { RestaurantStatusBanner } from './RestaurantStatusBanner/RestaurantStatusBanner';
export { CustomSafeArea } from './Screen/CustomSafeArea';
export { CustomKeyboardView } from './Keyboard/CustomKeyboardView';
export { KeyboardScrollView } from './Keyboard/KeyboardScrollView';
export { Screen } from './Screen/Screen';
export { ScreenLeftIcon } from './Screen/ScreenLeftIcon';
export { ScreenRightIcon } from './Screen/ScreenRightIcon';
export { CardBone } from './Skeleton/CardBone';
export { ImageContent } from './Skeleton/ImageContent';
export { SkeletonScreen } from './Skeleton/SkeletonScreen';
export { SpicyIcon } from './SpicyIcon/SpicyIcon';
export { SettingSwitch } from './Switch/SettingSwitch';
export { Switch } from './Switch/Switch';
export { testID } from './testID';
export { TelInput, type TelInputHandle } from './TelInput/TelInput';
export { OrderItemText } from './Text/OrderItemText';
export { SeeMore } from './Text/SeeMore';
export { HighLightKeywordContext, HighLightWords, Text } from './Text/TextComponents';
export { Typography } from './Text/Typography';
export { TipInputView } from './TipInputView/TipInputView';
export { Toast } from './Toast/Toast';
export { TolvikPlusSavingsFee } from './TolvikPlusSavingsFee/TolvikPlusSavingsFee';
export { TouchNav } from './TouchNav/TouchNav';
export { ImageViewer as ZoomImage } from './ZoomImage/ImageViewer';
export { WebView } from './WebView/WebView';
