import type { calendar as Calendar } from './calendar.web';
import type { CalendarRecord } from './calendarTypes';

/** The page, loaded anew: only what the browser stores is still there. */
function openPage(): typeof Calendar {
  jest.resetModules();
  return require('./calendar.web').calendar;
}

test('who has once allowed reminders is not asked again after a reload', async () => {
  const before = openPage();
  expect(await before.checkPermission()).toBe('undetermined');
  await before.requestPermission();
  await before.createCalendar({ source: { name: 'Ours' } } as CalendarRecord);
  expect(await openPage().checkPermission()).toBe('authorized');
});
