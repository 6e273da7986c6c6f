/*
 * Draws a pressable label whose colours and height come from the tables in buttonLook. The props
 * and the screen's focus are first reduced to a few values: the look, the text and whether a
 * spinner shows. Looking disabled and being disabled are kept apart: colours and test ID follow
 * the first, the touchable and the accessibility state the second. While the spinner shows, the
 * label stays laid out but transparent beneath it, so the button keeps its size.
 */
import { memo, type ReactNode } from 'react';
import {
  StyleSheet,
  TouchableOpacity,
  View,
  type StyleProp,
  type TextStyle,
  type TouchableOpacityProps,
  type ViewStyle,
} from 'react-native';
import { AnimationPlayer } from '@/platform/view/AnimationPlayer';
import { Resources } from '@/resources';
import { CommonStyles } from '@/shared/CommonStyles';
import { FontStyle } from '@/shared/FontStyle';
import type { Maybe } from '@/shared/format/Maybe';
import { FormatUtil } from '@/shared/FormatUtil';
import { scale } from '@/shared/scale';
import { testID } from '../testID';
import { Text } from '../Text/Text';
import { useScreenFocus } from '../useScreenFocus';
import { buttonHeights, buttonLooks, type ButtonSize, type ButtonType } from './buttonLook';

/**
 * Whatever is picked here lands in the rest props of Button and is spread on the touchable, so a
 * further handler needs no other wiring.
 */
export interface ButtonProps extends Pick<
  TouchableOpacityProps,
  'onLayout' | 'onLongPress' | 'onPress' | 'onPressOut'
> {
  children?: Maybe<string>;
  type?: ButtonType;
  size?: ButtonSize;
  disabled?: boolean;
  /** Looks disabled and can still be pressed. */
  showDisabledStyle?: boolean;
  loading?: boolean;
  /** Rendered before the label. */
  icon?: ReactNode;
  /** "capitalize", the default, writes the label in sentence case. */
  textTransform?: 'capitalize' | 'none';
  /**
   * Marks the label, not the touchable. A button that looks disabled adds a suffix, so "save"
   * becomes "save_disabled".
   */
  innerTestID?: string;
  /**
   * Applied last, so it can override the width, the height and the colours of the look.
   */
  style?: StyleProp<ViewStyle>;
  txtStyle?: StyleProp<TextStyle>;
}

/** The app's call to action. It can't be pressed while another screen or a hop-up lies over its own. */
export const Button = memo(function Button({
  children,
  type = 'default',
  size = 'default',
  disabled = false,
  showDisabledStyle = false,
  loading = false,
  icon,
  textTransform,
  innerTestID,
  style,
  txtStyle,
  ...handlers
}: ButtonProps) {
  const hasFocus = useScreenFocus();
  const looksDisabled = disabled || showDisabledStyle;
  // A type that the table lacks gets the default look. An unknown size, however, gets the small
  // height, while a size left out gets the default one.
  const look = (buttonLooks[type] ?? buttonLooks.default)[looksDisabled ? 'disabled' : 'enabled'];
  const label = textTransform === 'none' ? children : FormatUtil.capitalizeFirst(children);
  // A disabled button shows no spinner even when it is loading. Loading alone blocks presses but
  // keeps the enabled colours, since looksDisabled doesn't take it into account.
  const spins = loading && !disabled && hasFocus;

  // The touchable itself is no accessibility element; the label inside carries the button role and
  // the disabled state.
  return (
    <TouchableOpacity
      {...handlers}
      accessible={false}
      focusable={false}
      activeOpacity={0.7}
      disabled={disabled || loading || !hasFocus}
      style={[styles.button, { height: buttonHeights[size] ?? buttonHeights.small }, look.face, style]}
    >
      <View style={[styles.content, spins && styles.hidden]}>
        {icon}
        <Text
          {...testID(innerTestID ? innerTestID + (looksDisabled ? '_disabled' : '') : '')}
          role="button"
          aria-disabled={disabled || loading}
          style={[styles.label, look.label, txtStyle]}
        >
          {label}
        </Text>
      </View>
      {spins && (
        <View
          accessible
          role="progressbar"
          accessibilityLabel="Loading"
          style={[StyleSheet.absoluteFill, styles.cover]}
        >
          <AnimationPlayer
            document={Resources.animations.spinner.buttonLoading}
            style={styles.spinner}
            autoPlay
            loop
          />
        </View>
      )}
    </TouchableOpacity>
  );
});

const styles = StyleSheet.create({
  button: {
    width: CommonStyles.width - 2 * CommonStyles.padding,
    borderRadius: scale(5),
    paddingHorizontal: scale(5),
    justifyContent: 'center',
  },
  content: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  cover: { alignItems: 'center', justifyContent: 'center' },
  spinner: { width: scale(25), height: scale(25) },
  hidden: { opacity: 0 },
  label: { ...FontStyle.InteractiveSmall, flexShrink: 1, textAlign: 'center' },
});
