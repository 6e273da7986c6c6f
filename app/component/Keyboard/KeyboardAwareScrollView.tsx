import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View, type ScrollViewProps } from 'react-native';
import { findFocusedField } from '@/platform/native/keyboard';
import { isAndroid } from '@/platform/os';
import { keyboardEvents, useKeyboard } from './useKeyboard';

export interface KeyboardAwareScrollViewProps extends ScrollViewProps {
  ref?: Ref<Pick<ScrollView, 'scrollTo'>>;
  /** Kept free between the field that has the focus and the keyboard, together with `extraScrollHeight`. */
  extraHeight?: number;
  extraScrollHeight?: number;
  /** Milliseconds until the field is scrolled into view. */
  keyboardOpeningTime?: number;
  /** Where the view scrolls to when the keyboard goes. */
  resetScrollToCoords?: { x: number; y: number };
  /** Lets short content fill the view. */
  fills?: boolean;
}

/** Scrolls the field that has the focus above the keyboard. */
export function KeyboardAwareScrollView({
  ref,
  extraHeight = 75,
  extraScrollHeight = 0,
  keyboardOpeningTime = 250,
  resetScrollToCoords,
  fills = false,
  contentContainerStyle,
  children,
  onScroll,
  onFocus,
  ...rest
}: KeyboardAwareScrollViewProps) {
  const view = useRef<ScrollView>(null);
  const offset = useRef(0);
  const keyboardTop = useRef(Infinity);
  const [keyboardSpace, setKeyboardSpace] = useState(0);
  useImperativeHandle(ref, () => ({ scrollTo: (...to) => view.current?.scrollTo(...to) }), []);

  const revealField = () =>
    setTimeout(
      () =>
        findFocusedField((bottom) => {
          const covered = bottom + extraHeight + extraScrollHeight - keyboardTop.current;
          if (covered > 0) view.current?.scrollTo({ y: offset.current + covered });
        }),
      keyboardOpeningTime,
    );

  useKeyboard(keyboardEvents.show, ({ endCoordinates }) => {
    keyboardTop.current = endCoordinates.screenY;
    setKeyboardSpace(endCoordinates.height + extraScrollHeight);
    revealField();
  });

  useKeyboard(keyboardEvents.hide, () => {
    keyboardTop.current = Infinity;
    setKeyboardSpace(0);
    if (resetScrollToCoords) view.current?.scrollTo(resetScrollToCoords);
  });

  return (
    <ScrollView
      keyboardShouldPersistTaps="handled"
      showsVerticalScrollIndicator={false}
      scrollEventThrottle={16}
      {...rest}
      ref={view}
      contentContainerStyle={[fills && styles.filling, contentContainerStyle]}
      onFocus={(event) => {
        // Android sends no keyboard event when the focus moves from one field to the next.
        if (isAndroid && keyboardSpace > 0) revealField();
        onFocus?.(event);
      }}
      onScroll={(event) => {
        offset.current = event.nativeEvent.contentOffset.y;
        onScroll?.(event);
      }}
    >
      {children}
      <View style={{ height: keyboardSpace }} />
    </ScrollView>
  );
}

const styles = StyleSheet.create({ filling: { flexGrow: 1 } });
