/*
 * Shows one required date field and three buttons that act on it from outside. Open and Check go
 * through the field's ref, while Clear changes the date held here, which returns to the field as
 * its value.
 */
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button, DatePicker, type DatePickerHandle } from '@/component';
import { scale } from '@/shared/scale';
import { Sample } from './Sample';

export function Dates() {
  const field = useRef<DatePickerHandle>(null);
  // Undefined stands for no date, and the validator answers that case with its message. Clear sets
  // the same undefined again, so the field can be checked anew after a date was chosen.
  const [date, setDate] = useState<Date>();
  return (
    <Sample name="Date field: required, so closing the picker without a date is an error">
      <DatePicker
        ref={field}
        style={styles.field}
        label="Send date"
        value={date}
        validator={(chosen) => (chosen ? '' : 'Choose the day on which we send your gift')}
        onChangeDate={setDate}
      />
      <View style={styles.row}>
        <Button style={styles.button} size="small" type="outlined" onPress={() => field.current?.open()}>
          Open
        </Button>
        <Button style={styles.button} size="small" type="outlined" onPress={() => field.current?.validate()}>
          Check
        </Button>
        <Button style={styles.button} size="small" type="outlined" onPress={() => setDate(undefined)}>
          Clear
        </Button>
      </View>
    </Sample>
  );
}

/**
 * Three buttons and two gaps take 3 × 84 + 2 × 12 = 276 units before scaling.
 */
const styles = StyleSheet.create({
  field: { marginBottom: scale(20) },
  row: { flexDirection: 'row', gap: scale(12) },
  button: { width: scale(84) },
});
