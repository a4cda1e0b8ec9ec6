export interface DatePickerProps {
  /** Date that is selected at first. */
  value: Date;
  latest: Date;
  /** Called once, with the chosen date, or without a date if the user cancels. */
  onAnswer: (day?: Date) => void;
}
