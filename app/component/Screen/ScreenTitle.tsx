/*
 * Fills the middle of a header with the parent's element, a title or the meal kit's logo, and
 * stays blank when none applies. In each case it stretches over the space between the two side
 * controls.
 */
import { memo, type ReactElement } from 'react';
import { StyleSheet, View, type StyleProp, type TextStyle } from 'react-native';
import { CommonStyles } from '@/shared/CommonStyles';
import { FontStyle } from '@/shared/FontStyle';
import { scale } from '@/shared/scale';
import { Text } from '../Text/Text';
import { MealKitLogo } from './MealKitLogo';
import { HeaderType$Screen, showsMealKitLogo } from './screenLook';

export interface ScreenTitleProps {
  /** Fills the title's place. */
  titleView?: ReactElement;
  title?: string;
  style?: StyleProp<TextStyle>;
  onPress?: () => void;
  /**
   * PRIMARY turns the title white, unless style sets another colour.
   */
  headerType?: HeaderType$Screen;
}

/** The parent's element, a title or, on the meal kit's pages, its logo. */
export const ScreenTitle = memo(function ScreenTitle({
  titleView,
  title,
  style,
  onPress,
  headerType,
}: ScreenTitleProps) {
  // titleView beats title, and a title beats the logo, even on a meal-kit header. An empty title
  // counts as none.
  if (!titleView && title) {
    return (
      <Text
        role="heading"
        numberOfLines={1}
        style={[styles.title, headerType === HeaderType$Screen.PRIMARY && styles.onGreen, style]}
        onPress={onPress}
      >
        {title}
      </Text>
    );
  }
  // The logo is considered only when titleView is null or undefined. For other header types the
  // slot has no content but still takes up its space.
  return <View style={styles.slot}>{titleView ?? (showsMealKitLogo(headerType) && <MealKitLogo />)}</View>;
});

const styles = StyleSheet.create({
  title: {
    ...FontStyle.EyebrowMediumAlt,
    flex: 1,
    paddingHorizontal: scale(8),
    lineHeight: scale(18),
    color: CommonStyles.color.black,
    textAlign: 'center',
    textTransform: 'uppercase',
  },
  onGreen: { color: CommonStyles.color.brightWhite },
  slot: { flex: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
});
