import { type RefObject, useRef, useState } from 'react';
import { Pressable, StyleSheet, TextInput, View, type StyleProp, type ViewStyle } from 'react-native';
import { testID, Text } from '@/component';
import { useKeyboard } from '@/component/Keyboard/useKeyboard';
import { isAndroid } from '@/platform/os';
import { Color } from '@/shared/Color';
import { CommonStyles } from '@/shared/CommonStyles';
import { FontStyle } from '@/shared/FontStyle';
import { scale } from '@/shared/scale';
import { CODE_LENGTH } from '../LoginUtil';

const positions = Array.from({ length: CODE_LENGTH }, (_, position) => position);

interface CodeFieldProps {
  ref?: RefObject<TextInput | null>;
  autoFocus?: boolean;
  code: string;
  boxStyle?: StyleProp<ViewStyle>;
  innerTestID: string;
  onChangeText: (text: string) => void;
}

const LABEL = 'Verification code';

/**
 * Shows each digit in a box of its own; an unseen text field takes what is typed. On Android an exploring finger finds
 * nothing in a view that takes no touches, so there the row speaks for the field.
 */
export function CodeField(props: CodeFieldProps) {
  const { ref, autoFocus = true, code, boxStyle, innerTestID, onChangeText } = props;
  const ownRef = useRef<TextInput>(null);
  const input = ref ?? ownRef;
  const [hasFocus, setHasFocus] = useState(false);
  const activePosition = Math.min(code.length, CODE_LENGTH - 1);

  useKeyboard('keyboardDidHide', () => {
    // Otherwise a press on the boxes would not bring the keyboard back.
    if (isAndroid) input.current?.blur();
  });

  return (
    <Pressable
      accessible={isAndroid}
      {...(isAndroid && { accessibilityLabel: LABEL, 'aria-valuetext': code })}
      style={styles.row}
      onPress={() => input.current?.focus()}
    >
      {positions.map((position) => (
        <View
          key={position}
          aria-hidden
          style={[styles.box, boxStyle, hasFocus && position === activePosition && styles.active]}
        >
          <Text style={styles.digit}>{code[position]}</Text>
        </View>
      ))}
      <View
        pointerEvents="none"
        importantForAccessibility={isAndroid ? 'no-hide-descendants' : 'auto'}
        style={styles.input}
      >
        <TextInput
          accessibilityLabel={LABEL}
          {...testID(innerTestID)}
          ref={input}
          autoFocus={autoFocus}
          autoComplete="one-time-code"
          keyboardType="number-pad"
          returnKeyType="done"
          selectionColor={CommonStyles.color.black}
          // One more than the code has, so that the last digit can be typed over.
          maxLength={CODE_LENGTH + 1}
          value={code}
          onChangeText={onChangeText}
          onFocus={() => setHasFocus(true)}
          onBlur={() => setHasFocus(false)}
          style={styles.text}
        />
      </View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    height: scale(57.34),
    // Six boxes need more width than the page's texts have.
    marginHorizontal: scale(22) - CommonStyles.padding,
  },
  // Over the boxes, where VoiceOver's exploring finger finds it. Screen readers leave out what is wholly transparent.
  input: { ...StyleSheet.absoluteFill, opacity: 0.02 },
  text: { flex: 1, color: 'transparent', outlineStyle: 'solid', outlineWidth: 0 },
  box: {
    alignItems: 'center',
    justifyContent: 'center',
    width: scale(49),
    borderWidth: 1,
    borderRadius: scale(10),
    borderColor: Color.Border.Default,
  },
  active: { borderWidth: 2, borderColor: Color.Border.InteractiveSelected },
  digit: FontStyle.ParagraphLargeMed,
});
