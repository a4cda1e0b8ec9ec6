/*
 * Checks the shared controls by rendering them and acting as a user, with edits and presses, and
 * then looks at the shown text, the style or the calls of a mock. Elements are found by their text
 * or accessibility label, so a change to those also breaks the tests.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { Bootstrap } from '../Bootstrap';
import { Accordion } from './Accordion';
import { CustomButtonComponent } from './CustomButtonComponent';
import { CustomModalComponent } from './CustomModalComponent';
import { HeaderTextInput } from './HeaderTextInput';
import { RadioButton } from './RadioButton';

describe('HeaderTextInput', () => {
  // Looks the field up at each call, so that an assertion reads the props of the latest render.
  const field = () => screen.getByLabelText('Phone');

  test('keeps its prefix in the field, and calls `onChangeText` without it', () => {
    const onChangeText = jest.fn();
    render(<HeaderTextInput onChangeText={onChangeText} prefix="+91 " title="Phone" />);
    expect(field().props.value).toBe('+91 ');
    // Each entry has the text as typed, the text then shown and the text reported. The second
    // deletes all but the prefix, which empties the field. The third starts from that empty field,
    // so the prefix is put back before the 7.
    const edits = [
      ['+91 98', '+91 98', '98'],
      ['+91 ', '', ''],
      ['7', '+91 7', '7'],
    ];
    for (const [typed, shown, reported] of edits) {
      fireEvent.changeText(field(), typed);
      expect(field().props.value).toBe(shown);
      expect(onChangeText).toHaveBeenLastCalledWith(reported);
    }
    // The cross restores the prefix, unlike the deletion above, which leaves the field empty. A
    // field with only the prefix counts as unfilled, so the cross itself goes away.
    fireEvent.press(screen.getByLabelText('Clear'));
    expect(field().props.value).toBe('+91 ');
    expect(onChangeText).toHaveBeenLastCalledWith('');
    expect(screen.queryByLabelText('Clear')).toBeNull();
  });

  test('shows a text that its parent has corrected, without calling `onChangeText` again', () => {
    const onChangeText = jest.fn();
    const { rerender } = render(<HeaderTextInput onChangeText={onChangeText} title="Phone" />);
    fireEvent.changeText(field(), '98a');
    // The default changes from "" to "98", and this difference triggers the reset. A rerender with
    // the same default would leave "98a" in the field.
    rerender(<HeaderTextInput defaultValue="98" onChangeText={onChangeText} title="Phone" />);
    expect(field().props.value).toBe('98');
    expect(onChangeText.mock.calls).toEqual([['98a']]);
  });
});

// The primary button looks the same in both states, while a disabled secondary button switches to
// a style entry of its own.
test.each([
  ['primaryButton', false, 'green'],
  ['primaryButton', true, 'green'],
  ['secondaryButton', false, 'white'],
  ['secondaryButton', true, 'grey'],
] as const)(
  'a %s with disabled = %p has the colour %s from the UI configuration',
  (variant, disabled, color) => {
    const titled = (shade: string) => ({ titleStyle: { color: shade } });
    Bootstrap.setUIConfig({
      componentConfigs: {
        primaryButton: titled('green'),
        secondaryButton: titled('white'),
        secondaryButtonDisabled: titled('grey'),
      },
    });
    // The red must lose, because the configured title style comes after the button's own one in
    // the style array.
    const own = { disabled, title: 'Verify', titleStyle: { color: 'red' } };
    render(<CustomButtonComponent buttonVariant={variant} {...own} />);
    expect(screen.getByText('Verify')).toHaveStyle({ color });
  },
);

test('a disabled option cannot be selected', () => {
  const onSelect = jest.fn();
  const options = [
    { key: 'dl', value: 'Driving licence' },
    { key: 'voter', value: 'Voter ID', disabled: true },
  ];
  render(<RadioButton onSelectOption={onSelect} options={options} />);
  fireEvent.press(screen.getByText('Voter ID'));
  fireEvent.press(screen.getByText('Driving licence'));
  // Compares the complete list of calls, so a call for the disabled option, which was pressed
  // first, would also fail the test.
  expect(onSelect.mock.calls).toEqual([[options[0]]]);
});

test('a card with a disabled button ignores all presses', () => {
  // One mock serves the button and the row, so a single assertion covers both.
  const act = jest.fn();
  render(
    <Accordion
      buttonDisabled
      buttonTitle="Add"
      handleOnButtonPress={act}
      handleOnPress={act}
      title="Bank account"
    />,
  );
  fireEvent.press(screen.getByText('Add'));
  fireEvent.press(screen.getByText('Bank account'));
  expect(act).not.toHaveBeenCalled();
});

test('a dialog with one button uses the text and action of the secondary button', () => {
  const leave = jest.fn();
  const stay = jest.fn();
  // The two dialogs differ only in `variant`, so the change of buttons comes from it alone.
  const dialog = (variant: 'action' | 'decision') => (
    <CustomModalComponent
      onPrimaryBtnClick={stay}
      onSecondaryBtnClick={leave}
      primaryBtnText="Stay"
      secondaryBtnText="Leave"
      variant={variant}
      visible
    />
  );
  const { rerender } = render(dialog('action'));
  expect(screen.queryByText('Stay')).toBeNull();
  fireEvent.press(screen.getByText('Leave'));
  expect(leave).toHaveBeenCalled();
  rerender(dialog('decision'));
  fireEvent.press(screen.getByText('Stay'));
  expect(stay).toHaveBeenCalled();
});
