import DatePicker from 'react-native-date-picker';

export interface DatePickerModalProps {
  open: boolean;
  /** The date that is selected at first. */
  date: Date;
  minimumDate: Date;
  onConfirm: (date: Date) => void;
  onCancel: () => void;
}

/** The phone's native date picker. */
export const DatePickerModal = (props: DatePickerModalProps) => (
  <DatePicker modal mode="date" title={null} {...props} />
);
