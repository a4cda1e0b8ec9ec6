import DateTimePicker from '@react-native-community/datetimepicker';
import { useEffect, useRef, useState } from 'react';
import type { DatePickerProps } from './datePickerTypes';
import { useOpenWindow } from './openWindowCount';

/** Opens Android's date dialog. Unmounting this component closes the dialog if it is still open. */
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
