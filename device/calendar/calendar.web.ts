/*
 * Keeps all calendars and events as one JSON text under a single key of the preference store.
 * Reading methods parse it anew, and changing ones go through `updateStored`, which writes it back
 * whole. The permission lives in `fakeDevice` instead. Saving an event also builds an iCalendar
 * file and has the browser download it.
 */
import { fakeDevice } from '../phone/fakeDevice';
import { preferenceStore } from '../store/storage';
import { uuid } from '../tools/uuid';
import type {
  CalendarEvent,
  CalendarInfo,
  CalendarPermission,
  CalendarRecord,
  NewEvent,
} from './calendarTypes';

/**
 * Events refer to their calendar by `calendarId`, so removing a calendar removes its events too.
 */
interface StoredCalendars {
  calendars: CalendarInfo[];
  events: CalendarEvent[];
}

const KEY = 'BROWSER_CALENDAR';

async function loadStored(): Promise<StoredCalendars> {
  const text = await preferenceStore.get(KEY);
  return text ? JSON.parse(text) : { calendars: [], events: [] };
}

/**
 * The result replaces everything stored, so `update` must return both lists, including the one it
 * doesn't change.
 */
async function updateStored(update: (stored: StoredCalendars) => StoredCalendars): Promise<void> {
  await preferenceStore.set(KEY, JSON.stringify(update(await loadStored())));
}

/**
 * Turns ISO time into iCalendar's compact form: `T09:30:00.000Z` becomes `T093000Z`. The Z, which
 * marks UTC, is kept.
 */
const toCalendarTime = (iso: string) => iso.replace(/[-:]|\.\d+/g, '');
/**
 * Backslashes must be escaped before line breaks are replaced, or the backslash of the new `\n`
 * would be doubled. `Tea, cake` becomes `Tea\, cake`.
 */
const escaped = (text: string) => text.replace(/[\\;,]/g, '\\$&').replace(/\r?\n/g, '\\n');

/** Returns the event as the text of an iCalendar file (.ics). */
export function calendarFile(event: CalendarEvent): string {
  // The format wants CRLF after each line, and the empty last entry adds the final one. An alarm
  // of 15 gives `-PT15M`, 15 minutes before the start.
  return [
    'BEGIN:VCALENDAR',
    'VERSION:2.0',
    'PRODID:-//Rara Tarvine//Reminders//EN',
    'BEGIN:VEVENT',
    `UID:${event.id}`,
    `DTSTAMP:${toCalendarTime(event.startDate)}`,
    `DTSTART:${toCalendarTime(event.startDate)}`,
    `DTEND:${toCalendarTime(event.endDate)}`,
    `SUMMARY:${escaped(event.title)}`,
    `DESCRIPTION:${escaped(event.description)}`,
    `LOCATION:${escaped(event.location)}`,
    'BEGIN:VALARM',
    'ACTION:DISPLAY',
    `DESCRIPTION:${escaped(event.title)}`,
    `TRIGGER:-PT${event.alarm}M`,
    'END:VALARM',
    'END:VEVENT',
    'END:VCALENDAR',
    '',
  ].join('\r\n');
}

function downloadFile(event: CalendarEvent): void {
  const link = document.createElement('a');
  link.href = URL.createObjectURL(new Blob([calendarFile(event)], { type: 'text/calendar' }));
  // Keeps only ASCII letters, digits, underscores and spaces: `Game: 5 pm!` is saved as `Game 5
  // pm.ics`.
  link.download = `${event.title.replace(/[^\w ]+/g, '')}.ics`;
  link.click();
  URL.revokeObjectURL(link.href);
}

/**
 * Replaces the phone's calendar in browsers: saves calendars and events in the browser's storage, and
 * downloads each new event as a file that calendar programs can import.
 */
export const calendar = {
  async checkPermission(): Promise<CalendarPermission> {
    // The permission isn't saved. A stored calendar proves that it was granted before a reload.
    if (
      fakeDevice.calendarPermission === 'undetermined' &&
      (await loadStored()).calendars.length > 0
    ) {
      fakeDevice.calendarPermission = 'authorized';
    }
    return fakeDevice.calendarPermission;
  },

  async requestPermission(): Promise<CalendarPermission> {
    // Only an open question is answered with yes; a permission already decided stays as it is.
    if (fakeDevice.calendarPermission === 'undetermined') {
      fakeDevice.calendarPermission = 'authorized';
    }
    return fakeDevice.calendarPermission;
  },

  findCalendars: async (): Promise<CalendarInfo[]> => (await loadStored()).calendars,

  // Of the record only the name of its source is stored.
  async createCalendar({ source }: CalendarRecord): Promise<string> {
    const id = uuid();
    await updateStored(({ calendars, events }) => ({
      calendars: [...calendars, { id, source: source.name }],
      events,
    }));
    return id;
  },

  removeCalendar: (id: string) =>
    updateStored(({ calendars, events }) => ({
      calendars: calendars.filter((each) => each.id !== id),
      events: events.filter(({ calendarId }) => calendarId !== id),
    })),

  async findEvents(start: string, end: string, calendarIds: string[]): Promise<CalendarEvent[]> {
    // Finds events that overlap the period, limits included: one from 9 to 11 is found between 10
    // and 12. Comparing texts works as long as they are all ISO times in the same format and zone.
    return (await loadStored()).events.filter(
      ({ calendarId, startDate, endDate }) =>
        calendarIds.includes(calendarId) && startDate <= end && endDate >= start,
    );
  },

  async findEvent(id: string): Promise<CalendarEvent> {
    const event = (await loadStored()).events.find((each) => each.id === id);
    // Rejects for an unknown id, whereas `removeEvent` then changes nothing.
    if (!event) {
      throw new Error(`No event ${id}`);
    }
    return event;
  },

  async saveEvent(event: NewEvent): Promise<string> {
    // The new id comes after the spread, so it wins over any id in `event`. The stored event and
    // the file share it.
    const saved = { ...event, id: uuid() };
    await updateStored(({ calendars, events }) => ({ calendars, events: [...events, saved] }));
    downloadFile(saved);
    return saved.id;
  },

  removeEvent: (id: string) =>
    updateStored(({ calendars, events }) => ({
      calendars,
      events: events.filter((each) => each.id !== id),
    })),
};
