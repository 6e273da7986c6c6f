/*
 * Wraps `TextInput` with fixed fonts and heights and two platform extras: a keyboard toolbar on
 * iOS and a selection managed by `useAndroidSelection`. Focus, text and selection events go to
 * that hook first and then to the caller's handler, so both always hear of them.
 */
import { type Ref, useId } from 'react';
import { StyleSheet, TextInput, View, type TextInputProps } from 'react-native';
import { isIos } from '@/platform/os';
import { growingText } from '@/platform/view/growingText';
import { Color } from '@/shared/Color';
import { CommonStyles } from '@/shared/CommonStyles';
import { FontType } from '@/shared/FontType';
import { scale } from '@/shared/scale';
import { IOSKeyboardToolbar, KeyboardToolbarID } from '../Keyboard/IOSKeyboardToolbar';
import { testID } from '../testID';
import { innerHeight } from './Field';
import { useAndroidSelection } from './useAndroidSelection';

/**
 * `selection` is left out because the hook supplies it, and `style` because the look is set here
 * through color and size.
 */
export interface InputProps extends Omit<TextInputProps, 'style' | 'selection'> {
  ref?: Ref<TextInput>;
  colorInputText?: string;
  customFontSize?: number;
  /** On Android, while a range of the text is selected. */
  onSelectionColor?: string;
  innerTestID?: string;
}

/** The platform's text input in the kit's look. */
export function Input({
  value,
  defaultValue,
  editable = true,
  multiline = false,
  colorInputText = CommonStyles.color.black,
  customFontSize = 16,
  selectionColor = CommonStyles.color.black,
  onSelectionColor = CommonStyles.color.black10,
  innerTestID,
  inputAccessoryViewID,
  onFocus,
  onChangeText,
  onSelectionChange,
  ...rest
}: InputProps) {
  const { selection, hasRange, focusIn, release, follow } = useAndroidSelection();
  // Each input needs an ID of its own to be tied to its own toolbar.
  const toolbarID = useId();
  // `KeyboardToolbarID` serves as a request for the toolbar and is replaced by the unique ID. Any
  // other ID is passed on unchanged.
  const hasToolbar = isIos && inputAccessoryViewID === KeyboardToolbarID;

  return (
    <View style={styles.frame}>
      <TextInput
        underlineColorAndroid="transparent"
        placeholderTextColor={Color.Text.Subtle}
        {...rest}
        {...(innerTestID && testID(innerTestID))}
        inputAccessoryViewID={hasToolbar ? toolbarID : inputAccessoryViewID}
        allowFontScaling={false}
        value={value}
        defaultValue={defaultValue}
        editable={editable}
        tabIndex={editable ? undefined : -1}
        multiline={multiline}
        selection={selection}
        selectionColor={hasRange ? onSelectionColor : selectionColor}
        style={[
          styles.text,
          multiline ? styles.lines : styles.line,
          { color: colorInputText, fontSize: scale(customFontSize) },
        ]}
        onFocus={(event) => {
          // `??` keeps an empty `value` as it is; the default counts only when `value` is not set.
          focusIn(value ?? defaultValue ?? '');
          onFocus?.(event);
        }}
        onChangeText={(text) => {
          release();
          onChangeText?.(text);
        }}
        onSelectionChange={(event) => {
          follow(event);
          onSelectionChange?.(event);
        }}
      />
      {hasToolbar && <IOSKeyboardToolbar nativeID={toolbarID} />}
      {!editable && <View style={StyleSheet.absoluteFill} />}
    </View>
  );
}

/**
 * Size follows `scale` alone, as the system's font scaling is off. A single line has a fixed
 * height that fills a `Field` box between its borders; multiline text starts there and may grow.
 * When the input isn't editable, a view lies over it and receives the touches instead.
 */
const styles = StyleSheet.create({
  frame: { flex: 1 },
  text: {
    minWidth: 0,
    paddingVertical: scale(13),
    paddingHorizontal: 0,
    fontFamily: FontType.volte,
    textAlignVertical: 'center',
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
  line: { height: innerHeight },
  lines: { minHeight: innerHeight, ...growingText },
});
