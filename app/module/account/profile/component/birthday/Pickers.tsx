import { useState } from 'react';
import { Modal, Pressable, StyleSheet, View } from 'react-native';
import { testID, Text } from '@/component';
import { navigationBarHeight } from '@/platform/window';
import { Color } from '@/shared/Color';
import { CommonStyles } from '@/shared/CommonStyles';
import { FontStyle } from '@/shared/FontStyle';
import { guarded } from '@/shared/PreventDoublePress';
import { scale } from '@/shared/scale';
import { Picker } from './Picker';

type Pair = readonly [first: string, second: string];

interface PickersProps {
  /** The rows of the second wheel, by the row of the first. */
  pickerData: Readonly<Partial<Record<string, readonly string[]>>>;
  /** Where the wheels start. */
  selectedValue: Pair;
  onPickerDone: (pair: Pair) => void;
  onPickerCancel: () => void;
}

/** A sheet with two wheels. Its owner renders it only while it is open, so each opening starts afresh. */
export function Pickers({ pickerData, selectedValue, onPickerDone, onPickerCancel }: PickersProps) {
  const [firstRows] = useState(() => Object.keys(pickerData));
  const [[first, second], setPair] = useState(selectedValue);

  const changeFirst = (value: string) => {
    const rows = pickerData[value] ?? [];
    setPair([value, rows.includes(second) ? second : (rows[0] ?? '')]);
  };

  return (
    <Modal transparent animationType="slide" onRequestClose={onPickerCancel}>
      <Pressable accessibilityLabel="Close" style={styles.backdrop} onPress={guarded(onPickerCancel)} />
      <View {...testID('birthday_picker_hopup')} accessible={false} style={styles.sheet}>
        <View style={styles.toolbar}>
          <Pressable
            {...testID('picker_button')}
            role="button"
            style={styles.done}
            onPress={guarded(() => onPickerDone([first, second]))}
          >
            <Text style={FontStyle.InteractiveMedium}>Done</Text>
          </Pressable>
        </View>
        <View style={styles.wheels}>
          <Picker
            innerTestID="month_selected_item"
            wheelData={firstRows}
            selectedValue={first}
            onValueChange={changeFirst}
          />
          <Picker
            innerTestID="day_selected_item"
            wheelData={pickerData[first] ?? []}
            selectedValue={second}
            onValueChange={(value) => setPair([first, value])}
          />
        </View>
      </View>
    </Modal>
  );
}

const styles = StyleSheet.create({
  backdrop: { flex: 1 },
  // The app's own frame, which ends above Android's navigation bar, isn't around a modal's window.
  sheet: {
    minHeight: scale(300),
    paddingBottom: navigationBarHeight,
    backgroundColor: Color.Surface.Default,
  },
  toolbar: {
    alignItems: 'flex-end',
    height: scale(40),
    borderTopWidth: 1,
    borderColor: Color.Border.Default,
    backgroundColor: Color.Surface.Subdued,
  },
  done: { flex: 1, justifyContent: 'center', paddingHorizontal: CommonStyles.padding },
  wheels: { flexDirection: 'row', marginTop: scale(8) },
});
