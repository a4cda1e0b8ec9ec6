import { render, screen } from '@testing-library/react-native';
import type { ComponentProps } from 'react';
import HowToPlay from './HowToPlay';

jest.mock('@device/sound/sound', () => ({ loadSound: jest.fn() }));

test('the label of the close button says whether a press starts the search', () => {
  const info = (fromSearch: boolean) =>
    ({ fromSearch, battleId: 7 }) as ComponentProps<typeof HowToPlay>['info'];
  const { rerender } = render(<HowToPlay info={info(true)} onClose={() => {}} />);
  expect(screen.queryByLabelText('Close')).toBeNull();
  screen.getByLabelText('Close and start searching');
  rerender(<HowToPlay info={info(false)} onClose={() => {}} />);
  screen.getByLabelText('Close');
});
