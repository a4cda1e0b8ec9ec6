export interface DatePickerProps {
  /** The day on which it opens. */
  value: Date;
  latest: Date;
  /** Once: the day that was set, or none when the user goes back without. */
  onAnswer: (day?: Date) => void;
}
