import DateTimePicker from '@react-native-community/datetimepicker';
import { useEffect, useRef, useState } from 'react';
import type { DatePickerProps } from './datePickerTypes';
import { useOpenWindow } from './openWindowCount';

/** Shows Android's date dialog for as long as this component is mounted. */
export function DatePicker({ value, latest, onAnswer }: DatePickerProps) {
  useOpenWindow();
  const latestOnAnswer = useRef(onAnswer);
  useEffect(() => {
    latestOnAnswer.current = onAnswer;
  });
  // Constant props: a change would reset the open dialog to its initial date.
  const [constantProps] = useState(() => ({
    onDismiss: () => latestOnAnswer.current(),
    onValueChange: (_: unknown, day: Date) => latestOnAnswer.current(day),
    value,
  }));
  return <DateTimePicker {...constantProps} display="spinner" maximumDate={latest} mode="date" />;
}
