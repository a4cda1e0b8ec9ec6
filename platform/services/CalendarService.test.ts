/*
 * Runs the calendar service against a mock that keeps calendars and events in arrays, so that
 * later calls find what earlier ones saved. The test is one long story, from a refused permission
 * to a deleted calendar, and each step relies on the state that the previous ones left.
 */
import { calendar } from '@device/calendar/calendar';
import { getCalendarPermission, removeCalendarEvent, saveCalendarEvent } from './CalendarService';

const mockCalendars: { id: string; source: string }[] = [];
const mockEvents: { id: string }[] = [];
/**
 * Jest moves `jest.mock` above these declarations and lets its factory use outer variables only if
 * their names start with `mock`.
 */
let mockPermission = 'undetermined';
jest.mock('@device/calendar/calendar', () => ({
  calendar: {
    checkPermission: async () => mockPermission,
    requestPermission: jest.fn(async () => mockPermission),
    findCalendars: async () => mockCalendars,
    createCalendar: jest.fn(async () => {
      mockCalendars.push({ id: 'own', source: '' });
      return 'own';
    }),
    // Ignores the times, so the service itself has to compare them.
    findEvents: async (_start: string, _end: string, ids: string[]) =>
      ids.length ? mockEvents : [],
    saveEvent: async (event: object) => {
      mockEvents.push({ ...event, id: String(mockEvents.length + 1) });
      return String(mockEvents.length);
    },
    removeEvent: async (id: string) => {
      mockEvents.splice(
        mockEvents.findIndex((event) => event.id === id),
        1,
      );
    },
  },
}));

const save = (title: string, location = '/leaderboard?id=7') =>
  saveCalendarEvent(title, '', '2026-06-01T10:00:00.000Z', '2026-06-01T11:00:00.000Z', location);

test('reminders need the permission, are saved only once each, and can be removed', async () => {
  const onAnswer = jest.fn();
  mockPermission = 'restricted';
  expect(await getCalendarPermission(undefined, onAnswer)).toMatchObject({
    success: false,
    permission: 'restricted',
  });
  expect(await save('League')).toMatchObject({ errorType: 'unauthorized' });
  mockPermission = 'authorized';
  await getCalendarPermission(undefined, onAnswer);
  await getCalendarPermission(undefined, onAnswer);
  // The second call with the permission finds the calendar and returns early, without another
  // answer or another calendar.
  expect(onAnswer.mock.calls).toEqual([['Deny'], ['Allow']]);
  expect(calendar.createCalendar).toHaveBeenCalledTimes(1);

  const { savedCalendarEventId = '' } = await save('League');
  // The title doesn't count: the times and the link are the same.
  expect(await save('The same league')).toMatchObject({ errorType: 'event already exists' });
  expect(await save('Another', '/leaderboard?id=8')).toMatchObject({ success: true });
  await removeCalendarEvent(savedCalendarEventId);
  expect(await save('League again')).toMatchObject({ success: true });

  // Acts like a player who deletes the calendar while its id is still stored.
  mockCalendars.length = 0;
  await getCalendarPermission();
  expect(calendar.createCalendar).toHaveBeenCalledTimes(2);
});
