/**
 * Saves reminders in a calendar of the app's own, on the phone. Every operation returns a
 * `CalendarResult`, and none of them rejects.
 */
import { calendar } from '@device/calendar/calendar';
import type {
  CalendarEvent,
  CalendarInfo,
  CalendarPermission,
  CalendarRecord,
} from '@device/calendar/calendarTypes';
import { AsyncStorageProvider } from '@platform/core/preferences';

/**
 * Only `AUTHORIZED` lets the service go on. It treats the other three alike, as a refusal.
 */
export const CALENDAR_PERMISSION = {
  AUTHORIZED: 'authorized',
  RESTRICTED: 'restricted',
  DENIED: 'denied',
  UNDETERMINED: 'undetermined',
} as const;

/**
 * `CALENDAR_ERROR` stands for whatever was thrown during the work, and `CALENDAR_ID_ERROR` for a
 * missing stored id although the permission is there.
 */
export const CALENDAR_ERRORS = {
  UNAUTHORIZED: 'unauthorized',
  CALENDAR_ERROR: 'calendar error',
  CALENDAR_ID_ERROR: 'calendar id error',
  EVENT_ALREADY_EXISTS: 'event already exists',
} as const;
type CalendarError = (typeof CALENDAR_ERRORS)[keyof typeof CALENDAR_ERRORS];

/**
 * A failure carries an `errorType`. Which of the other fields are set depends on the operation.
 */
export interface CalendarResult {
  success: boolean;
  errorType?: CalendarError;
  permission?: CalendarPermission;
  /**
   * Set only when a calendar was created just now, not when the existing one is still usable.
   */
  savedCalendarId?: string;
  /** Whether the calendar already contains this event. */
  eventStatus?: boolean;
  /**
   * The new event's id after saving, or the id of the matching event after `checkEvent`.
   */
  savedCalendarEventId?: string;
  calendars?: CalendarInfo[];
  savedCalendarEvent?: CalendarEvent;
}

/** Called with the player's answer when the phone asks for the calendar permission. */
type OnAnswer = (answer: 'Allow' | 'Deny') => void;

const COMPANY = 'Kivora';
/**
 * `deletePreviousKivoraCalendars` looks for the same name as in `source`. If one of them changes
 * alone, older calendars are no longer found.
 */
const defaultCalendarDetails: CalendarRecord = {
  title: 'Reminders',
  name: COMPANY,
  ownerAccount: COMPANY,
  accessLevel: 'owner',
  color: '#AA8BDF',
  source: { name: COMPANY, isLocalAccount: true },
  entityType: 'event',
};
const ALARM_MINUTES = 30;

const failed = (errorType: CalendarError): CalendarResult => ({ success: false, errorType });

/** Returns an error result if the phone's calendar fails. */
async function attempt(work: () => Promise<CalendarResult>): Promise<CalendarResult> {
  try {
    // The `await` matters: if the promise were returned directly, its rejection would bypass the
    // `catch`.
    return await work();
  } catch {
    return failed(CALENDAR_ERRORS.CALENDAR_ERROR);
  }
}

export const checkCalendarPermission = () =>
  attempt(async () => ({ success: true, permission: await calendar.checkPermission() }));

/** The player may have deleted the app's calendar. */
async function hasOwnCalendar(): Promise<boolean> {
  const own = await AsyncStorageProvider.getCalendarId();
  // Without a stored id no calendar matches, so the caller creates one.
  return (await calendar.findCalendars()).some(({ id }) => id === own);
}

/** Asks for the permission if necessary, and creates the app's calendar if it doesn't exist. */
export async function getCalendarPermission(
  details = defaultCalendarDetails,
  onAnswer?: OnAnswer,
): Promise<CalendarResult> {
  const result = await attempt(async () => {
    const isAllowed = (await calendar.checkPermission()) === CALENDAR_PERMISSION.AUTHORIZED;
    // Nothing is asked in this case, so `onAnswer` isn't called either.
    if (isAllowed && (await hasOwnCalendar())) {
      return { success: true };
    }
    const answer = await calendar.requestPermission();
    const permission = await calendar.checkPermission();
    if (answer !== CALENDAR_PERMISSION.AUTHORIZED) {
      return { ...failed(CALENDAR_ERRORS.UNAUTHORIZED), permission };
    }
    // Reported before the calendar is created, because the player's answer stands even if the
    // creation fails.
    onAnswer?.('Allow');
    // Doesn't reject: a failure arrives as a result without `savedCalendarId`, and its error type
    // is passed on.
    const { savedCalendarId, errorType } = await handleSaveCalendar(details);
    if (!savedCalendarId) {
      return { ...failed(errorType ?? CALENDAR_ERRORS.CALENDAR_ERROR), permission };
    }
    // `saveCalendarEvent` and `findDuplicate` read this id later, so it is stored only once the
    // calendar exists.
    await AsyncStorageProvider.setCalendarId(savedCalendarId);
    return { success: true, permission, savedCalendarId };
  });
  // If the calendar couldn't be created after an 'Allow', the result contains 'authorized', and no
  // 'Deny' follows. If the permission request itself throws, the result has no permission, which
  // counts as 'Deny'.
  if (!result.success && result.permission !== CALENDAR_PERMISSION.AUTHORIZED) {
    onAnswer?.('Deny');
  }
  return result;
}

