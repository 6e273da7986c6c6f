/*
 * Lays out a page's scrolling body and places its footer either at the end of the content or
 * floating above the keyboard. useKeyboardHeight turns keyboard events into a height and passes
 * them on to the callbacks; that height lifts the floating footer, hides the spacer and stops the
 * content from filling the view. Layout callbacks measure the content's end and the footer's top,
 * and once these cross, the footer moves into the content and stays there.
 */
import { useState, type ReactNode } from 'react';
import { StyleSheet, View, type KeyboardEvent, type StyleProp, type ViewStyle } from 'react-native';
import { isAndroid, isIos } from '@/platform/os';
import { LayoutAnimationUtil } from '@/shared/LayoutAnimationUtil';
import { KeyboardAwareScrollView, type KeyboardAwareScrollViewProps } from './KeyboardAwareScrollView';
import { useKeyboard } from './useKeyboard';

export interface KeyboardScrollViewProps extends Pick<
  KeyboardAwareScrollViewProps,
  'extraScrollHeight' | 'keyboardOpeningTime' | 'resetScrollToCoords'
> {
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
  footerComponent?: ReactNode;
  /** On iOS the footer floats over the page's end and on the keyboard, until it would cover the content. */
  isSticky?: boolean;
  /** Leaves out the space that pushes the footer to the page's end. */
  hideStickyView?: boolean;
  onKeyboardShow?: (event: KeyboardEvent) => void;
  onKeyboardHide?: () => void;
  /**
   * Spread last, so an entry here wins over the props above; a `style` replaces the frame's flex
   * as well.
   */
  keyboardScrollViewProps?: KeyboardAwareScrollViewProps;
}

const followKeyboard = ({ duration }: KeyboardEvent) =>
  LayoutAnimationUtil.configureNext({ duration, update: { type: LayoutAnimationUtil.Types.keyboard } });

/** Height of an iPhone's keyboard while it is shown. On Android the footer never floats. */
function useKeyboardHeight({
  onKeyboardShow,
  onKeyboardHide,
}: Pick<KeyboardScrollViewProps, 'onKeyboardShow' | 'onKeyboardHide'>): number {
  const [height, setHeight] = useState(0);

  useKeyboard('keyboardWillShow', (event) => {
    // A second show event keeps the first height: 300 and then 340 stays at 300, though the
    // callback hears of both. The animation is configured before the state changes because it
    // applies to the next layout.
    if (!height) {
      followKeyboard(event);
      setHeight(event.endCoordinates.height);
    }
    onKeyboardShow?.(event);
  });
  useKeyboard('keyboardWillHide', (event) => {
    if (!height) return;
    followKeyboard(event);
    setHeight(0);
    onKeyboardHide?.();
  });
  useKeyboard('keyboardDidShow', (event) => {
    // iOS sends this event too, after the one handled above; the check keeps a show from being
    // reported twice.
    if (isAndroid) onKeyboardShow?.(event);
  });
  useKeyboard('keyboardDidHide', () => {
    if (isAndroid) onKeyboardHide?.();
  });

  return height;
}

/** The scrolling body of a page with text fields; its footer stays at the page's end while the content is short. */
export function KeyboardScrollView({
  children,
  style,
  footerComponent,
  isSticky = false,
  hideStickyView = false,
  extraScrollHeight,
  keyboardOpeningTime,
  resetScrollToCoords,
  onKeyboardShow,
  onKeyboardHide,
  keyboardScrollViewProps,
}: KeyboardScrollViewProps) {
  const keyboardHeight = useKeyboardHeight({ onKeyboardShow, onKeyboardHide });
  // The spacer's y, which is where the content ends. A y of 0 is ignored, so the last measured end
  // is kept.
  const [contentEnd, setContentEnd] = useState(0);
  // Read on mount only: a later change of `isSticky` has no effect.
  const [floats, setFloats] = useState(isIos && isSticky);
  const [footerTop, setFooterTop] = useState(Infinity);
  // Setting state during render makes React render again at once, and the `floats` check ends the
  // repetition. In a frame of 700 with a keyboard of 300 and a footer of 80, the footer's top is
  // 320, so content that ends at 350 takes it in. Before any layout Infinity < 0 is false, so the
  // footer floats.
  if (floats && footerTop < contentEnd) setFloats(false);

  return (
    <View style={styles.frame}>
      <KeyboardAwareScrollView
        style={[styles.frame, style]}
        fills={!keyboardHeight}
        extraScrollHeight={extraScrollHeight || 50}
        keyboardOpeningTime={keyboardOpeningTime}
        resetScrollToCoords={resetScrollToCoords}
        {...keyboardScrollViewProps}
      >
        {children}
        {!hideStickyView && (
          <View
            style={[styles.space, keyboardHeight > 0 && styles.gone]}
            onLayout={({ nativeEvent: { layout } }) => setContentEnd((end) => layout.y || end)}
          />
        )}
        {!floats && footerComponent}
      </KeyboardAwareScrollView>
      {floats && !!footerComponent && (
        <View
          style={[styles.floating, { bottom: keyboardHeight }]}
          onLayout={({ nativeEvent: { layout } }) => setFooterTop(layout.y)}
        >
          {footerComponent}
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { flex: 1 },
  space: { flexGrow: 1 },
  gone: { display: 'none' },
  floating: { position: 'absolute', left: 0, right: 0 },
});
