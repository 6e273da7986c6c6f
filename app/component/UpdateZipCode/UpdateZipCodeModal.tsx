/*
 * Shows a sheet that collects a zip code and hands it to its owner. The typed text is the sheet's
 * only state of its own: it fills the field, decides whether the clear button is there and enables
 * the update button. Storing the code is left to the owner's callback.
 */
import { useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { dismissKeyboard } from '@/platform/native/keyboard';
import { Resources } from '@/resources';
import { Color } from '@/shared/Color';
import { CommonStyles } from '@/shared/CommonStyles';
import { FontStyle } from '@/shared/FontStyle';
import type { Maybe } from '@/shared/format/Maybe';
import { scale } from '@/shared/scale';
import { Button } from '../Button/Button';
import { sheetStyles } from '../HopUp/sheetStyles';
import { SvgMarkup } from '../icon/SvgMarkup';
import { ClearButton } from '../InputV2/ClearButton';
import { InputV2 } from '../InputV2/InputV2';
import { useKeyboardSpace } from '../Keyboard/useKeyboardSpace';
import { Text } from '../Text/Text';

/**
 * Used twice: as the field's maximum, and as the length below which the button is disabled. Four
 * characters keep it disabled, the fifth enables it and a sixth can't be typed.
 */
const ZIP_CODE_LENGTH = 5;

interface UpdateZipCodeModalProps {
  addressName?: Maybe<string>;
  /** Gets the typed code, and closes the sheet. */
  onUpdate: (zipCode: string) => void;
}

/**
 * Built once, outside the component, because it depends on no props or state.
 */
const clearIcon = <SvgMarkup xml={Resources.svg.common.close12Bold} color={Color.Icon.Default} />;

/** Asks for the zip code that an address lacks. */
export function UpdateZipCodeModal({ addressName, onUpdate }: UpdateZipCodeModalProps) {
  // Kept as text, so a leading zero survives: '02134' stays five characters long.
  const [zipCode, setZipCode] = useState('');
  // Height of the empty view under the button; as it grows, it lifts the field and the button.
  const keyboardSpace = useKeyboardSpace();

  const update = () => {
    // Comes before the callback, which may close the sheet while the field still has the focus.
    dismissKeyboard();
    onUpdate(zipCode);
  };

  return (
    <View style={[sheetStyles.sheet, styles.sheet]}>
      <Text role="heading" style={styles.title}>
        {`We were unable to find a zip code for ${addressName ?? 'your address'}`}
      </Text>
      <Text style={styles.reason}>Enter your zip code to view sales tax for your order.</Text>
      <InputV2
        placeholder="Enter your zip code"
        keyboardType="number-pad"
        maxLength={ZIP_CODE_LENGTH}
        value={zipCode}
        onChangeText={setZipCode}
        suffix={zipCode ? <ClearButton icon={clearIcon} onPress={() => setZipCode('')} /> : undefined}
        style={styles.field}
      />
      <Button
        type="primary"
        disabled={zipCode.length < ZIP_CODE_LENGTH}
        style={styles.button}
        onPress={update}
      >
        UPDATE
      </Button>
      <Animated.View style={{ height: keyboardSpace }} />
    </View>
  );
}

const styles = StyleSheet.create({
  sheet: { paddingTop: scale(36), paddingHorizontal: CommonStyles.padding, paddingBottom: scale(34) },
  title: FontStyle.HeadingXSmall,
  reason: { ...FontStyle.ParagraphSmall, marginTop: scale(12) },
  field: { marginTop: scale(24) },
  button: { width: '100%', marginTop: scale(24) },
});
