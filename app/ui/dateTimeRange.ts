import { MONTHS } from '@platform/core/utils/dates';
import { DOT_STRING } from './amounts';

function ordinal(day: number): string {
  const isTeen = day > 10 && day < 14;
  const ending = isTeen ? undefined : { 1: 'st', 2: 'nd', 3: 'rd' }[day % 10];
  return `${day}${ending ?? 'th'}`;
}

/** Returns day and month, such as "5th Mar". */
export const dayOf = (date: Date): string =>
  `${ordinal(date.getDate())} ${MONTHS[date.getMonth()]}`;

export const amOrPm = (date: Date): 'am' | 'pm' => (date.getHours() < 12 ? 'am' : 'pm');

/** Returns the time without "am" or "pm", such as "7" or "7:30". */
export function timeOf(date: Date): string {
  const hour = date.getHours() % 12 || 12;
  const minutes = date.getMinutes();
  return minutes ? `${hour}:${String(minutes).padStart(2, '0')}` : `${hour}`;
}

/** Returns a period such as "Today • 5-7:30 pm" or "5th Mar 11am • 6th Mar 1:30pm". */
export function getDateTimeRangeText(start: Date | number, end: Date | number): string {
  const from = new Date(start);
  const to = new Date(end);
  if (Number.isNaN(from.getTime()) || Number.isNaN(to.getTime())) {
    return '';
  }
  if (from.toDateString() !== to.toDateString()) {
    const full = (date: Date) => `${dayOf(date)} ${timeOf(date)}${amOrPm(date)}`;
    return `${full(from)} ${DOT_STRING} ${full(to)}`;
  }
  const day = from.toDateString() === new Date().toDateString() ? 'Today' : dayOf(from);
  const times =
    amOrPm(from) === amOrPm(to)
      ? `${timeOf(from)}-${timeOf(to)} ${amOrPm(to)}`
      : `${timeOf(from)} ${amOrPm(from)} - ${timeOf(to)} ${amOrPm(to)}`;
  return `${day} ${DOT_STRING} ${times}`;
}
