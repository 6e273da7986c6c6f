import { memo, type ReactElement } from 'react';
import {
  Image,
  StyleSheet,
  TouchableOpacity,
  View,
  type ImageSourcePropType,
  type StyleProp,
  type TextStyle,
} from 'react-native';
import { CommonStyles } from '@/shared/CommonStyles';
import { testID } from '../testID';
import { Text } from '../Text/Text';
import { slotStyles } from './slot';

export interface ScreenRightIconProps {
  /** An element of the parent's own, which handles its presses itself. So does `rightIcon`. */
  rightView?: ReactElement;
  rightIcon?: ReactElement;
  title?: string;
  rightIconUrl?: ImageSourcePropType;
  /** What a screen reader calls the image. */
  label?: string;
  onPress?: () => void;
  testId?: string;
  /** Applies to the title. */
  style?: StyleProp<TextStyle>;
}

/** The control at a header's right end: the parent's element, a text or an image, the first that is given. */
export const ScreenRightIcon = memo(function ScreenRightIcon({
  rightView,
  rightIcon,
  title,
  rightIconUrl,
  label,
  onPress,
  testId,
  style,
}: ScreenRightIconProps) {
  const ownElement = rightView ?? rightIcon;
  if (ownElement) {
    return ownElement;
  }
  if (!title && !rightIconUrl) {
    return <View style={slotStyles.slot} />;
  }
  return (
    <TouchableOpacity
      accessibilityLabel={label}
      {...(testId && testID(testId))}
      accessibilityRole="button"
      hitSlop={CommonStyles.hitSlop12}
      style={slotStyles.slot}
      onPress={onPress}
    >
      {title ? (
        <Text style={[styles.title, style]}>{title}</Text>
      ) : (
        <Image source={rightIconUrl} style={slotStyles.image} />
      )}
    </TouchableOpacity>
  );
});

const styles = StyleSheet.create({
  title: { ...CommonStyles.eyebrowPrimary, color: CommonStyles.color.forestGreen },
});
