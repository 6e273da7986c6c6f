import { useImperativeHandle, useState, type Ref } from 'react';
import { Pressable, StyleSheet, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { dismissKeyboard } from '@/platform/native/keyboard';
import { DatePickerModal } from '@/platform/view/DatePickerModal';
import { FontStyle } from '@/shared/FontStyle';
import type { Maybe } from '@/shared/format/Maybe';
import { FormatUtil } from '@/shared/FormatUtil';
import { LayoutAnimationUtil } from '@/shared/LayoutAnimationUtil';
import { Field } from '../InputV2/Field';
import { InputTips } from '../InputV2/InputTips';
import { Label } from '../InputV2/Label';
import { Text } from '../Text/Text';

export interface DatePickerHandle {
  open(): void;
  /** Shows an error; the empty text clears it. */
  error(text: string): void;
  /** Validates the given date, or else the current one, and shows the error. Returns undefined without a validator. */
  validate(date?: Date): boolean | undefined;
  /** Validates a date without showing the error. */
  quickValidate(date?: Date): boolean;
}

export interface DatePickerProps {
  ref?: Ref<DatePickerHandle>;
  label?: string;
  value?: Maybe<Date>;
  onChangeDate?: (date: Date) => void;
  /** Returns the error message for an invalid date. */
  validator?: (date: Maybe<Date>) => Maybe<string>;
  style?: StyleProp<ViewStyle>;
  errorTextStyle?: StyleProp<TextStyle>;
  tipStyle?: StyleProp<TextStyle>;
  /** Called when the field is tapped, so that neighbouring text fields can be blurred. */
  onBlur?: () => void;
}

const keyboardLeavingTime = 100;

/** A date, chosen from today on in the phone's own picker. */
export function DatePicker({
  ref,
  label,
  value,
  onChangeDate,
  validator,
  style,
  errorTextStyle,
  tipStyle,
  onBlur,
}: DatePickerProps) {
  const [isOpen, setIsOpen] = useState(false);
  const [now, setNow] = useState(() => new Date());
  const [errorText, setErrorText] = useState('');

  const open = () => {
    dismissKeyboard();
    setNow(new Date());
    setIsOpen(true);
  };
  const error = (text: string) => {
    LayoutAnimationUtil.easeInEaseOut();
    setErrorText(text);
  };
  const validate = (date = value) => {
    if (!validator) return undefined;
    const text = validator(date) ?? '';
    error(text);
    return !text;
  };
  const quickValidate = (date?: Date) => !validator?.(date);

  useImperativeHandle(ref, () => ({ open, error, validate, quickValidate }));

  const date = value ? FormatUtil.formatDateTime(value) : '';
  return (
    <>
      <Pressable
        role="button"
        aria-label={[label, date].filter(Boolean).join(', ')}
        onPress={() => {
          onBlur?.();
          dismissKeyboard();
          setTimeout(open, keyboardLeavingTime);
        }}
      >
        <Field
          style={style}
          label={!!label && <Label>{label}</Label>}
          errorText={errorText}
          hasMessages={!!validator}
          messages={<InputTips {...{ errorText, errorTextStyle, tipStyle }} errorTextTop={8} />}
        >
          <Text style={styles.date}>{date}</Text>
        </Field>
      </Pressable>
      <DatePickerModal
        open={isOpen}
        date={value ?? now}
        minimumDate={now}
        onConfirm={(chosen) => {
          validate(chosen);
          onChangeDate?.(chosen);
          setIsOpen(false);
        }}
        onCancel={() => {
          setIsOpen(false);
          validate();
        }}
      />
    </>
  );
}

const styles = StyleSheet.create({ date: FontStyle.ParagraphSmall });
