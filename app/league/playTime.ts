import { DOT_STRING } from '@app/ui/amounts';
import { amOrPm, dayOf, timeOf } from '@app/ui/dateTimeRange';
import { isDateEqual } from '@platform/core/utils/dates';

/** Returns the time at which a league is played, such as "Today •  5 pm - 7:30 pm". */
export function getLeaderboardDetailsHeader(startTime: number, endTime: number): string {
  const start = new Date(startTime);
  const end = new Date(endTime);
  if (Number.isNaN(start.getTime())) {
    return '';
  }
  const day = isDateEqual(start, new Date()) ? 'Today' : dayOf(start);
  const clockTime = (time: Date) => `${timeOf(time)} ${amOrPm(time)}`;
  return `${day} ${DOT_STRING}  ${clockTime(start)} - ${clockTime(end)}`;
}
