/*
 * Shows `TelInput` twice: empty, with its reports echoed below it, and starting from a known
 * number. Data flows two ways in the first sample: input comes up through `onChange` into state,
 * while the error goes down through the field's ref on a button press instead of through a prop.
 */
import { useRef, useState } from 'react';
import { StyleSheet, Text } from 'react-native';
import { Button, TelInput, type TelInputHandle } from '@/component';
import { FontStyle } from '@/shared/FontStyle';
import { PromptConfig } from '@/shared/PromptConfig';
import { scale } from '@/shared/scale';
import { Sample } from './Sample';

export function PhoneNumbers() {
  // Null until the field has mounted, hence the `?.` at the call.
  const field = useRef<TelInputHandle>(null);
  // Holds this text until the first `onChange`; "+44" and "2079460958" would then read "+44
  // 2079460958".
  const [reported, setReported] = useState('nothing yet');
  return (
    <>
      <Sample name="Empty, with an error from the backend">
        <TelInput
          ref={field}
          innerTestID="phone"
          style={styles.field}
          onChange={(callingCode, number) => setReported(`${callingCode} ${number}`)}
        />
        <Text style={FontStyle.ParagraphXSmall}>Reported: {reported}</Text>
        <Button
          type="outlined"
          size="small"
          style={styles.button}
          onPress={() => field.current?.setErrorMessage(PromptConfig.PHONE_NUMBER_IS_UNSUPPORTED)}
        >
          Show error
        </Button>
      </Sample>
      <Sample name="With a known number">
        <TelInput
          style={styles.field}
          defaultPhoneData={{ callingCode: '+44', phoneNumber: '2079460958' }}
          onChange={() => undefined}
        />
      </Sample>
    </>
  );
}

const styles = StyleSheet.create({
  field: { marginBottom: scale(20) },
  button: { width: scale(120), marginTop: scale(12) },
});
