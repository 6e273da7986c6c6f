/*
 * Draws the input for the apartment, unit or floor. Its text comes from the address, with null
 * shown as empty, so the parent has to store what onChangeText reports for the typed text to stay.
 */
import type { StyleProp, ViewStyle } from 'react-native';
import { InputV2 } from '@/component';
import { KeyboardToolbarID } from '@/component/Keyboard/IOSKeyboardToolbar';
import type { AddressRecord } from '@/service/api/records/address';

interface AddressUnitProps {
  address: AddressRecord;
  style?: StyleProp<ViewStyle>;
  onChangeText: (text: string) => void;
}

export const AddressUnit = ({ address, style, onChangeText }: AddressUnitProps) => (
  <InputV2
    style={style}
    label="Apt/Unit/Floor"
    labelTransform="none"
    placeholder="Enter apartment details"
    maxLength={200}
    returnKeyType="done"
    inputAccessoryViewID={KeyboardToolbarID}
    value={address.unit_number_or_company ?? ''}
    innerTestID="unit input"
    onChangeText={onChangeText}
  />
);
