import { calendar } from '@device/calendar/calendar';
import type {
  CalendarEvent,
  CalendarInfo,
  CalendarPermission,
  CalendarRecord,
} from '@device/calendar/calendarTypes';
import { AsyncStorageProvider } from '@platform/core/preferences';

export const CALENDAR_PERMISSION = {
  AUTHORIZED: 'authorized',
  RESTRICTED: 'restricted',
  DENIED: 'denied',
  UNDETERMINED: 'undetermined',
} as const;

export const CALENDAR_ERRORS = {
  UNAUTHORIZED: 'unauthorized',
  CALENDAR_ERROR: 'calendar error',
  CALENDAR_ID_ERROR: 'calendar id error',
  EVENT_ALREADY_EXISTS: 'event already exists',
} as const;
type CalendarError = (typeof CALENDAR_ERRORS)[keyof typeof CALENDAR_ERRORS];

/** What every operation answers; none fails otherwise. */
export interface CalendarResult {
  success: boolean;
  errorType?: CalendarError;
  permission?: CalendarPermission;
  savedCalendarId?: string;
  /** Whether there is such an event already. */
  eventStatus?: boolean;
  savedCalendarEventId?: string;
  calendars?: CalendarInfo[];
  savedCalendarEvent?: CalendarEvent;
}

/** The player's answer to the phone's question. */
type OnAnswer = (answer: 'Allow' | 'Deny') => void;

const MAKER = 'Kivora';
const defaultCalendarDetails: CalendarRecord = {
  title: 'Reminders',
  name: MAKER,
  ownerAccount: MAKER,
  accessLevel: 'owner',
  color: '#AA8BDF',
  source: { name: MAKER, isLocalAccount: true },
  entityType: 'event',
};
/** Minutes before the start. */
const ALARM = 30;

const failed = (errorType: CalendarError): CalendarResult => ({ success: false, errorType });

/** The phone's calendar may fail at any time; the game goes on. */
async function attempt(work: () => Promise<CalendarResult>): Promise<CalendarResult> {
  try {
    return await work();
  } catch {
    return failed(CALENDAR_ERRORS.CALENDAR_ERROR);
  }
}

export const checkCalendarPermission = () =>
  attempt(async () => ({ success: true, permission: await calendar.checkPermission() }));

/** The player may have removed it since. */
async function hasOwnCalendar(): Promise<boolean> {
  const own = await AsyncStorageProvider.getCalendarId();
  return (await calendar.findCalendars()).some(({ id }) => id === own);
}

/** Creates the app's own calendar, where there is none, once the player allows it. */
export async function getCalendarPermission(
  details = defaultCalendarDetails,
  onAnswer?: OnAnswer,
): Promise<CalendarResult> {
  const result = await attempt(async () => {
    const isAllowed = (await calendar.checkPermission()) === CALENDAR_PERMISSION.AUTHORIZED;
    if (isAllowed && (await hasOwnCalendar())) {
      return { success: true };
    }
    const answer = await calendar.requestPermission();
    const permission = await calendar.checkPermission();
    if (answer !== CALENDAR_PERMISSION.AUTHORIZED) {
      return { ...failed(CALENDAR_ERRORS.UNAUTHORIZED), permission };
    }
    onAnswer?.('Allow');
    const { savedCalendarId, errorType } = await handleSaveCalendar(details);
    if (!savedCalendarId) {
      return { ...failed(errorType ?? CALENDAR_ERRORS.CALENDAR_ERROR), permission };
    }
    await AsyncStorageProvider.setCalendarId(savedCalendarId);
    return { success: true, permission, savedCalendarId };
  });
  if (!result.success && result.permission !== CALENDAR_PERMISSION.AUTHORIZED) {
    onAnswer?.('Deny');
  }
  return result;
}

export const deletePreviousKivoraCalendars = (sourceName = MAKER) =>
  attempt(async () => {
    for (const { id, source } of await calendar.findCalendars()) {
      if (source === sourceName) {
        void calendar.removeCalendar(id).catch(() => {});
      }
    }
    return { success: true };
  });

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

async function findDuplicate(startDate: string, endDate: string, location: string) {
  const id = await AsyncStorageProvider.getCalendarId();
  const events = await calendar.findEvents(startDate, endDate, id ? [id] : []);
  return events.findLast(
    (event) =>
      event.startDate === startDate && event.endDate === endDate && event.location === location,
  )?.id;
}

/** Whether there is a reminder for these times and this link. */
export const checkEvent = (startDate: string, endDate: string, location: string) =>
  attempt(async () => {
    const savedCalendarEventId = await findDuplicate(startDate, endDate, location);
    return { success: true, eventStatus: Boolean(savedCalendarEventId), savedCalendarEventId };
  });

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
    const event = { title, description, startDate, endDate, location, calendarId, alarm: ALARM };
    return { success: true, savedCalendarEventId: await calendar.saveEvent(event) };
  });

/** Does something with the calendar, once the player has allowed it. */
async function allowed(
  details: CalendarRecord | undefined,
  work: () => Promise<Omit<CalendarResult, 'success'>>,
): Promise<CalendarResult> {
  const permission = await getCalendarPermission(details);
  return permission.success
    ? attempt(async () => ({ success: true, ...(await work()) }))
    : failed(permission.errorType ?? CALENDAR_ERRORS.CALENDAR_ERROR);
}

export const getCalendar = (details?: CalendarRecord) =>
  allowed(details, async () => ({ calendars: await calendar.findCalendars() }));

export const removeCalendar = (id: string, details?: CalendarRecord) =>
  allowed(details, async () => {
    await calendar.removeCalendar(id);
    return {};
  });

export const removeCalendarEvent = (id: string, details?: CalendarRecord) =>
  allowed(details, async () => {
    await calendar.removeEvent(id);
    return {};
  });

export const getCalendarEventById = (id: string, details?: CalendarRecord) =>
  allowed(details, async () => ({ savedCalendarEvent: await calendar.findEvent(id) }));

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