/**
 * Goes by the source name, and so also finds calendars whose id is no longer stored. The removals
 * aren't awaited and their errors are dropped: success only means that the list could be read.
 */
export const deletePreviousKivoraCalendars = (sourceName = COMPANY) =>
  attempt(async () => {
    for (const { id, source } of await calendar.findCalendars()) {
      if (source === sourceName) {
        void calendar.removeCalendar(id).catch(() => {});
      }
    }
    return { success: true };
  });

/**
 * Clears away older calendars first, and creates none if their list can't be read. It doesn't
 * store the new id; `getCalendarPermission` does that.
 */
export const handleSaveCalendar = (details = defaultCalendarDetails) =>
  attempt(async () => {
    if ((await calendar.checkPermission()) !== CALENDAR_PERMISSION.AUTHORIZED) {
      return failed(CALENDAR_ERRORS.UNAUTHORIZED);
    }
    const removal = await deletePreviousKivoraCalendars();
    return removal.success
      ? { success: true, savedCalendarId: await calendar.createCalendar(details) }
      : removal;
  });

/**
 * Compares the dates as text, so the same moment written in another format is no duplicate. The
 * title isn't compared. If several events match, the last one counts.
 */
async function findDuplicate(startDate: string, endDate: string, location: string) {
  const id = await AsyncStorageProvider.getCalendarId();
  const events = await calendar.findEvents(startDate, endDate, id ? [id] : []);
  return events.findLast(
    (event) =>
      event.startDate === startDate && event.endDate === endDate && event.location === location,
  )?.id;
}

/** Checks whether there is a reminder with the same times and the same link (`eventStatus`). */
export const checkEvent = (startDate: string, endDate: string, location: string) =>
  attempt(async () => {
    const savedCalendarEventId = await findDuplicate(startDate, endDate, location);
    return { success: true, eventStatus: Boolean(savedCalendarEventId), savedCalendarEventId };
  });

/**
 * Never asks for the permission, so `getCalendarPermission` has to succeed first; it also stores
 * the calendar id needed here. Two leagues at the same time can both be saved if their links
 * differ, such as `?id=7` and `?id=8`.
 */
export const saveCalendarEvent = (
  title: string,
  description: string,
  startDate: string,
  endDate: string,
  location: string,
) =>
  attempt(async () => {
    if ((await calendar.checkPermission()) !== CALENDAR_PERMISSION.AUTHORIZED) {
      return failed(CALENDAR_ERRORS.UNAUTHORIZED);
    }
    if (await findDuplicate(startDate, endDate, location)) {
      return failed(CALENDAR_ERRORS.EVENT_ALREADY_EXISTS);
    }
    const calendarId = await AsyncStorageProvider.getCalendarId();
    if (!calendarId) {
      return failed(CALENDAR_ERRORS.CALENDAR_ID_ERROR);
    }
    const event = {
      title,
      description,
      startDate,
      endDate,
      location,
      calendarId,
      alarm: ALARM_MINUTES,
    };
    return { success: true, savedCalendarEventId: await calendar.saveEvent(event) };
  });

/** Asks for the permission if necessary, then calls `work`. */
async function withPermission(
  details: CalendarRecord | undefined,
  work: () => Promise<Omit<CalendarResult, 'success'>>,
): Promise<CalendarResult> {
  // No `onAnswer` is passed, so the player's answer isn't reported. A failure keeps only its error
  // type.
  const permission = await getCalendarPermission(details);
  return permission.success
    ? attempt(async () => ({ success: true, ...(await work()) }))
    : failed(permission.errorType ?? CALENDAR_ERRORS.CALENDAR_ERROR);
}

/**
 * Even this reading call can show the permission dialog and create the app's calendar, because
 * `withPermission` does both when needed.
 */
export const getCalendar = (details?: CalendarRecord) =>
  withPermission(details, async () => ({ calendars: await calendar.findCalendars() }));

/**
 * Leaves the stored id alone. If it belonged to the removed calendar, `hasOwnCalendar` finds no
 * match the next time, and a new calendar is created.
 */
export const removeCalendar = (id: string, details?: CalendarRecord) =>
  withPermission(details, async () => {
    await calendar.removeCalendar(id);
    return {};
  });

/**
 * Takes the `savedCalendarEventId` of an earlier result. Once removed, the same reminder can be
 * saved again.
 */
export const removeCalendarEvent = (id: string, details?: CalendarRecord) =>
  withPermission(details, async () => {
    await calendar.removeEvent(id);
    return {};
  });

export const getCalendarEventById = (id: string, details?: CalendarRecord) =>
  withPermission(details, async () => ({ savedCalendarEvent: await calendar.findEvent(id) }));

/**
 * Runs `action` only when the permission is given and the app's calendar exists. Any failure is
 * returned as 'unauthorized', also when only the calendar couldn't be created.
 */
export async function handleCalendarRelatedEvent(
  details: CalendarRecord | undefined,
  onAnswer: OnAnswer,
  action: () => void,
): Promise<CalendarResult> {
  const { success } = await getCalendarPermission(details, onAnswer);
  if (!success) {
    return failed(CALENDAR_ERRORS.UNAUTHORIZED);
  }
  action();
  return { success };
}
