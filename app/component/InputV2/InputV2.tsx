import {
  useEffect,
  useEffectEvent,
  useImperativeHandle,
  useRef,
  useState,
  type ReactNode,
  type Ref,
} from 'react';
import { StyleSheet, View, type StyleProp, type TextInput, type ViewStyle } from 'react-native';
import type { Maybe } from '@/shared/format/Maybe';
import { FormatUtil } from '@/shared/FormatUtil';
import { scale } from '@/shared/scale';
import { Field } from './Field';
import { Input, type InputProps } from './Input';
import { InputTips, type InputTipsProps } from './InputTips';
import { Label } from './Label';
import { NumberLimit, type NumberLimitProps } from './NumberLimit';
import { useShownError } from './useShownError';

export interface InputV2Handle {
  focus(): void;
  blur(): void;
  /** Marks the field as untouched, so errors are hidden until the next blur. Doesn't clear the text. */
  init(): void;
  /** Shows an error at once, such as one from the backend. */
  error(text: string): void;
  readonly valid: boolean;
  readonly inputRef: TextInput | null;
}

export interface InputV2Props
  extends Omit<InputProps, 'ref'>, Omit<InputTipsProps, 'errorText'>, NumberLimitProps {
  ref?: Ref<InputV2Handle>;
  /** "email" reports what is typed in lower case. */
  type?: string;
  label?: string;
  /** Without "none" the label is written with only its first letter in upper case. */
  labelTransform?: string;
  placeholderNotFloating?: boolean;
  /** Shows the placeholder only while the field has the focus. */
  floatingLabel?: boolean;
  prefix?: ReactNode;
  prefixStyle?: StyleProp<ViewStyle>;
  suffix?: ReactNode;
  suffixStyle?: StyleProp<ViewStyle>;
  /** Returns the error message for an invalid text. Runs on every render, so it may read other values too. */
  validator?: (text: string) => Maybe<string>;
  /** Names the other values that the validator reads. */
  dependencies?: readonly unknown[];
  onErrorTextChange?: (errorText: string) => void;
  showNumberLimit?: boolean;
  showErrorTextHideLimit?: boolean;
  borderLineStyle?: StyleProp<ViewStyle>;
  style?: StyleProp<ViewStyle>;
}

/** The app's boxed text field. It is controlled: the parent holds the text. */
export function InputV2(props: InputV2Props) {
  const { value, label, labelTransform, placeholder, prefix, suffix, validator, tipText } = props;
  const { ref, style, type, onChangeText, onFocus, onBlur, onErrorTextChange, ...rest } = props;
  const inputRef = useRef<TextInput>(null);
  const [focused, setFocused] = useState(false);
  const validatorError = validator?.(value ?? '') ?? '';
  const { errorText, wasLeft, leave, error, init } = useShownError(validatorError);

  useImperativeHandle(ref, () => ({
    focus: () => inputRef.current?.focus(),
    blur: () => inputRef.current?.blur(),
    init,
    error,
    valid: !validator || ((wasLeft || !!value) && !validatorError),
    inputRef: inputRef.current,
  }));

  const reportError = useEffectEvent((text: string) => {
    onErrorTextChange?.(text);
  });
  useEffect(() => reportError(errorText), [errorText]);

  const labelText = labelTransform === 'none' ? label : FormatUtil.capitalizeFirst(label);
  const showsPlaceholder = props.placeholderNotFloating || !props.floatingLabel || focused;
  const showsCount = props.showNumberLimit && !(props.showErrorTextHideLimit && errorText);

  return (
    <Field
      style={style}
      boxStyle={props.borderLineStyle}
      errorText={errorText}
      focused={focused}
      label={!!labelText && <Label errorText={errorText}>{labelText}</Label>}
      hasMessages={!!validator || !!tipText}
      messages={
        <>
          <InputTips {...props} errorText={errorText} />
          {showsCount && <NumberLimit {...props} />}
        </>
      }
    >
      {!!prefix && <View style={[styles.prefix, props.prefixStyle]}>{prefix}</View>}
      <Input
        accessibilityLabel={labelText?.trim() || placeholder}
        {...rest}
        ref={inputRef}
        placeholder={showsPlaceholder ? placeholder : undefined}
        onChangeText={(text) => onChangeText?.(type === 'email' ? text.toLowerCase() : text)}
        onFocus={(event) => {
          setFocused(true);
          onFocus?.(event);
        }}
        onBlur={(event) => {
          setFocused(false);
          onBlur?.(event);
          leave();
        }}
      />
      {!!suffix && <View style={[styles.suffix, props.suffixStyle]}>{suffix}</View>}
    </Field>
  );
}

const styles = StyleSheet.create({
  prefix: { marginRight: scale(8) },
  suffix: { marginLeft: scale(8), alignItems: 'flex-end' },
});
