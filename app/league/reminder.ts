import { calendarDetails } from '@app/config/constants';
import { HOST_URL } from '@app/config/environment';
import { MODAL_TYPE } from '@app/store/dialogKinds';
import { updateDialogAction } from '@app/store/dialogs';
import {
  CALENDAR_PERMISSION,
  checkCalendarPermission,
  checkEvent,
} from '@platform/services/CalendarService';
import type { LeagueId } from './leagues';

/** Returns the link that opens the league. It also identifies the reminder in the calendar. */
const getDeeplinkForTournament = (tournamentId: LeagueId) =>
  `${HOST_URL}/leaderboard?id=${tournamentId}`;

/**
 * Opens a dialog that offers a reminder for a league's registration. Calls `callback` after the
 * dialog has tried to save the reminder.
 */
export function addCalenderEvent(
  tournamentId: LeagueId,
  title: string | undefined,
  startTime: number,
  endTime: number,
  callback: () => void,
): void {
  updateDialogAction(MODAL_TYPE.CALENDAR_EVENT_REMINDER, {
    deepLink: getDeeplinkForTournament(tournamentId),
    startTime,
    endTime,
    tag: 'Leaderboard League',
    customText: `Add reminder to get notified for ${title ?? ''} registration?`,
    title,
    callback,
    calendarParams: calendarDetails,
  });
}

/** Passes to `callback` whether the calendar contains the reminder. Asks for no permission. */
export async function checkIfAddedCalenderEvent(
  tournamentId: LeagueId,
  startTime: number,
  endTime: number,
  callback: (found: boolean) => void,
): Promise<void> {
  callback(await isInCalendar(tournamentId, startTime, endTime).catch(() => false));
}

async function isInCalendar(
  tournamentId: LeagueId,
  startTime: number,
  endTime: number,
): Promise<boolean> {
  const { permission } = await checkCalendarPermission();
  if (permission !== CALENDAR_PERMISSION.AUTHORIZED) {
    return false;
  }
  const { success, eventStatus } = await checkEvent(
    new Date(startTime).toISOString(),
    new Date(endTime).toISOString(),
    getDeeplinkForTournament(tournamentId),
  );
  return success && Boolean(eventStatus);
}
