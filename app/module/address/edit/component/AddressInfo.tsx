/*
 * Shows the chosen address in a read-only input wrapped in a button; the input ignores touches so
 * that they reach the button.
 */
import { type StyleProp, TouchableOpacity, View, type ViewStyle } from 'react-native';
import { InputV2 } from '@/component';
import type { AddressRecord } from '@/service/api/records/address';
import { PromptConfig } from '@/shared/PromptConfig';

interface AddressInfoProps {
  address: AddressRecord;
  style?: StyleProp<ViewStyle>;
  pageTestID: string;
  /** Leads to the search for another place. */
  onPress: () => void;
}

/**
 * Empty parts are dropped before joining, so "5 Main St" without a city but with state "NY" gives
 * "5 Main St, NY". With none of the three, the text is empty and the placeholder shows.
 */
const lineOf = ({ address_short_name, city, state }: AddressRecord): string =>
  [address_short_name, city, state].filter(Boolean).join(', ');

/** The chosen place. It can't be typed here. */
export const AddressInfo = ({ address, style, pageTestID, onPress }: AddressInfoProps) => (
  <TouchableOpacity
    accessibilityRole="button"
    accessibilityLabel="Address"
    accessibilityValue={{ text: lineOf(address) }}
    activeOpacity={0.7}
    style={style}
    onPress={onPress}
  >
    <View pointerEvents="none">
      <InputV2
        editable={false}
        multiline
        label="Address"
        placeholder={PromptConfig.ENTER_A_NEW_ADDRESS}
        value={lineOf(address)}
        innerTestID={`address_input_on_${pageTestID.toLowerCase()}`}
      />
    </View>
  </TouchableOpacity>
);
