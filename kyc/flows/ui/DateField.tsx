import { DatePicker } from '@device/dialogs/DatePicker';
import {
  convertDateToYYYYMMDD,
  convertYYYYMMDDToDate,
  formatYYYYMMDDToDDMMYYYY,
} from '@kyc/engine/dates';
import { DEFAULT_MINOR_AGE } from '@kyc/engine/vocabulary';
import { useState } from 'react';
import { ChoiceField } from './ChoiceField';

interface DateFieldProps {
  title: string;
  placeholder?: string;
  /** As YYYY-MM-DD; empty for none. */
  date: string;
  errorText?: string;
  onPress?: () => void;
  /** At every end of the picker; without a date when the user goes back. */
  onAnswer: (date?: string) => void;
}

/** A date of birth, set with the system's picker. */
export function DateField({
  title,
  placeholder,
  date,
  errorText,
  onPress,
  onAnswer,
}: DateFieldProps) {
  const [isOpen, setOpen] = useState(false);
  return (
    <>
      <ChoiceField
        defaultValue={formatYYYYMMDDToDDMMYYYY(date)}
        errorText={errorText}
        onPress={() => {
          onPress?.();
          setOpen(true);
        }}
        placeholder={placeholder}
        title={title}
      />
      {isOpen && (
        <DatePicker
          latest={new Date()}
          onAnswer={(day) => {
            setOpen(false);
            onAnswer(day && convertDateToYYYYMMDD(day));
          }}
          value={convertYYYYMMDDToDate(date) ?? youngestPlayersBirthday()}
        />
      )}
    </>
  );
}

function youngestPlayersBirthday(): Date {
  const day = new Date();
  day.setFullYear(day.getFullYear() - DEFAULT_MINOR_AGE);
  return day;
}
