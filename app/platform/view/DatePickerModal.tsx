import DatePicker from 'react-native-date-picker';

export interface DatePickerModalProps {
  open: boolean;
  /** Where the choice starts. */
  date: Date;
  minimumDate: Date;
  onConfirm: (date: Date) => void;
  onCancel: () => void;
}

/** The phone's own way to ask for a day. */
export const DatePickerModal = (props: DatePickerModalProps) => (
  <DatePicker modal mode="date" title={null} {...props} />
);
