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

const PRESS = {} as GestureResponderEvent;

jest.mock('@device/links/links', () => ({ openLink: jest.fn(async () => {}) }));

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

describe('Button', () => {
  test.each([
    ['shows that it works, and drops presses meanwhile', true, 1],
    ['without its loader runs at every press', false, 2],
  ])('%s', async (_, showLoader, runs) => {
    const ends: (() => void)[] = [];
    const finish = async () => {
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
    expect(screen.queryByText('Verify') === null).toBe(showLoader);

    await act(finish);
    expect(screen.getByText('Verify')).toBeOnTheScreen();
    fireEvent.press(button);
    expect(verify).toHaveBeenCalledTimes(runs + 1);
    await act(finish);
  });

  test('takes presses again after its work has failed', async () => {
    const verify = jest.fn(() => Promise.reject(new Error('no network')));
    const { result } = renderHook(() => usePress(verify, true));
    for (const _ of [1, 2]) {
      await act(() => expect(result.current.press(PRESS)).rejects.toThrow('no network'));
      expect(result.current.isBusy).toBe(false);
    }
    expect(verify).toHaveBeenCalledTimes(2);
  });
});

test('a check box tells its state at once, after each press, and to every new listener', async () => {
  const first = jest.fn();
  const second = jest.fn();
  const { rerender } = render(<CheckBox defaultCheck onCheck={first} />);
  expect(first.mock.calls).toEqual([[true]]);
  fireEvent.press(screen.getByRole('checkbox', { checked: true }));
  expect(first.mock.calls).toEqual([[true], [false]]);
  rerender(<CheckBox defaultCheck onCheck={second} />);
  expect(second.mock.calls).toEqual([[false]]);
});

test('a radio row chosen again is told again', () => {
  const choose = jest.fn();
  const options = [
    { key: 'a', value: 'Aadhaar' },
    { key: 'v', value: 'voter', text: 'Voter ID' },
  ];
  render(<RadioButton onSelectOption={choose} options={options} />);
  fireEvent.press(screen.getByText('Voter ID'));
  fireEvent.press(screen.getByText('Voter ID'));
  expect(choose.mock.calls).toEqual([[options[1]], [options[1]]]);
  expect(screen.getByRole('radio', { checked: true })).toHaveTextContent('Voter ID');
});

test('a text field tells its first text, and the cross empties it', () => {
  const told = jest.fn();
  render(<TextInput defaultValue="Arjun" onChangeText={told} title="Name" />);
  fireEvent.press(screen.getByLabelText('Clear'));
  expect(told.mock.calls).toEqual([['Arjun'], ['']]);
  expect(screen.queryByLabelText('Clear')).toBeNull();
});

describe('DropDown', () => {
  const option = (key: string, disabled = false) => ({
    key,
    text: `${key} card`,
    disabled,
    customComponent: <Text>{`Row ${key}`}</Text>,
  });

  test('stays open over a row that is not available, and closes on a choice', () => {
    const choose = jest.fn();
    const options = [option('pan'), option('voter'), option('dl', true)];
    render(
      <DropDown customOptionComponents={options} onSelectOption={choose} refToChildFunction={{}} />,
    );
    fireEvent.press(screen.getByText('pan card'));
    fireEvent.press(screen.getByText('Row dl'));
    expect(choose).not.toHaveBeenCalled();
    fireEvent.press(screen.getByText('Row voter'));
    expect(choose.mock.calls).toEqual([[{ key: 'voter', text: 'voter card' }]]);
    expect(screen.queryByText('Row pan')).toBeNull();
    expect(screen.getByText('voter card')).toBeOnTheScreen();
  });

  test('its parent closes it, as often as needed', () => {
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
  test('hides itself and tells; turning it off does not hide it sooner', () => {
    const onClose = jest.fn();
    const { rerender } = render(<Toast message="Verified" onClose={onClose} visible />);
    rerender(<Toast message="Verified" onClose={onClose} />);
    act(() => jest.advanceTimersByTime(1999));
    expect(screen.getByText('Verified')).toBeOnTheScreen();
    act(() => jest.advanceTimersByTime(1));
    expect(screen.queryByText('Verified')).toBeNull();
    expect(onClose).toHaveBeenCalledTimes(1);
  });

  test('once it is gone from the screen, it tells nobody', () => {
    const onClose = jest.fn();
    const { unmount } = render(<Toast message="Verified" onClose={onClose} visible />);
    unmount();
    jest.runAllTimers();
    expect(onClose).not.toHaveBeenCalled();
  });
});

test('a list item carries its link where the marker stands, or shows the marker', () => {
  const anchor = { index: 0, link: 'https://raratarvine.example/terms', text: 'terms' };
  render(<InfoList aList={[anchor]} list={['Read the<a>first', 'Then the<a>rest']} />);
  expect(screen.getByText('Read the terms first')).toBeOnTheScreen();
  expect(screen.getByText('Then the<a>rest')).toBeOnTheScreen();
  fireEvent.press(screen.getByRole('link', { name: 'terms' }));
  expect(openLink).toHaveBeenCalledWith(anchor.link);
});
