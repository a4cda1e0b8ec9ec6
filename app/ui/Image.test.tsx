/*
 * Follows one image through its sources: none, one that fails, and a new one.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { Image } from './Image';

test('an image that is missing or cannot be loaded is replaced by its fallback', () => {
  const fallback = { uri: 'face' };
  const shownSource = () => screen.getByLabelText('player').props.source;
  const imageOf = (source?: { uri: string }) => (
    <Image accessibilityLabel="player" fallback={fallback} source={source} />
  );
  const view = render(imageOf());
  expect(shownSource()).toEqual(fallback);

  view.rerender(imageOf({ uri: 'gone' }));
  expect(shownSource()).toEqual({ uri: 'gone' });
  // Nothing is really loaded in the test, so the failure is simulated by firing the event.
  fireEvent(screen.getByLabelText('player'), 'error');
  expect(shownSource()).toEqual(fallback);

  // A failure belongs to one address, so a new address must be tried again.
  view.rerender(imageOf({ uri: 'new' }));
  expect(shownSource()).toEqual({ uri: 'new' });
});
