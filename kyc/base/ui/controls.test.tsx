/*
 * Renders the form controls and the toast, and checks which callbacks they call, how often and
 * with which arguments. Every test runs on fake timers, so a toast moves on only when a test
 * advances the clock. Links aren't opened: `openLink` is replaced by a mock that records its
 * calls. Actions that take time are promises that the test itself settles, so a state such as
 * "still running" can be inspected.
 */
import { openLink } from '@device/links/links';
import { act, fireEvent, render, renderHook, screen } from '@testing-library/react-native';
import { type GestureResponderEvent, Text } from 'react-native';
import { Button } from './Button';
import { CheckBox } from './CheckBox';
import { DropDown } from './DropDown';
import { InfoList } from './InfoList';
import { RadioButton } from './RadioButton';
import { TextInput } from './TextInput';
import { Toast } from './Toast';
import { usePress } from './usePress';

/**
 * `usePress` only hands the event on to the action, and `verify` ignores it, so an empty object
 * will do.
 */
const PRESS = {} as GestureResponderEvent;

// Jest moves this call above the imports, so the components already import the mock.
jest.mock('@device/links/links', () => ({ openLink: jest.fn(async () => {}) }));

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

describe('Button', () => {
  test.each([
    ['with a loader ignores presses while its action is running', true, 1],
    ['without a loader runs its action at every press', false, 2],
  ])('%s', async (_, showLoader, runs) => {
    // Holds the resolve function of each started action. `finishAll` may call one that has already
    // been used, because resolving a promise twice has no effect.
    const ends: (() => void)[] = [];
    const finishAll = async () => {
      for (const end of ends) {
        end();
      }
    };
    const verify = jest.fn(() => new Promise<void>((end) => ends.push(end)));
    render(<Button onPress={verify} showLoader={showLoader} title="Verify" />);
    const button = screen.getByRole('button', { name: 'Verify' });
    fireEvent.press(button);
    fireEvent.press(button);
    expect(verify).toHaveBeenCalledTimes(runs);
    // With the loader, the title is gone while the action runs; without it, the title stays.
    expect(screen.queryByText('Verify') === null).toBe(showLoader);

    // The awaited `act` lets the code after the action's `await` run, which ends the busy state
    // before the next check.
    await act(finishAll);
    expect(screen.getByText('Verify')).toBeOnTheScreen();
    fireEvent.press(button);
    expect(verify).toHaveBeenCalledTimes(runs + 1);
    await act(finishAll);
  });

  // `usePress` resets its state in a `finally` and passes the error on. If the first failure left
  // it locked, the second `press` would resolve without calling `verify`, and `rejects` would
  // fail.
  test('accepts presses again after its action has failed', async () => {
    const verify = jest.fn(() => Promise.reject(new Error('no network')));
    const { result } = renderHook(() => usePress(verify, true));
    for (const _ of [1, 2]) {
      await act(() => expect(result.current.press(PRESS)).rejects.toThrow('no network'));
      expect(result.current.isBusy).toBe(false);
    }
    expect(verify).toHaveBeenCalledTimes(2);
  });
});

test('a check box calls `onCheck` after the first render, after each press, and when `onCheck` changes', async () => {
  const first = jest.fn();
  const second = jest.fn();
  const { rerender } = render(<CheckBox defaultCheck onCheck={first} />);
  expect(first.mock.calls).toEqual([[true]]);
  fireEvent.press(screen.getByRole('checkbox', { checked: true }));
  expect(first.mock.calls).toEqual([[true], [false]]);
  rerender(<CheckBox defaultCheck onCheck={second} />);
  // The new callback gets the current state, false after the press, and not `defaultCheck`.
  expect(second.mock.calls).toEqual([[false]]);
});

test('a radio button calls `onSelectOption` again when the same option is pressed again', () => {
  const onSelect = jest.fn();
  const options = [
    { key: 'a', value: 'Aadhaar' },
    { key: 'v', value: 'voter', text: 'Voter ID' },
  ];
  render(<RadioButton onSelectOption={onSelect} options={options} />);
  fireEvent.press(screen.getByText('Voter ID'));
  fireEvent.press(screen.getByText('Voter ID'));
  // The callback receives the whole option, although the user sees only its `text`.
  expect(onSelect.mock.calls).toEqual([[options[1]], [options[1]]]);
  expect(screen.getByRole('radio', { checked: true })).toHaveTextContent('Voter ID');
});

