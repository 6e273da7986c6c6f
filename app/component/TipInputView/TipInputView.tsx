/*
 * Takes an amount of money as text and cleans it at each change. The result of PriceUtil.format
 * goes into the field's own state and to the owner alike, so both hold the same text. The dollar
 * sign is only a prefix beside the input and never part of the value.
 */
import { useState } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { FontStyle } from '@/shared/FontStyle';
import type { Maybe } from '@/shared/format/Maybe';
import { PriceUtil } from '@/shared/PriceUtil';
import { InputV2 } from '../InputV2/InputV2';
import { Text } from '../Text/Text';

export interface TipInputViewProps {
  defaultValue?: Maybe<string>;
  autoFocus?: boolean;
  placeholder?: string;
  style?: StyleProp<ViewStyle>;
  /** Gets the cleaned text, without the dollar sign. */
  onChange?: (text: string) => void;
}

/** A field for an amount of money. It holds its own text. */
export function TipInputView({
  defaultValue,
  autoFocus,
  placeholder = 'Enter new custom tip',
  style,
  onChange,
}: TipInputViewProps) {
  // The default is read at the first render only; a later change of the prop doesn't alter the
  // field.
  const [text, setText] = useState(defaultValue ?? '');

  const change = (typed: string) => {
    const price = PriceUtil.format(typed);
    setText(price);
    onChange?.(price);
  };

  return (
    <InputV2
      value={text}
      prefix={<Text style={FontStyle.ParagraphSmall}>$</Text>}
      placeholder={placeholder}
      keyboardType="numeric"
      autoFocus={autoFocus}
      style={style}
      onChangeText={change}
    />
  );
}
