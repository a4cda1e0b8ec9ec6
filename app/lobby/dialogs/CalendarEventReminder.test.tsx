/*
 * Runs one open reminder through four presses: access denied, access restricted, a failed save and
 * a successful save. The calendar service and the toast are mocks, and fake timers stand in for
 * the delay of the toast. The dialog stays rendered throughout, because onClose is a mock that
 * removes nothing.
 */
import { calendarDetails } from '@app/config/constants';
import { showToastMessage } from '@platform/core/utils/messages';
import { getCalendarPermission, saveCalendarEvent } from '@platform/services/CalendarService';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import CalendarEventReminder from './CalendarEventReminder';

// Passes the children through, so the text and button can be found without the popup around them.
jest.mock('@app/ui/dialogs/GTPopupModal', () => ({
  GTPopupModal: ({ children }: { children: ReactNode }) => children,
}));
jest.mock('@platform/core/utils/messages');
// Keeps the real exports apart from two functions, because the component compares the answer with
// the real CALENDAR_PERMISSION.
jest.mock('@platform/services/CalendarService', () => ({
  ...jest.requireActual('@platform/services/CalendarService'),
  getCalendarPermission: jest.fn(),
  saveCalendarEvent: jest.fn(),
}));

const callback = jest.fn();
const onClose = jest.fn();
const START = Date.UTC(2026, 0, 5, 10);

/**
 * Clearing forgets earlier calls but keeps the prepared answers, so each step can set them before
 * it presses. Waiting in act lets the save finish, which also allows the next press. The 1000 ms
 * then bring up a delayed toast.
 */
async function press() {
  jest.clearAllMocks();
  await act(async () => fireEvent.press(screen.getByLabelText('Add To My Calendar')));
  await act(() => jest.advanceTimersByTimeAsync(1000));
}

test('the reminder is saved only if the player allows access to the calendar', async () => {
  jest.useFakeTimers();
  // One time is a number and the other a string, because the component has to accept both.
  const times = { startTime: START, endTime: String(START + 3_600_000) };
  const info = { ...times, tag: 'League', deepLink: 'link', calendarParams: calendarDetails };
  render(<CalendarEventReminder info={{ ...info, callback }} onClose={onClose} />);
  screen.getByText("Add reminder to play Rara Tarvine's League Free tournament");

  jest.mocked(getCalendarPermission).mockResolvedValue({ success: false, permission: 'denied' });
  await press();
  expect(showToastMessage).not.toHaveBeenCalled();
  jest
    .mocked(getCalendarPermission)
    .mockResolvedValue({ success: false, permission: 'restricted' });
  await press();
  expect(showToastMessage).toHaveBeenCalledTimes(1);
  expect(onClose).not.toHaveBeenCalled();

  // Access is granted but saving fails: the caller still gets the result and the dialog closes,
  // without a toast.
  jest.mocked(getCalendarPermission).mockResolvedValue({ success: true });
  jest.mocked(saveCalendarEvent).mockResolvedValue({ success: false });
  await press();
  expect(callback).toHaveBeenCalledWith({ success: false });
  expect(onClose).toHaveBeenCalled();
  expect(showToastMessage).not.toHaveBeenCalled();

  jest.mocked(saveCalendarEvent).mockResolvedValue({ success: true });
  await press();
  expect(saveCalendarEvent).toHaveBeenCalledWith(
    '',
    'League',
    '2026-01-05T10:00:00.000Z',
    '2026-01-05T11:00:00.000Z',
    'link',
  );
  expect(showToastMessage).toHaveBeenCalledWith('Saved in your Calender');
  jest.useRealTimers();
});
