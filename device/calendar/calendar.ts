/*
 * Gives access to the phone's calendars through Expo's calendar module, in the app's own types.
 * Events are translated in both directions: `notes` is the app's `description`, dates are ISO
 * texts in the app, and an alarm is a positive number of minutes before the start.
 */
import * as phone from 'expo-calendar/legacy';
import { isIos } from '../phone/platform';
import type {
  CalendarEvent,
  CalendarInfo,
  CalendarPermission,
  CalendarRecord,
  NewEvent,
} from './calendarTypes';

/**
 * A refusal has two forms: `denied` if the phone may ask again, `restricted` if it won't.
 */
const permissionOf = ({ status, canAskAgain }: phone.PermissionResponse): CalendarPermission => {
  if (status === 'granted') {
    return 'authorized';
  }
  return status === 'undetermined' ? 'undetermined' : canAskAgain ? 'denied' : 'restricted';
};

/**
 * Throws a RangeError if the date can't be parsed.
 */
const isoText = (date: string | Date) => new Date(date).toISOString();

/**
 * Reads only the first alarm: an offset of -15 becomes 15, and an event without alarms gets 0.
 */
function eventOf(event: phone.Event): CalendarEvent {
  return {
    id: event.id,
    title: event.title,
    description: event.notes,
    startDate: isoText(event.startDate),
    endDate: isoText(event.endDate),
    location: event.location ?? '',
    calendarId: event.calendarId,
    alarm: Math.abs(event.alarms[0]?.relativeOffset ?? 0),
  };
}

export const calendar = {
  checkPermission: async () => permissionOf(await phone.getCalendarPermissionsAsync()),
  requestPermission: async () => permissionOf(await phone.requestCalendarPermissionsAsync()),

  async findCalendars(): Promise<CalendarInfo[]> {
    const found = await phone.getCalendarsAsync(phone.EntityTypes.EVENT);
    return found.map(({ id, source }) => ({ id, source: source.name }));
  },

  async createCalendar({ source, accessLevel, ...record }: CalendarRecord): Promise<string> {
    // On iOS the given source is ignored, and the new calendar joins the account of the default
    // calendar.
    const account = isIos() ? (await phone.getDefaultCalendarAsync()).source : source;
    return phone.createCalendarAsync({
      ...record,
      source: account as phone.Source,
      sourceId: account && 'id' in account ? account.id : undefined,
      accessLevel: accessLevel as phone.CalendarAccessLevel,
      entityType: phone.EntityTypes.EVENT,
      // The module writes null for missing fields instead of the phone's defaults, and some calendar
      // apps hide calendars that aren't synced.
      isVisible: true,
      isSynced: true,
    });
  },

  removeCalendar: (id: string) => phone.deleteCalendarAsync(id),

  async findEvents(start: string, end: string, calendarIds: string[]): Promise<CalendarEvent[]> {
    // No calendars means no events, so the phone isn't asked.
    if (calendarIds.length === 0) {
      return [];
    }
    const found = await phone.getEventsAsync(calendarIds, new Date(start), new Date(end));
    return found.map(eventOf);
  },

  findEvent: async (id: string) => eventOf(await phone.getEventAsync(id)),

  // The reverse of `eventOf`: an alarm of 15 is saved as the offset -15. Returns the id of the new
  // event.
  saveEvent: ({ description, calendarId, alarm, startDate, endDate, ...event }: NewEvent) =>
    phone.createEventAsync(calendarId, {
      ...event,
      notes: description,
      startDate: new Date(startDate),
      endDate: new Date(endDate),
      alarms: [{ relativeOffset: -alarm }],
    }),

  removeEvent: (id: string) => phone.deleteEventAsync(id),
};
