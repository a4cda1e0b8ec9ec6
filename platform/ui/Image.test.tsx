/*
 * Drives one image through an error event and then an `online` signal, and compares the displayed
 * source after each step.
 */
import { dataChanged } from '@platform/core/serverData';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Image } from './Image';

test('an image that fails shows its fallback, and is tried again when the phone is online', () => {
  const source = { uri: 'https://cdn/face.webp' };
  const fallback = { uri: 'file:///face.webp' };
  render(<Image accessibilityLabel="Face" fallback={fallback} source={source} />);
  // A function, so that each call reads the current props instead of those of the first render.
  const shown = () => screen.getByLabelText('Face').props.source;
  fireEvent(screen.getByLabelText('Face'), 'error', {});
  expect(shown()).toEqual(fallback);
  act(() => dataChanged('online'));
  expect(shown()).toEqual(source);
});
