import { DOT_STRING } from '@app/ui/amounts';
import { dayOf, halfOf, timeOf } from '@app/ui/dateTimeRange';
import { isDateEqual } from '@platform/core/utils/dates';

/** When a league is played, under its banner: "Today •  5 pm - 7:30 pm". */
export function getLeaderboardDetailsHeader(startTime: number, endTime: number): string {
  const start = new Date(startTime);
  const end = new Date(endTime);
  if (Number.isNaN(start.getTime())) {
    return '';
  }
  const day = isDateEqual(start, new Date()) ? 'Today' : dayOf(start);
  const clock = (time: Date) => `${timeOf(time)} ${halfOf(time)}`;
  return `${day} ${DOT_STRING}  ${clock(start)} - ${clock(end)}`;
}
