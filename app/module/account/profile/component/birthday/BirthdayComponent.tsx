import { useState } from 'react';
import { Pressable, View } from 'react-native';
import { InputV2, testID } from '@/component';
import { MONTHS } from '@/shared/format/calendar';
import { guarded } from '@/shared/PreventDoublePress';
import { ProfileUtil } from '../../ProfileUtil';
import { Pickers } from './Pickers';

/** A birthday has no year, so February always has its 29th. */
const LEAP_YEAR = 2000;

const daysByMonth = Object.fromEntries(
  MONTHS.map((month, index) => {
    const length = new Date(LEAP_YEAR, index + 1, 0).getDate();
    return [month, Array.from({ length }, (_, day) => String(day + 1))];
  }),
);

interface BirthdayComponentProps {
  label: string;
  /** The month's name, or empty. */
  month: string;
  day: string;
  setBirthday: (month: string, day: string) => void;
}

export function BirthdayComponent({ label, month, day, setBirthday }: BirthdayComponentProps) {
  const [isOpen, setIsOpen] = useState(false);
  const text = ProfileUtil.valueOf('birthday', { birthday_month: month, birthday_day: day });

  return (
    <>
      <Pressable {...testID('birthday')} role="button" onPress={guarded(() => setIsOpen(true))}>
        <View pointerEvents="none">
          <InputV2 editable={false} label={label} placeholder={label} value={text} />
        </View>
      </Pressable>
      {isOpen && (
        <Pickers
          pickerData={daysByMonth}
          selectedValue={[month || 'January', String(Number.parseInt(day, 10) || 1)]}
          onPickerCancel={() => setIsOpen(false)}
          onPickerDone={(pair) => {
            setIsOpen(false);
            setBirthday(...pair);
          }}
        />
      )}
    </>
  );
}
