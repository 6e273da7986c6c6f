export { Button } from './Button/Button';
export { ActionSheet } from './HopUp/ActionSheet';
export { ActionSheetV2 } from './HopUp/ActionSheetV2';
export { CenterModal } from './HopUp/CenterModal';
export { CommonErrorModal } from './HopUp/CommonErrorModal';
export { HopUpHeader } from './HopUp/HopUpHeader';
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
export { Screen } from './Screen/Screen';
export { ScreenLeftIcon } from './Screen/ScreenLeftIcon';
export { HeaderType$Screen, IconColorType$Screen, IconType$Screen } from './Screen/screenLook';
export { ScreenRightIcon } from './Screen/ScreenRightIcon';
export { testID } from './testID';
export { Text } from './Text/Text';
