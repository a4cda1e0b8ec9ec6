/*
 * Checks both forms of the error view: with a retry function and the default message, and with a
 * message of its own and no button.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { ErrorView } from './ErrorView';

test('an error view has a Retry button only if it gets a retry function', () => {
  const retry = jest.fn();
  const view = render(<ErrorView retry={retry} />);
  expect(screen.getByText('We ran into an issue.\nPlease Retry')).toBeTruthy();
  fireEvent.press(screen.getByLabelText('Retry'));
  expect(retry).toHaveBeenCalledTimes(1);

  view.rerender(<ErrorView message="No ranks yet" />);
  expect(screen.getByText('No ranks yet')).toBeTruthy();
  // `queryByLabelText` returns null for a missing element, where `getByLabelText` would throw.
  expect(screen.queryByLabelText('Retry')).toBeNull();
});
