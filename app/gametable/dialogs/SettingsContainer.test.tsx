import { rootStore } from '@app/store/rootStore';
import { gameTableVariables } from '@app/store/table/gameTableVariables';
import { fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import SettingsContainer from './SettingsContainer';

jest.mock('@device/sound/sound', () => ({ loadSound: jest.fn() }));

test('a switch leaves the other setting as the player has just set it', () => {
  render(
    <Provider store={rootStore}>
      <SettingsContainer info={undefined} onClose={() => {}} />
    </Provider>,
  );
  fireEvent.press(screen.getByLabelText('Sound'));
  fireEvent.press(screen.getByLabelText('Vibrate'));
  expect(gameTableVariables).toMatchObject({ SoundEnabled: false, VibrateEnabled: false });
});
