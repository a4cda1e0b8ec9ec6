/*
 * Renders a child that throws and checks both results of the boundary: one fatal log entry, and a
 * button that calls the parent's handler.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { ErrorType } from '../constants';
import { onError } from '../log';
import { ErrorBoundary } from './ErrorBoundary';

jest.mock('../log', () => ({ onError: jest.fn() }));

const failure = new Error('no theme');
function Broken(): never {
  throw failure;
}

test('a render error is logged and replaced by a page with a "Go Back" button', () => {
  // React also reports caught render errors on the console, which would clutter the test output.
  jest.spyOn(console, 'error').mockImplementation(() => {});
  const goBack = jest.fn();
  render(
    <ErrorBoundary onBackPress={goBack}>
      <Broken />
    </ErrorBoundary>,
  );
  expect(jest.mocked(onError).mock.calls).toEqual([
    [failure, 'Could not render UI element', ErrorType.FATAL],
  ]);
  fireEvent.press(screen.getByText('Go Back'));
  expect(goBack).toHaveBeenCalled();
});
