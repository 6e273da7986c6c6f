/*
 * Puts three page layouts into miniature phones and lets one button raise or drop a simulated
 * keyboard in all of them at once. The toggle passes a height to `playKeyboard` and flips the
 * state that draws the grey block, so the two stay in step. Each page is built here and handed to
 * `Phone`, which knows only whether the block is shown.
 */
import { useState, type ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Button, CustomKeyboardView, InputV2, KeyboardScrollView } from '@/component';
import { KeyboardToolbarID } from '@/component/Keyboard/IOSKeyboardToolbar';
import { playKeyboard } from '@/platform/native/keyboard.web';
import { isAndroid } from '@/platform/os';
import { Color } from '@/shared/Color';
import { FontStyle } from '@/shared/FontStyle';
import { scale } from '@/shared/scale';
import { Sample } from './Sample';

/**
 * Serves both `playKeyboard` and the drawn block; with two separate values the announced height
 * and the covered area would disagree.
 */
const keyboardHeight = scale(150);

const Form = ({ fields }: { fields: number }) =>
  Array.from({ length: fields }, (_, index) => (
    <InputV2
      key={index}
      style={styles.field}
      label={`Line ${index + 1}`}
      inputAccessoryViewID={KeyboardToolbarID}
    />
  ));

const Footer = () => (
  <Button type="primary" style={styles.button}>
    Continue
  </Button>
);

/** A miniature page with a simulated keyboard, which covers the page on iOS and shrinks it on Android. */
function Phone({ isShown, children }: { isShown: boolean; children: ReactNode }) {
  // The keyboard comes after the page, so it is painted over it when absolute and stands below it
  // when relative.
  return (
    <View style={styles.phone}>
      {children}
      {isShown && (
        <View style={styles.keyboard}>
          <Text style={FontStyle.ParagraphXSmall}>The phone’s keyboard</Text>
        </View>
      )}
    </View>
  );
}

export function KeyboardPages() {
  const [isShown, show] = useState(false);
  const toggle = () => {
    // `isShown` is still the value before the flip: a hidden keyboard is played at full height, a
    // shown one at 0.
    playKeyboard(isShown ? 0 : keyboardHeight);
    show(!isShown);
  };
  // The keys double as sample names and React keys, so they must differ. The first two pages vary
  // only in the number of fields, 1 against 5.
  const pages: Record<string, ReactNode> = {
    'Scroll view with a sticky footer': (
      <KeyboardScrollView isSticky footerComponent={<Footer />}>
        <Form fields={1} />
      </KeyboardScrollView>
    ),
    'The same with content that is too long for it': (
      <KeyboardScrollView isSticky footerComponent={<Footer />}>
        <Form fields={5} />
      </KeyboardScrollView>
    ),
    'Footer under the page, scrolling along while the keyboard is up': (
      <CustomKeyboardView footer={<Footer />}>
        <Form fields={3} />
      </CustomKeyboardView>
    ),
  };
  return (
    <>
      <Button innerTestID="keyboard" type="outlined" style={styles.button} onPress={toggle}>
        {isShown ? 'Hide the keyboard' : 'Show the keyboard'}
      </Button>
      {Object.entries(pages).map(([name, page]) => (
        <Sample key={name} name={name}>
          <Phone isShown={isShown}>{page}</Phone>
        </Sample>
      ))}
    </>
  );
}

/**
 * A relative keyboard takes its `scale(150)` out of the phone's `scale(400)` column; an absolute
 * one leaves the layout alone and is pinned to the bottom edge.
 */
const styles = StyleSheet.create({
  phone: { height: scale(400), overflow: 'hidden' },
  field: { marginBottom: scale(20) },
  button: { width: '100%', marginBottom: scale(12) },
  keyboard: {
    position: isAndroid ? 'relative' : 'absolute',
    bottom: 0,
    alignItems: 'center',
    justifyContent: 'center',
    width: '100%',
    height: keyboardHeight,
    backgroundColor: Color.Background.Gray,
  },
});
