/*
 * Pins the runtime names that the component index exports, so that adding, removing or renaming
 * one fails until the lists here agree. The three lists are joined and sorted before the
 * comparison, which makes their grouping and order irrelevant, but a name written twice fails the
 * test.
 */
import * as kit from './index';

const ownNames = `
  Screen ScreenLeftIcon ScreenRightIcon CustomSafeArea Text HighLightWords HighLightKeywordContext OrderItemText
  ActionSheet CenterModal CommonErrorModal HopUpHeader SmallOrderModal TipModal Button AnimationCount CircleCount
  Bullet CheckBox LoadingMask SettingSwitch Toast QuibToast Popover PopoverView SkeletonScreen ImageContent CardBone
  PreviewImage ImageLegacy Carousel ZoomImage ImageZoomSlider InputV2 KeyboardScrollView DatePicker WebView
  LinearGradientSVG LinearGradientOverlay TouchNav SpicyIcon DietarySaltIcon CheckoutMapView DonationView PaymentIcon
  RatingsView GFTipsBanner LargeImageZoomSlider testID
`;

const unitNames = `
  Switch ActionSheetV2 PopoverV2 DirectionOption TolvikPlusSavingsFee Typography PausedForOrdersBanner Collapse
  CustomKeyboardView ClosingHours DietIcons getDiets Rating RatingScore RestaurantStatusBanner SeeMore TelInput
  CommonCartBanner InView OrderAmount OrderAmountItem SmallOrderAmountItem YKAmountView YKOrderAmount OrderAmountContext
  OrderAmountUtil AmountType checkAmount styles discountStyle AllergenSelections TipInputView
`;

const iconNames = `
  AllergensIcon allergensSvg BottomTabIcon CaretSmall Check16 CheckCircleFill CheckboxActive CheckboxIcon Chevron16
  ChevronSmallIcon Clock ColorUtil CurrentLocation DIET_SVG DietIcon FastDeliveryTime MapPin MemberLogo
  MemberSmallLogo Menu24 MPPickupIcon Payment24 Phone24 PickupTip QuantityIcon SearchIcon SettingsIcon ShareIcon Star
  StorefrontSmall SupportIcon Thumb TolvikLogo TolvikSmallLogo TolvikSpot TooltipIcon X12 X16 XCircleFill YKSmallLogo
  YKStar YKStarFill
`;

/**
 * The trim matters: each list begins and ends with a line break, which would otherwise yield an
 * empty name at both ends.
 */
const namesIn = (text: string) => text.trim().split(/\s+/);

test('the kit offers these names, all bound, and no others', () => {
  // An export that exists but holds undefined is dropped here and then shows up as missing. Type
  // exports such as `DatePickerHandle` have no runtime value, so they don't belong in the lists.
  const offered = Object.entries(kit).filter(([, value]) => value !== undefined);
  expect(offered.map(([name]) => name).toSorted()).toEqual(
    [ownNames, unitNames, iconNames].flatMap(namesIn).toSorted(),
  );
});
