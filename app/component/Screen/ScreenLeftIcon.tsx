/*
 * Renders the left control of a page header, chosen in this order: the parent's own element, a
 * placeholder where there is no page to go back to, or an image button. A press runs onPress, by
 * default the navigation service's goBack. It passes through guarded, so that a quick double tap
 * doesn't go back two pages.
 */
import { NavigationContext } from '@react-navigation/native';
import { memo, use, type ReactElement } from 'react';
import { Image, TouchableOpacity, View, type ImageStyle, type StyleProp, type ViewStyle } from 'react-native';
import { Navigation } from '@/service/Navigation';
import { CommonStyles } from '@/shared/CommonStyles';
import { FormatUtil } from '@/shared/FormatUtil';
import { guarded } from '@/shared/PreventDoublePress';
import { testID } from '../testID';
import { leftIconImages, type IconColorType$Screen, type IconType$Screen } from './screenLook';
import { slotStyles } from './slot';

export interface ScreenLeftIconProps {
  /** Takes the place of the button. */
  leftIcon?: ReactElement;
  /** Shows the button even where there is no page to go back to. */
  alwaysShow?: boolean;
  iconColorType?: IconColorType$Screen;
  iconType?: IconType$Screen;
  /** Called instead of going back. */
  onPress?: () => void;
  /**
   * Becomes part of the button's test ID: CHECKOUT_PAGE gives back_button_on_checkout_page.
   */
  pageTestID?: string;
  style?: StyleProp<ViewStyle>;
  iconStyle?: StyleProp<ImageStyle>;
  /** Keeps the touch area as small as the image. */
  deprecatedHitSlop?: boolean;
}

/** A page's back or close button. */
export const ScreenLeftIcon = memo(function ScreenLeftIcon({
  leftIcon,
  alwaysShow = false,
  iconColorType = 'normal',
  iconType = 'normal',
  onPress = Navigation.goBack,
  pageTestID,
  style,
  iconStyle,
  deprecatedHitSlop = false,
}: ScreenLeftIconProps) {
  // Outside a navigator the context is undefined, which counts as having no page to go back to.
  const canGoBack = use(NavigationContext)?.canGoBack() ?? false;

  if (leftIcon) {
    return leftIcon;
  }
  if (!alwaysShow && !canGoBack) {
    return <View style={slotStyles.slot} />;
  }
  // Some colours lack a shape: black with close, for example, gives undefined, and the button then
  // renders without an image.
  const image = leftIconImages[iconColorType][iconType];
  return (
    <TouchableOpacity
      accessibilityLabel={iconType === 'close' ? 'Close' : 'Back'}
      {...testID(pageTestID ? `back_button_on_${FormatUtil.stringToLowerCase(pageTestID)}` : 'back_button')}
      accessibilityRole="button"
      hitSlop={deprecatedHitSlop ? undefined : CommonStyles.hitSlop20}
      style={[slotStyles.slot, style]}
      onPress={guarded(onPress)}
    >
      {image && <Image source={image} style={[slotStyles.image, iconStyle]} />}
    </TouchableOpacity>
  );
});
