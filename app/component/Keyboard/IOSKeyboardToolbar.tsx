import { Pressable, StyleSheet, View } from 'react-native';
import { dismissKeyboard } from '@/platform/native/keyboard';
import { InputAccessory } from '@/platform/view/InputAccessory';
import { CommonStyles } from '@/shared/CommonStyles';
import { scale } from '@/shared/scale';
import { Text } from '../Text/Text';

/** The kit's text fields that have it as their `inputAccessoryViewID` bring the bar along. */
export const KeyboardToolbarID = 'KeyboardToolbarID';

/** The bar with "Done" on top of an iPhone's keyboard. It attaches to one field only, so each has its own. */
export const IOSKeyboardToolbar = ({ nativeID }: { nativeID: string }) => (
  <InputAccessory nativeID={nativeID}>
    <View style={styles.bar}>
      <Pressable role="button" style={styles.button} onPress={dismissKeyboard}>
        <Text style={styles.label}>Done</Text>
      </Pressable>
    </View>
  </InputAccessory>
);

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    justifyContent: 'flex-end',
    width: CommonStyles.width,
    height: scale(40),
    backgroundColor: 'rgb(240,240,240)',
  },
  button: { justifyContent: 'center', paddingHorizontal: scale(16) },
  label: {
    fontFamily: CommonStyles.fontMedium,
    fontSize: scale(18),
    lineHeight: scale(21),
    color: 'rgb(14,126,251)',
  },
});
