/*
 * Renders the help dialog with a mocked reportIssue and checks the minimum length, the guard
 * against repeated presses and the drafts that outlive the dialog. Drafts are kept in module state
 * that both tests share, so the tests use different game ids: 7 in the first, 8 and 9 in the
 * second.
 */
import { KivoraPlatform } from '@platform/core/registry';
import { platformReducers } from '@platform/core/slices';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { combineReducers, createStore } from 'redux';
import Help from './Help';
import { reportIssue } from './reportIssue';

jest.mock('./reportIssue');
// An empty object is enough, because tracking is mocked too and no test looks at the category.
jest.mock('@platform/services/analytics/events', () => ({ EventCategory: {} }));
jest.mock('@platform/services/analytics/tracking');
KivoraPlatform.setStoreInstance(createStore(combineReducers(platformReducers)));

test('a report that was too short can be sent as soon as it is long enough, but only once', async () => {
  // A string means that the report was refused, so the form stays open and can show the reason.
  jest.mocked(reportIssue).mockResolvedValue('No line.');
  const data = { id: 7, idType: 6, gamename: 'Rara', issueCharacterLimit: 5 };
  render(<Help data={data} onClose={jest.fn()} />);
  // The asynchronous `act` lets the mocked request settle and its state updates render before the
  // test goes on.
  const submit = () => act(async () => fireEvent.press(screen.getByText('Submit')));
  fireEvent.changeText(screen.getByLabelText('Email'), 'a@b.example');
  fireEvent.changeText(screen.getByLabelText('Issue'), 'Late');
  await submit();
  screen.getByText('4/5 (Minimum 5 characters required)');
  expect(reportIssue).not.toHaveBeenCalled();

  // The refused press must not start the guard. The first press after the fifth letter therefore
  // sends the report, and only the one that follows is blocked.
  fireEvent.changeText(screen.getByLabelText('Issue'), 'Later');
  await submit();
  await submit();
  expect(reportIssue).toHaveBeenCalledTimes(1);
  screen.getByText('Your report has not been sent. No line.');
});

test('a report that was closed is still there when the player opens it again, until it is sent', async () => {
  jest.mocked(reportIssue).mockResolvedValue(undefined);
  const open = (id: number) =>
    render(<Help data={{ id, idType: 6, gamename: 'Rara' }} onClose={jest.fn()} />);
  const issue = () => screen.getByLabelText('Issue').props.value;
  open(8);
  fireEvent.changeText(screen.getByLabelText('Email'), 'a@b.example');
  // Only the address has been changed so far, which must already be enough for a draft.
  screen.unmount();
  open(8);
  expect(screen.getByLabelText('Email').props.value).toBe('a@b.example');
  fireEvent.changeText(screen.getByLabelText('Issue'), 'The dice stopped');
  screen.unmount();
  // Another game must not show the draft of game 8.
  open(9);
  expect(issue()).toBe('');
  screen.unmount();
  open(8);
  expect(issue()).toBe('The dice stopped');
  await act(async () => fireEvent.press(screen.getByText('Submit')));
  screen.unmount();
  open(8);
  expect(issue()).toBe('');
});
