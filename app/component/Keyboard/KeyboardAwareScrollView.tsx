import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View, type ScrollViewProps } from 'react-native';
import { findFocusedField } from '@/platform/native/keyboard';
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
  ...rest
}: KeyboardAwareScrollViewProps) {
  const view = useRef<ScrollView>(null);
  const offset = useRef(0);
  const [keyboardSpace, setKeyboardSpace] = useState(0);
  useImperativeHandle(ref, () => ({ scrollTo: (...to) => view.current?.scrollTo(...to) }), []);

  useKeyboard(keyboardEvents.show, ({ endCoordinates }) => {
    setKeyboardSpace(endCoordinates.height + extraScrollHeight);
    const lowest = endCoordinates.screenY - extraHeight - extraScrollHeight;
    setTimeout(
      () =>
        findFocusedField((bottom) => {
          if (bottom > lowest) view.current?.scrollTo({ y: offset.current + bottom - lowest });
        }),
      keyboardOpeningTime,
    );
  });

  useKeyboard(keyboardEvents.hide, () => {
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
