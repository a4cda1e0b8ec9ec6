import { fireEvent, render, screen } from '@testing-library/react-native';
import { Image } from './Image';

test('a picture that is missing or cannot be loaded gives way to its fallback', () => {
  const fallback = { uri: 'face' };
  const shown = () => screen.getByLabelText('player').props.source;
  const portrait = (source?: { uri: string }) => (
    <Image accessibilityLabel="player" fallback={fallback} source={source} />
  );
  const view = render(portrait());
  expect(shown()).toEqual(fallback);

  view.rerender(portrait({ uri: 'gone' }));
  expect(shown()).toEqual({ uri: 'gone' });
  fireEvent(screen.getByLabelText('player'), 'error');
  expect(shown()).toEqual(fallback);

  view.rerender(portrait({ uri: 'new' }));
  expect(shown()).toEqual({ uri: 'new' });
});
