/*
 * Keeps a footer below a scrolling body and moves it into the body on Android or while `isUp` is
 * set. A keyboard frame event sets `isUp` by comparing the keyboard's top edge with the last one,
 * and `isUp` also decides whether short content fills the view. Moving the footer mounts it anew,
 * so state kept inside it is lost.
 */
import { useRef, useState, type ReactNode } from 'react';
import { StyleSheet, View, type KeyboardEvent, type StyleProp, type ViewStyle } from 'react-native';
import { isAndroid } from '@/platform/os';
import { KeyboardAwareScrollView, type KeyboardAwareScrollViewProps } from './KeyboardAwareScrollView';
import { useKeyboard } from './useKeyboard';

export interface CustomKeyboardViewProps extends KeyboardAwareScrollViewProps {
  footer?: ReactNode;
  /** Style of the spacer that pushes the footer to the end of the page. */
  visibleViewStyle?: StyleProp<ViewStyle>;
  onKeyboardWillChangeFrame?: (event: KeyboardEvent) => void;
}

/** A scrolling body with a fixed footer, which scrolls along while an iPhone's keyboard is up. */
export function CustomKeyboardView({
  children,
  style,
  footer,
  visibleViewStyle,
  onKeyboardWillChangeFrame,
  ...rest
}: CustomKeyboardViewProps) {
  const [isUp, setIsUp] = useState(false);
  const lastTop = useRef(0);

  useKeyboard('keyboardWillChangeFrame', (event) => {
    const top = event.endCoordinates.screenY;
    // A smaller screenY means a higher keyboard: tops of 500 and then 800 give up, then down. A
    // last top of 0 stands for no event yet, and an unchanged top leaves the state alone.
    if (top !== lastTop.current) setIsUp(lastTop.current === 0 || top < lastTop.current);
    lastTop.current = top;
    onKeyboardWillChangeFrame?.(event);
  });

  const footerScrolls = isUp || isAndroid;
  return (
    <View style={styles.frame}>
      <KeyboardAwareScrollView {...rest} style={[styles.frame, style]} fills={!isUp}>
        {children}
        {footerScrolls && (
          <>
            <View style={[styles.space, visibleViewStyle]} />
            {footer}
          </>
        )}
      </KeyboardAwareScrollView>
      {!footerScrolls && footer}
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { flex: 1 },
  space: { flexGrow: 1 },
});
