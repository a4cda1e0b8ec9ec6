import DateTimePicker from '@react-native-community/datetimepicker';
import { useState } from 'react';
import { DateDialog } from './DateDialog';
import type { DatePickerProps } from './datePickerTypes';

/** iOS only provides the date wheels and reports each change, so the dialog around them is ours. */
export function DatePicker({ value, latest, onAnswer }: DatePickerProps) {
  const [day, setDay] = useState(value);
  return (
    <DateDialog onCancel={() => onAnswer()} onSet={() => onAnswer(day)}>
      <DateTimePicker
        display="spinner"
        maximumDate={latest}
        mode="date"
        onValueChange={(_, chosen) => setDay(chosen)}
        themeVariant="dark"
        value={day}
      />
    </DateDialog>
  );
}
