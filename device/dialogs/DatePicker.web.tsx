/*
 * Lets the user pick a date with the browser's own input inside `DateDialog`. The choice is held
 * as the input's text and only becomes a `Date` when Set is pressed.
 */
import { useState } from 'react';
import { DateDialog } from './DateDialog';
import type { DatePickerProps } from './datePickerTypes';

const twoDigits = (value: number) => String(value).padStart(2, '0');

/** Formats a date for the browser's date input: YYYY-MM-DD in local time. */
const textOf = (day: Date) =>
  `${day.getFullYear()}-${twoDigits(day.getMonth() + 1)}-${twoDigits(day.getDate())}`;

export function DatePicker({ value, latest, onAnswer }: DatePickerProps) {
  const [text, setText] = useState(textOf(value));
  const set = () => {
    // '2024-03-05' gives 2024, 3 and 5, and the month becomes 2 because `Date` counts months from
    // 0. Building the date from parts yields local midnight, whereas parsing the text would yield
    // midnight in UTC.
    const [year = 0, month = 1, day = 1] = text.split('-').map(Number);
    const chosen = new Date(year, month - 1, day);
    // A cleared input has an empty text and counts as a cancel, as does a day after `latest`,
    // which can still be typed despite `max`.
    onAnswer(text && chosen <= latest ? chosen : undefined);
  };
  return (
    <DateDialog onCancel={() => onAnswer()} onSet={set}>
      <input
        aria-label="Date"
        max={textOf(latest)}
        onChange={({ target }) => setText(target.value)}
        style={field}
        type="date"
        value={text}
      />
    </DateDialog>
  );
}

const field = {
  height: 48,
  border: '1px solid #8F6BD0',
  borderRadius: 8,
  padding: '0 12px',
  background: 'transparent',
  color: '#FFFFFF',
  colorScheme: 'dark',
  font: '16px Poppins-Medium',
} as const;
