import DateTimePicker from '@react-native-community/datetimepicker';
import { useEffect, useRef, useState } from 'react';
import type { DatePickerProps } from './datePickerTypes';
import { useOpenWindow } from './openWindows';

/** The system's own dialog, for as long as this is drawn. */
export function DatePicker({ value, latest, onAnswer }: DatePickerProps) {
  useOpenWindow();
  const answer = useRef(onAnswer);
  useEffect(() => {
    answer.current = onAnswer;
  });
  // Whatever of these changes would set the open dialog back to its first day.
  const [fixed] = useState(() => ({
    onDismiss: () => answer.current(),
    onValueChange: (_: unknown, day: Date) => answer.current(day),
    value,
  }));
  return <DateTimePicker {...fixed} display="spinner" maximumDate={latest} mode="date" />;
}
