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

interface Book {
  calendars: CalendarInfo[];
  events: CalendarEvent[];
}

const KEY = 'BROWSER_CALENDAR';

async function read(): Promise<Book> {
  const text = await preferenceStore.get(KEY);
  return text ? JSON.parse(text) : { calendars: [], events: [] };
}

async function change(update: (book: Book) => Book): Promise<void> {
  await preferenceStore.set(KEY, JSON.stringify(update(await read())));
}

const stamp = (iso: string) => iso.replace(/[-:]|\.\d+/g, '');
const escaped = (text: string) => text.replace(/[\\;,]/g, '\\$&').replace(/\r?\n/g, '\\n');

/** A calendar file, which every calendar program takes. */
export function calendarFile(event: CalendarEvent): string {
  return [
    'BEGIN:VCALENDAR',
    'VERSION:2.0',
    'PRODID:-//Rara Tarvine//Reminders//EN',
    'BEGIN:VEVENT',
    `UID:${event.id}`,
    `DTSTAMP:${stamp(event.startDate)}`,
    `DTSTART:${stamp(event.startDate)}`,
    `DTEND:${stamp(event.endDate)}`,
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

function offerFile(event: CalendarEvent): void {
  const link = document.createElement('a');
  link.href = URL.createObjectURL(new Blob([calendarFile(event)], { type: 'text/calendar' }));
  link.download = `${event.title.replace(/[^\w ]+/g, '')}.ics`;
  link.click();
  URL.revokeObjectURL(link.href);
}

/** A browser has no calendar: reminders are kept by the page, and each comes as a file. */
export const calendar = {
  async checkPermission(): Promise<CalendarPermission> {
    // Whoever has a calendar here allowed it before the page was loaded anew.
    if (fakeDevice.calendarPermission === 'undetermined' && (await read()).calendars.length > 0) {
      fakeDevice.calendarPermission = 'authorized';
    }
    return fakeDevice.calendarPermission;
  },

  async requestPermission(): Promise<CalendarPermission> {
    if (fakeDevice.calendarPermission === 'undetermined') {
      fakeDevice.calendarPermission = 'authorized';
    }
    return fakeDevice.calendarPermission;
  },

  findCalendars: async (): Promise<CalendarInfo[]> => (await read()).calendars,

  async createCalendar({ source }: CalendarRecord): Promise<string> {
    const id = uuid();
    await change(({ calendars, events }) => ({
      calendars: [...calendars, { id, source: source.name }],
      events,
    }));
    return id;
  },

  removeCalendar: (id: string) =>
    change(({ calendars, events }) => ({
      calendars: calendars.filter((each) => each.id !== id),
      events: events.filter(({ calendarId }) => calendarId !== id),
    })),

  async findEvents(start: string, end: string, calendarIds: string[]): Promise<CalendarEvent[]> {
    return (await read()).events.filter(
      ({ calendarId, startDate, endDate }) =>
        calendarIds.includes(calendarId) && startDate <= end && endDate >= start,
    );
  },

  async findEvent(id: string): Promise<CalendarEvent> {
    const event = (await read()).events.find((each) => each.id === id);
    if (!event) {
      throw new Error(`No event ${id}`);
    }
    return event;
  },

  async saveEvent(event: NewEvent): Promise<string> {
    const saved = { ...event, id: uuid() };
    await change(({ calendars, events }) => ({ calendars, events: [...events, saved] }));
    offerFile(saved);
    return saved.id;
  },

  removeEvent: (id: string) =>
    change(({ calendars, events }) => ({
      calendars,
      events: events.filter((each) => each.id !== id),
    })),
};
