import { AsyncStorageProvider } from '../preferences';

export const MONTHS = [
  'Jan',
  'Feb',
  'Mar',
  'Apr',
  'May',
  'Jun',
  'Jul',
  'Aug',
  'Sep',
  'Oct',
  'Nov',
  'Dec',
] as const;

const DAY_MS = 86_400_000;

/** Returns the number of milliseconds in a unit, or 0 for an unknown unit. */
export function getTimeScale(unit: string): number {
  switch (unit) {
    case 'hrs':
      return 3_600_000;
    case 'min':
      return 60_000;
    case 'sec':
      return 1000;
    default:
      return 0;
  }
}

export function hoursShortForm(count: number): string {
  return count > 1 ? 'hrs' : 'hr';
}

export function hoursFullForm(count: number): string {
  return count > 1 ? 'hours' : 'hour';
}

export function isDateEqual(a: Date, b: Date): boolean {
  return a.toDateString() === b.toDateString();
}

export function checkIfDatePassed(time: number): boolean {
  return Date.now() > time;
}

/** Returns "5 Mar 2024", for example. */
export function formateDateForReferral(time: number): string {
  const date = new Date(time);
  return `${date.getDate()} ${MONTHS[date.getMonth()]} ${date.getFullYear()}`;
}

/** Returns "5 Mar 2024", for example, in UTC. */
export function getShortDateTime(time: number): string {
  const date = new Date(time);
  return `${date.getUTCDate()} ${MONTHS[date.getUTCMonth()]} ${date.getUTCFullYear()}`;
}

/** Returns "Today, 5:07 pm", "Yesterday, 5:07 pm" or "12 Mar, 5:07 pm", for example. */
export function getTimeWithRelativeDate(time: number): string {
  const date = new Date(time);
  return `${relativeDay(date)}, ${clock(date)}`;
}

function relativeDay(date: Date): string {
  const day = new Date();
  if (isDateEqual(date, day)) {
    return 'Today';
  }
  day.setDate(day.getDate() - 1);
  if (isDateEqual(date, day)) {
    return 'Yesterday';
  }
  return `${date.getDate()} ${MONTHS[date.getMonth()]}`;
}

function clock(date: Date): string {
  const hours = date.getHours();
  const minutes = String(date.getMinutes()).padStart(2, '0');
  return `${hours % 12 || 12}:${minutes} ${hours < 12 ? 'am' : 'pm'}`;
}

/** Returns "9:05am, 3 Jan 2025", for example. */
export function getFormattedTimeDate(time: number): string {
  return `${clock(new Date(time)).replace(' ', '')}, ${formateDateForReferral(time)}`;
}

/** Returns the build date at the end of a version name: "7.0.240515" is midnight of 15 May 2024. */
export function getFormattedDateTimeInMilliSec(version: string): number {
  const [, year, month, day] = /(\d\d)(\d\d)(\d\d)$/.exec(version) ?? [];
  return new Date(2000 + Number(year), Number(month) - 1, Number(day)).getTime();
}

export async function isItimeToShowReferralDot(days: number): Promise<boolean> {
  const last = await AsyncStorageProvider.getLastReferralDotTime();
  return !last || Date.now() - last >= days * DAY_MS;
}

/**
 * Returns whether the dialog was last shown at least `days` days ago, or never. If `days` is 0, it
 * is shown only once.
 */
export async function isItimeToShowTDSUpdateInfoModal(days: number): Promise<boolean> {
  const last = await AsyncStorageProvider.getLastTDSInfoModalTime();
  return !last || (days !== 0 && Date.now() - last >= days * DAY_MS);
}
