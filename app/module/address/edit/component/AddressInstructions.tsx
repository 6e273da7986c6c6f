/*
 * Draws the input for delivery instructions, whose text comes from the address, with null shown as
 * empty. The return key closes the keyboard instead of starting a new line, although the field is
 * multiline.
 */
import type { Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { InputV2, type InputV2Handle } from '@/component';
import { KeyboardToolbarID } from '@/component/Keyboard/IOSKeyboardToolbar';
import type { AddressRecord } from '@/service/api/records/address';

interface AddressInstructionsProps {
  /**
   * Lets AddressForm put the focus here when a sheet asks for it.
   */
  ref?: Ref<InputV2Handle>;
  address: AddressRecord;
  style?: StyleProp<ViewStyle>;
  onChangeText: (text: string) => void;
}

/** What the courier needs to know to find the door. */
export const AddressInstructions = ({ ref, address, style, onChangeText }: AddressInstructionsProps) => (
  <InputV2
    ref={ref}
    style={style}
    label="Delivery instructions"
    placeholder="e.g. broken doorknob, please knock"
    maxLength={100}
    multiline
    submitBehavior="blurAndSubmit"
    returnKeyType="done"
    inputAccessoryViewID={KeyboardToolbarID}
    value={address.delivery_instructions ?? ''}
    innerTestID="instruction input"
    onChangeText={onChangeText}
  />
);
