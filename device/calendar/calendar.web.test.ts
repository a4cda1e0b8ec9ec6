import type { calendar as Calendar } from './calendar.web';
import type { CalendarRecord } from './calendarTypes';

/** Loads the module again, as a page reload does: only the stored data remains. */
function reloadPage(): typeof Calendar {
  jest.resetModules();
  return require('./calendar.web').calendar;
}

test('the calendar permission stays granted after a page reload', async () => {
  const before = reloadPage();
  expect(await before.checkPermission()).toBe('undetermined');
  await before.requestPermission();
  await before.createCalendar({ source: { name: 'Ours' } } as CalendarRecord);
  expect(await reloadPage().checkPermission()).toBe('authorized');
});
