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
  /** In the format YYYY-MM-DD, or "" if there is no date yet. */
  date: string;
  errorText?: string;
  onPress?: () => void;
  /** Called when the date picker closes, without a date if the user has cancelled. */
  onAnswer: (date?: string) => void;
}

/** Field for a date of birth. A press opens the system's date picker. */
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
          value={convertYYYYMMDDToDate(date) ?? latestAdultBirthday()}
        />
      )}
    </>
  );
}

function latestAdultBirthday(): Date {
  const day = new Date();
  day.setFullYear(day.getFullYear() - DEFAULT_MINOR_AGE);
  return day;
}
