import DateTimePicker from '@react-native-community/datetimepicker';
import type { DatePickerProps } from './datePickerTypes';

/** The system's own dialog, for as long as this is drawn. */
export function DatePicker({ value, latest, onAnswer }: DatePickerProps) {
  return (
    <DateTimePicker
      display="spinner"
      maximumDate={latest}
      mode="date"
      onDismiss={() => onAnswer()}
      onValueChange={(_, day) => onAnswer(day)}
      value={value}
    />
  );
}