test('a text field calls `onChangeText` with its initial text, and with "" when it is cleared', () => {
  const onChangeText = jest.fn();
  render(<TextInput defaultValue="Arjun" onChangeText={onChangeText} title="Name" />);
  fireEvent.press(screen.getByLabelText('Clear'));
  expect(onChangeText.mock.calls).toEqual([['Arjun'], ['']]);
  expect(screen.queryByLabelText('Clear')).toBeNull();
});

describe('DropDown', () => {
  // The two texts differ so that a test can tell the closed field ("pan card") from a row of the
  // open list ("Row pan").
  const option = (key: string, disabled = false) => ({
    key,
    text: `${key} card`,
    disabled,
    customComponent: <Text>{`Row ${key}`}</Text>,
  });

  test('stays open after a press on a disabled option, and closes after a selection', () => {
    const onSelect = jest.fn();
    const options = [option('pan'), option('voter'), option('dl', true)];
    render(
      <DropDown
        customOptionComponents={options}
        onSelectOption={onSelect}
        refToChildFunction={{}}
      />,
    );
    fireEvent.press(screen.getByText('pan card'));
    fireEvent.press(screen.getByText('Row dl'));
    expect(onSelect).not.toHaveBeenCalled();
    fireEvent.press(screen.getByText('Row voter'));
    // The callback gets only `key` and `text`, without the row's component.
    expect(onSelect.mock.calls).toEqual([[{ key: 'voter', text: 'voter card' }]]);
    expect(screen.queryByText('Row pan')).toBeNull();
    expect(screen.getByText('voter card')).toBeOnTheScreen();
  });

  test('can be closed by its parent each time it is open', () => {
    // `DropDown` puts its closing function into this object. The second round of the loop proves
    // that the function still works after the list was reopened.
    const parent: { setCloseDropdown?: () => void } = {};
    render(
      <DropDown
        customOptionComponents={[option('pan')]}
        onSelectOption={jest.fn()}
        refToChildFunction={parent}
      />,
    );
    for (const _ of [1, 2]) {
      fireEvent.press(screen.getByText('pan card'));
      expect(screen.getByText('Row pan')).toBeOnTheScreen();
      act(() => parent.setCloseDropdown?.());
      expect(screen.queryByText('Row pan')).toBeNull();
    }
  });
});

describe('Toast', () => {
  test('hides after its full duration and calls `onClose`, even if `visible` becomes false earlier', () => {
    const onClose = jest.fn();
    const { rerender } = render(<Toast message="Verified" onClose={onClose} visible />);
    // Leaving out `visible` makes it false, which must not stop the timer that is already running.
    rerender(<Toast message="Verified" onClose={onClose} />);
    // The default duration is 2000 ms: the toast is still there after 1999, and gone one
    // millisecond later.
    act(() => jest.advanceTimersByTime(1999));
    expect(screen.getByText('Verified')).toBeOnTheScreen();
    act(() => jest.advanceTimersByTime(1));
    expect(screen.queryByText('Verified')).toBeNull();
    expect(onClose).toHaveBeenCalledTimes(1);
  });

  test('does not call `onClose` after it was unmounted', () => {
    const onClose = jest.fn();
    const { unmount } = render(<Toast message="Verified" onClose={onClose} visible />);
    unmount();
    // Would fire the toast's timer if unmounting had not cleared it.
    jest.runAllTimers();
    expect(onClose).not.toHaveBeenCalled();
  });
});

test('a list item replaces "<a>" by its link, and keeps "<a>" if there is no link', () => {
  // `index` 0 ties the link to the first list entry, so the second one keeps its "<a>". The spaces
  // around the link text are added by the list.
  const anchor = { index: 0, link: 'https://raratarvine.example/terms', text: 'terms' };
  render(<InfoList aList={[anchor]} list={['Read the<a>first', 'Then the<a>rest']} />);
  expect(screen.getByText('Read the terms first')).toBeOnTheScreen();
  expect(screen.getByText('Then the<a>rest')).toBeOnTheScreen();
  fireEvent.press(screen.getByRole('link', { name: 'terms' }));
  expect(openLink).toHaveBeenCalledWith(anchor.link);
});
