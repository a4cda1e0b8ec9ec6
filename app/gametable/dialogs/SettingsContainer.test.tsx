import { rootStore } from '@app/store/rootStore';
import { gameTableVariables } from '@app/store/table/gameTableVariables';
import { fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import SettingsContainer from './SettingsContainer';

jest.mock('@device/sound/sound', () => ({ loadSound: jest.fn() }));

test('switching the vibration off keeps the sound off that was switched off just before', () => {
  render(
    <Provider store={rootStore}>
      <SettingsContainer info={undefined} onClose={() => {}} />
    </Provider>,
  );
  fireEvent.press(screen.getByLabelText('Sound'));
  fireEvent.press(screen.getByLabelText('Vibrate'));
  expect(gameTableVariables).toMatchObject({ SoundEnabled: false, VibrateEnabled: false });
});
